import { useMemo } from 'react';
import { OvPlayScene } from 'src/Core/protos/reports';
import { useOVPlayerOssLog } from 'src/Player/common/logger/OVPlayerOssLog';
import { useContextPlayItem } from '../contexts/PlayItemContext';

/** Writes reports about the player. Missing or empty ids default to those of the shown item. */
export default function useTrackPlayerOssLog(
  albumId?: string,
  trackId?: string,
  playListId?: string,
): ReturnType<typeof useOVPlayerOssLog> {
  const shown = useContextPlayItem();
  const album = albumId || shown.albumId;
  const track = trackId || shown.trackId;
  const playList = playListId || shown.playListId;
  const ids = useMemo(
    () => ({ albumId: album, trackId: track, playListId: playList }),
    [album, track, playList],
  );
  return useOVPlayerOssLog(OvPlayScene.track_player, ids, ids);
}
