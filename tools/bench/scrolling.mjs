// Share of late frames while long lists scroll down, loading further pages, and up again: once briskly, and
// once as fast as possible. The floor is the same way through a static copy of the screen. Its late frames
// are caused by the machine.

import { row, verdict } from './shared/figures.mjs';
import { loadBareTree, openGlass } from './shared/glass.mjs';

/** Highest accepted percentage of late frames. */
const GOAL = 1;
/**
 * Minimum number of frames per measurement. The screen is opened and scrolled until it is reached. The floor
 * needs half as many.
 */
const FRAMES = 600;
/** Points per millisecond: about two and a half screens per second, and the fastest possible swipe. */
const SPEEDS = [2, 7];
/** Milliseconds for which a list is scrolled down, unless it ends earlier. */
const DURATION = 3000;

const screens = [
  { name: 'RNStoreList', props: {} },
  { name: 'RNStoreTopList', props: { id: 's18' } },
  // The 418 comments of a track, in the player's sheet.
  {
    name: 'RNTrackPlayer',
    props: { albumId: 'a1', trackId: 't1008' },
    press: 'ViewID_PlayerCommentButton',
    // A sheet cannot be copied as a bare tree. The review page has the same rows.
    floor: { name: 'RNReviewDetail', props: { reviewId: 'r169-1' } },
  },
  {
    name: 'TestRankedAlbums',
    speeds: [7],
    // Long enough for all thousand albums.
    duration: 15_000,
    rows: '[data-testid="ViewID_AlbumInfoLinearItem"]',
    mostRows: 25,
  },
];

/** Runs in the page. Opens the screen, scrolls its longest list down and up, and closes it. */
async function scrollThrough({ name, props, press, rows, speed, duration, keepsTree }) {
  const LATE = 33;
  /** Milliseconds to wait for another page at the end of the list. */
  const PAGE_TIMEOUT = 400;

  const id = await phone.open(name, props);
  const rest = async () => {
    await new Promise((resolve) => setTimeout(resolve, PAGE_TIMEOUT));
    await phone.idle();
  };
  await rest();
  if (press) {
    document.querySelector(`[data-testid="${press}"]`).click();
    await rest();
  }
  // A sheet is beside its screen, inside the same page.
  const screen = document.querySelector(`[data-screen="${name}"]`).closest('[data-page]');
  const wayOf = (element) => element.scrollHeight - element.clientHeight;
  const [list] = [...screen.querySelectorAll('*')]
    .filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
    .sort((one, other) => wayOf(other) - wayOf(one));
  if (!list || wayOf(list) === 0) {
    throw new Error(`${name} has nothing to scroll.`);
  }

  const frames = { all: 0, late: 0, rows: 0, way: 0 };
  let last = await new Promise(requestAnimationFrame);
  for (const direction of [1, -1]) {
    for (let moved = last; last - moved < PAGE_TIMEOUT; ) {
      const now = await new Promise(requestAnimationFrame);
      const isLate = now - last > LATE;
      const before = list.scrollTop;
      list.scrollTop = Math.min(before + direction * (now - last) * speed, speed * duration);
      moved = list.scrollTop === before ? moved : now;
      // Frames in which the list waits at an end are not counted, because they would lower the percentage.
      frames.all += isLate || moved === now ? 1 : 0;
      frames.late += isLate ? 1 : 0;
      frames.way = Math.max(frames.way, list.scrollTop);
      frames.rows = rows ? Math.max(frames.rows, screen.querySelectorAll(rows).length) : 0;
      last = now;
    }
  }
  if (keepsTree) {
    keepTreeOf(name, 'list');
  }
  phone.close(id);
  await phone.idle();
  phone.clearCalls();
  return frames;
}

async function countFrames(page, screen, least) {
  const sum = { all: 0, late: 0 };
  while (sum.all < least) {
    const frames = await page.evaluate(scrollThrough, screen);
    Object.assign(sum, frames, { all: sum.all + frames.all, late: sum.late + frames.late });
  }
  return { ...sum, percent: (100 * sum.late) / sum.all };
}

export async function* measure({ browser, address, isWanted }) {
  yield `Scrolling (goal: at most ${GOAL} % of the frames later than 33 ms)`;
  yield row('', ['points/ms', 'points', 'frames', 'late', 'floor']);
  for (const screen of screens.filter(({ name }) => isWanted(name))) {
    const { page } = await openGlass(browser, address);
    await loadBareTree(page);
    // The first run is not counted: in it, the host creates its world and covers on the same thread.
    for (const one of screen.floor ? [screen, screen.floor] : [screen]) {
      await page.evaluate(scrollThrough, {
        ...one,
        speed: SPEEDS.at(-1),
        duration: DURATION,
        keepsTree: true,
      });
    }
    for (const speed of screen.speeds ?? SPEEDS) {
      const way = { speed, duration: DURATION };
      const own = await countFrames(page, { ...way, ...screen }, FRAMES);
      const floor = await countFrames(
        page,
        { ...way, name: 'TestBareTree', props: { kept: 'list' } },
        FRAMES / 2,
      );
      const shares = [own, floor].map(({ percent }) => `${percent.toFixed(1)} %`);
      yield row(screen.name, [speed, own.way.toFixed(0), own.all, ...shares]) + verdict(own.percent <= GOAL);
      if (screen.rows) {
        yield `    rows alive: ${own.rows} (goal: at most ${screen.mostRows})${verdict(own.rows > 0 && own.rows <= screen.mostRows)}`;
      }
    }
    await page.close();
  }
}
