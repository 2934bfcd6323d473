/*
 * Follows the link of each initial notification and checks that its target agrees with what the
 * notification says. The ids come from the query of the link, and the same server then answers for
 * the page, so sender, text and time can be compared. One server with a fixed clock serves both
 * viewers.
 */
import { createServer } from './index';

const [LISTENER, PODCASTER] = [1001, 1002];

// biome-ignore lint/suspicious/noExplicitAny: answers are read here as a screen reads them
type Answer = any;

const server = createServer({ now: () => Date.UTC(2025, 5, 20, 4) });
const request = (path: string, params: object, viewer = LISTENER): Answer =>
  server.answer({ path, params: { ...params }, viewer });

/** Author, text and time of the review, comment or reply at which a link opens the review's page. */
function openedAt(link: URLSearchParams): string {
  const params = Object.fromEntries(link);
  const { review } = request('/review/single', params);
  const { targetComment = review } = request('/review/getcomment', params).reviewComment;
  // A link with a parent comment leads to a reply, which is nested in that comment. A link without
  // a target comment leads to the review itself, through the default above.
  const { author, content, createTime } = link.has('targetParentCommentId')
    ? targetComment.targetSubComment
    : targetComment;
  return `${author.vid} ${content.text} ${createTime}`;
}

test.each([LISTENER, PODCASTER])(
  'the initial notifications of %i match the pages that they open, latest first',
  (viewer) => {
    const { notifyMsgs } = request('/notifications/list', {}, viewer);
    expect(notifyMsgs.length).toBeGreaterThan(20);
    const times = notifyMsgs.map(({ createTime }: Answer) => createTime);
    expect(times).toEqual([...times].sort((one, other) => other - one));
    // Collects the mismatches instead of stopping at the first, so a failure lists them together.
    const wrong: string[] = [];
    for (const { type, vid, content, createTime, notifId } of notifyMsgs) {
      // URL throws without an address, so a notification that has no link gets one without
      // parameters.
      const { searchParams } = new URL(content.scheme || 'orvia://none');
      const [albumId, trackId, reviewId] = ['albumId', 'trackId', 'reviewId'].map((name) =>
        searchParams.get(name),
      );
      const isGone = request('/notifications/context', { notifyId: notifId }, viewer).isDel;
      // Kinds that no branch below recognises count as correct.
      let isThere = true;
      if (type === 6) {
        isThere = server.world.liveRoom(searchParams.get('roomId') ?? '')?.host === vid;
      } else if (reviewId && /^(评论|回复)：/.test(content.title)) {
        // The slice removes the three characters of the prefix, such as “评论：”.
        isThere = openedAt(searchParams) === `${vid} ${content.title.slice(3)} ${createTime}`;
      } else if (content.title === '赞了你的评论') {
        // The space after the subtitle makes the whole text match, not just its beginning. The
        // time is not compared, since it belongs to the comment and not to the like.
        isThere = openedAt(searchParams).startsWith(`${viewer} ${content.subtitle} `);
      } else if (trackId && !isGone) {
        const { likeInfos } = request('/mine/albumlikes', { albumId, count: 200 });
        isThere = likeInfos.some(
          (like: Answer) => like.likeVid === vid && like.trackId === trackId && like.likeTime === createTime,
        );
      }
      if (!isThere) {
        wrong.push(`${type} ${content.title} -> ${content.scheme}`);
      }
    }
    expect(wrong).toEqual([]);
  },
);
