import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface EmptyCommentsProps {
  isLoading: boolean;
  /** The invitation takes taps in an area of this height; without one, only on its text. */
  invitationHeight?: number;
  onInvitation: () => void;
}

/** In place of the rows: a spinner, or the invitation to write the first comment. */
export default function EmptyComments({ isLoading, invitationHeight, onInvitation }: EmptyCommentsProps) {
  const styles = useEStyleSheetFix(sheet);
  if (isLoading) {
    return (
      <View style={styles.box}>
        <OVActivityIndicator style={styles.spinner} />
      </View>
    );
  }
  const fills = invitationHeight !== undefined;
  return (
    <View style={!fills && styles.box}>
      <CustomTouchable
        style={fills && [styles.area, { height: invitationHeight }]}
        hitSlop={20}
        accessibilityRole="button"
        onPress={onInvitation}
      >
        <LKText style={styles.invitation}>留下你的看法</LKText>
      </CustomTouchable>
    </View>
  );
}

const sheet = EStyleSheet.create({
  box: { alignItems: 'center', padding: 72 },
  area: { alignItems: 'center', justifyContent: 'center', paddingBottom: 72 },
  invitation: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: BaseColorsFunc(8) },
  spinner: { width: 32, height: 20 },
});
