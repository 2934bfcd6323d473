/*
 * Draws one person who liked the review, as a row with avatar and name that opens the profile when
 * pressed. The row can carry a tinted layer to point out the user whom the page was opened for.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { sameId } from 'src/Core/utils/ids';
import { openProfile } from 'src/Core/utils/openProfile';
import { SideInset } from '../styles';

interface ReviewDetailLikeProps {
  /**
   * Person shown in the row. The avatar key falls back to an empty string if there is no `vid`.
   */
  user: User;
  /** Id of the user to highlight; 0 for none. */
  targetVid?: Id;
  /**
   * Passed on to the avatar and the name; the row's own colours come from the style sheet.
   */
  darkMode?: boolean;
}

/**
 * The title view is not touchable itself, so a press on the name reaches the row. The highlight
 * needs a non-zero `targetVid` that matches the user, so two missing ids can't match each other.
 */
function ReviewDetailLike({ user, targetVid, darkMode }: ReviewDetailLikeProps) {
  const styles = useEStyleSheetFix(sheet);
  // The highlight comes first among the children, so the avatar and the name are painted over it.
  return (
    <CustomTouchable style={styles.row} accessibilityRole="button" onPress={() => openProfile(user.vid)}>
      {targetVid && sameId(user.vid, targetVid) ? (
        <View style={styles.highlight} testID="TargetHighlight" />
      ) : null}
      <UserAvatar
        style={styles.avatar}
        imageKey={user.vid ?? ''}
        source={{ uri: user.avatar }}
        darkMode={darkMode}
      />
      <AuthorTitleView
        userVid={user.vid}
        userName={user.name}
        darkMode={darkMode}
        touchable={false}
        textStyle={styles.name}
        iconSize={14}
        showSupportTag={user.supportAuthor}
        isDiehardFans={user.isDiehardFans}
      />
    </CustomTouchable>
  );
}

/**
 * Avoids rendering unchanged rows again when the list updates.
 */
export default memo(ReviewDetailLike);

/**
 * The highlight is positioned absolutely: it fills the row, including the side padding, and
 * doesn't push the avatar aside.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 52, paddingHorizontal: SideInset },
  highlight: { ...StyleSheet.absoluteFill, backgroundColor: BaseColorsFunc(Colour.accent, 0.04) },
  avatar: { width: 32, height: 32, marginRight: 8 },
  name: { fontSize: 13, lineHeight: 18, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.label) },
});
