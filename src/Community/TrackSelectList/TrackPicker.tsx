/*
 * Shows the tracks of an album as a recycled list with check boxes and hands the chosen ones to
 * the host. The selection is the shared state: it marks the rows, gives the confirm bar its count
 * and supplies the ids that are sent. Confirming first saves the tracks in the host, then sends
 * the event and finally goes back. Scrolling updates the navigation bar and decides which way its
 * jump button leads.
 */
import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DataProvider, LayoutProvider } from 'recyclerlistview';
import BridgeManager from 'src/Common/BridgeManager';
import LKRecyclerListView, { type RecyclerListHandle } from 'src/Common/components/LKRecyclerListView';
import type { NavigationBarHandle } from 'src/Common/components/NavigationBar/NavigationBar';
import type { Id } from 'src/Common/hostRecords';
import type { TrackEntry } from 'src/Common/NativeModelManager/records';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { useIsMounted } from 'src/Core/utils/async';
import { sendScrollEventUnlessPulled } from 'src/Core/utils/sendScrollEvent';
import ConfirmBar, { useConfirmBarHeight } from '../Common/ConfirmBar';
import { selectedRows, useSelection } from '../Common/useSelection';
import { TrackSelectListItemHeight } from './styles';
import TrackPickerBar from './TrackPickerBar';
import TrackRow from './TrackRow';

export enum CellType {
  Normal = 0,
}

interface TrackPickerProps {
  albumId: Id;
  sessionId: Id;
  trackList: TrackEntry[];
}

const moduleName = ModuleName.trackSelectList;
/**
 * Each list is cloned from this empty provider and not from the previous list. Rows are compared
 * by identity, so an equal copy of an entry counts as changed.
 */
const NO_ROWS = new DataProvider((one: TrackEntry, other: TrackEntry) => one !== other);

/**
 * Undefined for an entry without `trackInfo`. The row renderer turns that into an empty string
 * before it looks it up in the selection.
 */
const trackIdOf = (entry: TrackEntry) => entry.trackInfo?.trackId;

/** Lets the viewer select tracks of an album, sends them to the host and closes the screen. */
export default function TrackPicker({ albumId, sessionId, trackList }: TrackPickerProps) {
  const { rnAppId, width, height, statusBarHeight, navigationBarHeight } = useNativeProps();
  const [selected, toggle] = useSelection(trackIdOf);
  const [isAtTop, setIsAtTop] = useState(true);
  const list = useRef<RecyclerListHandle>(null);
  const bar = useRef<NavigationBarHandle>(null);
  const isMounted = useIsMounted();

  const dataProvider = useMemo(() => NO_ROWS.cloneWithRows(trackList), [trackList]);
  const layoutProvider = useMemo(() => {
    // With a single cell type, the view of any row can be reused for any track. The library passes
    // in a size object and reads it afterwards, so it has to be filled in place.
    const provider = new LayoutProvider(
      () => CellType.Normal,
      (_kind, size) => Object.assign(size, { width, height: TrackSelectListItemHeight }),
    );
    // A change of width creates a new provider. The list then refreshes without holding on to the
    // row that was at the top.
    provider.shouldRefreshWithAnchoring = false;
    return provider;
  }, [width]);
  const externalData = useMemo(
    () => ({ rnAppId, moduleName, scrollAnimator: { triggerDistance: 0 } }),
    [rnAppId],
  );

  // Only once and only while mounted, because going back again would close the page below.
  const sendSelection = useOneAtATime(async () => {
    try {
      // Without `trackInfoExtra`, because a stored list may hold the track's state before a like.
      const tracks = selectedRows(selected, trackList, trackIdOf).map(({ trackInfo }) => ({ trackInfo }));
      // Awaited before the event, so the host has the tracks when it receives their ids. If saving
      // fails, no event is sent and the page stays open with its selection.
      await BridgeManager.saveModels('trackInfo', tracks);
    } catch (error) {
      console.log('[TrackSelectList] saveModels failed', error);
      return false;
    }
    const data = { albumId, sessionId, trackIds: [...selected.keys()] };
    BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'RNSelectedTrack', data });
    // The event has been sent by now even if the viewer has already left. Only the closing depends
    // on the page still being there.
    if (isMounted()) {
      BridgeManager.navigateBack(true, true);
    }
    return true;
  });

  // Selecting a track leaves `dataProvider` unchanged, so `extendedState` has to carry the
  // selection for the rows to render again. The jump goes to the last row from the top and to row
  // 0 from anywhere else. With 30 tracks the last row is 29, and `Math.max` keeps an empty list
  // from giving -1.
  return (
    <View style={styles.fill}>
      <LKRecyclerListView<TrackEntry>
        ref={list}
        style={styles.fill}
        layoutSize={{ width, height }}
        dataProvider={dataProvider}
        layoutProvider={layoutProvider}
        forceNonDeterministicRendering
        rowRenderer={(_kind, entry) => (
          <TrackRow entry={entry} isSelected={selected.has(trackIdOf(entry) ?? '')} onPress={toggle} />
        )}
        extendedState={{ selected }}
        spaceBefore={statusBarHeight + navigationBarHeight}
        spaceAfter={useConfirmBarHeight()}
        showsVerticalScrollIndicator={false}
        externalData={externalData}
        onScroll={(event) => {
          const { y } = event.nativeEvent.contentOffset;
          // Goes through the ref, so the bar follows the scrolling without a render of the whole
          // list at each event.
          bar.current?.updateEffectVisibleWithOffset(y);
          // Pulling the list down gives a negative offset, which still counts as the top.
          setIsAtTop(y <= 0);
          sendScrollEventUnlessPulled(rnAppId, moduleName, event);
        }}
      />
      <TrackPickerBar
        cRef={bar}
        isAtTop={isAtTop}
        onJump={() => list.current?.scrollToIndex(isAtTop ? Math.max(trackList.length - 1, 0) : 0, true)}
      />
      <ConfirmBar count={selected.size} onConfirm={sendSelection} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
