// The listening history as a page of its own, under today's free time and the viewer's statistics.

import { useMemo } from 'react';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import PageGround from 'src/Core/Components/PageGround';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider, useDimensionInfo } from 'src/Core/context/NativePropsContext';
import HistoryList from 'src/Core/PlayHistory/HistoryList';
import { SlidingFrame } from 'src/Core/PlayHistory/Toolbar';
import { type PlayHistoryData, usePlayHistoryData } from 'src/Core/PlayHistory/usePlayHistoryData';
import { useJournalButton } from 'src/Core/TimeWallet/journalLink';
import Head, { HEAD_HEIGHT } from './Head';

export const moduleName = ModuleName.playHistory;
export const bundleName = BundleName.playHistory;

const Page = withEmptyViewWrapper(({ data }: { data: PlayHistoryData }) => {
  const { appInfo, timeWalletData } = data;
  const { insetTop, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  const head = useMemo(
    () => timeWalletData && <Head wallet={timeWalletData} appInfo={appInfo} />,
    [timeWalletData, appInfo],
  );
  return (
    <HistoryList
      data={data}
      moduleName={moduleName}
      head={head}
      headHeight={HEAD_HEIGHT}
      topInset={insetTop + 8}
      pinTop={statusBarHeight + navigationBarHeight}
      titleColour={0}
      ToolbarFrame={SlidingFrame}
    />
  );
});

const logFailure = (error: unknown) => console.log('PlayHistory sync failed', error);

function PlayHistory(props: HostProps) {
  const rnAppId = readId(props.rnAppId);
  const data = usePlayHistoryData();
  useMountEvent(rnAppId, moduleName);
  useJournalButton(rnAppId);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (isExposed && !data.hasLoadMore.current) {
      data.syncData().catch(logFailure);
    }
  });
  useHostEvent('FreeTimeCircleRemainTimeChanged', () => data.syncTimeWalletData().catch(logFailure));

  return (
    <NativePropsProvider nativeProps={props}>
      <PageGround>
        <Page
          data={data}
          emptyViewLoadingStatus={data.emptyViewLoadingStatus}
          emptyViewIsEmpty={data.emptyViewIsEmpty}
          emptyViewFetch={data.loadAndSyncPlayHistoryData}
          emptyViewRetry={data.loadAndSyncPlayHistoryData}
        />
      </PageGround>
    </NativePropsProvider>
  );
}

export const componentContainer = registerScreen(moduleName, PlayHistory);
