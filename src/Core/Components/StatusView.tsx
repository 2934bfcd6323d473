import { View } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';

interface StatusViewProps {
  status: LoadingStatus;
  emptyTitle?: string;
  failTitle?: string;
  onRetry?: () => void;
}

const Empty = withEmptyViewWrapper(View);

/** Stands in for a list without rows: the spinner, the retry button, or when idle the empty text. It loads nothing. */
export default function StatusView({ status, emptyTitle, failTitle, onRetry }: StatusViewProps) {
  return (
    <Empty
      emptyViewLoadingStatus={status}
      emptyViewIsEmpty
      emptyViewEmptyTitle={emptyTitle}
      emptyViewFailTitle={failTitle}
      emptyViewRetry={onRetry}
    />
  );
}
