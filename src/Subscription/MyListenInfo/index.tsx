// The page of the subscription tab with the viewer's listening data and history.

import { useRef } from 'react';
import { Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import PageBackground from 'src/Core/Components/PageBackground';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import { usePlayHistoryData } from 'src/Core/PlayHistory/usePlayHistoryData';
import { saveUserCopy } from 'src/Core/TimeWallet/api';
import PlayHistory from './components/PlayHistory';
import { PageType } from './constant';

export const moduleName = ModuleName.myListenInfoList;
export const bundleName = BundleName.myListenInfoList;

/** Milliseconds. On Android the bars change the page's size, so they wait for the animation of the rows. */
const BARS_DELAY = 400;

/**
 * Created once, outside the component: a wrapper made during a render would be a new component
 * type each time, and React would mount the history again and lose its state.
 */
const Page = withEmptyViewWrapper(PlayHistory);

/** Hides the host's tab bar and small player while the history is being managed. */
function useHostBars(): (editing: boolean) => void {
  const later = useTimeouts();
  // Cancels the update that is still waiting. It is a ref so that the next call finds it, even
  // after another render.
  const cancel = useRef<() => void>(undefined);
  return (editing) => {
    const updateBars = () => BridgeManager.showPlayerAndTabBar({ show: editing ? 0 : 1, type: PageType });
    // The latest change wins. If the manage mode ends 300 ms after it began, the waiting call to
    // hide the bars is dropped, and only the one to show them is sent 400 ms later.
    cancel.current?.();
    if (Platform.OS === 'ios') {
      updateBars();
    } else {
      cancel.current = later(BARS_DELAY, updateBars);
    }
  };
}

function MyListenInfo(props: HostProps) {
  const rnAppId = readId(props.rnAppId);
  // The buttons of the list and the host's event both change the manage mode through this data, so
  // the bars follow either of them.
  const data = usePlayHistoryData(rnAppId, useHostBars());
  useMountEvent(rnAppId, moduleName);

  // The rnAppId limits this to events for this instance of the page. The copy of the user is
  // renewed when the page is shown, not when it is hidden. If getAppInfo fails, the error is
  // logged and nothing is saved.
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (isExposed) {
      BridgeManager.getAppInfo().then(saveUserCopy, (error) => console.log('getAppInfo error', error));
    }
  });

  // PlayHistory reads the host's props from the context, so the provider has to enclose it. The
  // first load and the retry share one function, so a retry after a failed start loads everything.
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

export const componentContainer = registerScreen(moduleName, MyListenInfo);
