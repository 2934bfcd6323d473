// Footers of lists that load more rows.

import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { LoadMoreStatus } from '../domain/records';
import sheet from '../styles';

/**
 * The arrow function drops the press event, so `onRetry` is called without arguments.
 */
export function RetryFooter({ onRetry }: { onRetry: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable style={styles.footer} accessibilityRole="button" onPress={() => onRetry()}>
      <LKText style={styles.footerText}>加载失败 · 点击重试</LKText>
    </CustomTouchable>
  );
}

/**
 * A list that is at its end gets no footer at all. Any status other than 'noMore' and 'fail', so
 * 'idle' too, shows the loading view, because more rows are still expected.
 */
export function LoadMoreFooter({ status, onRetry }: { status: LoadMoreStatus; onRetry: () => void }) {
  if (status === 'noMore') {
    return null;
  }
  return status === 'fail' ? <RetryFooter onRetry={onRetry} /> : <LoadMoreFooterView />;
}
