// Screen to reorder an album's tracks. The whole list is loaded at once, and only the changed positions are
// sent.

import { useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import EventBus from 'src/Common/EventBus';
import { readId } from 'src/Common/hostProps';
import type { Album } from 'src/Common/NativeModelManager/records';
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import CommApi, { type AlbumInfoAnswer } from 'src/Core/Network/CommApi';
import { showError } from 'src/Core/utils/showError';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { CreatorScreenProps } from '../MyPodcast/screenProps';
import { useCloseOnce } from '../MyPodcast/useCloseOnce';
import EditPodcastTrackListView from './EditPodcastTrackListView';
import { logInfo } from './log';
import type { ChangeItem } from './order';

export const moduleName = ModuleName.editPodcastTrackList;

/**
 * The load fills this from one answer. It starts as an empty object, so each part has to be read
 * as possibly absent.
 */
type AlbumList = Album & AlbumInfoAnswer;

const NEW_TRACK_ORDER = 1;

/** Resolves with whether the server has confirmed the new order. */
async function sendOrder(albumId: string, version: number | undefined, updateTrackList: ChangeItem[]) {
  // The version is the one that came with the loaded album, so the server is told which state the
  // new positions refer to.
  const body = { updateType: NEW_TRACK_ORDER, updateTrackList, albumId, version };
  logInfo('save changes', body);
  try {
    const answer = await BridgeManager.postCGI<{ succ?: number } | null>('/album/edit', body);
    logInfo('/album/edit res', answer);
    // Anything but an explicit 1 counts as a failure, including a null answer.
    return answer?.succ === 1;
  } catch (error) {
    logInfo('/album/edit err', error);
    // A failed request resolves with false instead of rejecting. The caller therefore has a single
    // failure path and can reset its saving flag without a `finally`.
    return false;
  }
}

function EditPodcastTrackListScreen(props: CreatorScreenProps) {
  const [albumList, setAlbumList] = useState<AlbumList>({});
  const [loadingStatus, setLoadingStatus] = useState('idle');
  const [isEmpty, setEmpty] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const close = useCloseOnce();

  // Serves both the first load and the retry, as the placeholder gets it for both.
  async function fetchData() {
    setLoadingStatus('loading');
    try {
      const query = { count: 0, maxIdx: 0, synckey: 0, albumId: props.albumId, from: 'profile' };
      const answer: AlbumList | null = await CommApi.syncAlbumList(query);
      if (answer?.albumInfo?.albumId) {
        setAlbumList(answer);
      } else {
        console.log('syncAlbumList error', answer);
      }
      // An answer without an album ID ends the load as empty, not as failed. Only a rejected
      // request leads to the status 'fail'.
      setEmpty(!answer?.albumInfo?.albumId);
      setLoadingStatus('idle');
    } catch (error) {
      console.log('syncAlbumList error', error);
      setLoadingStatus('fail');
    }
  }

  // Resolves with true only after a confirmed save.
  const handleSaveChange = useOneAtATime(async (changed: ChangeItem[]) => {
    const albumId = albumList.albumInfo?.albumId ?? '';
    setSaving(true);
    const isSaved = await sendOrder(albumId, albumList.albumInfoExtra?.version, changed);
    setSaving(false);
    if (!isSaved) {
      showError('保存失败，请重试');
      // The screen stays open and the view still holds its changes, so pressing Save again sends
      // the same ones.
      return false;
    }
    BridgeManager.showTips({ type: 'success', message: '保存成功' });
    // The same event goes out twice: over the event bus to listeners in JavaScript, and through
    // the bridge to the host. Both are sent before the screen closes, and neither is sent after a
    // failed save.
    const eventName = 'TrackListDidChangeNotify';
    EventBus.emit(eventName, { albumId });
    BridgeManager.onJSEvent({ rnAppId: readId(props.rnAppId), moduleName, eventName, data: { albumId } });
    close();
    return true;
  });

  return (
    <EditPodcastTrackListView
      screen={props}
      items={withoutNulls(albumList.trackList)}
      loadingStatus={loadingStatus}
      emptyViewIsEmpty={isEmpty}
      isSaving={isSaving}
      fetchData={fetchData}
      close={close}
      onSaveChange={handleSaveChange}
    />
  );
}

export const ComponentContainer = registerScreen(
  moduleName,
  withThemeEventWrapper(EditPodcastTrackListScreen),
);
