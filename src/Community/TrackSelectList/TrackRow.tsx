/*
 * Draws one track as a pressable row with a check box, its title and a separating line. The row
 * holds no selection of its own: a press passes the entry to the parent, which answers with a new
 * `isSelected`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import type { TrackEntry } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import Checkbox from '../Common/Checkbox';

interface TrackRowProps {
  entry: TrackEntry;
  isSelected: boolean;
  onPress: (entry: TrackEntry) => void;
}

function TrackRow({ entry, isSelected, onPress }: TrackRowProps) {
  const styles = useEStyleSheetFix(sheet);
  const { width, darkMode } = useNativeProps();
  // Needed twice below. The line is positioned absolutely, so the padding of the row does not move
  // it and it needs the inset itself.
  const sideInset = calcPaddingHorizontal(width);
  return (
    <CustomTouchable
      style={[styles.row, { width, paddingHorizontal: sideInset }]}
      activeBackgroundColor={themeColors(darkMode ? 'dark' : 'white', Colour.pressedRow)}
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      onPress={() => onPress(entry)}
    >
      <Checkbox isSelected={isSelected} />
      <LKText numberOfLines={1} style={styles.title}>
        {entry.trackInfo?.title ?? ''}
      </LKText>
      <View style={[styles.line, { left: sideInset, right: sideInset }]} />
    </CustomTouchable>
  );
}

/**
 * Selecting a track makes the list render its rows again, and `memo` skips those whose props are
 * the same. This works only while `entry` and `onPress` keep their identity, so the parent should
 * not pass a new function at each render.
 */
export default memo(TrackRow);

/**
 * A title of 24 points and a padding of 16 above and below make 56, the estimate in
 * `TrackSelectListItemHeight`, so change them together. `minHeight` keeps that height for an empty
 * title, and the absolute line adds nothing.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16 },
  title: { flex: 1, minHeight: 24, fontSize: 15, lineHeight: 24, color: BaseColorsFunc(Colour.title) },
  line: {
    position: 'absolute',
    bottom: 0,
    height: () => hairline(),
    backgroundColor: BaseColorsFunc(Colour.barLine),
  },
});
