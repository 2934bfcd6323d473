import { useNativeModel } from 'src/Common/NativeModelManager';

const none: readonly string[] = [];

/** The ids of the album's tracks that the viewer owns. */
export function usePaidTracks(albumId?: string): readonly string[] {
  const [album] = useNativeModel('album', albumId);
  return album?.paidTracks ?? none;
}
