/*
 * Connects a loaded channel to the shared section list view. What the rows need, such as the user,
 * the viewport and the callbacks for changing batches, is collected in one context object, and the
 * search bar and pills become the list's header. Pulling down dispatches a forced sync, and a
 * request from a section dispatches the insertion of a related one. The component keeps no copy of
 * the list: changes go out through `dispatch` and come back as new props.
 */
import { useMemo } from 'react';
import { getRecommendTracksCount } from 'src/Core/AlbumInfoLayout/utils/trackPage';
import { ModuleName } from 'src/Core/Constant';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { usePullRefresh } from 'src/Core/hooks/usePullRefresh';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import InlineSearchBar, { InlineSearchBarHeight } from 'src/Store/common/InlineSearchBar';
import { type Screen, useViewport } from 'src/Store/common/useScreen';
import { logScopeOf, type RowContext } from 'src/Store/SectionList/rowContext';
import { sharedRowKindOf } from 'src/Store/SectionList/rowKinds';
import SectionListView from 'src/Store/SectionList/SectionListView';
import { useRelatedSections } from 'src/Store/SectionList/useRelatedSections';
import type { LiteListStore } from '../store';
import * as actions from '../store/actions';
import type { LiteListState } from '../store/state';
import CategoryPills from './CategoryPills';
import { useChannelBar } from './useChannelBar';

interface StoreLiteListProps {
  screen: Screen;
  /** The channel's id. */
  id: string;
  state: LiteListState;
  sections: StoreListSection[];
  /**
   * Typed after the store because thunks are dispatched through it, not only plain actions.
   */
  dispatch: LiteListStore['dispatch'];
}

const moduleName = ModuleName.storeLiteList;
const SEARCH_BAR_MARGIN = 10;

/** A channel's search bar, category pills and sections. Mounted only if there are sections to show. */
export default function StoreLiteList({ screen, id, state, sections, dispatch }: StoreLiteListProps) {
  const { rnAppId, vid, appVersion, darkMode, dimensionInfo } = screen;
  const viewport = useViewport(dimensionInfo, dimensionInfo.insetTop);
  const title = state.data.title ?? '';
  // The hook sets the bar when this component mounts and does not follow later changes of the
  // title or app information, so both should be in the state by then.
  useChannelBar(rnAppId, { id, title }, state.appInfo);

  // Forced, unlike the sync that the parent starts after loading.
  const refresh = usePullRefresh(() => dispatch(actions.syncMainData({ id }, true)));
  const [, moveTopBar] = useTopBarBackgroundEvent(rnAppId, moduleName, 0);
  const recheckExposure = useExposureRecheck(logScopeOf({ moduleName, rnAppId }));
  // The viewport's width and the number of tracks per page are sent along with the request. The
  // value returned here reaches the rows through the context below.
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
          viewport.width,
          getRecommendTracksCount(),
        ),
      ),
  );

  // Memoised so that rows receive the same object until one of its values changes; a new one on
  // every render would also rebuild the header. Whatever is added here from props or hooks must be
  // added to the dependencies too, or the rows keep using an old value.
  const context = useMemo(
    (): RowContext => ({
      moduleName,
      rnAppId,
      vid,
      appVersion,
      darkMode,
      viewport,
      sectionClickNotification,
      // The rows know their section and page size but not the width, so it is added here. After a
      // change of the viewport the context is rebuilt and the callbacks use the new width.
      changeAlbums: (sectionId, param, pageSize) =>
        dispatch(actions.changeRecommend(sectionId, param, pageSize, viewport.width)),
      changeTracks: (sectionId, param, pageSize) =>
        dispatch(actions.changeRecommendTrack(sectionId, param, pageSize, viewport.width)),
    }),
    [rnAppId, vid, appVersion, darkMode, viewport, sectionClickNotification, dispatch],
  );

  // The pills come from the first category group alone. Each step of the path may be missing, for
  // instance before any categories have been loaded.
  const subCategories = withoutNulls(state.categories.categoryList?.[0]?.subCategoryList);
  // The height covers the search bar and its margin of 10 but not the pills, which may render
  // nothing.
  const header = useMemo(
    () => ({
      height: InlineSearchBarHeight + SEARCH_BAR_MARGIN,
      node: (
        <>
          <InlineSearchBar
            from="StoreLiteList"
            width={context.viewport.width}
            darkMode={context.darkMode}
            marginBottom={SEARCH_BAR_MARGIN}
          />
          <CategoryPills subCategories={subCategories} channel={{ id, title }} context={context} />
        </>
      ),
    }),
    [context, subCategories, id, title],
  );

  return (
    <SectionListView
      sections={sections}
      context={context}
      kindOf={sharedRowKindOf}
      // The header is part of the first section's row, so it is left out if that section is not shown.
      header={sharedRowKindOf(sections[0]) && header}
      refresh={refresh}
      spinnerLift={15}
      onScroll={({ nativeEvent }) => {
        // Scrolling brings rows into view without a render of this component, so the exposure
        // check has to be started from the scroll event, along with the update of the top bar.
        moveTopBar(nativeEvent.contentOffset.y);
        recheckExposure();
      }}
    />
  );
}
