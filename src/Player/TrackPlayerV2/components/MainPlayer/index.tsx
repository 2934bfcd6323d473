/*
 * Draws the play page: the cover with a milestone on its back, the titles, the toolbar and the
 * rows below them. `useSyncedPlayer` ties the page's item to the host's player, and `playbackOf`
 * then picks the status and times that the toolbar gets. `usePlayerModuleStyle` and `arrange` turn
 * the window size into the heights, paddings and widths used in the markup. `useCoverFlip` owns
 * the rotation. Its `flip` goes to `useMilestone`, whose handlers go to the cover button, and so a
 * tap there can turn the cover.
 */
import { memo, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { PlayItem, PlayListType } from 'src/Common/Interface/iPlayer';
import type {
  AlbumInfo,
  AlbumInfoExtra,
  TrackInfo,
  TrackInfoExtra,
  TrackList,
} from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { AlbumPageLink } from 'src/Core/Constant';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import PlayerUtil from 'src/Core/PlayerUtil';
import { OvPlayerAction } from 'src/Core/protos/reports';
import { useWindowHeightWithProvider } from '../../contexts/CommonDataContext';
import { useFriendUnlock } from '../../hooks/useFriendUnlock';
import { useMilestone } from '../../hooks/useMilestone';
import { type OnItemChanged, usePlayer } from '../../hooks/usePlayer';
import {
  TrackPlayerInteractModuleHeight,
  TrackPlayerMarginTop,
  TrackPlayerSpaceBetweenAlbumNameAndTool,
  TrackPlayerToolOperationModuleHeight,
  usePlayerModuleStyle,
} from '../../hooks/usePlayerModuleStyle';
import useTrackPlayerOssLog from '../../logger/useTrackPlayerOssLog';
import type { CanPlayStatus } from '../../utils/dataParser';
import AfterTitle from '../AfterTitle';
import MainPlayerInteract from '../MainPlayerInteract';
import MainPlayerModule from '../MainPlayerModule';
import PlayerRetry from '../PlayerRetry';
import Toolbar from '../Toolbar';
import UnlockAlbumView from '../UnlockAlbumView';
import { arrange } from './arrangement';
import CoverButton from './CoverButton';
import { isSameTrack, playbackOf } from './playback';
import { AlbumName, TrackTitle } from './TitleLines';
import { useCoverFlip } from './useCoverFlip';

/**
 * The page's item comes in two forms. `currentPlayItem` names it by its ids, while the info
 * records can be missing or can still belong to another item.
 */
export interface MainPlayerProps {
  playListType: PlayListType;
  playListId: string;
  albumInfo?: AlbumInfo | null;
  /**
   * Its author type decides whether the track's length is taken from the record or estimated from
   * the word count.
   */
  albumInfoExtra?: AlbumInfoExtra | null;
  /**
   * Can differ from the track in `currentPlayItem`. The toolbar is then told that the title is
   * old.
   */
  trackInfo?: TrackInfo | null;
  trackInfoExtra?: TrackInfoExtra | null;
  /**
   * Read only for its number of items, which the toolbar gets as the track count.
   */
  trackListInfo?: TrackList | null;
  /** Called when the page should show another item. */
  onPlayItemChanged?(item: PlayItem): void;
  /** Called when a drag of the time pill starts and ends. */
  onToggleTouching?(isTouching: boolean): void;
  /** Percentage of the track that the listener has heard. */
  initialProgress: number;
  canPlayStatus: CanPlayStatus;
  /** The item that the page shows. */
  currentPlayItem: PlayItem;
  /** View tag of the cover that opened the player. The host animates it into place. */
  coverContainerViewTag?: number;
  /** The reason why nothing can be played. Empty if there is none. */
  emptyViewEmptyTitle: string;
  /** Load status. Unless it is "idle", a spinner or the retry button replaces the titles. */
  status: LoadingStatus;
  onRetry(): void;
}

/**
 * The page first keeps the item that it was opened for, even while the host plays another one. It follows the
 * host's player once that item has been played or the listener has chosen another one here.
 */
function useSyncedPlayer({ currentPlayItem, onPlayItemChanged }: MainPlayerProps) {
  // A ref, because setting it need not render the page again. Once true it stays true, even when
  // the page moves on to other items.
  const hasBeenPlayed = useRef(false);
  const onItemChanged: OnItemChanged = (item, previous, isRequested) => {
    // A requested change passes at once. Any other change needs a page item that has been played
    // and a new item that differs from the previous one. Opened for t2 while t1 plays, the page
    // ignores a change from t1 to t3. After t2 has been played, a change from t2 to t3 is passed
    // on.
    if (isRequested || (hasBeenPlayed.current && !PlayerUtil.isSamePlayItem(item, previous))) {
      onPlayItemChanged?.(item);
    }
  };
  const player = usePlayer(currentPlayItem, useRNAppId(), onItemChanged);
  const isCurrent = isSameTrack(currentPlayItem, player.playingPlayItem);
  // The ref is written after the commit, so a render that React discards can't set it. `||=` keeps
  // it true when the player leaves the page's track. A plain assignment would clear it then, and
  // the page would stop following the player.
  useLayoutEffect(() => {
    hasBeenPlayed.current ||= isCurrent;
  }, [isCurrent]);
  return player;
}

/**
 * Skips rendering while its props are shallowly equal, so an object or function created during
 * each render must not be passed to it.
 */
const Interact = memo(MainPlayerInteract);

/**
 * The play page. It renders every second while a track plays. The cover, the titles and the lower rows are
 * memoised.
 */
export default function MainPlayer(props: MainPlayerProps) {
  const { playListType, playListId, albumInfo, albumInfoExtra, trackInfo } = props;
  const { trackListInfo, initialProgress, currentPlayItem, emptyViewEmptyTitle } = props;
  const rnAppId = useRNAppId();
  const darkMode = useTheme() === 'dark';
  const { width, height, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  // `?? {}` also covers null, which a default value in a parameter list would not. The ids are
  // undefined until the records are there.
  const { albumId } = albumInfo ?? {};
  const { trackId } = trackInfo ?? {};

  // `player` describes the host's player whatever track it plays, and `playback` describes the
  // page's track. With t1 playing and t2 on the page, the milestone hook gets the status of t1,
  // but the toolbar gets "stop" and the position at which t2 was left.
  const player = useSyncedPlayer(props);
  const playback = playbackOf(player, {
    item: currentPlayItem,
    trackInfo,
    albumInfoExtra,
    initialProgress,
  });
  // The track in the host's player can be paused even if its title has failed to load.
  const isControllable = Boolean(trackInfo) || playback.isCurrentTrack;
  // The flag is used twice: it goes into the sizes and it decides whether the unlock view appears
  // below the titles. Until the album is known the hook gets an empty id.
  const [hasUnlock] = useFriendUnlock(albumId ?? '');
  const sizes = usePlayerModuleStyle(useWindowHeightWithProvider(), hasUnlock);
  // `layout` keeps the remaining results: the width for the title and the heights of the controls
  // and the toolbar.
  const { isLandscape, paddingHorizontal, gapReduction, ...layout } = arrange({ width, height }, sizes);

  const [coverFlip, flip] = useCoverFlip();
  const [loadMilestoneInfo, handleMilestoneTap, handleMilestoneShare, milestoneFace] = useMilestone(
    playListId,
    flip,
    playListType,
    albumId ?? '',
    trackId ?? '',
    rnAppId,
    player.playStatus,
  );

  // The ids come from the item and not from the loaded records, so a report need not wait for
  // these.
  const report = useTrackPlayerOssLog(
    currentPlayItem.albumId,
    currentPlayItem.trackId,
    currentPlayItem.playListId,
  );
  // The tap is reported even if an id is missing, but the album page opens only with both ids. The
  // callback is kept between renders so that the ticking time does not hand the album line a new
  // function.
  const openAlbum = useCallback(() => {
    report(OvPlayerAction.player_action_go_playerlist);
    if (albumId && trackId) {
      BridgeManager.navigateToURL(AlbumPageLink, { trackId, albumId });
    }
  }, [report, albumId, trackId]);

  // Kept as an element because the toolbar that receives it gets new times while a track plays.
  // React skips the subtree of an element that is the same object as before, so the row is left
  // alone until one of the listed values changes.
  const moduleRow = useMemo(
    () => (
      <AfterTitle height={TrackPlayerToolOperationModuleHeight}>
        <MainPlayerModule
          style={{ height: TrackPlayerToolOperationModuleHeight, paddingHorizontal }}
          albumInfo={albumInfo}
          albumInfoExtra={albumInfoExtra}
          trackInfo={trackInfo}
          playListType={playListType}
          playListId={playListId}
        />
      </AfterTitle>
    ),
    [paddingHorizontal, albumInfo, albumInfoExtra, trackInfo, playListType, playListId],
  );

  // The column fills the window between the two system bars: 800 points with bars of 44 and 34
  // leave 722. Half of the spare height goes above the cover. A spare height of 40 gives a padding
  // of 20, and a negative one gives 0.
  const columnHeight = height - statusBarHeight - navigationBarHeight;
  // With an empty title set, the controls are left out and the text stands in place of the titles.
  // `gapReduction` is taken off twice, above the titles and below the info block. The toolbar gets
  // the item's ids only while the track is controllable. Its track count uses `||`, so an empty
  // track list, with length 0, falls back to the album's own count.
  return (
    <View
      style={[
        styles.column,
        isLandscape && styles.halves,
        { height: columnHeight, paddingTop: Math.max(0, sizes.SpareHeight / 2) },
      ]}
    >
      <View
        style={[
          styles.info,
          { paddingHorizontal, marginBottom: TrackPlayerSpaceBetweenAlbumNameAndTool - gapReduction },
          isLandscape && styles.half,
        ]}
      >
        <CoverButton
          size={sizes.TrackPlayerAlbumCoverHeight}
          albumInfo={albumInfo}
          darkMode={darkMode}
          coverContainerViewTag={props.coverContainerViewTag}
          coverFlip={coverFlip}
          milestoneFace={milestoneFace}
          onPress={handleMilestoneTap}
          onShare={handleMilestoneShare}
        />
        {emptyViewEmptyTitle ? (
          <LKText numberOfLines={1} style={styles.emptyTitle}>
            {emptyViewEmptyTitle}
          </LKText>
        ) : (
          <View
            style={[
              styles.titles,
              { height: sizes.RealTrackPlayerAlbumInfoModuleHeight, marginTop: -gapReduction },
            ]}
          >
            {props.status === 'idle' ? (
              <>
                <TrackTitle
                  title={trackInfo?.title}
                  isKnown={Boolean(trackInfo)}
                  width={layout.width}
                  padding={paddingHorizontal}
                />
                <AlbumName
                  name={albumInfo?.name}
                  isKnown={Boolean(albumInfo)}
                  darkMode={darkMode}
                  isPlaceholderHidden={Boolean(props.coverContainerViewTag)}
                  onPress={openAlbum}
                />
              </>
            ) : (
              <PlayerRetry status={props.status} onRetry={props.onRetry} />
            )}
            {albumInfo && hasUnlock && (
              <UnlockAlbumView darkMode={darkMode} albumInfo={albumInfo} trackId={trackId ?? ''} />
            )}
          </View>
        )}
      </View>
      {!emptyViewEmptyTitle && (
        <View style={[styles.controls, isLandscape && styles.half, { height: layout.controlsHeight }]}>
          <Toolbar
            {...playback}
            darkMode={darkMode}
            seeking={player.seeking}
            isTitleOld={Boolean(trackId) && trackId !== currentPlayItem.trackId}
            albumId={isControllable ? currentPlayItem.albumId : undefined}
            trackId={isControllable ? currentPlayItem.trackId : undefined}
            playListType={playListType}
            playListId={playListId}
            albumInfo={albumInfo}
            trackCount={trackListInfo?.trackItems?.length || albumInfo?.trackCount}
            toggleTouching={props.onToggleTouching}
            sendPlayerCommand={player.sendPlayerCommand}
            canPlayStatus={props.canPlayStatus}
            loadMilestoneInfo={loadMilestoneInfo}
            moduleComponent={moduleRow}
            height={layout.toolbarHeight}
            paddingHorizontal={paddingHorizontal}
          />
          <AfterTitle height={TrackPlayerInteractModuleHeight}>
            <Interact
              albumInfo={albumInfo}
              albumInfoExtra={albumInfoExtra}
              trackInfo={trackInfo}
              trackInfoExtra={props.trackInfoExtra}
              playListId={playListId}
              paddingHorizontal={paddingHorizontal}
            />
          </AfterTitle>
        </View>
      )}
    </View>
  );
}

/**
 * In landscape `halves` puts the info and the controls side by side, and `half` gives them equal
 * widths. `half` must come after the inline margin in the info block's style array, because the
 * later entry wins and its `marginBottom: 0` removes the portrait gap.
 */
const styles = StyleSheet.create({
  column: { flexShrink: 1, marginTop: TrackPlayerMarginTop, alignItems: 'center' },
  halves: { flexDirection: 'row' },
  half: { flex: 1, marginBottom: 0 },
  emptyTitle: {
    fontSize: 15,
    lineHeight: 22,
    fontWeight: 'bold',
    color: 'rgba(255, 255, 255, 0.6)',
  },
  info: { alignSelf: 'stretch', alignItems: 'center' },
  controls: { alignSelf: 'stretch', justifyContent: 'space-between' },
  titles: { alignSelf: 'stretch', alignItems: 'center' },
});
