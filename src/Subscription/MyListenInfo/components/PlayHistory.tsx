/*
 * Fits the shared history list into this page: it supplies the data card as the head, the offsets
 * for the host's bars, the reports and the reactions to host events. The data object comes from
 * the parent and is passed on whole; its wallet and app info also feed the card. Scrolling is
 * remembered twice, in a ref that the tab's event reads and in state that reveals the footer, and
 * onScroll sets both.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import type { RecyclerListHandle } from 'src/Common/components/LKRecyclerListView';
import { useHostEvent } from 'src/Common/useHostEvent';
import { Colour } from 'src/Common/utils/ThemeManager';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import HistoryList from 'src/Core/PlayHistory/HistoryList';
import { FadingFrame } from 'src/Core/PlayHistory/Toolbar';
import type { PlayHistoryData } from 'src/Core/PlayHistory/usePlayHistoryData';
import { CommAction } from 'src/Core/protos/reports';
import { saveUserCopy } from 'src/Core/TimeWallet/api';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { sendScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { TabListenList } from '../../ListenList/constants';
import { HeaderHeight, HeaderHeightTopSpace, PageType, topOfPage } from '../constant';
import { reportCard } from '../utils/logs';
import { HistoryExposure } from './Exposure';
import ListenDataCard from './ListenDataCard';

const moduleName = ModuleName.myListenInfoList;

export default function PlayHistory({ data }: { data: PlayHistoryData }) {
  const { appInfo, timeWalletData } = data;
  const nativeProps = useNativeProps();
  const list = useRef<RecyclerListHandle>(null);
  // A ref, because a change must not render the list again and the event handler needs the current
  // value.
  const isScrolling = useRef(false);
  const [hasScrolled, setHasScrolled] = useState(false);

  // The arrow function hands the result of saveUserCopy to React as a clean-up function, so
  // saveUserCopy must not become async.
  useEffect(() => saveUserCopy(appInfo), [appInfo]);

  useHostEvent('UpdatePageEditingStatus', ({ type, editing }) => {
    // The event names the page that it is meant for, so other types must leave this list alone.
    if (type === PageType) {
      data.updateEditingState(Boolean(editing));
    }
  });
  useHostEvent('TabBarDidSelected', ({ curTabIndex, preTabIndex }) => {
    // Equal indexes mean that the tab was already selected when it was tapped. The list then
    // returns to its top, but not while it is moving.
    if (curTabIndex === TabListenList && curTabIndex === preTabIndex && !isScrolling.current) {
      list.current?.scrollToIndex(0, true);
    }
  });

  function onScroll(event: ScrollEvent) {
    // Repeating the same value does not render the list anew, so this can run on every scroll
    // event.
    setHasScrolled(true);
    isScrolling.current = true;
    sendScrollEvent(nativeProps.rnAppId, moduleName, event);
  }

  // Keeps the same element until the wallet or the app info changes, so other renders of the page
  // skip the card. Until the wallet is there, the list gets no head.
  const head = useMemo(
    () => timeWalletData && <ListenDataCard wallet={timeWalletData} appInfo={appInfo} />,
    [timeWalletData, appInfo],
  );

  return (
    <HistoryList
      data={data}
      moduleName={moduleName}
      head={head}
      headHeight={HeaderHeight + HeaderHeightTopSpace}
      {...topOfPage(nativeProps)}
      titleColour={Colour.title}
      ToolbarFrame={FadingFrame}
      ActionHeaderFrame={HistoryExposure}
      hidesFooter={!hasScrolled}
      listRef={list}
      onManage={() => reportCard(nativeProps, CommAction.comm_action_rowclick, 'listen_history')}
      onDelete={() => reportCard(nativeProps, CommAction.comm_action_delete, 'listen_history')}
      onScroll={onScroll}
      onMomentumScrollEnd={() => {
        isScrolling.current = false;
      }}
    />
  );
}
