// Parts of the rows in user pickers.

import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import { hairline } from 'src/Common/kit/device';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/** Props that the picker passes to each row. Pass them on individually, so that the row can be memoised. */
export interface PickerRowProps {
  user: User;
  /** This text is highlighted in the name. Empty outside a search. */
  keyword: string;
  /** Index of the row in its section, shown with `rnDebug`. */
  itemIndex: number;
  rnDebug: boolean;
  darkMode: boolean;
}

export const sidePadding = () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth'));

/** Spread this into a style of a themed sheet. */
export const pickerRow = {
  flexDirection: 'row',
  alignItems: 'center',
  height: 60,
  paddingHorizontal: sidePadding,
} as const;

/** Avatar and name. They take the remaining width of the row. */
export function PickerUser({ user, keyword, itemIndex, rnDebug, darkMode }: PickerRowProps) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.user}>
      {rnDebug && <LKText style={styles.position}>{itemIndex}</LKText>}
      <UserAvatar
        style={styles.avatar}
        source={{ uri: user.avatar }}
        imageKey={user.vid ?? ''}
        darkMode={darkMode}
      />
      <AuthorTitleView
        userVid={user.vid}
        userName={user.name}
        darkMode={darkMode}
        containerStyle={styles.nameLine}
        textStyle={styles.name}
        showSupportTag={user.supportAuthor}
        iconSize={14}
        touchable={false}
        highlightKeywords={keyword ? [keyword] : []}
      />
    </View>
  );
}

export const SectionHeader = memo(({ title }: { title: string }) => {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.header}>
      <LKText style={styles.title}>{title}</LKText>
    </View>
  );
});

const sheet = EStyleSheet.create({
  // Taps are handled by the row.
  user: { flex: 1, flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  position: { marginRight: 16, fontSize: 14, color: BaseColorsFunc(Colour.text) },
  avatar: { width: 36, height: 36 },
  nameLine: { marginHorizontal: 12 },
  name: { fontSize: 16, color: BaseColorsFunc(Colour.text) },
  header: {
    height: 40,
    marginTop: 12,
    marginHorizontal: sidePadding,
    paddingTop: 12,
    borderTopWidth: hairline,
    borderTopColor: BaseColorsFunc(Colour.separator),
  },
  title: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
});
