import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { StoreTopListData } from '../hooks/useStoreTopListData';

const Placeholder = withEmptyViewWrapper(() => null);

/** Stands in for a list that holds nothing yet, and starts its first load. */
export default function ListPlaceholder({ data }: { data: StoreTopListData }) {
  return (
    <Placeholder
      emptyViewLoadingStatus={data.emptyViewStatus}
      emptyViewIsEmpty
      emptyViewEmptyTitle="暂无数据"
      emptyViewFetch={data.loadStoreTopList}
      emptyViewRetry={data.syncStoreTopList}
    />
  );
}
