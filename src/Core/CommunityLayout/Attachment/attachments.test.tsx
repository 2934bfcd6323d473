/*
 * Renders the three attachments and checks the words they show and the link that a tap sends to
 * the host. `phone` plays the host and records its calls, so `lastLink` reads the newest
 * `navigateToURL` call and `words` reads the screen.
 */
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { expectError } from 'tests/expectError';
import { fireEvent, render, screen } from 'tests/screenTest';
import AttachmentAlbum from './AttachmentAlbum';
import AttachmentTrack from './AttachmentTrack';
import AttachmentTrackPosInfo from './AttachmentTrackPosInfo';

/**
 * `firstTrackId` differs from what the links must contain: an empty track id for the album and t7
 * for the track.
 */
const album = { albumId: 'a1', name: '雾港来信', bookAuthor: '沈听澜', firstTrackId: 't1' };

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
  phone.answer('saveModels', () => true);
});
afterEach(() => jest.restoreAllMocks());

/**
 * Joins the children of each text that is not empty, so '#' and '原著: 沈听澜' become one string. This
 * suits only texts whose children are plain strings.
 */
const words = () => screen.getAllByText(/./).map(({ props }) => [props.children].flat().join(''));
const lastLink = () => (phone.calls('navigateToURL').at(-1)?.params as { url: string } | undefined)?.url;

test('an album shows its name, and a tap plays it', async () => {
  const view = await render(<AttachmentAlbum albumInfo={album} />);
  expect(words()).toEqual(['雾港来信', '原著: 沈听澜']);
  await fireEvent.press(screen.getByText('雾港来信'));
  expect(lastLink()).toContain('orvia://audioPlayer?ps=1&trackId=&');
  await view.rerenderAsync(<AttachmentAlbum albumInfo={{ albumId: 'a2', name: '晚风电台' }} />);
  expect(words()).toEqual(['晚风电台']);
});

// The last case has an empty title, so even a topic post loses its author line, yet the tap must
// still open the player.
test.each([
  ['第 7 集', IReviewType.topicPublish, ['第 7 集', '#原著: 沈听澜']],
  ['第 7 集', undefined, ['第 7 集', '原著: 沈听澜']],
  ['', IReviewType.topicPublish, ['该音频已删除']],
])(
  'the track "%s" in a post of type %p opens the player at that track',
  async (title, reviewType, expected) => {
    await render(
      <AttachmentTrack albumInfo={album} trackInfo={{ trackId: 't7', title }} reviewType={reviewType} />,
    );
    expect(words()).toEqual(expected);
    await fireEvent.press(screen.getByText(expected[0]));
    expect(lastLink()).toContain('trackId=t7&');
  },
);

test('a tap on quoted words opens the lyrics at their position', async () => {
  // 3,605,000 ms are 3,605 seconds, or 1 hour, 0 minutes and 5 seconds, hence "1:00:05".
  const place = { absTime: 3_605_000, absPos: 12, absContent: '渡船早就不开了' };
  const view = await render(<AttachmentTrackPosInfo trackPosInfo={place} albumId="a1" trackId="t7" />);
  await fireEvent.press(screen.getByText('1:00:05'));
  const link = new URL(lastLink() ?? '');
  expect(Object.fromEntries(link.searchParams)).toEqual({
    albumId: 'a1',
    trackId: 't7',
    absPos: '12',
    absContent: '渡船早就不开了',
    ps: '1',
  });

  // Without a track id the tap only logs an error. The time 0 counts as known and shows as
  // "00:00".
  expectError(/playTrack no albumId or trackId a1 undefined/);
  await view.rerenderAsync(<AttachmentTrackPosInfo trackPosInfo={{ ...place, absTime: 0 }} albumId="a1" />);
  await fireEvent.press(screen.getByText('00:00'));
  // Still the one call from the first tap.
  expect(phone.calls('navigateToURL')).toHaveLength(1);

  // Both values mean an unknown position, so no time is shown.
  for (const absTime of [-1, null]) {
    await view.rerenderAsync(<AttachmentTrackPosInfo trackPosInfo={{ ...place, absTime }} />);
    expect(screen.queryByText(/\d\d:/)).toBeNull();
  }
});
