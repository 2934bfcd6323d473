import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { Id } from 'src/Common/hostRecords';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { isBigScreen } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import AttachmentPictureGrid from 'src/Core/CommunityLayout/Attachment/AttachmentPictureGrid';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import ReadMoreText from 'src/Core/Components/ReadMoreText';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { sameId } from 'src/Core/utils/ids';
import CommentLike from './CommentLike';
import * as Sizes from './constants';
import DebugOverlay from './DebugOverlay';
import ManagePanel, { type ManageType } from './ManagePanel';
import { confirmRowDeletion } from './rowDeletion';
import { buildCommentItemContent, sameRowProps } from './rows';
import { type CommentListItem, CommentListItemType } from './types';

/** Settings that differ between lists. */
export interface RowAppearance {
  fontSize: number;
  lineHeight: number;
  /** Space in points between the author line and the text. */
  textGap: number;
  /**
   * True in the comment list of a track. Likes then show at once, badges have a single colour, and the
   * album's author can manage the rows.
   */
  isInTrackList: boolean;
}

/** The target of a reply. `toReviewId` and `toCommentId` are local ids. */
export interface ReplyRequest {
  replyVid?: Id;
  toReviewId?: string;
  toCommentId?: string;
  parentCommentId?: string;
}

interface CommentListContentItemProps {
  flattenReview: CommentListItem;
  appearance: RowAppearance;
  /** Width of the row in points, without `sideInset`. */
  width: number;
  /** Space in points at both sides of the row, which only the highlight of the target row covers. */
  sideInset?: number;
  /** Horizontal padding of the row in points. */
  insetHorizontal?: number;
  /** The viewer's user id. */
  curVid: Id;
  /** The album's author, who can manage the reviews of a track. */
  authorVid?: Id;
  rnAppId: Id;
  trackId?: Id;
  darkMode?: boolean;
  /** Server id of the review or comment to highlight. */
  targetId?: string;
  hideBottomLine?: boolean;
  isManagePanelOpen?: boolean;
  /** Opens the manage panel of the review with this server id. An empty id closes the open panel. */
  updateCurrentReviewId?: (reviewId: string) => void;
  handleManageReview?: (row: CommentListItem, type: ManageType) => void;
  onClickAvatar?: (userVid: Id) => void;
  onClickContent?: (request: ReplyRequest) => void;
  rnDebug?: boolean;
  /** The last `SendingState` of this row's entity. */
  debugStatus?: number;
}

const FOLDED_LINES = 10;
const MANAGE_AREA = { top: 15, bottom: 15, left: 8, right: 15 };
const DIGITS = { fontFamily: 'DIN-Regular' };

/** A row of a comment list: a review, a comment or a reply. All callbacks must keep their identity. */
function CommentListContentItem(props: CommentListContentItemProps) {
  const {
    flattenReview: row,
    appearance,
    width,
    sideInset = 0,
    insetHorizontal = 0,
    curVid,
    darkMode,
  } = props;
  const { isManagePanelOpen, updateCurrentReviewId, onClickAvatar, onClickContent } = props;
  const styles = useEStyleSheetFix(sheet);
  const record = buildCommentItemContent(row);
  const { localId = '', remoteId, author, replyUser, content, createTime, pictures = [] } = record;
  const isReview = row.type === CommentListItemType.Review;
  const type = isReview ? 'review' : 'comment';
  const confirmDelete = () => confirmRowDeletion(type, localId, props.rnAppId, props.trackId ?? '');

  const rightInset = sideInset + insetHorizontal;
  if (!row.review && !row.comment) {
    console.log('数据错误，没有 review 和 comment，无法展示');
    return (
      <LKText numberOfLines={2} style={[styles.error, { marginHorizontal: rightInset }]}>
        内容错误，无法展示
      </LKText>
    );
  }
  if (!author) {
    console.log('no author', remoteId);
  }

  const { isRoot, localReviewId, localCommentId } = row;
  const avatarSide = isRoot ? Sizes.CommentListAvatarSize : Sizes.CommentListAvatarSmallSize;
  const gap = isRoot ? Sizes.CommentListAvatarMarginRight : Sizes.CommentListAvatarSmallMarginRight;
  const leftInset = rightInset + (isRoot ? 0 : Sizes.ReplyIndent);
  const textLeft = leftInset + avatarSide + gap;
  const displayWidth = width + 2 * sideInset - textLeft - rightInset;

  const isWriter = sameId(author?.vid, curVid);
  const isManager = Boolean(curVid) && sameId(props.authorVid, curVid);
  const theme = darkMode ? 'dark' : 'white';

  /**
   * Called when a touch starts outside the row's controls. Returns false, so that others can handle the
   * touch.
   */
  const closePanel = () => {
    updateCurrentReviewId?.('');
    return false;
  };

  const handleClickContent = () => {
    closePanel();
    const replyVid = author?.vid;
    if (isReview) {
      if (localReviewId && onClickContent) {
        onClickContent({ toReviewId: localReviewId, replyVid });
      } else {
        console.log('no toReviewId');
      }
    } else if (!localReviewId || !localCommentId || !onClickContent || !replyVid || !curVid) {
      console.log('no toReviewId or toCommentId or replyVid');
    } else if (isWriter) {
      confirmDelete();
    } else {
      const parentCommentId = row.parentCommentId ?? '';
      onClickContent({ replyVid, toReviewId: localReviewId, toCommentId: localCommentId, parentCommentId });
    }
  };

  const handleClickAvatar = () => author?.vid && onClickAvatar?.(author.vid);
  const toggleManagePanel = () => remoteId && updateCurrentReviewId?.(isManagePanelOpen ? '' : remoteId);

  const footer = (
    <View style={styles.footer} testID={`CommentFooter_${remoteId ?? localId}`}>
      <LKText numberOfLines={1} style={styles.time}>
        {createTime
          ? BusinessUtils.formatTextWithNumber(BusinessUtils.formatTimeRelative(createTime * 1000), DIGITS)
          : null}
      </LKText>
      {isReview && isRoot && isWriter && !isManager && (
        <CustomTouchable
          style={styles.delete}
          hitSlop={10}
          accessibilityRole="button"
          onPress={confirmDelete}
        >
          <LKText style={styles.deleteText}>删除</LKText>
        </CustomTouchable>
      )}
      <View style={styles.space} />
      <CommentLike
        type={type}
        localId={localId}
        isLike={row.isLike}
        likesCount={row.likesCount}
        isOptimistic={appearance.isInTrackList}
      />
      {isRoot && isManager ? (
        <CustomTouchable
          style={styles.manage}
          hitSlop={MANAGE_AREA}
          accessibilityRole="button"
          accessibilityLabel="管理评论"
          onPress={toggleManagePanel}
        >
          <LKImage
            imageKey="reviewOparation"
            source={require('assets/icon_more_3x.png')}
            darkMode={darkMode}
            style={styles.manageIcon}
          />
        </CustomTouchable>
      ) : (
        appearance.isInTrackList && <View style={styles.manageGap} />
      )}
      {isManagePanelOpen && (
        <ManagePanel isTopping={row.isTopping} onManage={(kind) => props.handleManageReview?.(row, kind)} />
      )}
    </View>
  );

  return (
    <View
      style={[styles.row, { paddingLeft: leftInset, paddingRight: rightInset }]}
      testID={`CommentRow_${remoteId ?? localId}`}
      onStartShouldSetResponder={closePanel}
    >
      {props.targetId && sameId(props.targetId, remoteId) ? (
        <View style={styles.highlight} testID="TargetHighlight" />
      ) : null}
      <UserAvatar
        style={{ width: avatarSide, height: avatarSide, marginRight: gap }}
        source={{ uri: author?.avatar }}
        imageKey={author?.avatar ?? ''}
        darkMode={darkMode}
        name={author?.name}
        onPress={handleClickAvatar}
      />
      {/* Not one accessible element, so that a screen reader reaches the name, the text and the buttons. */}
      <CustomTouchable style={styles.column} accessible={false} onPress={handleClickContent}>
        <View style={[styles.authorLine, appearance.isInTrackList && styles.authorMargin]}>
          <AuthorTitleView
            userVid={author?.vid}
            userName={author?.name}
            touchable={Boolean(author?.vid)}
            darkMode={darkMode}
            textStyle={styles.name}
            iconSize={13}
            showSupportTag={author?.supportAuthor && !record.isOwner}
            isDiehardFans={record.isDiehardFansReview}
            isOwner={record.isOwner}
            isTopping={isRoot && row.isTopping}
            blockIconColor={appearance.isInTrackList ? themeColors(theme, Colour.description) : undefined}
          />
        </View>
        {content ? (
          <View style={{ marginTop: appearance.textGap }}>
            <ReadMoreText
              content={content}
              style={[styles.text, { fontSize: appearance.fontSize, lineHeight: appearance.lineHeight }]}
              fontSize={appearance.fontSize}
              numberOfLines={FOLDED_LINES}
              displayAreaWidth={displayWidth}
              readMoreBtn="展开"
              readMoreColor={themeColors(theme, Colour.link)}
              canExpand
              headerComponentText={replyUser?.vid ? `回复 ${replyUser.name ?? ''}：` : ''}
              headerComponentStyle={styles.replyPrefix}
            />
          </View>
        ) : null}
        {pictures.length > 0 && (
          <AttachmentPictureGrid
            pictures={pictures}
            width={isBigScreen(width) ? displayWidth / 2 : displayWidth}
            attachmentKey={localId}
            darkMode={darkMode}
            style={styles.pictures}
          />
        )}
        {footer}
        {props.rnDebug && <DebugOverlay content={record} status={props.debugStatus ?? 0} />}
      </CustomTouchable>
      {!props.hideBottomLine && <View style={[styles.line, { left: textLeft, right: rightInset }]} />}
    </View>
  );
}

export default memo(CommentListContentItem, sameRowProps);

const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', paddingTop: 16, paddingBottom: 14 },
  highlight: { ...StyleSheet.absoluteFill, backgroundColor: BaseColorsFunc(Colour.accent, 0.04) },
  column: { flex: 1 },
  authorLine: { flexDirection: 'row', alignItems: 'center', height: 16 },
  authorMargin: { marginRight: 4 },
  name: { fontSize: 13, lineHeight: 16, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.reviewer) },
  text: { color: BaseColorsFunc(Colour.title) },
  replyPrefix: { color: BaseColorsFunc(Colour.subtitle) },
  pictures: { marginTop: 8, marginBottom: 2 },
  footer: { flexDirection: 'row', alignItems: 'center', marginTop: 6 },
  time: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
  delete: { marginLeft: 6 },
  deleteText: { fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.link) },
  space: { flex: 1 },
  manage: { marginLeft: 18, top: -2 },
  manageIcon: { width: 4, height: 16, tintColor: BaseColorsFunc(Colour.subtitle) },
  manageGap: { width: 4 },
  line: {
    position: 'absolute',
    bottom: 0,
    height: () => hairline(),
    backgroundColor: BaseColorsFunc(Colour.text, 0.1),
  },
  error: { marginVertical: 26, fontSize: 16, color: BaseColorsFunc(Colour.description) },
});
