/*
 * Renders one album card of the listen list, with an optional heading above it, and handles its
 * taps, long presses, red dot and exposure reports. User actions leave through the host bridge or
 * `Scheme`, while the parent learns of clicks and dislikes through callbacks. At most one overlay
 * is meant to be open: a long press emits an event with the album id, and open cards with another
 * id close themselves. Exposure callbacks also make the progress line read its data again through
 * a ref. The component is memoised, so it relies on the parent to pass props that keep their
 * identity.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { AppState, DeviceEventEmitter, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold, Scheme } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { CommAction } from 'src/Core/protos/reports';
import { useLatestRequest } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import type { FlowItem } from '../api';
import { ListenListItemLongPressDidTrigger, ListenListScrollScope } from '../constants';
import { albumIdOf } from '../domain/domainHelper';
import { hasRedDot, removeRedDot } from '../domain/redDots';
import { writeItemOssLog } from '../utils';
import DislikeOverlay from './DislikeOverlay';
import ProgressLine, { type ProgressLineHandle } from './ProgressLine';

interface Props {
  /** Width of the card in points. */
  itemSize: number;
  itemData: FlowItem;
  itemIndex: number;
  /** When this object changes, the card reads its red dot again. */
  clickedAlbumKeys: object;
  onClickNegativeFeedback?: (item: FlowItem) => unknown;
  onClickAlbum?: (item: FlowItem) => void;
  /**
   * Exposure reports are sent only while this is true. It is also part of the log key, which
   * changes from `A1_false` to `A1_true` when the page is exposed.
   */
  exposed: boolean;
  contentInsetTop: number;
  contentInsetBottom: number;
  /**
   * The heading is drawn only when this equals `itemIndex` and is above 0. So 0 means no heading,
   * and the first card of the list cannot have one.
   */
  earlierUpdateIdx: number;
  earlierUpdateText: string;
  /**
   * Both ids must match the card's album and track before the card counts as playing.
   */
  playerStatus: { playListId?: Id; trackId?: Id };
}

/**
 * Used for the box in the style sheet and for the size given to `AlbumCover`, so that the two stay
 * equal.
 */
const COVER = 68;
/** How much of a card may be hidden under a bar while it counts as seen, in points. */
const UNDER_BAR = 20;

/** Returns whether the card has a red dot, and a function that removes the dot. */
function useRedDot(vid: Id, item: FlowItem, clickedAlbumKeys: object): [boolean, () => void] {
  // A read can only turn the dot on. Turning it off is left to `removeDot`, so a failed read
  // leaves the dot as it was.
  const [isShown, setIsShown] = useState(false);
  const requests = useLatestRequest();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a tap on any card reads the dots again.
  useEffect(() => {
    // Props can change while a read is running. The check lets only the newest read set the state.
    const isLatest = requests.begin();
    hasRedDot(vid, item.albumInfo ?? {}).then(
      (hasDot) => hasDot && isLatest() && setIsShown(true),
      (error) => console.log('[ListenList] red dot not read', error),
    );
  }, [vid, item, clickedAlbumKeys, requests]);

  // The stored dot is removed first and the visible one afterwards, so the dot stays on screen
  // until the removal has succeeded.
  async function removeDot() {
    await removeRedDot(vid, item.albumInfo ?? {});
    // An earlier read must not show the dot again.
    requests.cancel();
    setIsShown(false);
  }
  return [isShown, removeDot];
}

function ListenListItem(props: Props) {
  const { itemData, itemIndex, exposed, earlierUpdateIdx, earlierUpdateText, playerStatus } = props;
  const { albumInfo, albumInfoExtra: extra } = itemData;
  const albumId = albumIdOf(itemData);
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, darkMode, width, height } = useNativeProps();
  const progress = useRef<ProgressLineHandle>(null);
  const [isOverlayOpen, setIsOverlayOpen] = useState(false);
  // Repeated taps on the overlay's button must not start a second dislike while the first one is
  // still running.
  const dislike = useOneAtATime(() => props.onClickNegativeFeedback?.(itemData));
  const [hasDot, removeDot] = useRedDot(vid, itemData, props.clickedAlbumKeys);

  // Only a card with an open overlay listens. The cleanup runs when the overlay closes, when the
  // album changes and on unmount, so no listener outlives its overlay.
  useEffect(() => {
    if (!isOverlayOpen) {
      return;
    }
    const subscription = DeviceEventEmitter.addListener(
      ListenListItemLongPressDidTrigger,
      (staysOpen: string) => {
        // With the overlay of A1 open, the payload `B2` closes it and `A1` leaves it open. An
        // empty payload closes every open overlay.
        if (!staysOpen || staysOpen !== albumId) {
          setIsOverlayOpen(false);
        }
      },
    );
    return () => subscription.remove();
  }, [isOverlayOpen, albumId]);

  // The context reads `listenType=2`, or `listenType=` when the extra record is missing. Undefined
  // hints become an empty string through the default value.
  function report(action: CommAction, hints = '') {
    const context = `listenType=${extra?.listenType ?? ''}`;
    writeItemOssLog({ vid, appVersion }, action, 'listen_album', {
      itemid: albumId,
      indexOfPage: itemIndex,
      context,
      hints,
    });
  }

  function handleExposureReport(_scope: string, _data: unknown, visible: boolean) {
    // Runs before the checks, so the progress is read on every callback, also for a card that is
    // not visible. `ProgressLine` skips the render when the answer is the same.
    progress.current?.refresh();
    // Only the background state blocks the report. The state `inactive` still counts as seen.
    if (visible && exposed && AppState.currentState !== 'background') {
      report(CommAction.comm_action_exposure, extra?.hints);
    }
  }

  // An open overlay swallows the press, so the card does not navigate beneath it. Without a scheme
  // nothing happens at all: no callback, no dot removal and no click report.
  function pressCard() {
    if (isOverlayOpen || !extra?.scheme) {
      return;
    }
    const { autoPlay, trackId } = parseQueryString(extra.scheme);
    // A missing `autoPlay` parses to NaN, which is not equal to 1, so the result is false.
    const alreadyAutoPlay = Number.parseInt(autoPlay, 10) === 1;
    // A scheme with `autoPlay=1&trackId=T9` starts T9 before the navigation, and the page is told
    // so by `alreadyAutoPlay`.
    if (alreadyAutoPlay && trackId) {
      BridgeManager.triggerAutoPlay(albumId, trackId);
    }
    BridgeManager.navigateToURL(extra.scheme, {
      playerType: albumInfo?.majorCategoryType,
      resourceType: albumInfo?.resourceType ?? 0,
      alreadyAutoPlay,
    });
    props.onClickAlbum?.(itemData);
    // Not awaited, so the click report does not wait for the dot to be removed.
    removeDot();
    report(CommAction.comm_action_click);
  }

  // Opens the player directly from `albumInfo`, so unlike `pressCard` it also works for an item
  // without a scheme.
  function pressTitle() {
    if (!isOverlayOpen) {
      props.onClickAlbum?.(itemData);
      removeDot();
      Scheme.jumpToPlayer({ albumInfo });
    }
  }

  // Shared by the card and its title row, because the inner touchable takes the long press for
  // itself. The event goes out before this card opens, while its own listener is not yet attached,
  // and closes the overlays of other albums.
  function openOverlay() {
    if (!isOverlayOpen) {
      DeviceEventEmitter.emit(ListenListItemLongPressDidTrigger, albumId);
      BridgeManager.shake();
      setIsOverlayOpen(true);
    }
  }

  return (
    <View style={{ width: props.itemSize }}>
      {earlierUpdateIdx > 0 && earlierUpdateIdx === itemIndex && earlierUpdateText !== '' && (
        <LKText style={styles.heading}>{earlierUpdateText}</LKText>
      )}
      <LogReportWrapper
        logKey={`${albumId}_${exposed}`}
        logScope={ListenListScrollScope}
        logConfig={{
          width,
          height,
          insetTop: props.contentInsetTop - UNDER_BAR,
          insetBottom: props.contentInsetBottom - UNDER_BAR,
        }}
        useMeasureInWindow={false}
        handleExposureReport={handleExposureReport}
      >
        <CustomTouchable
          style={styles.card}
          activeOpacity={isOverlayOpen ? 1 : 0.9}
          // Otherwise a screen reader could not reach the title and the buttons of the overlay.
          accessible={false}
          testID={`ViewID_ListenListItem_${albumId}`}
          onPress={pressCard}
          onLongPress={openOverlay}
        >
          <CustomTouchable
            style={styles.titleRow}
            accessibilityRole="button"
            onPress={pressTitle}
            onLongPress={openOverlay}
          >
            {hasDot && (
              <View accessibilityLabel="有更新">
                <LKImage
                  imageKey="IconRedDot"
                  source={require('assets/icon_reddot.png')}
                  style={styles.dot}
                />
              </View>
            )}
            <LKText numberOfLines={1} style={styles.name}>
              {albumInfo?.name}
            </LKText>
            <LKImage
              imageKey="IconAlbumArrow"
              source={require('assets/icon_cell_arrow.png')}
              style={styles.arrow}
            />
          </CustomTouchable>
          <View style={styles.body}>
            <View style={styles.texts}>
              <LKText numberOfLines={2} style={styles.update}>
                {extra?.recInfo}
              </LKText>
              <ProgressLine
                ref={progress}
                item={itemData}
                isPlaying={
                  sameId(playerStatus.playListId, albumId) && sameId(playerStatus.trackId, extra?.rawTrackId)
                }
              />
            </View>
            <AlbumCover
              style={styles.cover}
              albumInfo={albumInfo}
              darkMode={darkMode}
              coverData={{ coverType: 'small', coverSize: COVER, hideShadow: false, cornerRadius: 6 }}
            />
          </View>
          {isOverlayOpen && (
            <DislikeOverlay
              onDislike={dislike}
              onClose={() => {
                BridgeManager.shake();
                // Closing also removes the event listener, through the cleanup of the effect
                // above.
                setIsOverlayOpen(false);
              }}
            />
          )}
        </CustomTouchable>
      </LogReportWrapper>
    </View>
  );
}

/**
 * `memo` compares props shallowly. A callback or object created anew on each render of the list
 * would make every card render again.
 */
export default memo(ListenListItem);

/**
 * The fixed card height is the sum of its parts: 32 for the padding, 20 + 10 for the title row and
 * 68 for the body. The texts also fill 68, as 2 × 24 + 4 + 16. Whoever changes a line height or
 * the cover must adjust the 130, since overflow is hidden.
 */
const sheet = EStyleSheet.create({
  heading: {
    marginTop: 8,
    marginBottom: 20,
    fontSize: 12,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.hint),
  },
  card: {
    height: 130,
    marginBottom: 11,
    padding: 16,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  titleRow: {
    maxWidth: '100%',
    marginBottom: 10,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
  },
  dot: { width: 5, height: 5, marginRight: 4 },
  name: {
    flexShrink: 1,
    marginRight: 5,
    fontFamily: 'PingFang SC',
    fontSize: 13,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.description),
  },
  arrow: { width: 5, height: 9, tintColor: BaseColorsFunc(Colour.arrow) },
  body: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginRight: 14 },
  update: {
    marginBottom: 4,
    fontFamily: 'PingFang SC',
    fontSize: 16,
    lineHeight: 24,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  cover: { width: COVER, height: COVER },
});
