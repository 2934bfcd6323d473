/*
 * Loads the explore feed and shows it as a paged list with pull-to-refresh. Each page from
 * `useExploreList` is parsed into entry buttons, items and users, which go to the header and the
 * cards. An opened card or album is only noted at first, in `session`; the request for related
 * cards waits until the host says that the page is exposed again. Until there is a page, a status
 * view with a retry takes the list's place.
 */
import { useCallback, useMemo, useRef } from 'react';
import type { FlatList, ListRenderItemInfo } from 'react-native';
import { useMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import PullToRefresh from 'src/Core/Components/PullToRefresh';
import { SearchBarExtraHeight } from 'src/Core/Components/SearchBar/SearchBar';
import StatusView from 'src/Core/Components/StatusView';
import { ModuleName } from 'src/Core/Constant';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { useAutoRefresh } from 'src/Store/common/useAutoRefresh';
import { barsHeight, type Screen, useViewport } from 'src/Store/common/useScreen';
import { ExploreTrackCardLogScope } from '../constants';
import { useExploreList } from '../hooks/useExploreList';
import type { ExploreItem } from '../interface';
import { parseExploreListData } from '../utils';
import ExploreCard, { type CardCallbacks, usersOfCard } from './ExploreCard';
import ExploreHeaderView from './ExploreHeaderView';

interface ExploreListViewProps {
  /** The screen that contains the feed, with its current theme and size. */
  screen: Screen;
  rnDebug?: boolean;
  onFlatListScroll?: (event: ScrollEvent) => void;
}

/** Outside the component, so that a feed that mounts again does not repeat its requests. */
const session = {
  lastRefresh: Date.now(),
  /** The card or album that was opened last. Its related cards are requested when the viewer comes back. */
  pending: undefined as { cardId: string; albumId?: string } | undefined,
  requestedCardIds: new Set<string>(),
  requestedAlbumIds: new Set<string>(),
};

/**
 * The list needs distinct string keys, so the items have to carry distinct ids.
 */
const keyOf = ({ itemId }: ExploreItem) => String(itemId);
const fill = { flex: 1 };

/** The single-column explore feed, under the store list's search bar. */
export default function ExploreListView({ screen, rnDebug = false, onFlatListScroll }: ExploreListViewProps) {
  const { rnAppId, vid, appVersion, darkMode, dimensionInfo } = screen;
  const viewport = useViewport(dimensionInfo, barsHeight(dimensionInfo) + SearchBarExtraHeight);
  useMountEvent(rnAppId, ModuleName.exploreList);
  const feed = useExploreList(vid, viewport.width);
  const { page, noviceItem } = feed;
  // Parsed once for each page, so the arrays keep their identity between renders and `renderCard`
  // stays the same.
  const [entries, items, users] = useMemo(() => parseExploreListData(page), [page]);
  const list = useRef<FlatList<ExploreItem>>(null);
  // A ref, like the flag below, because neither a scroll nor a tap should render the feed.
  const offset = useRef(0);
  const wasNoviceOpened = useRef(false);
  const recheckExposure = useExposureRecheck(ExploreTrackCardLogScope);

  const refresh = useAutoRefresh({
    rnAppId,
    clock: session,
    hasList: Boolean(page),
    // Pulling past the top gives negative offsets on iOS, and these count as the top, too.
    isAtTop: () => offset.current <= 0,
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
    run: feed.refresh,
  });

  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (!isExposed) {
      return;
    }
    // Cleared before the request, so that it is sent only once.
    const { pending } = session;
    session.pending = undefined;
    // Only one id is marked as requested: the album's if there is one, and otherwise the card's.
    // After album "x" of card "a" was opened, "x" brings no second request, but another album of
    // "a" still does.
    if (pending) {
      (pending.albumId ? session.requestedAlbumIds : session.requestedCardIds).add(
        pending.albumId ?? pending.cardId,
      );
      feed.addRelated(pending.cardId, pending.albumId);
    }
    // The novice state is checked only after a visit to the novice offer, and once for each visit.
    if (wasNoviceOpened.current) {
      feed.checkNovice();
    }
    wasNoviceOpened.current = false;
  });

  // The empty list of dependencies is right because the callbacks touch only `session` and a ref.
  // As they never change, they do not make the memoised cards render.
  const callbacks = useMemo(
    (): CardCallbacks => ({
      onCardOpened(cardId) {
        // A card that was requested before leaves `pending` as it is; a new one replaces it, so
        // the last card opened wins.
        if (cardId && !session.requestedCardIds.has(cardId)) {
          session.pending = { cardId };
        }
      },
      // Needs both ids: the card's says where the related cards belong, and the album's is what
      // gets marked as requested.
      onAlbumOpened(cardId, albumId) {
        if (cardId && albumId && !session.requestedAlbumIds.has(albumId)) {
          session.pending = { cardId, albumId };
        }
      },
      onNoviceOpened() {
        wasNoviceOpened.current = true;
      },
    }),
    [],
  );

  // A new function makes the list call it for its rows again. The memo in ExploreCard and the
  // stable arrays from `usersOfCard` then limit the work to cards whose props did change.
  const renderCard = useCallback(
    ({ item, index }: ListRenderItemInfo<ExploreItem>) => (
      <ExploreCard
        item={item}
        cardIndex={index}
        users={usersOfCard(item, users)}
        noviceItem={noviceItem}
        callbacks={callbacks}
        rnAppId={rnAppId}
        vid={vid}
        appVersion={appVersion}
        rnDebug={rnDebug}
        darkMode={darkMode}
        logConfig={viewport}
      />
    ),
    [users, noviceItem, callbacks, rnAppId, vid, appVersion, rnDebug, darkMode, viewport],
  );

  // Must stay below the hooks, which React needs to run in the same order on every render.
  if (!page) {
    return <StatusView status={feed.status} emptyTitle="暂无推荐内容" onRetry={feed.load} />;
  }
  return (
    <PullToRefresh refresh={refresh} insetTop={viewport.insetTop} spinnerLift={18}>
      {(refreshControl) => (
        <PagedFlatList
          ref={list}
          style={fill}
          data={items}
          keyExtractor={keyOf}
          renderItem={renderCard}
          initialNumToRender={20}
          ListHeaderComponent={
            entries.length > 0 ? <ExploreHeaderView entryList={entries} darkMode={darkMode} /> : null
          }
          ListFooterComponent={LoadMoreFooterView}
          contentContainerStyle={{ paddingTop: viewport.insetTop, paddingBottom: viewport.insetBottom }}
          showsVerticalScrollIndicator={false}
          refreshControl={refreshControl}
          onEndReached={feed.loadMore}
          scrollEventThrottle={16}
          onScroll={(event) => {
            // Stored first, so that `isAtTop` is up to date whatever the parent does with the
            // event.
            offset.current = event.nativeEvent.contentOffset.y;
            onFlatListScroll?.(event);
            recheckExposure();
          }}
        />
      )}
    </PullToRefresh>
  );
}
