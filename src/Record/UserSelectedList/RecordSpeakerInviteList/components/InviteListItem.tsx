/*
 * Draws one user of the speaker picker as a row with a check mark. The row keeps no state: a tap
 * passes the whole user record to onClick, and the new isSelected comes back from the screen.
 */
import { memo } from 'react';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { type PickerRowProps, PickerUser, pickerRow } from 'src/Core/UserPicker/rows';

interface Props extends PickerRowProps {
  isSelected: boolean;
  isInvited: boolean;
  onClick(user: User): void;
}

/**
 * What is left in row after the three own props goes to PickerUser unchanged, so new picker props
 * need no change here.
 */
function InviteListItem({ isSelected, isInvited, onClick, ...row }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // Invited users look checked as well, but their row is dimmed and disabled. A tap therefore
  // cannot add them to the selection a second time.
  const isMarked = isSelected || isInvited;
  return (
    <CustomTouchable
      accessibilityRole="checkbox"
      aria-checked={isMarked}
      testID={`ViewID_PickerRow_${row.user.vid}`}
      style={[styles.row, isInvited && styles.invited]}
      activeOpacity={0.5}
      disabled={isInvited}
      onPress={() => onClick(row.user)}
    >
      <PickerUser {...row} />
      <LKImage
        source={isMarked ? require('assets/icon_radio_checked.png') : require('assets/icon_radio.png')}
        imageKey={isMarked ? 'selected' : 'unselected'}
        style={[styles.checkMark, !isMarked && styles.uncheckedMark]}
      />
    </CustomTouchable>
  );
}

export default memo(InviteListItem);

const sheet = EStyleSheet.create({
  row: pickerRow,
  invited: { opacity: 0.5 },
  checkMark: { width: 17, height: 17 },
  uncheckedMark: { tintColor: BaseColorsFunc(Colour.unchecked) },
});
