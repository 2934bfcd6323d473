/*
 * Lets the viewer report a review from a sheet with one row per reason. A tap hides the sheet,
 * posts the reason and then shows either a success tip or an error. The usage report is sent only
 * after the server has accepted the accusation.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { isRefused } from 'src/Core/Network/isRefused';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import { showError } from 'src/Core/utils/showError';
import RowsSheet from './RowsSheet';

/**
 * These numbers are sent to the server as `reasonType`, so renumbering them changes what is
 * reported.
 */
export enum AccuseReasonType {
  Abuse = 1,
  Advertisement = 2,
  Pornographic = 3,
  Reactionary = 4,
  FakeNews = 5,
}

/**
 * The texts label the rows and also go into the usage report as `value`. The `Record` type makes a
 * new reason without a text a compile error.
 */
export const AccuseReasonMsg: Readonly<Record<AccuseReasonType, string>> = {
  [AccuseReasonType.Abuse]: '恶意攻击谩骂',
  [AccuseReasonType.Advertisement]: '营销广告',
  [AccuseReasonType.Pornographic]: '淫秽色情',
  [AccuseReasonType.Reactionary]: '政治反动',
  [AccuseReasonType.FakeNews]: '虚假信息',
};

/** The reasons in the order of the sheet's rows. */
export const accuseReasons = [
  AccuseReasonType.Abuse,
  AccuseReasonType.Advertisement,
  AccuseReasonType.Pornographic,
  AccuseReasonType.Reactionary,
  AccuseReasonType.FakeNews,
];

interface AccuseAnswer {
  succ?: number;
  errmsg?: string;
  responseMsg?: string;
}

export function reportReviewAccuse(report: {
  reviewId: string | undefined;
  reasonType: AccuseReasonType;
}): Promise<AccuseAnswer | null> {
  return BridgeManager.postCGI('/review/accuse', report);
}

export interface ReportedReview {
  ref?: Ref<BottomModalHandle>;
  /** User id of the review's author. */
  targetVid?: Id;
  /** The viewer's user id. */
  loginVid?: Id;
  /** The server's id of the review. */
  review?: string;
}

/** A bottom sheet that asks why a review is reported, and sends the report. */
export default function AccuseModal({ ref, targetVid, loginVid, review }: ReportedReview) {
  const { appVersion } = useNativeProps();
  const sheet = useRef<BottomModalHandle>(null);
  // React attaches the inner sheet's ref before this runs on mount, so the parent receives the
  // real handle. With the empty dependency list it keeps that first handle.
  useImperativeHandle(ref, () => sheet.current as BottomModalHandle, []);

  const accuse = async (reasonType: AccuseReasonType) => {
    // Hides the sheet before the request starts, so the viewer does not wait in front of it and
    // cannot pick a second reason there.
    sheet.current?.hide();
    try {
      const answer = await reportReviewAccuse({ reviewId: review, reasonType });
      console.log('reportReviewAccuse', answer?.responseMsg);
      // A refusal arrives as a normal answer. Throwing here sends it down the same path as a
      // failed request, with one message for both.
      if (isRefused(answer)) {
        throw new Error(answer?.errmsg || 'refused');
      }
    } catch (error) {
      console.log('reportReviewAccuse error', error);
      showError('举报失败，请重试');
      // Without this return a failed report would go on to show the success tip.
      return;
    }
    BridgeManager.showTips({ type: 'success', message: '已举报' });
    OvCommonReport(
      { vid: loginVid, appVersion },
      {
        scene: 'review',
        action: 'accuse_review_session',
        itemid: targetVid,
        value: AccuseReasonMsg[reasonType],
      },
    );
  };

  return (
    <RowsSheet
      ref={sheet}
      rows={accuseReasons.map((reason) => ({ text: AccuseReasonMsg[reason], onPress: () => accuse(reason) }))}
    />
  );
}
