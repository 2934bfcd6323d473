import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import PagerView from 'react-native-pager-view';
import BridgeManager from 'src/Common/BridgeManager';
import { ModuleName } from 'src/Core/Constant';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { usePagerTabs } from '../hooks/usePagerTabs';
import { useRelatedRecommendTemplate } from '../hooks/useRelatedRecommendTemplate';
import type { TrackPlayerPageData } from '../hooks/useTrackPlayerPageData';
import NavigationBar from './NavigationBar';
import PlayPage from './PlayPage';
import RecommendPage from './RecommendPage';

interface PlayerPagerProps {
  data: TrackPlayerPageData;
  coverContainerViewTag?: number;
}

/** Pager with the play page and the recommend page, below a shared navigation bar. */
export default function PlayerPager({ data, coverContainerViewTag }: PlayerPagerProps) {
  const { albumInfo, trackInfo, trackListInfo, playListType, playListId } = data;
  const { height, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  const rnAppId = useRNAppId();
  const listOffset = useRef(0);
  const [isTouching, setIsTouching] = useState(false);

  const notifyHost = useCallback(
    (index: number) =>
      BridgeManager.onJSEvent({
        rnAppId,
        moduleName: ModuleName.trackPlayer,
        eventName: 'RNOnScrollEvent',
        data: { contentOffset: { y: index === 1 ? Math.max(0, listOffset.current) : 0 } },
      }),
    [rnAppId],
  );
  const { pager, tabIndex, scrollOffset, setTabIndex, pagerEvents } = usePagerTabs(notifyHost);

  const { displayRecommendList: recommendations } = useRelatedRecommendTemplate(playListId, 'fuping');

  const barHeight = statusBarHeight + navigationBarHeight;
  const size = { marginTop: barHeight, height: height - barHeight };
  return (
    <>
      <PagerView ref={pager} style={size} initialPage={0} scrollEnabled={!isTouching} {...pagerEvents}>
        <View key="play" style={styles.page}>
          {!data.isOpening && (
            <PlayPage
              data={data}
              coverContainerViewTag={coverContainerViewTag}
              onToggleTouching={setIsTouching}
            />
          )}
        </View>
        <View key="recommend" style={styles.page}>
          <RecommendPage data={data} isVisible={tabIndex === 1} offset={listOffset} />
        </View>
      </PagerView>
      <NavigationBar
        playListType={playListType}
        playListId={playListId}
        albumInfo={albumInfo}
        trackInfo={trackInfo}
        trackListInfo={trackListInfo}
        isEmpty={!albumInfo || !trackInfo || Boolean(data.emptyViewEmptyTitle)}
        scrollOffset={scrollOffset}
        setTabIndex={setTabIndex}
        showRedPoint={recommendations.length > 0}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { height: '100%' },
});
