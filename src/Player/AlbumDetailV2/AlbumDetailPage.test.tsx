/*
 * Runs the whole album page against a simulated phone and checks what the viewer sees and which
 * commands and requests go out. The tests first arrange the phone's answers, stored data or
 * network, then open the page and let pending work finish, and finally press buttons or send host
 * events. The getBy queries throw when nothing matches, so a bare call to one is already an
 * assertion.
 */
import { expectError } from 'tests/expectError';
import { act, emit, fireEvent, hostViews, pass, render, screen } from 'tests/screenTest';
import { ComponentContainer as AlbumDetail } from './index';

const page = (albumId: string, vid = 1001) => (
  <AlbumDetail albumId={albumId} rnAppId={4} vid={vid} width={375} height={812} />
);
/**
 * Selects the recorded calls by the path in their params, whatever the name of the call.
 */
const asked = (path: string) => phone.calls().filter(({ params }) => params?.path === path);

async function open(albumId: string, vid?: number) {
  const view = await render(page(albumId, vid));
  await pass();
  return view;
}

// The start button keeps the player's track only if the player is on this album: with a1 it falls
// back to the first track, t169001. A track that is already playing gets no command, yet its
// player page opens. While loading, the button pauses and opens nothing.
test.each([
  [{}, '开始收听', ['play t169001'], 't169001'],
  [
    { playListType: 'album', albumId: 'a1', trackId: 't1008', status: 'playing' },
    '开始收听',
    ['play t169001'],
    't169001',
  ],
  [
    { playListType: 'album', albumId: 'a169', trackId: 't169003', status: 'pause' },
    '开始收听',
    ['play t169003'],
    't169003',
  ],
  [
    { playListType: 'trackList', albumId: 'a169', trackId: 't169003', status: 'playing' },
    '开始收听',
    [],
    't169003',
  ],
  [
    { playListType: 'album', albumId: 'a169', trackId: 't169003', status: 'loading' },
    '暂停播放',
    ['pause '],
    undefined,
  ],
])('with the player at %j the button "%s" sends %j', async (status, text, commands, opened) => {
  phone.answer('getPlayerStatus', () => ({ data: status }));
  phone.answer('PlayerCommandToNative', () => {});
  await open('a169');
  await fireEvent.press(screen.getByText(text));
  // A command without a track id keeps the space after its name, hence the expected 'pause '.
  const sent = phone
    .calls('PlayerCommandToNative')
    .map(({ params }) => `${params.command} ${params.trackId ?? ''}`);
  expect(sent).toEqual(commands);
  // If nothing was opened, the optional chain stops at the missing call and the whole expression
  // is undefined, which is what the pause case expects.
  expect(phone.calls('navigateToURL')[0]?.params.url.match(/trackId=(\w+)/)[1]).toBe(opened);
  expect(asked('/mine')).toEqual([]);
});

test('back on the page, the viewer goes on with the track that was heard meanwhile', async () => {
  phone.answer('PlayerCommandToNative', () => {});
  phone.answer('getAlbumListenHistory', () => ({ trackId: 't169001', progress: 50, duration: 600 }));
  await open('a169');
  // The history changes after the page has read it, so the button can send t169004 only if the
  // page reads it again.
  phone.answer('getAlbumListenHistory', () => ({ trackId: 't169004', progress: 50, duration: 600 }));
  // Hiding and then exposing the page plays the viewer leaving and coming back. The rnAppId must
  // be the one that the page was rendered with.
  for (const isExposed of [false, true]) {
    await emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed });
  }
  await fireEvent.press(screen.getByTestId('ViewID_PlayerDetailPlayButton'));
  expect(phone.calls('PlayerCommandToNative').at(-1)?.params.trackId).toBe('t169004');
});

test('an album that was opened without a network is complete once the viewer comes back with one', async () => {
  // The host knows just a few fields of the album, so the page can open offline but has no figures
  // to show.
  phone.entities.put('albumInfo', [{ albumId: 'a169', name: '雾港来信', firstTrackId: 't169001' }]);
  phone.device({ network: 'none' });
  await open('a169');
  const figures = () => screen.getByTestId('ViewID_PlayerDetailStat').props.accessibilityHint;
  expect(figures()).toBe('0次收听 · 0人订阅');
  phone.device({ network: 'good' });
  for (const isExposed of [false, true]) {
    await emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed });
  }
  expect(figures()).not.toBe('0次收听 · 0人订阅');
  expect(screen.getByTestId('ViewID_PlayerDetailStartListen').props.accessibilityLabel).toMatch(/：./);
});

test('a double tap on "订阅" subscribes, and one on the introduction unfolds it', async () => {
  await open('a169');
  // The label stays "订阅" after subscribing, while the text becomes "已订阅" and the button selected.
  // The same query therefore finds the button again, and the second press must not undo the first.
  // The same holds for the introduction, which must stay unfolded.
  for (const label of ['订阅', '订阅', /简介/, /简介/]) {
    await fireEvent.press(screen.getByLabelText(label));
    await pass();
  }
  screen.getByText('已订阅');
  screen.getByRole('button', { name: '订阅', selected: true });
  screen.getByText(/专辑集数/);
});

test('the stored copy is shown until the host has the album, and a track that never arrives is requested once', async () => {
  // The first visit, with a network, leaves the stored copy behind that the second visit relies
  // on.
  await (await open('a169')).unmountAsync();
  phone.entities.remove('albumInfo', ['a169']);
  phone.entities.remove('trackInfo', ['t169001']);
  phone.device({ network: 'none' });
  // The first visit made requests too. Without this the count at the end would include them.
  phone.clearCalls();
  await open('a169');
  screen.getByText('128.6 万次收听 · 3.2 万人订阅');
  screen.getByLabelText('电子书');
  // Without the title there is no play icon.
  expect(hostViews('Image', screen.getByTestId('ViewID_PlayerDetailStartListen'))).toEqual([]);
  // The host's record must replace the stored name, and its arrival must not cause a second
  // request for the missing track.
  await act(() => phone.entities.put('albumInfo', [{ albumId: 'a169', name: '新名字' }]));
  await pass();
  screen.getAllByText('新名字');
  expect(asked('/track/info')).toHaveLength(1);
});

test('a stored copy that crashes the page does so only once', async () => {
  expectError(/Objects are not valid as a React child/);
  // An object inside the name can't be rendered as a React child, so showing this copy throws.
  phone.storage.set('albumDetail/combinedAlbumInfo_a169', { albumInfo: { albumId: 'a169', name: [[{}]] } });
  // The delay keeps the host's answer back long enough for the page to render the stored copy
  // first.
  phone.answer('selectMultiObjects', async (_params, own) => {
    await new Promise((resolve) => setTimeout(resolve, 50));
    return own();
  });
  const view = await open('a169');
  screen.getByText('系统出错，请重试');
  await view.unmountAsync();
  // The storage is not repaired by the test, so this visit succeeds only if the page no longer
  // uses the bad copy.
  await open('a169');
  screen.getAllByText('雾港来信');
});

test('a late answer for one album is not shown for the next', async () => {
  // Replaced with the real trigger once the request for a169 comes in, which lets the test choose
  // the moment of the answer.
  let answer = () => {};
  phone.serve('/album/related', ({ albumId }, own) =>
    albumId === 'a169' ? new Promise((resolve) => (answer = () => resolve(own()))) : own(),
  );
  const view = await render(page('a169'));
  await screen.findAllByText('雾港来信');
  // The same page instance gets another album while the request for the first is still open. The
  // answer that follows must not put the first album's e-book entry on the new page.
  await view.rerenderAsync(page('a9'));
  await act(async () => answer());
  await pass();
  screen.getAllByText('半间书房');
  expect(screen.queryByLabelText('电子书')).toBeNull();
});

// The cases differ in who looks and whether listening is still allowed. Viewer 1001 gets in only
// with offListen, and 1025 gets in without it and is also the one who has the "更多" button.
test.each([
  [1001, false, true],
  [1001, true, false],
  [1025, false, false],
  [0, false, true],
])('viewer %d with offListen %s finds a taken-down album closed: %s', async (vid, offListen, isClosed) => {
  phone.serve('/album/info', async (_params, own) => {
    const answer = await own();
    // For viewer 0 the author id is set to 0 as well. The equal ids must not make that viewer the
    // author, so the page is still expected to be closed.
    const albumInfo = vid ? answer.albumInfo : { ...answer.albumInfo, authorVid: 0 };
    return { albumInfo, albumInfoExtra: { ...answer.albumInfoExtra, offListen } };
  });
  await open('a180', vid);
  expect(screen.queryByText('专辑已下架') !== null).toBe(isClosed);
  expect(screen.queryByLabelText('分享')).toBeNull();
  expect(screen.queryByLabelText('更多') !== null).toBe(vid === 1025);
});
