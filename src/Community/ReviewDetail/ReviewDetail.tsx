/*
 * Lays out the page of a single review: a navigation bar, the comment list, an input footer and a
 * sheet for reports. The data hook supplies the review and a loading state; the load itself is
 * started once by this component and can be repeated from the status view. Deleted or malformed
 * reviews replace the page with a short notice. Replies, likes and deletion are handed on to the
 * host or to helpers, identified by the review's local id.
 */
import { useLayoutEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import NavigationBar from 'src/Common/components/NavigationBar/NavigationBar';
import { useLatestRef } from 'src/Common/useLatestRef';
import BusinessUtils from 'src/Core/BusinessUtils';
import type { ReplyRequest } from 'src/Core/CommentList/CommentListContentItem';
import { likeReview } from 'src/Core/CommunityLayout/likeReview';
import ReportActionModal from 'src/Core/Components/AlbumReviewCard/ReportActionModal';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import FakeInputFooter, {
  CommunityInputContentHeight,
  FakeInputFooterType,
} from 'src/Core/Components/FakeInputFooter';
import StatusView from 'src/Core/Components/StatusView';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useCloseWhen } from 'src/Core/hooks/useCloseWhen';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { IReviewDetailSource } from 'src/Core/Interface/iCommunity';
import ReviewDetailList from './components/ReviewDetailList';
import { useReviewDeleteAlert } from './hooks/useReviewDeleteAlert';
import { type ReviewDetailProps, useReviewDetailData } from './hooks/useReviewDetailData';
import sheet from './styles';

export default function ReviewDetail(props: ReviewDetailProps) {
  const styles = useEStyleSheetFix(sheet);
  const { vid, rnAppId, darkMode, statusBarHeight, navigationBarHeight, insetBottom, isNotchedScreen } =
    useNativeProps();
  // The ids from the native props come after the spread, so they win over values of the same name
  // in `props`.
  const data = useReviewDetailData({ ...props, vid, rnAppId });
  const { reviewDetail, isDeleted, emptyViewState } = data;
  const isReady = emptyViewState === 'idle';
  // Before a review is known, the empty object makes these fields undefined, so the code below
  // must accept them missing.
  const { _localId, review, reviewLike } = reviewDetail ?? {};
  const { handleDeleteClick } = useReviewDeleteAlert(rnAppId, review?.reviewType, _localId);
  const reportSheet = useRef<BottomModalHandle>(null);

  // The effect below runs with an empty dependency list; reading through the ref gives it the
  // current `syncData` without running it again whenever that function changes.
  const load = useLatestRef(data.syncData);
  useLayoutEffect(() => {
    load.current();
  }, []);

  // Only `isDeleted` closes the page. A deletion that is known from the server's answer alone
  // shows the same notice but leaves the page open for the user to read.
  useCloseWhen(isDeleted, rnAppId);

  // Depends on the styles alone: the sheet is reached through a ref, whose identity stays the same
  // and which is read only on a press.
  const moreButton = useMemo(
    () => (
      <CustomTouchable
        hitSlop={10}
        accessibilityRole="button"
        accessibilityLabel="更多"
        onPress={() => reportSheet.current?.show()}
      >
        <LKImage
          imageKey="reviewDetailMore"
          source={require('assets/icon_nav_more.png')}
          style={styles.moreIcon}
        />
      </CustomTouchable>
    ),
    [styles],
  );

  // The footer passes an empty object, which means a comment on the review itself; a row of the
  // list passes the comment and user to reply to.
  const showInput = ({ replyVid, toCommentId }: ReplyRequest) =>
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.reviewDetail,
      eventName: 'ShowInputLayout',
      data: { replyVid, toCommentId, albumId: review?.trackInfo?.albumId, toReviewId: _localId },
    });

  const backgroundColor = darkMode ? '#262626' : '#FFF';
  const renderNotice = (text: string) => (
    <View style={[styles.page, styles.notice, { backgroundColor }]}>
      <LKText style={styles.noticeText}>{text}</LKText>
    </View>
  );
  // The notices may only be returned after all the hooks above, because React needs the same hooks
  // in the same order on each render. Deletion is checked first, so it also hides a review that is
  // still stored.
  if (isDeleted || data.isRemoteDelete) {
    return renderNotice(props.source === IReviewDetailSource.Club ? '该帖子已删除' : '该想法已删除');
  }
  // An empty answer is an error only if loading has finished and no stored review exists. With a
  // stored review the page stays usable despite the malformed answer.
  if (data.isRemoteEmpty && isReady && !review) {
    return renderNotice('数据异常');
  }

  // Used for both the bar's height and the list's top inset, so the first row starts below the
  // bar.
  const barHeight = statusBarHeight + navigationBarHeight;
  const safeAreaBottom = BusinessUtils.calcInsetBottomWithNotchedScreen(insetBottom, isNotchedScreen);
  return (
    <View style={[styles.page, { backgroundColor }]}>
      {isReady ? (
        <ReviewDetailList
          data={data}
          topInset={barHeight}
          bottomInset={CommunityInputContentHeight + safeAreaBottom - 1}
          onReply={showInput}
          onDelete={handleDeleteClick}
          onReportAccuse={() => reportSheet.current?.show()}
        />
      ) : (
        <StatusView status={emptyViewState} onRetry={data.syncData} />
      )}
      <NavigationBar
        height={barHeight}
        navigationBarHeight={navigationBarHeight}
        darkMode={darkMode}
        showBackButton
        rightItemsNode={moreButton}
        color={backgroundColor}
      />
      {isReady && (
        <FakeInputFooter
          type={FakeInputFooterType.Praise}
          darkMode={darkMode}
          safeAreaBottom={safeAreaBottom}
          clickTextField={() => showInput({})}
          clickLikeButton={() => likeReview(_localId, !reviewLike?.isLike)}
          likeCount={data.likesCount}
          isLike={reviewLike?.isLike}
        />
      )}
      <ReportActionModal
        ref={reportSheet}
        loginVid={vid}
        targetVid={review?.author?.vid}
        review={props.reviewId}
      />
    </View>
  );
}
