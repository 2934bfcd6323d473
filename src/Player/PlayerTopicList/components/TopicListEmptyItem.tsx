/*
 * Fills the empty card list: the idle status means that loading ended without cards and shows a
 * text, while another status goes to the status view with a retry.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import StatusView from 'src/Core/Components/StatusView';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface TopicListEmptyItemProps {
  status: LoadingStatus;
  onRetry: () => void;
}

export default function TopicListEmptyItem({ status, onRetry }: TopicListEmptyItemProps) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.row}>
      {status === 'idle' ? (
        <LKText style={styles.text}>此话题暂无内容</LKText>
      ) : (
        <StatusView isInline status={status} onRetry={onRetry} />
      )}
    </View>
  );
}

/**
 * The fixed height gives the centred content room inside the list, where the row cannot stretch to
 * the rest of the page.
 */
const sheet = EStyleSheet.create({
  row: { height: 300, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, fontWeight: 'bold', color: BaseColorsFunc(Colour.description) },
});
