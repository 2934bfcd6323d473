import { ServerError } from '../errors';
import { findAlbum } from './albumFacts';
import { lastTrackIndex, uploads } from './contributions';
import { findPerson } from './people';
import type { State } from './state';
import { trackId } from './trackIds';
import { countUp } from './versions';

export const uploading = (state: State) => ({
  /** Adds a track to the viewer's own album or to a topic album, and returns its id. */
  upload(viewer: number, albumId: string, title: string): string {
    const author = findPerson(state, viewer).vid;
    const album = findAlbum(state, albumId);
    if (!album.isTopic && album.reader !== author) {
      throw new ServerError(-403, '只能上传到自己的专辑');
    }
    const all = uploads(state);
    all[album.id] = [...(all[album.id] ?? []), { title, author, uploadedAt: state.now() }];
    countUp(state, 'tracks', album.id);
    return trackId(album.id, lastTrackIndex(state, album));
  },
});
