// The time wallet's journal: every change of the free listening time, day by day.

import { useMemo, useState } from 'react';
import { SectionList } from 'react-native';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId, type ScreenDimensions } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { calcPaddingHorizontal, kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import { lastSectionFooter } from 'src/Core/Components/lastSectionFooter';
import PageGround from 'src/Core/Components/PageGround';
import { KVKey, ModuleName } from 'src/Core/Constant';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { fetchTimeWalletList } from 'src/Core/TimeWallet/api';
import type { TimeWalletJournal, TimeWalletJournalPage } from 'src/Core/TimeWallet/records';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { logError, logInfo } from '../log';
import { useStoredRecord } from '../useStoredRecord';
import { dayTitle } from './dayTitle';
import { DayHeader, EntryRow } from './rows';

export const moduleName = ModuleName.timeWalletDetail;

interface JournalProps {
  rnAppId: Id;
  dimensionInfo: ScreenDimensions;
  journals: TimeWalletJournal[];
  hasMoreData: boolean;
  isLoadingMore: boolean;
  loadMoreTimeWalletData: () => void;
}

const Journal = withEmptyViewWrapper((props: JournalProps) => {
  const { journals, hasMoreData, isLoadingMore } = props;
  const { width, insetTop, insetBottom } = props.dimensionInfo;
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(props.rnAppId, moduleName, 0);
  const sections = useMemo(
    () =>
      journals.map(({ time, items }, index) => ({ title: dayTitle(time, index), data: withoutNulls(items) })),
    [journals],
  );
  return (
    <SectionList
      sections={sections}
      renderSectionHeader={({ section }) => <DayHeader title={section.title} />}
      renderItem={({ item, index, section }) => (
        <EntryRow entry={item} isFirst={index === 0} isLast={index === section.data.length - 1} />
      )}
      renderSectionFooter={lastSectionFooter(sections)}
      ListFooterComponent={hasMoreData ? <LoadMoreFooterView isLoading={isLoadingMore} /> : null}
      contentContainerStyle={{
        paddingTop: Math.max(0, insetTop - 12),
        paddingBottom: hasMoreData ? 0 : insetBottom + kListPaddingBottom,
        paddingHorizontal: calcPaddingHorizontal(width),
      }}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      initialNumToRender={20}
      onEndReachedThreshold={0.5}
      onEndReached={() => hasMoreData && props.loadMoreTimeWalletData()}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScrollOffset(nativeEvent.contentOffset.y)}
      externalData={externalData}
    />
  );
});

function TimeWalletDetail(props: HostProps) {
  const rnAppId = readId(props.rnAppId);
  const { dimensionInfo } = useNativeChangedEvent(props);
  const [journals, setJournals] = useState<TimeWalletJournal[]>([]);
  const [hasMoreData, setHasMoreData] = useState(false);
  const [isLoadingMore, setIsLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setIsLoadingMore));
  const loading = useStoredRecord<TimeWalletJournalPage>({
    key: KVKey.timeWalletList,
    fetch: async () => {
      const page = await fetchTimeWalletList();
      logInfo('fetchTimeWalletList fetch res =', page);
      return page;
    },
    isUsable: (page): page is TimeWalletJournalPage => withoutNulls(page?.journals).length > 0,
    show: (page, isAnswer) => {
      paging.reset();
      setJournals(withoutNulls(page.journals));
      setHasMoreData(isAnswer && Boolean(page.hasMore));
    },
  });
  useMountEvent(rnAppId, moduleName);

  function loadMoreTimeWalletData() {
    const maxIdx = journals.at(-1)?.time;
    if (!maxIdx) {
      return;
    }
    paging.next({
      ask: () => fetchTimeWalletList(maxIdx),
      take: (page) => {
        logInfo('fetchTimeWalletList load more res =', page);
        if (page?.journals) {
          setJournals((held) => [...held, ...withoutNulls(page.journals)]);
          setHasMoreData(Boolean(page.hasMore));
        }
      },
      fail: (error) => logError('fetchTimeWalletList load more err =', error),
    });
  }

  return (
    <PageGround>
      <Journal
        {...loading}
        rnAppId={rnAppId}
        dimensionInfo={dimensionInfo}
        journals={journals}
        hasMoreData={hasMoreData}
        isLoadingMore={isLoadingMore}
        loadMoreTimeWalletData={loadMoreTimeWalletData}
      />
    </PageGround>
  );
}

export const componentContainer = registerScreen(moduleName, TimeWalletDetail);
