// Avatar and name of a post's author, for list cards.

import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import { FontWeightBold } from 'src/Core/Constant';
import { openProfile } from 'src/Core/utils/openProfile';
import { HeaderAvatarSize } from './constants';

/**
 * A post can come without an author. Both components read the fields with `?.`, so they still
 * render then.
 */
export type Author = User | null | undefined;

interface AuthorProps {
  author: Author;
  darkMode?: boolean;
}

/** A tap opens the author's profile. */
export function AuthorAvatar({ author, darkMode }: AuthorProps) {
  // Handed to the avatar only if the author has a vid. Otherwise `onPress` is undefined and the
  // avatar has no tap handler of its own.
  const open = () => openProfile(author?.vid);
  return (
    <UserAvatar
      style={styles.avatar}
      source={{ uri: author?.avatar }}
      imageKey={author?.vid ?? ''}
      darkMode={darkMode}
      name={author?.name}
      onPress={author?.vid ? open : undefined}
    />
  );
}

interface AuthorNameProps extends AuthorProps {
  /** Whether supporters get a badge. */
  showSupportTag?: boolean;
  /**
   * Passed on to `AuthorTitleView` unchanged.
   */
  isDiehardFans?: boolean | number;
}

/**
 * The badge needs both the caller's `showSupportTag` and the author's `supportAuthor`. The `&&`
 * passes on the deciding value itself, so true and 1 give 1, not true.
 */
export function AuthorName({ author, darkMode, showSupportTag, isDiehardFans }: AuthorNameProps) {
  return (
    <AuthorTitleView
      userVid={author?.vid}
      userName={author?.name}
      darkMode={darkMode}
      textStyle={styles.name}
      iconSize={14}
      iconStyle={styles.badge}
      showSupportTag={showSupportTag && author?.supportAuthor}
      isDiehardFans={isDiehardFans}
    />
  );
}

/**
 * The avatar size also enters the indent of the post card, 32 + 12 = 44, so it has to come from
 * the shared constant for the content to stay aligned with the name.
 */
const styles = EStyleSheet.create({
  avatar: { width: HeaderAvatarSize, height: HeaderAvatarSize },
  name: { fontSize: 14, lineHeight: 20, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.reviewer) },
  badge: { tintColor: BaseColorsFunc(Colour.subtitle) },
});
