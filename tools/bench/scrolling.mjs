// Scrolls through long lists as fast as a thumb can throw them: down while further pages come, and up again. The floor
// is the same way through the screen's bare tree, where nothing is drawn anew: the frames that this machine drops anyway.

import { row, verdict } from './shared/figures.mjs';
import { loadBareTree, openGlass } from './shared/glass.mjs';

/** Percent of the frames that may be late. */
const GOAL = 1;
/** A screen is opened and scrolled again until there are this many frames. */
const FRAMES = 600;

const screens = [
  { name: 'RNStoreList', props: {} },
  { name: 'RNStoreTopList', props: { id: 's18' } },
  { name: 'RNLyricsCommentListModal', props: { albumId: 'a1', trackId: 't1008' } },
  { name: 'TestRankedAlbums', props: {}, rows: '[data-testid="ViewID_AlbumInfoLinearItem"]', mostRows: 25 },
];

/** Runs in the page: opens the screen, scrolls its longest list down and up, and closes it. */
async function scrollThrough({ name, props, rows, keepsTree }) {
  const POINTS_PER_MS = 7;
  const LATE = 33;
  /** Milliseconds to wait at the end of the list for another page. */
  const PATIENCE = 400;
  /** A feed has no end. */
  const LONGEST = 110_000;

  const id = await phone.open(name, props);
  await phone.idle();
  await new Promise((resolve) => setTimeout(resolve, PATIENCE));
  const screen = document.querySelector(`[data-screen="${name}"]`);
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
    for (let moved = last; last - moved < PATIENCE; ) {
      const now = await new Promise(requestAnimationFrame);
      const isLate = now - last > LATE;
      const before = list.scrollTop;
      list.scrollTop = Math.min(before + direction * (now - last) * POINTS_PER_MS, LONGEST);
      moved = list.scrollTop === before ? moved : now;
      // Waiting at an end does not make the share smaller.
      frames.all += isLate || moved === now ? 1 : 0;
      frames.late += isLate ? 1 : 0;
      frames.way = Math.max(frames.way, list.scrollTop);
      frames.rows = rows ? Math.max(frames.rows, screen.querySelectorAll(rows).length) : 0;
      last = now;
    }
  }
  if (keepsTree) {
    keepTreeOf(name);
  }
  phone.close(id);
  await phone.idle();
  phone.clearCalls();
  return frames;
}

async function countFrames(page, screen) {
  const sum = { all: 0, late: 0 };
  while (sum.all < FRAMES) {
    const frames = await page.evaluate(scrollThrough, screen);
    Object.assign(sum, frames, { all: sum.all + frames.all, late: sum.late + frames.late });
  }
  return { ...sum, percent: (100 * sum.late) / sum.all };
}

export async function* measure({ browser, address, isWanted }) {
  yield `Scrolling at 7 points per ms (goal: at most ${GOAL} % of the frames later than 33 ms)`;
  yield row('', ['points', 'frames', 'late', 'floor']);
  for (const screen of screens.filter(({ name }) => isWanted(name))) {
    const { page } = await openGlass(browser, address);
    await loadBareTree(page);
    // The first time does not count: the stand-in makes its world and paints its covers on the screen's thread.
    await page.evaluate(scrollThrough, { ...screen, keepsTree: true });
    const own = await countFrames(page, screen);
    const floor = await countFrames(page, { name: 'TestBareTree' });
    await page.close();
    const shares = [own, floor].map(({ percent }) => `${percent.toFixed(1)} %`);
    yield row(screen.name, [own.way.toFixed(0), own.all, ...shares]) + verdict(own.percent <= GOAL);
    if (screen.rows) {
      yield `    rows alive: ${own.rows} (goal: at most ${screen.mostRows})${verdict(own.rows <= screen.mostRows)}`;
    }
  }
}
