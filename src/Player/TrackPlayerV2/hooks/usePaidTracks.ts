import { useNativeModel } from 'src/Common/NativeModelManager';

const none: readonly string[] = [];

/** Ids of the album's tracks that the viewer has bought. */
export function usePaidTracks(albumId?: string): readonly string[] {
  const [album] = useNativeModel('album', albumId);
  return album?.paidTracks ?? none;
}
