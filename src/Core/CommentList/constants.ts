/** Maximum number of comments shown for one review. */
export const MaxCommentCountToShow = 200;

// Sizes in points. The small avatar belongs to replies.
export const CommentListAvatarSize = 28;
export const CommentListAvatarSmallSize = 24;
export const CommentListAvatarMarginRight = 10;
export const CommentListAvatarSmallMarginRight = 8;
export const CommentListFoldItemHeight = 42;

/** Indentation of replies in points. It aligns their avatars with the text above. */
export const ReplyIndent = CommentListAvatarSize + CommentListAvatarMarginRight;
