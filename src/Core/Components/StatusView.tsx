import { View } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';

interface StatusViewProps {
  status: LoadingStatus;
  emptyTitle?: string;
  failTitle?: string;
  onRetry?: () => void;
  /** For a place inside a list, a sheet or a panel, which gives it no height. */
  isInline?: boolean;
}

const Empty = withEmptyViewWrapper(View);

const INLINE = { flex: 0, minHeight: 88, paddingBottom: 0 };

/** Stands in for a list without rows: the spinner, the retry button, or when idle the empty text. It loads nothing. */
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
