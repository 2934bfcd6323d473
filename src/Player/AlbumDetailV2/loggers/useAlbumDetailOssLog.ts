import { useMemo } from 'react';
import { useContextAlbumInfo } from 'src/Core/contexts/AlbumInfoContext';
import { OvPlayScene } from 'src/Core/protos/reports';
import { useOVPlayerOssLog } from 'src/Player/common/logger/OVPlayerOssLog';

/** Reports an action on the album page. `albumId` defaults to the album that the page shows. */
export default function useAlbumDetailOssLog(albumId = '', trackId = '') {
  const shown = useContextAlbumInfo();
  const id = albumId || shown.albumId;
  const moduleParams = useMemo(() => ({ albumId: id }), [id]);
  const actionParams = useMemo(() => ({ albumId: id, trackId }), [id, trackId]);
  return useOVPlayerOssLog(OvPlayScene.player_list, moduleParams, actionParams);
}
