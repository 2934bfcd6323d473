/**
 * Height in points of the comment panel's footer. Lists in the player's panels leave this space at their end.
 */
export const CommentFooterHeight = 52;
