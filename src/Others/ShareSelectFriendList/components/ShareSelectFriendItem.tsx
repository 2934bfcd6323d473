/*
 * One pressable row of the friend picker: a press hands the row's whole user to `onClick`, and the
 * other props go on to `PickerUser`.
 */
import { memo } from 'react';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { type PickerRowProps, PickerUser, pickerRow } from 'src/Core/UserPicker/rows';

function ShareSelectFriendItem({ onClick, ...row }: PickerRowProps & { onClick(user: User): void }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable
      accessibilityRole="button"
      testID={`ViewID_PickerRow_${row.user.vid}`}
      style={styles.row}
      activeOpacity={1}
      onPress={() => onClick(row.user)}
    >
      <PickerUser {...row} />
    </CustomTouchable>
  );
}

/**
 * Props are compared shallowly, so a row skips rendering only while its caller passes the same
 * `onClick` and row values.
 */
export default memo(ShareSelectFriendItem);

const sheet = EStyleSheet.create({ row: pickerRow });
