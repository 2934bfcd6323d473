/*
 * Offers to delete a conversation or to report the other user, using one sheet for two lists. A
 * choice from the main list hides the sheet and, after a delay, opens either the delete
 * confirmation or the same sheet again with the report reasons. Choosing a reason sends the report
 * and tells the viewer how it went. Which list is shown follows from the last choice and from
 * whether it was made after the latest opening.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { AppInfo, Id } from 'src/Common/hostRecords';
import {
  AccuseReasonMsg,
  type AccuseReasonType,
  accuseReasons,
} from 'src/Core/Components/AlbumReviewCard/AccuseModel';
import RowsSheet from 'src/Core/Components/AlbumReviewCard/RowsSheet';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import { isRefused } from 'src/Core/Network/isRefused';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import { showError } from 'src/Core/utils/showError';
import { reportChatAccuse } from '../../api';
import { confirmDeleteSession } from '../../confirmDeleteSession';

export { ACTION_DELETE } from '../../../MessageWrapper/confirmDelete';

/**
 * Modes of the sheet. Only MORE_ACTION_TYPE_REPORT leads to the list of reasons; the other two
 * leave the main list in place.
 */
export const MORE_ACTION_TYPE_NONE = 0;
export const MORE_ACTION_TYPE_DELETE_SESSION = 1;
export const MORE_ACTION_TYPE_REPORT = 2;

/** Milliseconds until the sheet has closed and the next dialog can open. */
const FOLLOW_UP_DELAY = 700;

interface Props {
  ref?: Ref<BottomModalHandle>;
  rnAppId: Id;
  /** Timestamp in milliseconds of the last opening. It resets the sheet to its main list. */
  initialTimestamp: number;
  targetVid: number;
  appInfo?: AppInfo;
  loginVid: Id;
}

/**
 * Sends the report, then shows its result. A failed request is caught here, so the caller need not
 * wait for the promise or handle a rejection of the request.
 */
async function reportUser(
  reasonType: AccuseReasonType,
  { targetVid, appInfo, loginVid }: Props,
): Promise<void> {
  // True if the server accepted the report, false if it refused, and undefined if the request
  // failed, because `void` discards the log call's result. The last two both end in the error
  // message.
  const isAccepted = await reportChatAccuse({ reasonType, userVid: targetVid }).then(
    (answer) => !isRefused(answer),
    (error) => void console.log('reportChatAccuse error', error),
  );
  if (!isAccepted) {
    showError('举报失败，请重试');
    return;
  }
  BridgeManager.showTips({ type: 'success', message: '已举报' });
  OvCommonReport(
    { vid: appInfo?.user?.vid ?? loginVid, appVersion: appInfo?.version ?? '' },
    {
      scene: 'chat',
      action: 'accuse_chat_session',
      itemid: String(targetVid),
      value: AccuseReasonMsg[reasonType],
    },
  );
}

/** Sheet to delete the conversation or report the other user. */
export default function ChatMoreActionModal(props: Props) {
  const { ref, rnAppId, initialTimestamp, targetVid } = props;
  const sheet = useRef<BottomModalHandle>(null);
  // Gives the parent the handle of the inner sheet itself. Reading it once on mount is enough
  // because RowsSheet is rendered in both modes and its ref is set before this runs.
  useImperativeHandle(ref, () => sheet.current as BottomModalHandle, []);
  const [chosen, setChosen] = useState({ mode: MORE_ACTION_TYPE_NONE, time: initialTimestamp });

  const choose = (action: number) => {
    sheet.current?.hide();
    // Not cancelled on unmount: the viewer has chosen the dialog, and it works without the screen.
    setTimeout(() => {
      if (action === MORE_ACTION_TYPE_DELETE_SESSION) {
        confirmDeleteSession(rnAppId, targetVid);
      } else {
        // The mode is set before the sheet is shown, so that it opens with the reasons. The time
        // marks the choice as belonging to the current opening.
        setChosen({ mode: action, time: Date.now() });
        sheet.current?.show();
      }
    }, FOLLOW_UP_DELAY);
  };

  // Opened at 1000 and report chosen at 5000: 5000 > 1000, so the reasons are shown. When the
  // sheet is opened again at 9000, 5000 > 9000 is false and the main list is back, without any
  // reset of `chosen`.
  const showsReasons = chosen.mode === MORE_ACTION_TYPE_REPORT && chosen.time > initialTimestamp;
  const rows = showsReasons
    ? accuseReasons.map((reason) => ({
        text: AccuseReasonMsg[reason],
        onPress: () => {
          sheet.current?.hide();
          reportUser(reason, props);
        },
      }))
    : [
        { text: '删除会话', onPress: () => choose(MORE_ACTION_TYPE_DELETE_SESSION) },
        { text: '举报', onPress: () => choose(MORE_ACTION_TYPE_REPORT) },
      ];
  return <RowsSheet ref={sheet} rows={rows} />;
}
