/*
 * Builds the player page around a single data hook, whose result goes to the pager and, in part,
 * to the context providers that wrap it. The root view reports its layout back into state, so the
 * provider's `windowHeight` and the backdrop follow the real page size after the first layout.
 * Backdrop and main colours both read the deferred album, so they can lag one render behind the
 * pager but always agree with each other.
 */
import { useCallback, useDeferredValue, useEffect, useState } from 'react';
import { Dimensions, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { ModuleName } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { MainColorProvider } from 'src/Core/contexts/MainColorContext';
import AlbumBlurBackgroundView from './components/AlbumBlurBackgroundView';
import PlayerPager from './components/PlayerPager';
import { CommonDataProvider } from './contexts/CommonDataContext';
import { PlayItemProvider } from './contexts/PlayItemContext';
import { type TrackPlayerProps, useTrackPlayerPageData } from './hooks/useTrackPlayerPageData';

/** Size of the page: the screen's size until the first layout, then the measured one. */
function useMeasuredSize() {
  const { height } = useDimensionInfo();
  const [size, setSize] = useState(() => ({ width: Dimensions.get('screen').width, height }));
  // The updater form reads the latest size, so this callback needs no dependencies and keeps its
  // identity. A 0 by 0 layout is ignored and the last size stays.
  const onLayout = useCallback(({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > 0 || layout.height > 0) {
      // Returning the same object for an unchanged size lets React skip the render.
      setSize((before) =>
        before.width === layout.width && before.height === layout.height
          ? before
          : { width: layout.width, height: layout.height },
      );
    }
  }, []);
  return { ...size, onLayout };
}

export default function TrackPlayerPage(props: TrackPlayerProps) {
  const { rnAppId, coverContainerViewTag } = props;
  const data = useTrackPlayerPageData(props);
  const { albumInfo, trackInfo, playListType, playListId } = data;
  const { width, height, onLayout } = useMeasuredSize();
  // Stands in for a measured side that is 0: a layout of 375 by 0 is stored, and the backdrop then
  // uses the screen's height.
  const screen = Dimensions.get('screen');
  // The backdrop is deferred, so that it does not delay the title. It fades in slowly anyway.
  const backdropAlbum = useDeferredValue(albumInfo);

  // Runs after the first commit and again only if `rnAppId` changes.
  useEffect(() => {
    BridgeManager.setNavigationProps({
      rnAppId,
      moduleName: ModuleName.trackPlayer,
      statusBarLightStyle: true,
    });
  }, [rnAppId]);

  return (
    <PlayItemProvider
      albumId={albumInfo?.albumId ?? ''}
      trackId={trackInfo?.trackId}
      playListType={playListType}
      playListId={playListId}
    >
      <CommonDataProvider windowHeight={height}>
        <MainColorProvider colors={backdropAlbum?.coverBoxInfo?.colors} defaultColor="#999">
          <View style={styles.page} onLayout={onLayout}>
            <AlbumBlurBackgroundView
              style={styles.backdrop}
              width={width || screen.width}
              height={height || screen.height}
              albumInfo={backdropAlbum}
            />
            <PlayerPager data={data} coverContainerViewTag={coverContainerViewTag} />
          </View>
        </MainColorProvider>
      </CommonDataProvider>
    </PlayItemProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
});
