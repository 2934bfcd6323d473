/*
 * Registers the statistics screen of a podcast and gives it a store of its own. The root creates
 * the store and hands it down through the provider. Below it, the load status and the dashboards
 * are selected and passed to the page, whose callbacks dispatch the thunks with the screen's
 * `albumId`.
 */
import { useState } from 'react';
import { Provider, useDispatch, useSelector } from 'react-redux';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import PodcastSummary, { type SummaryScreenProps } from './PodcastSummary';
import {
  fetchDetailData,
  type PodcastSummaryState,
  PodcastSummaryStore,
  type SummaryDispatch,
  syncMainData,
} from './store';

export const moduleName = ModuleName.podcastSummary;

const Page = withEmptyViewWrapper(PodcastSummary);

function Connected({ screen }: { screen: SummaryScreenProps }) {
  const dispatch = useDispatch<SummaryDispatch>();
  const status = useSelector((state: PodcastSummaryState) => state.mainLoadingStatus);
  const dashboards = useSelector((state: PodcastSummaryState) => state.childList);
  // The thunk itself turns a failed request into the status `fail`. The catch is needed for the
  // "loading" rejection of an overlapping load.
  const load = () =>
    dispatch(syncMainData(screen.albumId)).catch((reason) =>
      console.log('[PodcastSummary] not loaded:', reason),
    );
  return (
    <Page
      screen={screen}
      dashboards={dashboards}
      fetchDetailData={(...choice) => dispatch(fetchDetailData(screen.albumId, ...choice))}
      emptyViewLoadingStatus={status}
      emptyViewFetch={load}
      emptyViewRetry={load}
    />
  );
}

function PodcastSummaryRoot(props: SummaryScreenProps) {
  // The function is passed and not called, so React runs it for the first render and keeps that
  // store. A call here would build another store on every render.
  const [store] = useState(PodcastSummaryStore);
  return (
    <Provider store={store}>
      <Connected screen={props} />
    </Provider>
  );
}

// The theme wrapper is outside the empty view, so that it also receives size changes during the load.
export const componentContainer = registerScreen(moduleName, withThemeEventWrapper(PodcastSummaryRoot));
