/*
 * Runs the album and track pickers as whole screens against a simulated phone, whose server
 * answers, storage and host replies are set through `phone`. The tests type, tap and let time
 * pass, then check the texts on the screen and the calls that reached the host. Time moves through
 * `pass`, so a check made before it sees the state in which requests may still be open.
 */
import { fireEvent, pass, render, screen, tapTwice } from 'tests/screenTest';
import { ComponentContainer as AlbumPicker } from '../AlbumSelectList';
import { ComponentContainer as TrackPicker } from '../TrackSelectList';

const page = { rnAppId: 2, width: 375, height: 812, sessionId: 's' };
const press = (text: string, which = 0) => fireEvent.press(screen.getAllByText(text)[which]);
/**
 * The default wait lets a search start and show its answer; a wait of 0 checks what the screen
 * shows straight after the change.
 */
const type = async (text: string, wait = 400) => {
  await fireEvent.changeText(screen.getByPlaceholderText('搜索'), text);
  await pass(wait);
};
/**
 * Keeps only the events that carry a selection, so other events sent to the host do not disturb
 * the comparisons.
 */
const answers = () =>
  phone.calls('onJSEvent').filter(({ params }) => params.eventName.startsWith('RNSelected'));
const album = (name: string, lastListenTime = 0) => ({
  albumInfo: { albumId: name, name },
  albumInfoExtra: { lastListenTime },
});

/**
 * The listen times rise from 甲 to 丙, and the list shows the latest first: 丙, 乙, 甲.
 */
async function showAlbums() {
  phone.serve('/subscribe/list', () => ({ items: [album('甲', 1), album('乙', 2), album('丙', 3)] }));
  await render(<AlbumPicker {...page} multiSelect={1} />);
  await pass();
}

test('each selected album is saved once and without its counts, whether found by search or among the subscriptions', async () => {
  await showAlbums();
  phone.serve('/store/tssearch', ({ keyword, maxIdx }) => ({
    results: maxIdx ? [] : [keyword, '乙'].map((name) => ({ ...album(name), searchIdx: 1 })),
  }));
  // The search for 丁 answers with 丁 and 乙, the one for 甲 with 甲 and 乙. So 丁 has left the results
  // by the time the selection is confirmed, and must still be counted.
  await type('丁');
  await press('丁');
  await type('甲');
  await press('乙');
  await press('甲', 1);
  await press('完成 (3)');
  await pass();
  // The models are expected in the order of the last search answer, with 丁 at the end because it
  // is no longer listed. The ids go out in the order of selection instead: 丁, 乙, 甲.
  const [{ params: saved }] = phone.calls('saveModels');
  expect(saved.models).toEqual(['甲', '乙', '丁'].map((name) => ({ albumInfo: album(name).albumInfo })));
  expect(answers()).toMatchObject([{ params: { data: { sessionId: 's', albumIds: ['丁', '乙', '甲'] } } }]);
});

test('a search whose words are of the wrong kind shows its albums', async () => {
  await showAlbums();
  phone.serve('/store/tssearch', () => ({ results: [album('丁')], segWords: [{}] }));
  await type('丁');
  screen.getAllByText('丁');
});

test('clearing the search shows the subscriptions at once, and late results are ignored', async () => {
  await showAlbums();
  phone.device({ network: 'slow' });
  await type('的');
  expect(screen.queryByText('甲')).toBeNull();
  await type('', 0);
  // The pattern also matches the heading 全网搜索, so a heading left over from the search would make
  // the comparison fail.
  const names = () => screen.getAllByText(/^[甲乙丙]$|全网搜索/).map(({ props }) => props.children);
  expect(names()).toEqual(['丙', '乙', '甲']);
  await pass(3000);
  expect(names()).toEqual(['丙', '乙', '甲']);
});

// In `useStoredList` an empty array from `sync` replaces the stored items, while `undefined` keeps
// them. The two pickers differ in this for the same empty answer.
test('an answer without items replaces stored albums, but not stored tracks', async () => {
  phone.serve('*', () => ({}));
  phone.storage.set('/common/subscribe/list_1', { items: [album('甲')] });
  phone.storage.set('/common/album/list_a1_profile', {
    trackList: [{ trackInfo: { trackId: 't1', title: '一' } }],
  });
  await render(<AlbumPicker {...page} />);
  await pass();
  screen.getByText('暂无内容');
  await render(<TrackPicker {...page} albumId="a1" />);
  await pass();
  screen.getByText('一');
});

test('repeated taps on an album send it to the host only once', async () => {
  phone.serve('/subscribe/list', () => ({ items: [album('甲')] }));
  await render(<AlbumPicker {...page} />);
  await pass();
  await tapTwice('甲');
  await tapTwice('甲');
  expect(answers()).toMatchObject([{ params: { data: { albumIds: ['甲'] } } }]);
});

test('repeated taps send the tracks and close the picker once; after a failed save they can be sent again', async () => {
  await render(<TrackPicker {...page} albumId="a34" />);
  await pass();
  // Nothing is selected yet, so this press must not save; otherwise the call at index 1 below
  // would be the wrong one.
  await press('完成');
  await press('第 3 首 卷耳');
  await press('第 1 首 关雎');
  phone.answer('saveModels', () => Promise.reject(new Error('full')));
  await press('完成 (2)');
  await pass();
  expect(answers()).toEqual([]);
  phone.answer('saveModels', null);
  await press('完成 (2)');
  // The second press comes while the first is still being handled, and must not send the tracks
  // again.
  await press('完成 (2)');
  await pass();
  // Without the likes, which may have changed since the list was stored.
  expect(phone.calls('saveModels')[1].params.models).toEqual(
    ['t34001', 't34003'].map((trackId) => ({ trackInfo: expect.objectContaining({ trackId }) })),
  );
  expect(answers()).toMatchObject([{ params: { data: { trackIds: ['t34003', 't34001'] } } }]);
  expect(phone.calls('navigateBack')).toHaveLength(1);
});
