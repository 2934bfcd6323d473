import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import SearchEmptyView from './SearchEmptyView';
import SearchLoadingView from './SearchLoadingView';
import StatusView from './StatusView';

interface Props {
  status: LoadingStatus;
  onRetry: () => void;
}

/** Shown while a search has no rows: a spinner, a retry button, or the text for no results. */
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
