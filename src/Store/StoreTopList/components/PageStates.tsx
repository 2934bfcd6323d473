// What the pages show where rows are still to come.

import { StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { EmptyViewPaddingBottom } from 'src/Common/components/EmptyView/EmptyView';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { LoadMoreStatus } from '../domain/records';
import sheet from '../styles';

/**
 * Fills its parent and centres the spinner in what the bottom padding leaves free. The spinner
 * therefore sits half the padding above the middle: a padding of 100 lifts it by 50.
 */
export function PageSpinner({ paddingBottom = EmptyViewPaddingBottom }: { paddingBottom?: number }) {
  return (
    <View style={[layout.centred, { paddingBottom }]}>
      <OVActivityIndicator style={layout.spinner} />
    </View>
  );
}

/**
 * A tap anywhere on the line retries. The press event is not handed to `onRetry`.
 */
export function RetryLine({ onRetry }: { onRetry: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable style={styles.footer} accessibilityRole="button" onPress={() => onRetry()}>
      <LKText style={styles.footerText}>加载失败 · 点击重试</LKText>
    </CustomTouchable>
  );
}

/**
 * 'noMore' is tested first and renders nothing. Only 'fail' offers a retry; 'idle' looks the same
 * as 'loading', since more rows can still follow.
 */
export function LoadMoreFooter({ status, onRetry }: { status: LoadMoreStatus; onRetry: () => void }) {
  if (status === 'noMore') {
    return null;
  }
  return status === 'fail' ? <RetryLine onRetry={onRetry} /> : <LoadMoreFooterView />;
}

const layout = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 40, height: 25 },
});
