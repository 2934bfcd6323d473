import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import SearchEmptyView from './SearchEmptyView';
import SearchLoadingView from './SearchLoadingView';
import StatusView from './StatusView';

interface Props {
  status: LoadingStatus;
  onRetry: () => void;
}

/** Stands in for a search without rows: the spinner, the retry button, or when idle the text for no results. */
export default function SearchStatusView({ status, onRetry }: Props) {
  switch (status) {
    case 'loading':
      return <SearchLoadingView />;
    case 'fail':
      return <StatusView status="fail" onRetry={onRetry} />;
    case 'idle':
      return <SearchEmptyView />;
  }
}
