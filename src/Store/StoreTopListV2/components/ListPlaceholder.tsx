import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { StoreTopListData } from '../hooks/useStoreTopListData';

const Placeholder = withEmptyViewWrapper(() => null);

/** Shows the loading, failure or empty state of a list without cards. */
export default function ListPlaceholder({ data }: { data: StoreTopListData }) {
  return (
    <Placeholder
      emptyViewLoadingStatus={data.emptyViewStatus}
      emptyViewIsEmpty
      emptyViewEmptyTitle="暂无数据"
      emptyViewRetry={data.syncStoreTopList}
    />
  );
}
