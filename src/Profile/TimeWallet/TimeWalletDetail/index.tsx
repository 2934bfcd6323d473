// Journal of the time wallet: all changes of the free listening time, by day.

import { useMemo } from 'react';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId, type ScreenDimensions } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { calcPaddingHorizontal, kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PageBackground from 'src/Core/Components/PageBackground';
import PagedSectionList from 'src/Core/Components/PagedSectionList';
import { KVKey, ModuleName } from 'src/Core/Constant';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { fetchTimeWalletList } from 'src/Core/TimeWallet/api';
import type { TimeWalletJournal, TimeWalletJournalPage } from 'src/Core/TimeWallet/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { logError, logInfo } from '../log';
import { dayTitle } from './dayTitle';
import { DayHeader, EntryRow } from './rows';

/**
 * Shared by the top bar event, the mount event and the screen registration below, so all three
 * name the same module.
 */
export const moduleName = ModuleName.timeWalletDetail;

/**
 * What the list needs from the screen. `journals` comes with null days removed, while the null
 * entries inside a day are dropped later, when the sections are built.
 */
interface JournalProps {
  rnAppId: Id;
  dimensionInfo: ScreenDimensions;
  journals: TimeWalletJournal[];
  hasMoreData: boolean;
  isLoadingMore: boolean;
  loadMoreTimeWalletData: () => void;
}

/**
 * The days of a page without null ones. It takes undefined as well, because the screen asks for
 * the days before a page has loaded. The usability check, the paging cursor and the appending all
 * go through it, so a null last day can't hide the time of the day before it.
 */
const journalsOf = (page: TimeWalletJournalPage | undefined) => withoutNulls(page?.journals);

const Journal = withEmptyViewWrapper((props: JournalProps) => {
  const { journals, hasMoreData, isLoadingMore } = props;
  const { width, insetTop, insetBottom } = props.dimensionInfo;
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(props.rnAppId, moduleName, 0);
  // One section per day, rebuilt when `journals` changes. The index matters to the heading: only
  // positions 0 and 1 can read 今天 or 昨天, so a third section dated yesterday shows its month and
  // day instead.
  const sections = useMemo(
    () =>
      journals.map(({ time, items }, index) => ({ title: dayTitle(time, index), data: withoutNulls(items) })),
    [journals],
  );
  // The footer and the bottom padding exclude each other: with more data the loader ends the list
  // without padding, otherwise the inset and the list padding do. The top padding is the inset
  // less 12 but never negative, so an inset of 44 gives 32 and an inset of 8 gives 0.
  return (
    <PagedSectionList
      sections={sections}
      renderSectionHeader={({ section }) => <DayHeader title={section.title} />}
      renderItem={({ item, index, section }) => (
        <EntryRow entry={item} isFirst={index === 0} isLast={index === section.data.length - 1} />
      )}
      ListFooterComponent={hasMoreData ? <LoadMoreFooterView isLoading={isLoadingMore} /> : null}
      contentContainerStyle={{
        paddingTop: Math.max(0, insetTop - 12),
        paddingBottom: hasMoreData ? 0 : insetBottom + kListPaddingBottom,
        paddingHorizontal: calcPaddingHorizontal(width),
      }}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      initialNumToRender={20}
      onEndReached={props.loadMoreTimeWalletData}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScrollOffset(nativeEvent.contentOffset.y)}
      externalData={externalData}
    />
  );
});

function TimeWalletDetail(props: HostProps) {
  const rnAppId = readId(props.rnAppId);
  const { dimensionInfo } = useNativeChangedEvent(props);
  const { data, status, hasMore, isLoadingMore, load, loadMore } = useCachedData<TimeWalletJournalPage>(
    () => ({
      read: () => LKStorage.getAnswer(KVKey.timeWalletList),
      async fetch() {
        const page = await fetchTimeWalletList();
        logInfo('fetchTimeWalletList fetch res =', page);
        return page;
      },
      save: (page) => LKStorage.setObject(KVKey.timeWalletList, page),
      // A page without a single non-null day does not count as usable, whatever its `hasMore`
      // says.
      isUsable: (page) => journalsOf(page).length > 0,
      onError: (error, step) =>
        logError(`fetchTimeWalletList ${step === 'loadMore' ? 'load more err' : 'error'} =`, error),
      nextPage: {
        // Three conditions for paging: the page says there is more, it did not come from storage,
        // and its last day has a time to continue from. A last day with time 0 or without one ends
        // the paging.
        exists: (page, isStored) => page.hasMore && !isStored && Boolean(journalsOf(page).at(-1)?.time),
        // The time of the last shown day is the cursor for the next request, so the order of the
        // days must be kept when pages are joined.
        async fetch(shown) {
          const page = await fetchTimeWalletList(journalsOf(shown).at(-1)?.time);
          logInfo('fetchTimeWalletList load more res =', page);
          return page;
        },
        // New days go behind the shown ones, and `hasMore` is taken from the new page: 20 shown
        // days and 10 new ones give 30. An answer without `journals` leaves the shown page as it
        // was, including its `hasMore`. An empty array is still an answer and updates `hasMore`.
        append: (shown, page) =>
          page.journals
            ? { journals: [...journalsOf(shown), ...journalsOf(page)], hasMore: page.hasMore }
            : shown,
      },
    }),
    [],
  );
  useMountEvent(rnAppId, moduleName);

  return (
    <PageBackground>
      <Journal
        emptyViewLoadingStatus={status}
        emptyViewIsEmpty={!data}
        emptyViewRetry={load}
        rnAppId={rnAppId}
        dimensionInfo={dimensionInfo}
        journals={journalsOf(data)}
        hasMoreData={hasMore}
        isLoadingMore={isLoadingMore}
        loadMoreTimeWalletData={loadMore}
      />
    </PageBackground>
  );
}

export const componentContainer = registerScreen(moduleName, TimeWalletDetail);
