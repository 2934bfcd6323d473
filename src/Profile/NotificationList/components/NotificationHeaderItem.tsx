/*
 * Draws the fixed row that `NotificationList` shows for the `DIVIDER` entry, with a hairline below
 * its text.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal2 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/** Divider between the new notifications and the earlier ones. */
export default memo(function NotificationHeaderItem() {
  // There are no props, so `memo` spares this row the list's own renders.
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.row}>
      <LKText style={styles.text}>以下是更早的通知</LKText>
    </View>
  );
});

const sheet = EStyleSheet.create({
  row: {
    height: 92,
    alignItems: 'center',
    justifyContent: 'center',
    // The same inset as `side` in `NotificationItem`, so this line ends where the rows' section
    // line does. As a function, it leaves reading the width to the style sheet.
    marginHorizontal: () => calcPaddingHorizontal2(EStyleSheet.value('$containerWidth')),
    borderBottomWidth: hairline,
    borderBottomColor: BaseColorsFunc(Colour.separator),
  },
  text: { fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.hint) },
});
