import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import StatusView from 'src/Core/Components/StatusView';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface EmptyCommentsProps {
  status: LoadingStatus;
  onRetry: () => void;
  /** Height in points of the area that can be tapped. Without it, only the text can be tapped. */
  invitationHeight?: number;
  onInvitation: () => void;
}

/** Shown instead of the rows: a spinner, the retry button, or the invitation to write the first comment. */
export default function EmptyComments(props: EmptyCommentsProps) {
  const { status, invitationHeight, onInvitation } = props;
  const styles = useEStyleSheetFix(sheet);
  if (status !== 'idle') {
    return (
      <View style={styles.box}>
        <StatusView isInline status={status} onRetry={props.onRetry} />
      </View>
    );
  }
  const hasArea = invitationHeight !== undefined;
  return (
    <View style={!hasArea && styles.box}>
      <CustomTouchable
        style={hasArea && [styles.area, { height: invitationHeight }]}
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
  invitation: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: BaseColorsFunc(Colour.description) },
});
