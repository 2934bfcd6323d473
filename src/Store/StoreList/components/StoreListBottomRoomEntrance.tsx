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
  /** While the flag is set no tip is drawn. */
  updateManualHideRoomBar(isHidden: boolean): void;
}

interface RoomEntranceProps {
  vid: Id;
  rnAppId: Id;
  darkMode: boolean;
  insetBottom?: number;
  cRef?: Ref<RoomEntranceHandle>;
  /** Called with how many points above the bottom inset the tip covers; 0 once there is no tip. */
  onCoverChange?: (height: number) => void;
}

function useRoomList(): [model: RoomListModel, check: () => void] {
  const [model, setModel] = useState<RoomListModel>({});
  const synckey = useRef(0);
  const check = useCallback(() => {
    fetchRecordingRoomList(synckey.current).then(
      (answer) => {
        // An absent `is_update` counts as changed.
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
  // An event is newer than the answer, whichever arrives first.
  return fromEvent ?? fromRequest;
}

/** Floats a tip over the store list that leads to one live recording room, until the viewer has dismissed that room. */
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
  // A new object at each event, so that each showing starts the ripple anew.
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
