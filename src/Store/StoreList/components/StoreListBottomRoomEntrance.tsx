import { memo, type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { fetchRecordingRoomList } from 'src/Store/components/ExploreList/api';
import ExploreBottomRoomEntrance from 'src/Store/components/ExploreList/components/ExploreBottomRoomEntrance';
import useAlbumCoverRippleAnimation from 'src/Store/components/ExploreList/hooks/useAlbumCoverRippleAnimation';
import { chooseRoom, type RoomListModel } from 'src/Store/components/ExploreList/rooms';
import { useDismissedRooms } from '../hooks/useDismissedRooms';

export interface RoomEntranceHandle {
  /** Hides the tip while `isHidden` is true. */
  updateManualHideRoomBar(isHidden: boolean): void;
}

interface RoomEntranceProps {
  vid: Id;
  rnAppId: Id;
  darkMode: boolean;
  insetBottom?: number;
  cRef?: Ref<RoomEntranceHandle>;
  /** Called with the points that the tip covers above the bottom inset, and with 0 when there is no tip. */
  onCoverChange?: (height: number) => void;
}

function useRoomList(): [model: RoomListModel, check: () => void] {
  const [model, setModel] = useState<RoomListModel>({});
  const synckey = useRef(0);
  const check = useCallback(() => {
    fetchRecordingRoomList(synckey.current).then(
      (answer) => {
        // Without `is_update` the answer counts as changed.
        if (!answer || !(answer.is_update ?? true)) {
          return;
        }
        synckey.current = answer.list_synckey ?? 0;
        setModel(answer);
      },
      (error) => console.log('checkRecordingRoomList error', error),
    );
  }, []);
  useEffect(check, [check]);
  useHostEvent('PageRefresh', ({ type }) => type === 'roomList' && check());
  return [model, check];
}

function useShowsMiniPlayer(): boolean {
  const [fromRequest, setFromRequest] = useState(false);
  const [fromEvent, setFromEvent] = useState<boolean>();
  useEffect(() => {
    BridgeManager.getBottomGlobalPlayerStatus().then(
      (status) => setFromRequest(Boolean(status?.show)),
      (error) => console.log('getBottomGlobalPlayerStatus error', error),
    );
  }, []);
  useHostEvent('UpdateBottomGlobalPlayerStatus', ({ show }) => setFromEvent(Boolean(show)));
  // The event is always newer than the answer, even if it arrives first.
  return fromEvent ?? fromRequest;
}

/** A tip above the store list with a link to a live recording room. The viewer can dismiss it. */
function StoreListBottomRoomEntrance(props: RoomEntranceProps) {
  const { vid, rnAppId, darkMode, insetBottom = 0, cRef, onCoverChange } = props;
  const [roomListModel, checkRoomList] = useRoomList();
  const { dismissed, dismiss } = useDismissedRooms(vid);
  const showBottomPlayer = useShowsMiniPlayer();
  const [isHiddenByParent, updateManualHideRoomBar] = useState(false);
  useImperativeHandle(cRef, () => ({ updateManualHideRoomBar }), []);

  const choice = dismissed && !isHiddenByParent ? chooseRoom(roomListModel, dismissed) : undefined;
  const roomId = choice?.room.roomid;

  const { animations, startAnimation, stopAnimation } = useAlbumCoverRippleAnimation();
  // A new object for each event, so that the ripple restarts whenever the page is shown.
  const [page, setPage] = useState({ isExposed: true });
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    setPage({ isExposed: Boolean(isExposed) });
    if (isExposed) {
      checkRoomList();
    }
  });
  useEffect(() => {
    if (roomId && page.isExposed) {
      startAnimation();
    }
    return stopAnimation;
  }, [roomId, page, startAnimation, stopAnimation]);

  if (!choice || !roomId) {
    return null;
  }
  return (
    <ExploreBottomRoomEntrance
      darkMode={darkMode}
      insetBottom={insetBottom}
      roomListModel={roomListModel}
      displayRoom={choice.room}
      displayRoomRelated={choice.related}
      animations={animations}
      showBottomPlayer={showBottomPlayer}
      onCloseRoom={() => dismiss(roomId)}
      onClickRoom={() => dismiss(roomId)}
      onCoverChange={onCoverChange}
    />
  );
}

export default memo(StoreListBottomRoomEntrance);
