/*
 * Shows recommended albums one page at a time, and lets the viewer play one, receive it for free
 * or subscribe to it. The kind of offer, `recvType`, decides which of the two button handlers a
 * row uses. The visible page is derived on each render from the selected page and the number of
 * picks, so a shorter list cannot leave an empty page. Rows report their own exposure, and the
 * first one seen also reports the whole page. A ref remembers that until the host says that the
 * page is no longer exposed.
 */
import { useRef, useState } from 'react';
import { AppState, ScrollView, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { useHostEvent } from 'src/Common/useHostEvent';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold, ModuleName, Scheme } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { CommAction } from 'src/Core/protos/reports';
import { sendScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { Pick, RecommendData } from '../api';
import { ListenListRecommendListScope } from '../constants';
import { nextPage, PICKS_PER_PAGE, receivePick } from '../domain/picks';
import { writeItemOssLog, writeSectionOssLog } from '../utils';
import PickRow from './PickRow';

export interface ListenListRecommendProps {
  recommendData: RecommendData;
  rnAppId: Id;
  /** Padding above and below the content, in points. */
  insetTop: number;
  insetBottom: number;
  /** Height that the host's bars cover. Used for the exposure reports. */
  contentInsetTop: number;
  contentInsetBottom: number;
  exposed: boolean;
  /**
   * Called only after the receiving has succeeded, with the pick that was received.
   */
  didReceiveAlbum: (pick: Pick) => void;
  /** Called when the viewer has reached the limit of free albums. */
  syncRecommendData: () => void;
}

/**
 * The `recvType` for which the button receives an album. With any other value it subscribes.
 */
const FOR_FREE = 1;
const ROW = 'recommend_album';
/**
 * Points of a row that may lie under a bar while the row still counts as seen.
 */
const UNDER_BAR = 20;

/** Recommended albums for a viewer without subscriptions, three at a time. */
export default function ListenListRecommend(props: ListenListRecommendProps) {
  const { recommendData, rnAppId, exposed } = props;
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, width, height, closeRecommend } = useNativeProps();
  const identity = { vid, appVersion };
  const recheckExposure = useExposureRecheck(ListenListRecommendListScope);
  // True once the page has been reported during the current exposure. It is a ref because a change
  // needs no render.
  const rowExposureReported = useRef(false);
  // The page last asked for, while `pageIndex` is the one drawn. With page 2 selected and only 8
  // picks left, 3 × 3 <= 8 fails and page 0 is drawn.
  const [selectedPage, setPageIndex] = useState(0);
  const picks = recommendData.flipcard ?? [];
  const isFree = recommendData.recvType === FOR_FREE;
  // There may be fewer albums after an update.
  const pageIndex = PICKS_PER_PAGE * (selectedPage + 1) <= picks.length ? selectedPage : 0;
  // Page 1 takes the picks 3 to 5. With fewer than three picks in all, page 0 is simply shorter.
  const picksOn = (page: number) => picks.slice(page * PICKS_PER_PAGE, (page + 1) * PICKS_PER_PAGE);

  // The event can only clear the flag, never set it. After the page was hidden, the next visible
  // row reports the page again.
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    rowExposureReported.current &&= Boolean(isExposed);
  });

  const report = (action: CommAction, pick: Pick, indexOfPage: number) =>
    writeItemOssLog(identity, action, ROW, { itemid: pick.albumInfo?.albumId, indexOfPage });

  // The ids are joined as `A1,B2,C3`. A pick without an id leaves an empty place between the
  // commas, so the positions stay right.
  function reportPage(page: number) {
    const albumIds = picksOn(page).map((pick) => pick.albumInfo?.albumId);
    writeSectionOssLog(identity, CommAction.comm_action_rowexposure, ROW, albumIds.join(','));
  }

  function handleExposureReport(
    _scope: string,
    { album, index }: { album: Pick; index: number },
    visible: boolean,
  ) {
    if (!visible || !exposed || AppState.currentState === 'background') {
      return;
    }
    report(CommAction.comm_action_exposure, album, index);
    if (!rowExposureReported.current) {
      // Set at the first visible row, so the other rows of the page report only themselves.
      rowExposureReported.current = true;
      reportPage(pageIndex);
    }
  }

  function handleClickAlbum(pick: Pick, index: number) {
    Scheme.jumpToPlayer(pick, {});
    report(CommAction.comm_action_click, pick, index);
  }

  // The server refuses a second request, which would show an error although the album was received.
  const handleClickReceive = useOneAtATime(async (pick: Pick, index: number) => {
    // A failed login check counts as true and ends the attempt, so nothing is requested when the
    // login state is unknown. A pick without its extra record ends it as well.
    if ((await BridgeManager.showGuestOrAccountLoginAlert().catch(() => true)) || !pick.albumInfoExtra) {
      return;
    }
    // Sent before the request, so the click is counted whatever the outcome.
    report(CommAction.comm_action_free_click, pick, index);
    const outcome = await receivePick(pick, recommendData);
    // Only these two outcomes concern the parent. After any other one the props stay as they are,
    // and the row keeps its button.
    if (outcome === 'received') {
      props.didReceiveAlbum(pick);
    } else if (outcome === 'limit') {
      props.syncRecommendData();
    }
  });

  // Does not wait for the host. The label changes only when the parent passes a pick whose `isSub`
  // is set.
  function handleClickSubscribe(pick: Pick, index: number) {
    const albumId = pick.albumInfo?.albumId;
    if (albumId) {
      BridgeManager.subscribeAlbum({ albumId, subscribe: 1 });
    } else {
      console.log('[ListenList] a pick without an album id');
    }
    report(CommAction.comm_action_subscribe_click, pick, index);
  }

  function showNextPage() {
    // Two full pages are needed to have something to switch to: with 5 picks the button does
    // nothing, with 6 it works.
    if (picks.length >= 2 * PICKS_PER_PAGE) {
      const page = nextPage(pageIndex, picks.length);
      setPageIndex(page);
      writeSectionOssLog(identity, CommAction.comm_action_rowclick, ROW);
      // Takes the new page as an argument, because `pageIndex` keeps its old value until the next
      // render. While the flag is set, the new rows do not report the page a second time.
      reportPage(page);
    }
  }

  const logConfig = {
    width,
    height,
    insetTop: props.contentInsetTop - UNDER_BAR,
    insetBottom: props.contentInsetBottom - UNDER_BAR,
  };
  return (
    <ScrollView
      contentContainerStyle={{ paddingTop: props.insetTop, paddingBottom: props.insetBottom }}
      scrollEventThrottle={16}
      onScroll={(event) => {
        // Rows move in and out of sight during a scroll, so their exposure has to be checked
        // again.
        recheckExposure();
        sendScrollEvent(rnAppId, ModuleName.listenList, event);
      }}
    >
      <View style={[styles.card, { marginHorizontal: calcPaddingHorizontal(width) }]}>
        <LKText style={styles.title}>{closeRecommend ? '值得听的精彩专辑' : '为你精选 3 张专辑'}</LKText>
        <LKText style={styles.subtitle}>挑选一张免费领取</LKText>
        {picksOn(pageIndex).map((pick, indexOnPage) => {
          // Counts through all pages: the second row of page 2 has index 2 × 3 + 1 = 7. As it is
          // also the key, a page change mounts new rows instead of reusing the old ones.
          const index = pageIndex * PICKS_PER_PAGE + indexOnPage;
          return (
            <LogReportWrapper
              key={index}
              logKey={`${pick.albumInfo?.albumId}_${exposed}`}
              logScope={ListenListRecommendListScope}
              logData={{ index, album: pick }}
              logConfig={logConfig}
              handleExposureReport={handleExposureReport}
            >
              <PickRow
                pick={pick}
                isFree={isFree}
                onPress={() => handleClickAlbum(pick, index)}
                onPressButton={() => (isFree ? handleClickReceive : handleClickSubscribe)(pick, index)}
              />
            </LogReportWrapper>
          );
        })}
        <CustomTouchable style={styles.nextButton} accessibilityRole="button" onPress={showNextPage}>
          <LKText style={styles.nextButtonText}>换一批</LKText>
        </CustomTouchable>
      </View>
    </ScrollView>
  );
}

const sheet = EStyleSheet.create({
  card: { padding: 16, paddingTop: 17, borderRadius: 12, backgroundColor: BaseColorsFunc(Colour.card) },
  title: { fontSize: 17, lineHeight: 24, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  subtitle: { marginTop: 2, fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.subtitle) },
  nextButton: {
    height: 44,
    marginTop: 20,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  nextButtonText: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.label) },
});
