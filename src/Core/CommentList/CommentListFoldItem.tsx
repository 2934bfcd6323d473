/*
 * Draws the pressable row that stands for replies which are not on screen, with their number in
 * its text. The row object passed in supplies the count and goes back unchanged through `onPress`,
 * so the parent decides what a press loads or opens. Page inset and reply indent are computed once
 * and put either on the touch target or on the inner line, depending on `isRuled`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import {
  CommentListAvatarSmallMarginRight,
  CommentListAvatarSmallSize,
  CommentListFoldItemHeight,
  ReplyIndent,
} from './constants';
import { sameRowProps } from './rows';
import type { CommentListItem } from './types';

interface CommentListFoldItemProps {
  flattenReview: CommentListItem;
  /** Side padding of the page in points. */
  sideInset: number;
  /** Adds a line below the row, and limits the touch area to the indented part. For the review page. */
  isRuled?: boolean;
  darkMode?: boolean;
  onPress: (row: CommentListItem) => void;
}

/**
 * The row for hidden replies: folded, not loaded yet, or beyond `MaxCommentCountToShow`. Takes no space if
 * there are none.
 */
function CommentListFoldItem({
  flattenReview,
  sideInset,
  isRuled,
  darkMode,
  onPress,
}: CommentListFoldItemProps) {
  // Has to run before the early return below, because React needs the same hooks on each render
  // even if the count drops to 0.
  const styles = useEStyleSheetFix(sheet);
  const { count = 0 } = flattenReview;
  // A row can exist with nothing to show: if `hasMore` is set and 3 of 3 replies are loaded,
  // `flattenComments` gives it a count of 0. The negated test also catches negative numbers and
  // NaN.
  if (!(count > 0)) {
    return null;
  }
  // The indent is 28 + 10 = 38, so an inset of 16 gives a left margin of 54. The line's own
  // padding of 24 + 8 = 32 then starts the text at 86.
  const insets = { marginLeft: sideInset + ReplyIndent, marginRight: sideInset };
  return (
    <CustomTouchable
      style={isRuled && insets}
      accessibilityRole="button"
      onPress={() => onPress(flattenReview)}
    >
      <View style={[styles.line, isRuled ? styles.ruled : insets]}>
        <LKText style={styles.text}>
          查看更多<LKText style={styles.count}>{count}</LKText>个回复
        </LKText>
        <LKImage
          imageKey="iconFold"
          source={require('assets/icon_comment_fold.png')}
          darkMode={darkMode}
          style={styles.icon}
        />
      </View>
    </CustomTouchable>
  );
}

/**
 * The row conversion returns new objects on every call, so the default shallow comparison of
 * `memo` would find a changed `flattenReview` each time.
 */
export default memo(CommentListFoldItem, sameRowProps);

const sheet = EStyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    height: CommentListFoldItemHeight,
    paddingLeft: CommentListAvatarSmallSize + CommentListAvatarSmallMarginRight,
  },
  ruled: { borderBottomWidth: () => hairline(), borderBottomColor: BaseColorsFunc(Colour.text, 0.1) },
  text: { fontSize: 13, color: BaseColorsFunc(Colour.reviewer) },
  count: { fontFamily: 'DIN-Regular' },
  icon: { width: 10, height: 6, marginLeft: 4, tintColor: BaseColorsFunc(Colour.subtitle) },
});
