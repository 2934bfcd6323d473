// The listening history as a separate page, below today's free listening time and the viewer's statistics.

import { useMemo } from 'react';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import { Colour } from 'src/Common/utils/ThemeManager';
import PageBackground from 'src/Core/Components/PageBackground';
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
  // There is no head until the wallet has been loaded. Afterwards the same element is kept while
  // the wallet and the app info stay the same, so React can skip the head when the page renders
  // for another reason.
  const head = useMemo(
    () => timeWalletData && <Head wallet={timeWalletData} appInfo={appInfo} />,
    [timeWalletData, appInfo],
  );
  // `headHeight` is passed even while there is no head. With a status bar of 44 and a navigation
  // bar of 44, `pinTop` is 88.
  return (
    <HistoryList
      data={data}
      moduleName={moduleName}
      head={head}
      headHeight={HEAD_HEIGHT}
      topInset={insetTop + 8}
      pinTop={statusBarHeight + navigationBarHeight}
      titleColour={Colour.text}
      ToolbarFrame={SlidingFrame}
    />
  );
});

/**
 * This component renders `NativePropsProvider` itself, so its own hooks run outside that provider.
 * Whatever needs the dimensions belongs in `Page` or below.
 */
function PlayHistory(props: HostProps) {
  const rnAppId = readId(props.rnAppId);
  const data = usePlayHistoryData(rnAppId);
  useMountEvent(rnAppId, moduleName);
  useJournalButton(rnAppId);
  // When the remaining free time changes, the wallet alone is synced, without loading the history
  // again. A failure is logged here and goes no further.
  useHostEvent('FreeTimeCircleRemainTimeChanged', () =>
    data.syncTimeWalletData().catch((error) => console.log('PlayHistory sync failed', error)),
  );

  // Fetching and retrying use the same function, so a retry repeats the whole load and sync.
  return (
    <NativePropsProvider nativeProps={props}>
      <PageBackground>
        <Page
          data={data}
          emptyViewLoadingStatus={data.emptyViewLoadingStatus}
          emptyViewIsEmpty={data.emptyViewIsEmpty}
          emptyViewFetch={data.loadAndSyncPlayHistoryData}
          emptyViewRetry={data.loadAndSyncPlayHistoryData}
        />
      </PageBackground>
    </NativePropsProvider>
  );
}

export const componentContainer = registerScreen(moduleName, PlayHistory);
