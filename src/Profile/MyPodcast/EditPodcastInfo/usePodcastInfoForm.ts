/*
 * Holds the state of the podcast edit form, from loading the album to saving the changed cover and
 * texts. The loaded album is kept beside the editable fields: it fills them, and a save compares
 * them with it. A picked cover travels through a promise as well as through the state, so a save
 * that has already begun can still wait for it. A successful save uploads a changed cover, submits
 * the fields, emits the new model, closes the page and tells the host.
 */
import { useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import EventBus from 'src/Common/EventBus';
import type { Id } from 'src/Common/hostRecords';
import BusinessUtils from 'src/Core/BusinessUtils';
import { ModuleName } from 'src/Core/Constant';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import type { AlbumInfoAnswer } from 'src/Core/Network/CommApi';
import { useLatestRequest } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import { useCloseOnce } from '../useCloseOnce';
import { fetchAlbumInfo } from './api/api';
import { logInfo } from './log';
import { showSaveFailure, submitPodcastInfo, uploadCover } from './save';

export const NAME_LIMIT = 20;
export const INTRO_LIMIT = 1000;

/**
 * Missing parts become empty strings, so the save can compare the fields with `===`.
 */
const fieldsOf = (album: AlbumInfoAnswer | undefined) => ({
  cover: album?.albumInfo?.cover ?? '',
  name: album?.albumInfo?.name ?? '',
  intro: album?.albumInfoExtra?.intro ?? '',
});

export function usePodcastInfoForm(rnAppId: Id, albumId: string | undefined) {
  const [loaded, setLoaded] = useState<AlbumInfoAnswer>();
  const [fields, setFields] = useState(() => fieldsOf(undefined));
  /** "loading" only after a failure: the first load shows the empty form. */
  const [status, setStatus] = useState<LoadingStatus>('idle');
  const [isSaving, setSaving] = useState(false);
  /** The host's picker can close before it returns the picture. */
  const pickedCover = useRef<Promise<string | undefined>>(undefined);
  const close = useCloseOnce();
  const requests = useLatestRequest();

  async function loadPodcastInfo() {
    // The caller can start another load while one is running. After the wait, an outdated request
    // must touch neither the status nor the fields.
    const isLatest = requests.begin();
    setStatus((previous) => (previous === 'fail' ? 'loading' : previous));
    // A rejected request is logged and then treated like an answer without an album: the status
    // becomes "fail".
    const answer = await fetchAlbumInfo(albumId).catch((error) => logInfo('error', error));
    if (!isLatest()) {
      return;
    }
    setStatus(answer?.albumInfo ? 'idle' : 'fail');
    // A failed reload leaves the fields as they are, while a successful one also replaces texts
    // typed in the meantime.
    if (answer?.albumInfo) {
      setLoaded(answer);
      setFields(fieldsOf(answer));
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: loads only on mount
  useEffect(() => {
    loadPodcastInfo();
  }, []);

  const setter = (field: 'name' | 'intro', limit: number) => (text: string) => {
    // The limit applies to the trimmed text, but the text is kept as typed: 20 characters with a
    // space on either side pass. A longer text is refused whole, and the field keeps its previous
    // value.
    if (text.trim().length > limit) {
      BridgeManager.showTips({ type: 'success', message: `最多输入${limit}字` });
    } else {
      setFields((previous) => ({ ...previous, [field]: text }));
    }
  };

  async function pickCover() {
    // The promise is stored before it is awaited, so a save tapped meanwhile finds it. No path and
    // a failed picker both give `undefined`, and the save then uses the cover in the fields.
    pickedCover.current = BridgeManager.pickImages({}).then(
      (path) => (path ? BusinessUtils.fixLocalImageUrl(path) : undefined),
      (error) => void console.log('error: ', error),
    );
    const cover = await pickedCover.current;
    if (cover) {
      setFields((previous) => ({ ...previous, cover }));
    }
  }

  /** Resolves with whether the change was saved. */
  async function save(album: AlbumInfoAnswer, id: string) {
    const before = fieldsOf(album);
    // `fields` belongs to the render in which the save was tapped. A cover that arrives later can
    // reach this save only through the promise.
    const chosen = (await pickedCover.current) ?? fields.cover;
    if (chosen === before.cover && fields.name === before.name && fields.intro === before.intro) {
      close();
      return false;
    }
    // An unchanged cover is sent back as it is, without an upload. A failed upload gives
    // `undefined` and ends the save with the page still open.
    const cover = chosen === before.cover ? chosen : await uploadCover(chosen);
    if (cover === undefined) {
      return false;
    }
    const model = await submitPodcastInfo(id, album, { cover, title: fields.name, intro: fields.intro });
    if (!model) {
      return false;
    }
    // Reached only when the submission has returned a model. If `cancel` has closed the page
    // already, `close` does nothing, but the tip and the host's event still follow.
    EventBus.emit('updateAlbumInfoAfterSync', { albumId: id, model });
    close();
    BridgeManager.showTips({ type: 'success', message: '保存成功' });
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.editPodcastInfo,
      eventName: 'AlbumInfoDidChangeNotify',
      data: { albumId: id },
    });
    return true;
  }

  // The first check that fails decides the message, and nothing is sent. A name of two spaces is
  // refused, whereas " a " passes and keeps its spaces.
  const savePodcastInfo = useOneAtATime(async () => {
    const id = loaded?.albumInfo?.albumId;
    if (!fields.name.trim()) {
      showError('专辑名不能为空');
    } else if (!fields.intro.trim()) {
      showError('专辑简介不能为空');
    } else if (!loaded || !id) {
      // Without the loaded album, the texts would be saved without its cover.
      showSaveFailure();
    } else {
      setSaving(true);
      const isSaved = await save(loaded, id);
      setSaving(false);
      // After a success the page slides away, and a tap meanwhile would use up another of the month's changes.
      return isSaved;
    }
  });

  function cancel() {
    logInfo('navigateBack');
    close();
  }

  return {
    ...fields,
    albumInfo: loaded?.albumInfo,
    status,
    isSaving,
    /** Not before the album has arrived, because it fills the fields. */
    canEdit: Boolean(loaded) && !isSaving,
    loadPodcastInfo,
    setName: setter('name', NAME_LIMIT),
    setIntro: setter('intro', INTRO_LIMIT),
    pickCover,
    cancel,
    savePodcastInfo,
  };
}
