// The time wallet: total listening times, today's free listening time and the weekly offers.

import { useState } from 'react';
import { ScrollView } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import OVMineVIPView from 'src/Common/components/OVMineVIPView';
import { type HostProps, readId, type ScreenDimensions } from 'src/Common/hostProps';
import type { AppInfo, Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import PageBackground from 'src/Core/Components/PageBackground';
import { KVKey, ModuleName } from 'src/Core/Constant';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { fetchTimeWalletInfo } from 'src/Core/TimeWallet/api';
import { useJournalButton } from 'src/Core/TimeWallet/journalLink';
import { hasOffers, withClaimed } from 'src/Core/TimeWallet/offers';
import type { TimeWalletInfo, WeeklyExchangeItem } from 'src/Core/TimeWallet/records';
import { claimByShare } from './claimByShare';
import { FreeTime, Totals } from './components/Cards';
import WeeklyExchange from './components/WeeklyExchange';
import { logError } from './log';

/**
 * Used for the top bar event, the mount event and the registration, which have to name the same
 * module.
 */
export const moduleName = ModuleName.timeWallet;

/**
 * `data` is never undefined here: the screen passes an empty object until a wallet has loaded, so
 * the cards have to cope with missing fields.
 */
interface PageProps {
  rnAppId: Id;
  from: string;
  dimensionInfo: ScreenDimensions;
  data: TimeWalletInfo;
  appInfo: AppInfo;
  onClaim: (item: WeeklyExchangeItem) => void;
}

/**
 * The scrolled content, inside the wrapper that receives the loading, empty and retry props. The
 * scroll offset goes to the top bar hook, and the hook's `externalData` goes back to the scroll
 * view. The member view appears only when the page was opened with `from` equal to player.
 */
const Page = withEmptyViewWrapper(({ rnAppId, from, dimensionInfo, data, appInfo, onClaim }: PageProps) => {
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, moduleName, 0);
  return (
    <ScrollView
      contentContainerStyle={{
        paddingTop: dimensionInfo.insetTop + 12,
        paddingBottom: dimensionInfo.insetBottom,
        paddingHorizontal: calcPaddingHorizontal(dimensionInfo.width),
      }}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScrollOffset(nativeEvent.contentOffset.y)}
      externalData={externalData}
    >
      <Totals data={data} />
      <FreeTime hints={data.dailyGainSecondsHints} appInfo={appInfo} />
      {from === 'player' && <OVMineVIPView style={{ height: 80, marginTop: 20 }} />}
      <WeeklyExchange data={data} onClaim={onClaim} />
    </ScrollView>
  );
});

function TimeWallet(props: HostProps & { from?: string }) {
  const rnAppId = readId(props.rnAppId);
  const { dimensionInfo } = useNativeChangedEvent(props);
  // Starts empty, so until the host has answered the viewer is treated as neither member nor
  // guest.
  const [appInfo, setAppInfo] = useState<AppInfo>({});
  const { data, status, load, update } = useCachedData<TimeWalletInfo>(
    () => ({
      // Reads the stored wallet and the app info side by side, but returns the wallet only after
      // the app info has been set. The stored page is therefore not handed over before the
      // membership is known. If either read rejects, this one rejects as well and the app info
      // stays as it was.
      async read() {
        const [stored, info] = await Promise.all([
          LKStorage.getAnswer<TimeWalletInfo>(KVKey.timeWallet),
          BridgeManager.getAppInfo(),
        ]);
        // The host may answer with nothing; an empty object keeps the property reads on `appInfo`
        // valid.
        setAppInfo(info ?? {});
        return stored;
      },
      fetch: fetchTimeWalletInfo,
      save: (wallet) => LKStorage.setObject(KVKey.timeWallet, wallet),
      isUsable: hasOffers,
      onError: (error) => logError('fetchTimeWalletList error =', error),
    }),
    [],
  );
  useMountEvent(rnAppId, moduleName);
  useJournalButton(rnAppId);

  // Handles the three results of a claim. True marks the offer as claimed in the shown wallet and
  // then reloads; false only reloads; undefined means that nothing was shared, so the wallet is
  // left alone.
  const onClaim = useOneAtATime(async (item: WeeklyExchangeItem) => {
    // The reporting identity comes from the host's props, whereas the `vid` in the shared link
    // comes from the app info and can still be undefined.
    const identity = { vid: props.vid, appVersion: props.appVersion };
    const isClaimed = await claimByShare({ item, identity, shareUserVid: appInfo.vid, rnAppId });
    if (isClaimed) {
      // Changes the shown wallet at once, so the button doesn't offer the same item during the
      // reload that follows.
      update((wallet) => withClaimed(wallet, item));
      // Waits for the reload, because the offer could look unclaimed until then and be claimed twice.
      await load();
    } else if (isClaimed === false) {
      // A refused offer may have been claimed before.
      load();
    }
  });

  // Without a wallet the page is marked as empty, and the empty object only satisfies the page's
  // props.
  return (
    <PageBackground>
      <Page
        emptyViewLoadingStatus={status}
        emptyViewIsEmpty={!data}
        emptyViewRetry={load}
        rnAppId={rnAppId}
        from={props.from ?? ''}
        dimensionInfo={dimensionInfo}
        data={data ?? {}}
        appInfo={appInfo}
        onClaim={onClaim}
      />
    </PageBackground>
  );
}

export const ComponentContainer = registerScreen(moduleName, TimeWallet);
