/*
 * Drives a whole host through its dispatcher, as a screen would, and judges the player by its
 * events, its status and the tips it shows. `start` gives each test a fresh phone on a stepped
 * clock, so time moves only when the test moves it. A command is sent without waiting for its
 * result; the promises then run and the channel is flushed before the test looks. Reading the
 * events also empties them, so a bare `heard()` before a step discards what came earlier.
 */
import { steppedClock } from '../clock';
import { Host } from '../host';
import { headless, type Question } from '../surface';

/**
 * Starts a phone with an album of three tracks of ten seconds each. In the player's menus the listener
 * chooses `choose`.
 */
function start() {
  const clock = steppedClock();
  let shift = 0;
  const questions: Question[] = [];
  const tips: (string | undefined)[] = [];
  let choose = '';
  // Only `now` is replaced. Timers still belong to the stepped clock, so a shift changes the time
  // that the host reads without making a timer due.
  const host = new Host({
    clock: { ...clock, now: () => clock.now() + shift },
    surface: {
      ...headless(),
      async ask(question) {
        questions.push(question);
        return choose;
      },
      showTip: ({ message }) => void tips.push(message),
    },
  });
  const trackIds = ['t1', 't2', 't3'];
  // Durations are stored in milliseconds, while the player counts in seconds: 10,000 here is
  // reported as a duration of 10.
  host.entities.put(
    'trackInfo',
    trackIds.map((trackId) => ({ trackId, albumId: 'b1', title: `第 ${trackId} 集`, duration: 10_000 })),
  );
  host.entities.put('album', [
    { albumId: 'b1', trackList: trackIds.map((trackId) => ({ trackInfo: { trackId } })) },
  ]);
  // Flushed before the listener is added, so that events of the setup do not turn up in a test.
  host.channel.flush();

  let events: Record<string, unknown>[] = [];
  host.channel.listen((_, event) => events.push(event as Record<string, unknown>));
  const settle = async () => {
    // Each `await null` lets the promise callbacks that are already queued run. Twenty turns must
    // cover the longest chain of awaits behind a command; a longer one would still be under way
    // when the test looks.
    for (let turn = 0; turn < 20; turn++) {
      await null;
    }
    host.channel.flush();
  };
  return {
    host,
    clock,
    questions,
    tips,
    call: (method: string, params: object = {}) => host.dispatcher.call(method, params),
    async command(command: string, fields: object = {}) {
      // `fields` comes last, so a test can replace the list `b1` by another one. `notify` gives no
      // result to wait for, hence the settling afterwards.
      host.dispatcher.notify('PlayerCommandToNative', {
        command,
        playListType: 'album',
        playListId: 'b1',
        ...fields,
      });
      await settle();
    },
    async pass(seconds: number) {
      // Goes second by second and settles in between, so that what one tick starts, such as
      // loading the next track, is done before the next tick.
      for (let second = 0; second < seconds; second++) {
        clock.advance(1000);
        await settle();
      }
    },
    /** Changes the time without running a timer, as when the computer sleeps or its clock is set. */
    shiftClock(seconds: number) {
      shift += seconds * 1000;
    },
    willChoose(id: string) {
      choose = id;
    },
    /** Returns the player's events since the last call. */
    heard(kind = /^Play/) {
      // Events of other kinds are dropped as well, not kept for a later call with another pattern.
      const heard = events.filter(({ subevent }) => kind.test(String(subevent)));
      events = [];
      return heard;
    },
    now: () => host.player.status(),
  };
}

test('a track loads, plays, and reports its time every second', async () => {
  const { command, pass, heard } = start();
  await command('play', { albumId: 'b1', trackId: 't1', seekTime: 4 });
  const item = { playListType: 'album', playListId: 'b1', albumId: 'b1', trackId: 't1' };
  expect(heard()).toMatchObject([
    { subevent: 'PlayerCommandToRN', command: 'prepare', ...item, elapse: 4, duration: 10 },
    { subevent: 'PlayerStatusToRN', status: 'loading' },
    { subevent: 'PlayerStatusToRN', status: 'playing', ...item, elapse: 4, speed: 1, remainSeconds: 5400 },
  ]);
  await pass(3);
  // Starting at 4, three seconds lead to 7, and each takes one second from the 5400 of free time.
  expect(heard().map(({ elapse, remainSeconds }) => [elapse, remainSeconds])).toEqual([
    [5, 5399],
    [6, 5398],
    [7, 5397],
  ]);
});

test('the pages of an album are told which of its tracks plays', async () => {
  const { command, heard } = start();
  await command('play', { trackId: 't1' });
  await command('pause');
  expect(heard(/^UpdateCurrent/)).toMatchObject([
    { playStatus: 'loading' },
    {
      playStatus: 'play',
      albumData: { albumInfo: { albumId: 'b1' } },
      trackData: { trackInfo: { trackId: 't1' } },
    },
    { playStatus: 'pause' },
  ]);
});

test('paused tracks continue where they were, also after another track', async () => {
  const { command, pass, now } = start();
  await command('play', { trackId: 't1' });
  await pass(3);
  await command('pause');
  await pass(5);
  expect(now()).toMatchObject({ status: 'pause', elapse: 3 });
  await command('play', { trackId: 't2', seekTime: -1 });
  await pass(1);
  // Another track is playing, so `resume` becomes a fresh start of `t1`. A `seekTime` of -1 names
  // no position: the track goes on at its own 3 seconds.
  await command('resume', { trackId: 't1', seekTime: -1 });
  expect(now()).toMatchObject({ status: 'playing', trackId: 't1', elapse: 3 });
});

test('at the end of a track the next one starts, and the last one stops', async () => {
  const { command, pass, now, call } = start();
  await command('play', { trackId: 't2', seekTime: 8 });
  // Two seconds finish `t2`, from 8 to 10, and the other two are played in `t3`.
  await pass(4);
  expect(now()).toMatchObject({ status: 'playing', trackId: 't3', elapse: 2 });
  await pass(20);
  expect(now()).toMatchObject({ status: 'stop', trackId: 't3', elapse: 10 });
  // `t1` was never played, so it is left out of the answer instead of being given an empty entry.
  expect(await call('getTracksListenHistory', { trackIds: ['t1', 't2'] })).toEqual({
    t2: expect.objectContaining({ progress: 100, isFinish: true }),
  });
});

test('next and previous follow the list, and report its ends', async () => {
  const { command, now, tips } = start();
  // Nothing is loaded yet, so the step starts from the track in the request.
  await command('next', { trackId: 't2' });
  expect(now().trackId).toBe('t3');
  await command('next', { trackId: 't3' });
  expect(now().trackId).toBe('t3');
  expect(tips).toEqual(['已经是最后一集了']);
  await command('prev');
  expect(now().trackId).toBe('t2');
});

test('“下一首” goes on from the episode that the page shows, and two quick taps are two steps', async () => {
  const { command, now } = start();
  await command('play', { trackId: 't3' });
  // The first tap steps from the page's `t1` to `t2`. The second comes from the same page while
  // the player is still on the item of that step, so it goes on from `t2`, although it names `t1`
  // again.
  for (const reached of ['t2', 't3']) {
    // The page has not yet followed the player when the second tap comes.
    await command('next', { trackId: 't1', rnAppId: 5 });
    expect(now().trackId).toBe(reached);
  }
  // Another page made the last step, so the track in the request counts again: from `t1` to `t2`.
  await command('next', { trackId: 't1', rnAppId: 6 });
  expect(now().trackId).toBe('t2');
});

test('a seek moves to the given second, never past the end, and the track plays on', async () => {
  const { command, heard, now } = start();
  await command('play', { trackId: 't1' });
  await command('pause');
  heard();
  await command('seek', { trackId: 't1', seekTime: 99, autoPlay: 1 });
  // 99 is cut to the track's 10 seconds. A command lets no time pass, so the track is still
  // playing at its end and `t3` or `t2` has not begun.
  expect(heard()[0]).toMatchObject({ command: 'seekEnd', trackId: 't1', elapse: 10 });
  expect(now().status).toBe('playing');
});

test('each playlist has its own speed, which changes how fast the time runs', async () => {
  const { command, pass, willChoose, questions, heard, now, call } = start();
  await command('play', { trackId: 't1' });
  // Menu choices are identified by the speed as text.
  willChoose('2');
  await command('setSpeed');
  // The player page shows one decimal.
  expect(questions[0].choices.filter(({ name }) => !/^\d(\.\d)?x$/.test(name))).toEqual([]);
  expect(heard()).toContainEqual({ subevent: 'PlayListSpeedToRN', playListId: 'b1', speed: 2 });
  await pass(2);
  // Two seconds at double speed move the track by 4, but use up only 2 seconds of free time.
  expect(now()).toMatchObject({ elapse: 4, remainSeconds: 5398 });
  expect(await call('getPlayListSpeed', { playListId: 'b1' })).toEqual({ speed: 2 });
  expect(await call('getPlayListSpeed', { playListId: 'b2' })).toEqual({ speed: 1 });
});

test('the sleep timer counts down, then the track pauses', async () => {
  const { command, pass, heard, now, host } = start();
  await command('play', { trackId: 't1' });
  // Set directly, because the shortest time in the menu is 15 minutes.
  host.player.setTiming(3);
  await pass(4);
  const rests = heard().filter(({ command }) => command === 'updateTiming');
  // The 3 is reported when the timer is set, then one value follows per second. The fourth second
  // adds none, as the track is paused by then.
  expect(rests.map(({ timingRest }) => timingRest)).toEqual([3, 2, 1, 0]);
  expect(now()).toMatchObject({ status: 'pause', elapse: 3, timingRest: 0 });
});

test('“播完本集” follows seeks, pauses and speed, marks itself in the menu, and pauses at the end of the track', async () => {
  const { command, pass, willChoose, questions, now } = start();
  await command('play', { trackId: 't1' });
  willChoose('trackEnd');
  await command('setTiming');
  expect(now().timingRest).toBe(10);
  await command('seek', { trackId: 't1', seekTime: 4 });
  expect(now().timingRest).toBe(6);
  await command('pause');
  await pass(20);
  expect(now().timingRest).toBe(6);
  willChoose('2');
  await command('setSpeed');
  // The rest is real time, not track time: 6 seconds of the track at double speed take 3.
  expect(now().timingRest).toBe(3);
  willChoose('');
  await command('setTiming');
  expect(questions.at(-1)?.choices.filter(({ strong }) => strong)).toMatchObject([{ name: '播完本集' }]);
  await command('resume', { trackId: 't1' });
  // Longer than the 3 seconds that are left, to show that `t2` does not start by itself.
  await pass(5);
  expect(now()).toMatchObject({ status: 'pause', trackId: 't1', elapse: 10, timingRest: 0 });
  await command('resume', { trackId: 't1' });
  await pass(2);
  expect(now()).toMatchObject({ status: 'playing', trackId: 't2' });
});

test('a track chosen from the catalogue is reported as chosen, and plays', async () => {
  const { command, questions, willChoose, heard, now } = start();
  await command('play', { trackId: 't1' });
  heard();
  willChoose('t3');
  await command('catalog', { trackId: 't1' });
  expect(questions[0].choices.map(({ name }) => name)).toEqual(['第 t1 集', '第 t2 集', '第 t3 集']);
  // A plain `play` begins with `prepare`. After a choice in the menu, `selectCatalog` comes first
  // and already names the new track.
  expect(heard()).toMatchObject([
    { command: 'selectCatalog', trackId: 't3' },
    { command: 'prepare', trackId: 't3' },
    { status: 'loading' },
    { status: 'playing' },
  ]);
  expect(now().trackId).toBe('t3');
});

test('an album starts where the listener stopped, or with the track after a finished one', async () => {
  const { call, command, pass } = start();
  // Names only the list, so the host has to work out the track.
  const readAutoPlayInfo = () => call('getAutoPlayInfo', { playListType: 'album', playListId: 'b1' });
  expect(await readAutoPlayInfo()).toMatchObject({ trackId: 't1', progress: 0 });
  await command('play', { trackId: 't2' });
  await pass(4);
  await command('pause');
  // Progress is a percentage: 4 of 10 seconds make 40.
  expect(await readAutoPlayInfo()).toMatchObject({ trackId: 't2', progress: 40 });
  expect(await call('getAlbumListenHistory', { albumId: 'b1' })).toMatchObject({
    trackId: 't2',
    duration: 10,
  });
  // Reaching the end marks `t2` as finished, so the list continues with the track after it.
  await command('seek', { trackId: 't2', seekTime: 10 });
  await command('pause');
  expect(await readAutoPlayInfo()).toMatchObject({ trackId: 't3' });
  await expect(call('getAutoPlayInfo', { playListId: 'b1', trackId: 'gone' })).rejects.toThrow('-2413');
});

test('free time ends in a pause for a listener, never for a member', async () => {
  const { command, pass, host, now, tips, clock } = start();
  // Leaves two seconds of free time, so the third second of playing finds none.
  host.freeTime.useUp(2);
  await command('play', { trackId: 't1' });
  await pass(3);
  expect(now()).toMatchObject({ status: 'pause', elapse: 2, remainSeconds: 0 });
  expect(tips).toContain('今日免费时长已用完');
  host.changeDevice({ account: 'member' });
  // Without a track in the command, the last heard one is meant. It is loaded and paused, so it
  // goes on from 2.
  await command('resume');
  clock.advance(1000);
  expect(now()).toMatchObject({ status: 'playing', elapse: 3, isMember: true });
  await command('pause');
  clock.advance(24 * 60 * 60 * 1000);
  expect(now().remainSeconds).toBe(5400);
});

test('a deleted track does not play, and no other track starts instead', async () => {
  const { call, command, now, tips } = start();
  await command('play', { trackId: 'gone' });
  expect(now().status).toBe('stop');
  expect(tips).toEqual(['音频已删除']);
  await command('play', { trackId: 't1' });
  await command('pause');
  // The request names a list, so it is not taken as a wish to resume the loaded track, which stays
  // paused.
  await call('triggerAutoPlay', { albumId: 'nowhere' });
  expect(now()).toMatchObject({ trackId: 't1', status: 'pause' });
  expect(tips).toHaveLength(2);
  await expect(call('getAutoPlayInfo', { playListId: 'nowhere' })).rejects.toThrow('-2413');
});

test('without a network nothing plays, however often it is asked for, and the listener is told', async () => {
  const { command, host, heard, now, tips } = start();
  host.changeDevice({ network: 'none' });
  const track = { trackId: 't1' };
  await command('play', track);
  expect(now().status).toBe('pause');
  await command('resume', track);
  expect(now().status).toBe('pause');
  heard();
  await command('seek', { ...track, seekTime: 4 });
  expect(now().status).toBe('pause');
  // This moves the time pill of the player page back to where the track is.
  expect(heard()).toContainEqual(expect.objectContaining({ command: 'seekEnd', ...track, elapse: 0 }));
  // One tip for each of the three attempts: play, resume and seek.
  expect(tips).toEqual(Array(3).fill('网络不给力，请稍后再试'));
  host.changeDevice({ network: 'good' });
  await command('seek', { ...track, seekTime: 4 });
  expect(now()).toMatchObject({ status: 'playing', elapse: 4 });
  // The track is loaded by now, so resuming it needs no network.
  host.changeDevice({ network: 'none' });
  await command('pause');
  await command('resume', track);
  expect(now().status).toBe('playing');
});

test('a seek during a slow load is not lost when the listener pauses and plays on', async () => {
  const { command, pass, host, heard, now } = start();
  host.changeDevice({ network: 'slow' });
  await command('play', { trackId: 't1' });
  // No time has passed since `play`, so the slow load is still running when the seek arrives.
  await command('seek', { trackId: 't1', seekTime: 4 });
  // A further skip of the player page starts from here.
  expect(now().elapse).toBe(4);
  await command('pause');
  await command('resume', { trackId: 't1' });
  await pass(1);
  expect(heard()).toContainEqual(expect.objectContaining({ command: 'seekEnd', elapse: 4 }));
  expect(now()).toMatchObject({ status: 'playing', elapse: 4 });
});

test('time in which the computer sleeps or its clock is set does not count as played', async () => {
  const { command, pass, now, shiftClock } = start();
  await command('play', { trackId: 't1' });
  await pass(3);
  // The shifts go both ways and add up to zero. The second after each of them is not counted
  // either, so the position stays at 3.
  for (const hours of [1, -24, 23]) {
    shiftClock(hours * 3600);
    await pass(1);
  }
  expect(now()).toMatchObject({ status: 'playing', elapse: 3, remainSeconds: 5397 });
});

test('what was jumped over does not count as heard', async () => {
  const { command, pass, host, call } = start();
  host.changeDevice({ account: 'newcomer' });
  // Read after the account has changed, so that the review and the profile belong to the newcomer.
  const { vid } = host.device.account;
  const track = { playListId: 'a143', albumId: 'a143', trackId: 't143001' };
  host.server.world.addReview(vid, { reviewType: 7, albumId: 'a143', rating: 100 });
  await command('play', track);
  await pass(5);
  await command('seek', { ...track, seekTime: 600 });
  await pass(1);
  const profile = await call('getCGI', { path: '/review/albumunion', params: { userVid: vid } });
  // Five seconds before the jump and one after it make 6, though the position is past 600. The
  // comma in the pattern keeps a number such as 601 from matching.
  expect(JSON.stringify(profile)).toContain('"listenTime":6,');
});
