/*
 * Draws one user of the listener picker with an invite button at the end. Only the button reacts
 * to a tap, not the row.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { type PickerRowProps, PickerUser, pickerRow } from 'src/Core/UserPicker/rows';
import InviteButton, { IconType } from './InviteButton';

interface Props extends PickerRowProps {
  isInvited: boolean;
  /** The user already speaks in the room, so they cannot be invited to listen. */
  isSpeaker: boolean;
  onClick(user: User): void;
}

/**
 * An invited user gets the finished label, and a speaker who is not invited keeps the normal label
 * in a dimmed row. The button is disabled for both. Its vid argument is ignored, because onClick
 * needs the whole record.
 */
function InviteUserItem({ isInvited, isSpeaker, onClick, ...row }: Props) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={[styles.row, isSpeaker && styles.speaker]} testID={`ViewID_PickerRow_${row.user.vid}`}>
      <PickerUser {...row} />
      <InviteButton
        iconType={isInvited ? IconType.Get : IconType.Add}
        userVid={row.user.vid}
        disabled={isInvited || isSpeaker}
        onClick={() => onClick(row.user)}
      />
    </View>
  );
}

export default memo(InviteUserItem);

const sheet = EStyleSheet.create({ row: pickerRow, speaker: { opacity: 0.5 } });
