/** The comment panel's footer with its input; lists in the player's panels leave room for it. */
export const CommentFooterHeight = 52;
