import type { Answers } from '../requestContext';
import { albumInfo } from '../world/albums';
import { lastListened } from '../world/listening';
import { availableAlbums } from '../world/selection';
import { readTrackId } from '../world/trackIds';

export const weekReportAnswers: Answers = {
  /** The album with the viewer's highest progress counts as the most played one. */
  '/week/report'({ state, viewer }) {
    if (!state.person(viewer)) {
      return { succ: 1 };
    }
    const [longest] = availableAlbums(state)
      .map((album) => {
        const last = lastListened(state, viewer, album);
        return { album, heard: last ? (readTrackId(last.trackId)?.index ?? 1) - 1 + last.progress / 100 : 0 };
      })
      .filter(({ heard }) => heard > 0)
      .sort((one, other) => other.heard - one.heard);
    return {
      succ: 1,
      hints: 'weekReport',
      longestAlbum: longest && albumInfo(state, longest.album.id, viewer),
    };
  },
};
