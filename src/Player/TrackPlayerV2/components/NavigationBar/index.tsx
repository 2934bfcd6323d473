import { memo, useEffect, useMemo, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayerCommand, PlayListType } from 'src/Common/Interface/iPlayer';
import type { AlbumInfo, TrackInfo, TrackList } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { OvPlayerAction } from 'src/Core/protos/reports';
import usePlayerCommand from '../../hooks/usePlayerCommand';
import { TrackPlayerMarginTop } from '../../hooks/usePlayerModuleStyle';
import useTrackPlayerOssLog from '../../logger/useTrackPlayerOssLog';
import TabSwitch, { SwitchHeight, SwitchWidth } from './TabSwitch';
import { useRedPoint } from './useRedPoint';

const LIST_NAME_HEIGHT = 18;

export interface NavigationBarProps {
  playListType: PlayListType;
  playListId: string;
  albumInfo?: AlbumInfo | null;
  trackInfo?: TrackInfo | null;
  trackListInfo?: TrackList | null;
  /** There is nothing to play, so the share button is disabled. */
  isEmpty: boolean;
  /** The pager's position: 0 on the play page, 1 on the recommend page. */
  scrollOffset: Animated.Value;
  setTabIndex(index: number): void;
  /** True if there are recommendations. */
  showRedPoint: boolean;
}

const BackButton = memo(() => {
  const { presentMode } = useDimensionInfo();
  const darkMode = useTheme() === 'dark';
  return (
    <CustomTouchable
      style={styles.back}
      hitSlop={
        presentMode
          ? { left: 8, right: 20, top: 24, bottom: 18 }
          : { left: 8, right: 24, top: 20, bottom: 12 }
      }
      accessibilityLabel="返回"
      accessibilityRole="button"
      testID="ViewID_PlayerNavBarBackItem"
      onPress={() => BridgeManager.navigateBack()}
    >
      {presentMode ? (
        <LKImage
          imageKey="IconBackPresent"
          source={require('assets/icon_back_present.png')}
          style={styles.backPresent}
          darkMode={darkMode}
        />
      ) : (
        <LKImage
          imageKey="IconBackPush"
          source={require('assets/icon_back.png')}
          style={styles.backPush}
          darkMode={darkMode}
        />
      )}
    </CustomTouchable>
  );
});

type ShareProps = Pick<
  NavigationBarProps,
  'playListType' | 'playListId' | 'albumInfo' | 'trackInfo' | 'isEmpty'
>;

const ShareButton = memo(({ playListType, playListId, albumInfo, trackInfo, isEmpty }: ShareProps) => {
  const darkMode = useTheme() === 'dark';
  const send = usePlayerCommand();
  const share = () => {
    if (albumInfo && trackInfo) {
      send({
        command: PlayerCommand.PlayerCommand_Share,
        playListType,
        playListId,
        trackId: trackInfo.trackId,
        albumId: albumInfo.albumId,
        shareTabIndex: 1,
      });
    }
  };
  return (
    <CustomTouchable
      style={styles.share}
      hitSlop={{ left: 8, right: 8, top: 10, bottom: 10 }}
      disabled={isEmpty}
      accessibilityLabel="分享"
      accessibilityRole="button"
      testID="ViewID_PlayerNavBarShareItem"
      onPress={share}
    >
      <LKImage
        imageKey="IconNavShare"
        source={require('assets/icon_nav_share.png')}
        style={styles.shareIcon}
        darkMode={darkMode}
      />
    </CustomTouchable>
  );
});

/**
 * The parts of the pager's position that the bar needs as state. They change twice during a swipe, not every
 * frame.
 */
function usePagerPosition(scrollOffset: Animated.Value) {
  const [nearestPage, setNearestPage] = useState(0);
  const [isOnRecommendPage, setOnRecommendPage] = useState(false);
  useEffect(() => {
    const listener = scrollOffset.addListener(({ value }) => {
      setNearestPage(Math.round(value));
      setOnRecommendPage(value === 1);
    });
    return () => scrollOffset.removeListener(listener);
  }, [scrollOffset]);
  return { nearestPage, isOnRecommendPage };
}

/** Navigation bar over both pages of the player. */
export default function NavigationBar(props: NavigationBarProps) {
  const { playListType, playListId, albumInfo, trackInfo, trackListInfo, scrollOffset, setTabIndex } = props;
  const { width, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  const report = useTrackPlayerOssLog(albumInfo?.albumId, trackInfo?.trackId, playListId);
  const { nearestPage, isOnRecommendPage } = usePagerPosition(scrollOffset);
  const listNameOpacity = useMemo(() => Animated.subtract(1, scrollOffset), [scrollOffset]);
  const hasRedPoint = useRedPoint(isOnRecommendPage) && props.showRedPoint;

  const select = (index: number) => {
    setTabIndex(index);
    if (index === 1) {
      report(OvPlayerAction.player_action_click_recommend_button);
    }
  };

  const height = statusBarHeight + navigationBarHeight;
  const listName = playListType === PlayListType.PlayListType_Album ? undefined : trackListInfo?.name;
  const besideSwitch = (navigationBarHeight - SwitchHeight) / 2;
  const switchPosition = { left: (width - SwitchWidth) / 2, top: statusBarHeight + besideSwitch };
  const listNameTop = height + (TrackPlayerMarginTop - besideSwitch - LIST_NAME_HEIGHT) / 2;
  return (
    <View style={[styles.bar, { width, height, paddingTop: statusBarHeight }]}>
      <BackButton />
      {!albumInfo?.off && (
        <ShareButton
          playListType={playListType}
          playListId={playListId}
          albumInfo={albumInfo}
          trackInfo={trackInfo}
          isEmpty={props.isEmpty}
        />
      )}
      <View style={[styles.switch, switchPosition]}>
        <TabSwitch
          scrollOffset={scrollOffset}
          selected={nearestPage}
          onSelect={select}
          hasRedPoint={hasRedPoint}
        />
      </View>
      {listName ? (
        <Animated.View style={[styles.listName, { top: listNameTop, opacity: listNameOpacity }]}>
          <LKText numberOfLines={1} style={styles.listNameText}>{`#${listName}`}</LKText>
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    zIndex: 999_999,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  back: { marginHorizontal: 16 },
  backPresent: { width: 20, height: 12, tintColor: 'white' },
  backPush: { width: 12, height: 24, tintColor: 'white' },
  share: { marginRight: 16 },
  shareIcon: { width: 24, height: 24, tintColor: 'white' },
  switch: { position: 'absolute' },
  // Halfway between the switch and the cover.
  listName: {
    position: 'absolute',
    left: 90,
    right: 90,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  listNameText: { fontSize: 13, lineHeight: LIST_NAME_HEIGHT, fontWeight: FontWeightBold, color: 'white' },
});
