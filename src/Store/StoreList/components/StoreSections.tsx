/*
 * Connects the Redux state of the store list to the scrolling list and decides when data is
 * requested. Mounting starts a load followed by a sync; later requests come from the host's
 * exposure event, from useAutoRefresh, from related sections and from rows that call functions in
 * the context. The sections and the memoised context together determine the row kinds, and the
 * same choice decides whether the list or a status view appears. The mutable marks object carries
 * times and a stale flag between these paths without causing a render.
 */
import { useCallback, useLayoutEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { RecyclerListHandle } from 'src/Common/components/LKRecyclerListView';
import { useHostEvent } from 'src/Common/useHostEvent';
import { getRecommendTracksCount } from 'src/Core/AlbumInfoLayout/utils/trackPage';
import StatusView from 'src/Core/Components/StatusView';
import { ItemViewTypes } from 'src/Core/RecommendListSections/sections';
import { loadThenSync } from 'src/Core/utils/createScreenStore';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { useAutoRefresh } from 'src/Store/common/useAutoRefresh';
import type { Screen, Viewport } from 'src/Store/common/useScreen';
import SectionListView from 'src/Store/SectionList/SectionListView';
import { useRelatedSections } from 'src/Store/SectionList/useRelatedSections';
import type { ParentPage } from '../api/api';
import { useSections } from '../hooks/useSections';
import { type StoreRowContext, storeRowKindOf } from '../rowKinds';
import type { StoreListStore } from '../store';
import * as actions from '../store/actions';
import type { StoreListState } from '../store/state';

/** Props from a screen that embeds the list. */
export interface ParentProps {
  parentPage?: ParentPage;
  historyKeywords?: string[];
  onClickHistoryKeyword?: (keyword: string) => void;
  onClearHistoryKeyword?: () => void;
  emptyViewFailTitle?: string;
}

interface StoreSectionsProps extends ParentProps {
  screen: Screen;
  moduleName: string;
  viewport: Viewport;
  extraSpaceAfter: number;
  spinnerLift: number;
  onScroll: (event: ScrollEvent) => void;
  /** Called when a refresh has ended, even if it has failed. */
  onRefreshed: () => void;
}

/** Minimum time between two requests for the albums last played, in milliseconds. */
const CONTINUE_LISTEN_INTERVAL = 1000;

/** Loads and shows the store's sections, and updates them when the viewer comes back. */
export default function StoreSections(props: StoreSectionsProps) {
  // The callbacks are taken out of props because the memoised context depends on them; props
  // itself is a new object whenever the parent renders.
  const { screen, moduleName, viewport, parentPage, onClickHistoryKeyword, onClearHistoryKeyword } = props;
  const { rnAppId, vid, appVersion, darkMode } = screen;
  const { width } = viewport;
  const dispatch = useDispatch<StoreListStore['dispatch']>();
  const store = useStore<StoreListState>();
  const state = useSyncExternalStore(store.subscribe, store.getState);
  // Without a parent page the keywords are not passed on, so no keyword row is added.
  const sections = useSections(state, parentPage && props.historyKeywords);
  const list = useRef<RecyclerListHandle>(null);
  // One object for the life of the component, changed in place so that event handlers read current
  // values. Both times start at mount, because mounting itself loads the data.
  const [marks] = useState(() => ({
    lastRefresh: Date.now(),
    lastContinueListen: Date.now(),
    isWelfareStale: false,
  }));

  // Also serves as the retry action. React receives it directly as an effect, so loadThenSync must
  // return nothing or a cleanup function, not a promise.
  const load = useCallback(
    () =>
      loadThenSync(dispatch(actions.reloadMainData(parentPage)), () =>
        dispatch(actions.syncMainData(false, parentPage)),
      ),
    [dispatch, parentPage],
  );
  // A layout effect, because the empty text would otherwise be visible for a frame.
  useLayoutEffect(load, [load]);

  const welfareSection = sections.find(({ itemViewType }) => itemViewType === ItemViewTypes.NewUser);
  const hasContinueListen = sections.some(
    ({ itemViewType }) => itemViewType === ItemViewTypes.ContinueListen,
  );
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (!isExposed) {
      return;
    }
    // The offer's counts are requested again only after it was tapped, since that visit may have
    // changed them.
    if (marks.isWelfareStale && welfareSection) {
      dispatch(actions.syncNewUserWelfare());
    }
    // Cleared even if there is no welfare section, so that an old tap does not cause a request
    // much later.
    marks.isWelfareStale = false;
    // With the last request at 5000 ms, an exposure at 6000 is skipped and one at 6001 sends a
    // request. The time is set before the dispatch, so a failed request counts too.
    if (hasContinueListen && Date.now() - marks.lastContinueListen > CONTINUE_LISTEN_INTERVAL) {
      marks.lastContinueListen = Date.now();
      dispatch(actions.syncContinueListen());
    }
  });

  const sectionClickNotification = useRelatedSections(
    rnAppId,
    sections,
    ({ sectionId, albumId, trackId, param }) =>
      dispatch(
        actions.syncNewRelationRecommend(
          sectionId,
          albumId,
          trackId,
          param,
          width,
          getRecommendTracksCount(),
          parentPage,
        ),
      ),
  );

  // A boolean, so that a new array of keywords does not rebuild the context.
  const hasHistoryKeywords = Boolean(props.historyKeywords?.length);
  const context = useMemo(
    (): StoreRowContext => ({
      moduleName,
      rnAppId,
      vid,
      appVersion,
      darkMode,
      viewport,
      parentPage,
      hasHistoryKeywords,
      onClickHistoryKeyword,
      onClearHistoryKeyword,
      hasContinueListen,
      welfareSection,
      sectionClickNotification,
      onClickNewUser: () => {
        marks.isWelfareStale = true;
      },
      changeAlbums: (id, param, pageSize) =>
        dispatch(actions.changeRecommend(id, param, pageSize, viewport.width, parentPage)),
      changeTracks: (id, param, pageSize) =>
        dispatch(actions.changeRecommendTrack(id, param, pageSize, viewport.width, parentPage)),
    }),
    [
      moduleName,
      rnAppId,
      vid,
      appVersion,
      darkMode,
      viewport,
      parentPage,
      hasHistoryKeywords,
      onClickHistoryKeyword,
      onClearHistoryKeyword,
      hasContinueListen,
      welfareSection,
      sectionClickNotification,
      marks,
      dispatch,
    ],
  );

  // If none of the sections has a row kind, the status view replaces what would be a blank list.
  const hasList =
    state.mainLoadingStatus === 'idle' && sections.some((section) => storeRowKindOf(section, context));
  const refresh = useAutoRefresh({
    rnAppId,
    clock: marks,
    hasList,
    // While the status view is shown the ref is null, and the offset counts as 0. Negative offsets
    // occur when iOS bounces at the top.
    isAtTop: () => (list.current?.getCurrentScrollOffset() ?? 0) <= 0,
    scrollToTop: () => list.current?.scrollToTop(true),
    // A rejection still reaches the caller of run, because finally does not swallow it.
    run: () => dispatch(actions.syncMainData(true, parentPage)).finally(props.onRefreshed),
  });

  return hasList ? (
    <SectionListView
      listRef={list}
      sections={sections}
      context={context}
      kindOf={storeRowKindOf}
      refresh={refresh}
      extraSpaceAfter={props.extraSpaceAfter}
      spinnerLift={props.spinnerLift}
      onScroll={props.onScroll}
    />
  ) : (
    <StatusView status={state.mainLoadingStatus} failTitle={props.emptyViewFailTitle} onRetry={load} />
  );
}
