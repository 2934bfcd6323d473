// The steps of saving a podcast's data. After a failure, each step shows a tip and resolves with undefined.

import BridgeManager from 'src/Common/BridgeManager';
import CommApi, { type AlbumInfoAnswer } from 'src/Core/Network/CommApi';
import { hasErrorCode } from 'src/Core/Network/hasErrorCode';
import { logFailure } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import { type AlbumInfoChange, editAlbumInfo } from './api/api';
import { logInfo } from './log';

const MONTHLY_LIMIT = -2961;
const COVER_UPLOAD = 6;

export function showSaveFailure(error?: unknown): void {
  showError(hasErrorCode(error, MONTHLY_LIMIT) ? '每月修改次数已达上限' : '保存失败，请重试');
}

/** Resolves with the address of the uploaded picture. */
export async function uploadCover(url: string): Promise<string | undefined> {
  try {
    const location = (await BridgeManager.updatePictureToByrn({ url, mode: COVER_UPLOAD }))?.location;
    if (location) {
      return location;
    }
    showError('图片上传失败');
  } catch (error) {
    console.log('update album error', error);
    showError('图片上传失败,请重试');
  }
}

/**
 * Loads the saved album. A failure here does not mean that the save has failed: the old album with the
 * changes is used instead.
 */
async function readBack(albumId: string, loaded: AlbumInfoAnswer, change: AlbumInfoChange) {
  const model = await CommApi.syncAlbumInfo({ albumId }).catch((error) => {
    console.log('updateAlbumInfo error:', error);
  });
  if (model?.albumInfo) {
    return model;
  }
  const { cover, title: name, intro } = change;
  return {
    ...loaded,
    albumInfo: { ...loaded.albumInfo, cover, name, intro },
    albumInfoExtra: { ...loaded.albumInfoExtra, intro },
  };
}

/**
 * Saves the change, updates the stored copy and the host's entity, and resolves with the album's current
 * data.
 */
export async function submitPodcastInfo(
  albumId: string,
  loaded: AlbumInfoAnswer,
  change: AlbumInfoChange,
): Promise<AlbumInfoAnswer | undefined> {
  try {
    const answer = await editAlbumInfo(albumId, change);
    console.log('res:', answer);
    if (answer?.succ !== 1) {
      showSaveFailure();
      return;
    }
  } catch (error) {
    logInfo('error', error);
    showSaveFailure(error);
    return;
  }
  const model = await readBack(albumId, loaded, change);
  const { albumInfo, albumInfoExtra } = model;
  logFailure(CommApi.saveAlbumInfo(model, albumId), 'saveAlbumInfo error =');
  await BridgeManager.saveModels('albumInfo', [{ albumInfo, albumInfoExtra }]).catch((error) =>
    console.log('saveModels error =', error),
  );
  return model;
}
