import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { useUserVid } from 'src/Core/context/NativePropsContext';
import { sameId } from 'src/Core/utils/ids';

/** Whether the viewer made the album. A vid of 0 is nobody's, neither the viewer's nor the album's. */
export function useIsAuthor(albumInfo: AlbumInfo | undefined): boolean {
  const vid = useUserVid();
  return Boolean(vid) && sameId(albumInfo?.authorVid, vid);
}
