/*
 * Checks the id, loads the list into the Redux store and picks a page by the `listType` found
 * there. The component reads the whole store state and derives the props of the page from it. The
 * empty-view wrapper gets `load` both as its fetch and as its retry, along with the status to
 * show. A load runs two actions in sequence, first the reload and then the sync.
 */
import { useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import BridgeManager from 'src/Common/BridgeManager';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readLength } from 'src/Common/hostProps';
import { useMountEvent } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { modelHelper } from '../domain/networkModel';
import type { TopListPageProps } from '../domain/pageProps';
import { ListType } from '../domain/records';
import type { TopListStore } from '../store';
import * as actions from '../store/actions';
import ClassifyDetailPage from './ClassifyDetailPage';
import StoreTopList0 from './StoreTopList0';
import StoreTopList1 from './StoreTopList1';
import StoreTopList2 from './StoreTopList2';

export interface StoreTopListProps extends HostProps {
  id?: string;
  expand?: number | string;
}

const moduleName = ModuleName.storeTopList;

function ChosenPage(props: TopListPageProps) {
  const { listType, originData, rnAppId, topListId } = props;
  useMountEvent(rnAppId, moduleName);
  // Undefined for the other list types, so that the effect leaves their navigation title alone. An
  // overview without a title still sets an empty one.
  const overviewTitle = listType === ListType.overview ? (originData?.title ?? '') : undefined;
  useEffect(() => {
    if (overviewTitle !== undefined) {
      BridgeManager.setNavigationProps({ rnAppId, moduleName, title: { text: overviewTitle } });
    }
  }, [rnAppId, overviewTitle]);

  if (listType === ListType.overview && originData) {
    return <StoreTopList1 {...props} data={originData} />;
  }
  if (listType === ListType.tags && originData) {
    return <StoreTopList2 {...props} data={originData} />;
  }
  if (listType === ListType.classify) {
    return <ClassifyDetailPage {...props} categoryId={topListId.id ?? ''} />;
  }
  // An unknown type is only logged, and so is an overview or tags type without `originData`. All
  // of them fall back to the rankings page.
  if (listType !== ListType.ranks) {
    console.log('StoreTopList error', listType);
  }
  return <StoreTopList0 {...props} />;
}

/**
 * Wrapped once at module level: wrapping during a render would give a new component type each
 * time, and React would remount the page.
 */
const Page = withEmptyViewWrapper(ChosenPage);

/** Loads the list and shows the page for its `listType`. */
export default function StoreTopList({ id, expand: givenExpand }: StoreTopListProps) {
  const native = useNativeProps();
  const { dispatch, subscribe, getState } = useStore() as TopListStore;
  const categoryState = useSyncExternalStore(subscribe, getState);
  // Keeps the same object while `id` is unchanged, since `load` and `fetchLoadMore` are rebuilt
  // whenever it changes.
  const topListId = useMemo(() => ({ id }), [id]);
  const expand = readLength(givenExpand) ?? 0;
  const isValid = modelHelper.isTopListIdValid(topListId);
  // Before the first load the store is idle and empty, but "empty" must not be shown yet.
  const [hasStarted, setHasStarted] = useState(false);

  const load = useCallback(() => {
    if (!isValid) {
      console.log(`StoreTopList initProps error: topListId=${JSON.stringify(topListId)}`);
      return;
    }
    setHasStarted(true);
    // The second argument of `then` handles only a rejected reload, and the sync is skipped in
    // that case. A rejection of the sync itself does not end up there.
    dispatch(actions.reloadMainData(topListId, expand)).then(
      () => dispatch(actions.syncMainData(topListId, expand)),
      // Rejected because the list is already loading.
      () => {},
    );
  }, [dispatch, isValid, topListId, expand]);

  const fetchLoadMore = useCallback(
    (childKey: string | undefined) => dispatch(actions.fetchLoadMore(topListId, childKey, expand)),
    [dispatch, topListId, expand],
  );

  // Until the store knows the type, the list counts as rankings, so the loading state can be
  // shown.
  const listType = categoryState.listType ?? ListType.ranks;
  const isRanks = listType === ListType.ranks;
  const ranksStatus = hasStarted ? categoryState.mainLoadingStatus : 'loading';
  // Only rankings take their loading and empty states from the store; for other types the wrapper
  // is told 'idle' and not empty. An `insetTop` of 0 is replaced by the sum of the bars: 44 and 44
  // give 88.
  return (
    <Page
      {...native}
      insetTop={native.insetTop || native.statusBarHeight + native.navigationBarHeight}
      topListId={topListId}
      expand={expand}
      categoryState={categoryState}
      listType={listType}
      originData={categoryState.originData}
      programType={modelHelper.programType(categoryState)}
      defaultTabIndex={modelHelper.defaultTabIndex(id, categoryState)}
      fetchLoadMore={fetchLoadMore}
      emptyViewLoadingStatus={isValid ? (isRanks ? ranksStatus : 'idle') : 'fail'}
      emptyViewIsEmpty={isValid && isRanks && modelHelper.isEmpty(categoryState)}
      emptyViewFailTitle={isValid ? undefined : '初始化参数错误'}
      emptyViewFetch={load}
      emptyViewRetry={load}
    />
  );
}
