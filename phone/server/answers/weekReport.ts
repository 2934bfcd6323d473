import type { Answers } from '../requestContext';
import { albumInfo } from '../world/albums';
import { weekStart } from '../world/days';
import { heardOfAlbum, lastListened } from '../world/listening';
import { heardBy } from '../world/selection';

export const weekReportAnswers: Answers = {
  /** Of the albums that the viewer has played this week, the one that they have heard most of. */
  '/week/report'({ state, viewer }) {
    if (!state.person(viewer)) {
      return { succ: 1 };
    }
    const [longest] = heardBy(state, viewer)
      .filter((album) => (lastListened(state, viewer, album)?.time ?? 0) >= weekStart(state))
      .map((album) => ({ album, heard: heardOfAlbum(state, viewer, album)?.seconds ?? 0 }))
      .filter(({ heard }) => heard > 0)
      .sort((one, other) => other.heard - one.heard);
    return {
      succ: 1,
      hints: 'weekReport',
      longestAlbum: longest && albumInfo(state, longest.album.id, viewer),
    };
  },
};
