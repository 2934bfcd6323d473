import { View } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';

interface StatusViewProps {
  status: LoadingStatus;
  emptyTitle?: string;
  failTitle?: string;
  onRetry?: () => void;
  /** For use inside a list, a sheet or a panel, where it needs its own height. */
  isInline?: boolean;
}

const Empty = withEmptyViewWrapper(View);

const INLINE = { flex: 0, minHeight: 88, paddingBottom: 0 };

/**
 * Shown while a list has no rows: a spinner, a retry button, or the empty text. It does not load anything.
 */
export default function StatusView({ status, emptyTitle, failTitle, onRetry, isInline }: StatusViewProps) {
  return (
    <Empty
      emptyViewLoadingStatus={status}
      emptyViewIsEmpty
      emptyViewEmptyTitle={emptyTitle}
      emptyViewFailTitle={failTitle}
      emptyViewRetry={onRetry}
      emptyViewStyle={isInline ? INLINE : undefined}
    />
  );
}
