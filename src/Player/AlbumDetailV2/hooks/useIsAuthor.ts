import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { useUserVid } from 'src/Core/context/NativePropsContext';
import { sameId } from 'src/Core/utils/ids';

/**
 * Whether the viewer is the album's author. A `vid` of 0 means that there is no user, so two zeros do not
 * match.
 */
export function useIsAuthor(albumInfo: AlbumInfo | undefined): boolean {
  const vid = useUserVid();
  return Boolean(vid) && sameId(albumInfo?.authorVid, vid);
}
