import {
  memo,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type SectionList,
  type SectionListRenderItem,
  StyleSheet,
  type ViewToken,
} from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { useLatestRef } from 'src/Common/useLatestRef';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import CommentListContentItem, { type RowAppearance } from 'src/Core/CommentList/CommentListContentItem';
import CommentListFoldItem from 'src/Core/CommentList/CommentListFoldItem';
import { isContentRow, rowKey } from 'src/Core/CommentList/rows';
import type { CommentListItem } from 'src/Core/CommentList/types';
import { useScrollToTarget } from 'src/Core/CommentList/useScrollToTarget';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedSectionList from 'src/Core/Components/PagedSectionList';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { sameId } from 'src/Core/utils/ids';
import { openProfile } from 'src/Core/utils/openProfile';
import { useCommentListData } from '../hooks/useCommentListData';
import type { CommentListInput } from '../hooks/useCommentPages';
import { useRowActions } from '../hooks/useRowActions';
import { showCommentInput } from '../showCommentInput';
import { TrackPlayerCardPaddingHorizontal, TrackPlayerCellGap } from '../sizes';
import EmptyComments from './EmptyComments';

export interface CommentListHandle {
  /** Closes the manage panel, if one is open. */
  updateCurrentReviewId(): void;
}

/** Differences between the comment list in the player and the one on the lyrics page. Memoise it. */
export interface CommentListVariant {
  /** Space in points between a row's author line and its text. */
  textGap: number;
  invitationHeight?: number;
  onReviewExposed(context: { post_id: string; authorVid?: Id }): void;
  /** Called once, when the list has its first rows or is known to be empty. */
  onReady?(hasRows: boolean): void;
  onScroll?(event: NativeSyntheticEvent<NativeScrollEvent>): void;
  onScrollBeginDrag?(): void;
}

interface CommentListProps extends CommentListInput {
  ref?: Ref<CommentListHandle>;
  albumId?: string;
  /** The album's author. */
  authorVid?: Id;
  modalWidth: number;
  variant: CommentListVariant;
}

/** Points between the list's top and the target row. */
const TARGET_OFFSET = 24;
/** Number of screen heights of rows that stay mounted. */
const WINDOW_SIZE = 5;
const ANY_PART_VISIBLE = { viewAreaCoveragePercentThreshold: 0 };

/** The comments of one track. It loads when it mounts and whenever the track changes. */
function CommentList(props: CommentListProps) {
  const { ref, trackId, albumId, authorVid, targetReviewId, targetCommentId, modalWidth, variant } = props;
  const { vid, rnAppId, darkMode, rnDebug } = useNativeProps();
  const list = useRef<SectionList<CommentListItem>>(null);
  const data = useCommentListData(props, list, 'lastRank');
  const { flattenReviews: rows, fetchData, isDataReady, hasMore } = data;
  const [currentReviewId, setCurrentReviewId] = useState('');
  const [hasScrolled, setHasScrolled] = useState(false);
  const closeManagePanel = (reviewId: string) =>
    setCurrentReviewId((openId) => (sameId(openId, reviewId) ? '' : openId));
  const actions = useRowActions({ rnAppId, albumId, trackId, data, closeManagePanel });
  const latest = useLatestRef({ variant, rows });

  useImperativeHandle(ref, () => ({ updateCurrentReviewId: () => setCurrentReviewId('') }), []);

  // In a layout effect, so that the last track's rows are never shown for this one.
  useLayoutEffect(() => {
    if (trackId) {
      fetchData().catch((error) => console.log('fetchData err', error));
    }
  }, [trackId, fetchData]);

  useEffect(() => {
    if (isDataReady) {
      latest.current.variant.onReady?.(latest.current.rows.length > 0);
    }
  }, [isDataReady]);

  const isAtComment = Boolean(targetCommentId) && data.targetCommentIndex >= 0;
  const targetIndex = isAtComment ? data.targetCommentIndex : targetReviewId ? data.targetReviewIndex : -1;
  // The first two rows are visible without scrolling. For the list, item 0 is the section's header.
  const targetScrolling = useScrollToTarget(targetIndex > 1 ? targetIndex : -1, {
    toRow: (index) =>
      list.current?.scrollToLocation({
        sectionIndex: 0,
        itemIndex: index + 1,
        viewOffset: TARGET_OFFSET,
        animated: true,
      }),
    toOffset: (y) => list.current?.getScrollResponder()?.scrollTo({ y, animated: false }),
  });

  // React Native does not allow this handler to change.
  const [reportExposure] = useState(() => ({ changed }: { changed: ViewToken<CommentListItem>[] }) => {
    for (const { isViewable, item } of changed) {
      if (isViewable && item?.review?.reviewId) {
        const { reviewId, author } = item.review;
        latest.current.variant.onReviewExposed({ post_id: reviewId, authorVid: author?.vid });
      }
    }
  });

  const sections = useMemo(() => (rows.length > 0 ? [{ key: 'Review', data: rows }] : []), [rows]);
  const { textGap } = variant;
  const appearance = useMemo<RowAppearance>(
    () => ({ fontSize: 16, lineHeight: 24, textGap, isInTrackList: true }),
    [textGap],
  );
  const sideInset = calcPaddingHorizontal(modalWidth);

  const renderItem: SectionListRenderItem<CommentListItem> = ({ item, index }) =>
    isContentRow(item) ? (
      <CommentListContentItem
        flattenReview={item}
        appearance={appearance}
        width={modalWidth - 2 * sideInset}
        sideInset={sideInset}
        insetHorizontal={TrackPlayerCardPaddingHorizontal}
        curVid={vid}
        authorVid={authorVid}
        rnAppId={rnAppId}
        trackId={trackId}
        darkMode={darkMode}
        targetId={index === targetIndex ? (item.comment?.commentId ?? item.review?.reviewId) : ''}
        hideBottomLine={index === rows.length - 1}
        isManagePanelOpen={currentReviewId !== '' && sameId(item.review?.reviewId, currentReviewId)}
        updateCurrentReviewId={setCurrentReviewId}
        handleManageReview={actions.manage}
        onClickAvatar={openProfile}
        onClickContent={actions.reply}
        rnDebug={rnDebug}
        debugStatus={rnDebug ? data.debugSendingStatus?.[item.localId ?? ''] : undefined}
      />
    ) : (
      <CommentListFoldItem
        flattenReview={item}
        sideInset={sideInset}
        darkMode={darkMode}
        onPress={actions.unfold}
      />
    );

  return (
    <PagedSectionList
      ref={list}
      style={styles.list}
      contentContainerStyle={styles.content}
      sections={sections}
      keyExtractor={rowKey}
      renderItem={renderItem}
      initialNumToRender={20}
      windowSize={WINDOW_SIZE}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      ListEmptyComponent={
        <EmptyComments
          status={data.emptyViewState}
          onRetry={fetchData}
          invitationHeight={variant.invitationHeight}
          onInvitation={() => albumId && trackId && showCommentInput(rnAppId, albumId, trackId)}
        />
      }
      // The footer also makes a short list longer once it is scrolled, so that the list reports its end
      // again.
      ListFooterComponent={rows.length > 0 && hasMore && hasScrolled ? LoadMoreFooterView : null}
      onEndReached={() => hasScrolled && rows.length > 0 && data.loadMore()}
      onScroll={(event) => {
        const { y } = event.nativeEvent.contentOffset;
        setHasScrolled(y > 0);
        data.followScrolling(y);
        setCurrentReviewId('');
        variant.onScroll?.(event);
      }}
      onScrollBeginDrag={variant.onScrollBeginDrag}
      viewabilityConfig={ANY_PART_VISIBLE}
      onViewableItemsChanged={reportExposure}
      {...targetScrolling}
    />
  );
}

export default memo(CommentList);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: TrackPlayerCellGap },
});
