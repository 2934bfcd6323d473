/*
 * Draws one line about a friend and an album: avatar, name, an optional mark and the text of what
 * the friend did. The component holds no state of its own, and a press anywhere on the line goes
 * to the parent through `onPress`.
 */
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface FriendLineProps {
  friend: User;
  /** What the friend did with the album. */
  action: string | undefined;
  /**
   * Decides only whether the mark appears between name and action; the action text is shown either
   * way.
   */
  likesIt: boolean;
  onPress: () => void;
}

export default function FriendLine({ friend, action, likesIt, onPress }: FriendLineProps) {
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  // The whole line is one touch target. `touchable={false}` on the name keeps it from handling the
  // press itself, so the parent's `onPress` decides where every tap leads.
  return (
    <CustomTouchable style={styles.line} onPress={onPress}>
      <UserAvatar
        style={styles.avatar}
        source={{ uri: friend.avatar }}
        imageKey={friend.vid ?? ''}
        darkMode={darkMode}
      />
      <AuthorTitleView
        userVid={friend.vid}
        userName={friend.name}
        darkMode={darkMode}
        touchable={false}
        showSupportTag={friend.supportAuthor}
        iconSize={12}
        textStyle={styles.name}
      />
      {likesIt && (
        <LKImage
          imageKey="iconRatingNice"
          source={require('assets/icon_comment_nice.png')}
          style={styles.mark}
        />
      )}
      <LKText numberOfLines={1} style={styles.action}>
        {action}
      </LKText>
    </CustomTouchable>
  );
}

/**
 * The action takes at most 60% of the line and is cut to one line, so a long text cannot push the
 * friend's name out. The mark's right margin of -2 and the action's left margin of 3 leave a gap
 * of 1 between them.
 */
const sheet = EStyleSheet.create({
  line: { maxWidth: '100%', marginTop: 10, flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 20, height: 20, marginRight: 4 },
  name: { fontSize: 12, color: BaseColorsFunc(Colour.author) },
  mark: { width: 16, height: 16, marginLeft: 3, marginRight: -2, tintColor: BaseColorsFunc(Colour.subtitle) },
  action: { maxWidth: '60%', marginLeft: 3, fontSize: 12, color: BaseColorsFunc(Colour.subtitle) },
});
