/*
 * Puts the album page together from its loaded data and decides which of its views is shown. An
 * album that is off the shelf, for a viewer who is neither its author nor allowed to go on
 * listening, gets a closed view; otherwise the page shows loading, failure or content inside the
 * album and colour providers. The list writes its scroll position into one animated value, which
 * the navigation bar also receives. The measured page size goes to the blurred backdrop.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type LayoutChangeEvent, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import AlbumBlurBackgroundView from 'src/Core/Components/AlbumBlurBackgroundView';
import PlaceholderView from 'src/Core/Components/Placeholder';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { AlbumInfoProvider } from 'src/Core/contexts/AlbumInfoContext';
import { MainColorProvider } from 'src/Core/contexts/MainColorContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useReactNativeDimensions } from 'src/Core/useReactNativeDimensions';
import AlbumDetailExtraModal from './components/AlbumDetailExtraModal';
import AlbumDetailList from './components/AlbumDetailList';
import NavigationBar from './components/NavigationBar';
import { useAlbumDetailPageData } from './hooks/useAlbumDetailPageData';
import { useIsAuthor } from './hooks/useIsAuthor';

const DEFAULT_COVER_COLOUR = '#777';

/**
 * The inner component only passes its children through; the wrapper adds the empty, loading and
 * failure views. It is created once at module level, because a new component type on each render
 * would make React remount everything below it.
 */
const EmptyViewWrapper = withEmptyViewWrapper(({ children }: { children?: ReactNode }) => children);

export default function AlbumDetailPage({ albumId }: { albumId: string }) {
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  const { rnAppId, height, insetBottom } = useNativeProps();
  const { screen } = useReactNativeDimensions();
  const data = useAlbumDetailPageData({ albumId });
  const { albumInfo, albumInfoExtra } = data;
  // The lazy initialiser creates the value once, so list and navigation bar keep sharing it across
  // renders.
  const [scrollY] = useState(() => new Animated.Value(0));
  // An estimate from the screen and the host's height, used until the first layout gives the real
  // size.
  const [size, setSize] = useState({ width: screen.width, height });

  const isAuthor = useIsAuthor(albumInfo);
  // Before the album has loaded this is false, so the loading view is shown and not the closed
  // one. Missing extra info counts as no permission to listen.
  const isOffShelf = Boolean(albumInfo?.off) && !isAuthor && !albumInfoExtra?.offListen;
  // These two views have no dark backdrop. In the white theme, light status bar icons would be invisible
  // there.
  const isPlain = isOffShelf || data.emptyViewLoadingStatus === 'fail';
  const statusBarLightStyle = !isPlain || theme === 'dark';

  // Runs again when the style flips, for example when a load fails after the page has opened with
  // light icons.
  useEffect(() => {
    BridgeManager.setNavigationProps({
      rnAppId,
      moduleName: ModuleName.playerAlbumDetail,
      statusBarLightStyle,
    });
  }, [rnAppId, statusBarLightStyle]);
  useEffect(() => console.log('[AlbumDetail] insetBottom changed', insetBottom), [insetBottom]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A dimension of 0 keeps the previous value: a layout of 375 by 0 after 375 by 812 leaves 812.
    const measured = { width: layout.width || size.width, height: layout.height || size.height };
    // Every call passes a new object, so without this comparison each layout event would cause
    // another render, even at the same size.
    if (measured.width !== size.width || measured.height !== size.height) {
      setSize(measured);
    }
  };

  // This return must stay below all hooks, since React needs the same hooks in the same order on
  // every render.
  if (isOffShelf) {
    return (
      <View style={styles.page}>
        <EmptyViewWrapper emptyViewIsEmpty emptyViewEmptyTitle="专辑已下架" />
        <NavigationBar scrollY={scrollY} isEmpty />
      </View>
    );
  }

  // The navigation bar sits outside the empty view wrapper, so it is rendered during loading and
  // after a failure too. It then gets no album info if none has arrived.
  return (
    <View style={styles.page} onLayout={measure}>
      <AlbumInfoProvider albumId={albumId} albumInfo={albumInfo} albumInfoExtra={albumInfoExtra}>
        <MainColorProvider colors={albumInfo?.coverBoxInfo?.colors} defaultColor={DEFAULT_COVER_COLOUR}>
          <EmptyViewWrapper emptyViewLoadingStatus={data.emptyViewLoadingStatus} emptyViewRetry={data.load}>
            <PlaceholderView
              style={styles.content}
              color={themeColors(theme, Colour.page)}
              isReady={Boolean(albumInfo)}
              duration={0}
            >
              {albumInfo && (
                <>
                  <AlbumBlurBackgroundView style={styles.backdrop} albumInfo={albumInfo} {...size} />
                  <AlbumDetailList
                    albumInfo={albumInfo}
                    albumInfoExtra={albumInfoExtra}
                    reviews={data.dataList}
                    hasMoreReviews={data.hasMore}
                    related={data.recommandAlbumCombineInfo}
                    scrollY={scrollY}
                  />
                  <View style={styles.page} />
                </>
              )}
            </PlaceholderView>
          </EmptyViewWrapper>
          <NavigationBar scrollY={scrollY} albumInfo={albumInfo} />
        </MainColorProvider>
      </AlbumInfoProvider>
      {albumInfo && <AlbumDetailExtraModal albumInfo={albumInfo} />}
    </View>
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  content: { flex: 1 },
  backdrop: { position: 'absolute', top: -1, left: 0, right: 0, bottom: 0, overflow: 'hidden' },
});
