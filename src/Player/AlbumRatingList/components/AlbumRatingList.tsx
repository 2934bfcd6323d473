/*
 * Shows an album's rating card and, below it, its reviews in a paged list under a navigation bar.
 * Album and reviews load separately, so either can appear or fail without the other. A changed
 * review, the retry button and a return to the page all go through `reload`, while scrolling to
 * the end fetches further pages.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';
import NavigationBar, { type NavigationBarHandle } from 'src/Common/components/NavigationBar/NavigationBar';
import { ignoreUnhandled } from 'src/Common/hostCall';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import StatusView from 'src/Core/Components/StatusView';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { DataLoadingState, useNetworkData } from 'src/Core/hooks/useNetworkData';
import { useReturn } from 'src/Core/hooks/useReturn';
import { ReportedRatingCard, ReportedReviewRow } from 'src/Player/common/components/ReportedReviews';
import { useAfterReviewChange } from 'src/Player/common/hooks/useAfterReviewChange';
import { type ReviewPlace, useReviewReports } from 'src/Player/common/hooks/useReviewReports';
import useAlbumInfo from '../hooks/useAlbumInfo';
import { useAlbumReviewList } from '../hooks/useAlbumReviewList';
import useOssLog from '../loggers/useOssLog';

const place: ReviewPlace = {
  name: 'AlbumRatingList',
  scope: 'AlbumRatingList',
  cardKey: 'RatingListHeaderCardKey',
  cardScope: 'RatingListHeaderCardScope',
  reportsOnce: false,
};

/** Screen heights of reviews that stay mounted: the visible one, one above and one below. */
const WINDOW_SIZE = 3;

/**
 * `||` makes an empty or zero `reviewId` fall back to the local id. A row whose `reviewId` arrives
 * later gets another key and is mounted anew.
 */
const keyOf = ({ reviewId, _localId }: Review) => String(reviewId || _localId);

/** The album's rating card, followed by all of its reviews. */
export default function AlbumRatingList({ albumId }: { albumId: string }) {
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const { rnAppId, statusBarHeight, navigationBarHeight, insetBottom } = useNativeProps();
  // The stored copy and the server's answer can each set a new `albumInfo`. Every new object
  // reruns the effect that loads the first page, so opening the screen may request that page
  // several times.
  const [{ albumInfo, albumInfoExtra }, reloadAlbum] = useAlbumInfo(albumId);
  const { reviewList, hasMore, loadReviewList, loadMoreReviewList } = useAlbumReviewList(albumId);
  const [loadFirstPage, firstPageState] = useNetworkData(loadReviewList);
  const reports = useReviewReports(useOssLog(albumId), place, reviewList.length > 0);
  // Scroll offsets go to the bar through this ref, because keeping them in state would render the
  // page again for each scroll event.
  const bar = useRef<NavigationBarHandle>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another screen instance loads again
  useEffect(() => void ignoreUnhandled(reloadAlbum()), [reloadAlbum, rnAppId]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an album that has changed may have new reviews
  useEffect(() => void loadFirstPage(), [loadFirstPage, rnAppId, albumInfo]);
  // Both loads start at once and neither waits for the other. `reloadAlbum` can reject, hence the
  // wrapper.
  const reload = () => {
    ignoreUnhandled(reloadAlbum());
    loadFirstPage();
  };
  useAfterReviewChange(reload);
  const hasFailed = firstPageState === DataLoadingState.Failed;
  // A missing `albumInfoExtra` also counts as a failure. Otherwise a page with reviews but no
  // rating card would not be completed when the viewer returns with a network.
  useReturn(rnAppId, { status: hasFailed || !albumInfoExtra ? 'fail' : 'idle', load: reload });

  // The list can reach its end again after the last page, so `hasMore` has to be checked here.
  const loadMore = () => {
    if (hasMore) {
      ignoreUnhandled(loadMoreReviewList());
    } else {
      console.log('no more');
    }
  };

  // The bar lies over the list, so the content is padded by the same height. With a status bar of
  // 20 and a navigation bar of 44, it starts at 64.
  const barHeight = statusBarHeight + navigationBarHeight;
  // Decides where loading is shown: an empty list has its spinner in the middle, a filled one has
  // it in the footer. The two do not appear together.
  const isEmpty = reviewList.length === 0;
  const isLoading = firstPageState === DataLoadingState.Loading;
  return (
    <View style={styles.page}>
      <PagedFlatList
        contentContainerStyle={[styles.content, { paddingTop: barHeight, paddingBottom: insetBottom + 16 }]}
        data={reviewList}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => <ReportedReviewRow review={item} index={index} reports={reports} />}
        ListHeaderComponent={
          albumInfo && albumInfoExtra ? (
            <ReportedRatingCard albumInfo={albumInfo} albumInfoExtra={albumInfoExtra} reports={reports} />
          ) : null
        }
        ListEmptyComponent={
          <View style={styles.waiting}>
            {isLoading && <OVActivityIndicator style={styles.spinner} />}
            {hasFailed && <StatusView isInline status="fail" onRetry={reload} />}
          </View>
        }
        ListFooterComponent={!isEmpty && (hasMore || isLoading) ? <LoadMoreFooterView /> : null}
        initialNumToRender={20}
        windowSize={WINDOW_SIZE}
        keyboardShouldPersistTaps="always"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          bar.current?.updateEffectVisibleWithOffset(nativeEvent.contentOffset.y)
        }
        onEndReached={loadMore}
      />
      <NavigationBar
        cRef={bar}
        height={barHeight}
        navigationBarHeight={navigationBarHeight}
        darkMode={darkMode}
        title={albumInfo?.name ? `《${albumInfo.name}》的点评` : '点评'}
      />
    </View>
  );
}

/**
 * `flexGrow` stretches short content to the height of the list, so the spinner or the error can be
 * centred in the space below the card. `minHeight` keeps room for them when the card is tall.
 */
const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  content: { flexGrow: 1 },
  waiting: { flex: 1, minHeight: 64, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 32, height: 20 },
});
