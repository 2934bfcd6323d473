// Time from `phone.open` until the first title of a screen's stored response is laid out. The server responds
// only after that. The floor is the time in which the UI kit alone draws the same page from finished props. A
// screen can be faster than that floor by rendering some rows later. So there is a stricter one as well: only
// the part of the page that the screen has rendered at that moment.

import { median, row, verdict } from './shared/figures.mjs';
import { loadBareTree, openGlass, SLOWED } from './shared/glass.mjs';

const GOAL = 1.5;
const MEDIAN_GOAL = 1.25;
/** Number of browser pages per measurement, because one can be a quarter slower than another. */
const PAGES = 2;
const RUNS = 5;

/** Props of each screen, and a text that only its stored response has. The median is that of these. */
const mainScreens = [
  { name: 'RNStoreList', props: {}, title: '本周精选' },
  { name: 'RNListenList', props: {}, title: '月球背面的电台' },
  { name: 'RNMine', props: {}, title: '林小满' },
  { name: 'RNTrackPlayer', props: { albumId: 'a1', trackId: 't1008' }, title: '末班地铁的广播员' },
  { name: 'RNPlayerAlbumDetail', props: { albumId: 'a169' }, title: '雾港来信' },
  { name: 'RNReviewDetail', props: { reviewId: 'r169-1' }, title: '下班路上', storedReview: 'r169-1' },
  { name: 'RNStoreTopList', props: { id: 's18' }, title: '夜行车：一个人的末班地铁' },
  { name: 'RNStoreTopicList', props: { topicId: 'p1' }, title: '下雨天，把窗开一条缝' },
  { name: 'RNProfileList', props: { userVid: '1041' }, title: '慢火车穿过草原' },
];

const furtherScreens = [
  { name: 'RNStoreSimpleList', props: {}, title: '古寺钟声' },
  { name: 'RNFollowerList', props: { tab: 'following' }, title: '温迟' },
  { name: 'RNSampleExplore', props: {}, title: '本周精选' },
  { name: 'RNPodcastLike', props: { albumId: 'a58' }, title: '睡前十分钟' },
];

/** Runs in the page. Returns the time and the number of elements by then, and closes the screen again. */
async function openUntil({ name, props, title, isFirstVisit, keepsTree }) {
  const find = () => document.querySelector(`[data-screen="${name}"]`);
  const shown = new Promise((resolve, reject) => {
    setTimeout(() => reject(new Error(`${name} does not show "${title}".`)), 20_000);
    const observer = new MutationObserver(() => {
      const screen = find();
      if (screen?.textContent.includes(title)) {
        observer.disconnect();
        // Forces a layout.
        screen.getBoundingClientRect();
        resolve({ time: performance.now() - started, elements: screen.querySelectorAll('*').length });
        if (keepsTree) {
          keepTreeOf(name, 'first');
        }
      }
    });
    observer.observe(document, { subtree: true, childList: true, characterData: true });
  });
  const done = shown.then(async () => {
    if (keepsTree) {
      await new Promise((resolve) => setTimeout(resolve, 1500));
      keepTreeOf(name, 'whole');
    }
  });
  phone.serve('*', isFirstVisit ? null : (_params, own) => done.then(own));
  const started = performance.now();
  const opened = phone.open(name, props);
  const figures = await shown;
  const id = await opened;
  await done;
  await phone.idle();
  phone.close(id);
  while (find()) {
    await new Promise(requestAnimationFrame);
  }
  phone.clearCalls();
  return figures;
}

/** Opens the screen several times. The first time is not counted. */
async function openRepeatedly(page, one) {
  const openings = [];
  for (let run = 0; run <= RUNS; run++) {
    openings.push(await page.evaluate(openUntil, one));
  }
  return openings.slice(1);
}

/**
 * Measures the screen, or a bare tree that was kept under a name, at full speed and slowed down. Each gets a
 * new page: the browser optimises code that has run before, so in one page the screen and its floor would
 * speed each other up.
 */
async function measurePage(browser, address, screen, kept) {
  const { page, session } = await openGlass(browser, address);
  await loadBareTree(page);
  await page.evaluate(openUntil, { ...screen, isFirstVisit: true });
  let { props } = screen;
  if (screen.storedReview) {
    // The screen is opened from a card, which uses the local id that the review got at the first opening.
    const localId = await page.evaluate(
      (id) => phone.entities.get('review', id)._localId,
      screen.storedReview,
    );
    props = { ...props, localId };
  }
  await page.evaluate(openUntil, { ...screen, props, keepsTree: true });
  const one = kept ? { name: 'TestBareTree', props: { kept }, title: screen.title } : { ...screen, props };
  const full = await openRepeatedly(page, one);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const slowed = await openRepeatedly(page, one);
  await page.close();
  return [full, slowed];
}

/** Returns the figures at full speed and slowed down. */
async function measureScreen(browser, address, screen) {
  const kinds = [null, 'whole', 'first'];
  const openings = kinds.map(() => [[], []]);
  for (let page = 0; page < PAGES; page++) {
    for (const [index, kept] of kinds.entries()) {
      const speeds = await measurePage(browser, address, screen, kept);
      for (const [speed, measured] of speeds.entries()) {
        openings[index][speed].push(...measured);
      }
    }
  }
  return [0, 1].map((speed) => {
    const [time, floor, first] = openings.map((speeds) => median(speeds[speed].map((one) => one.time)));
    const elements = openings.map((speeds) => speeds[speed].at(-1).elements).join('/');
    return { time, floor, ratios: [time / floor, time / first], elements };
  });
}

const ms = (time) => `${time.toFixed(1)} ms`;
const written = ([ratio, toFirst]) => `${ratio.toFixed(2)} (${toFirst.toFixed(2)})`;
const line = (name, cells) => row(name, cells, 13);

function medianLine(measured) {
  const medians = [0, 1].map((speed) =>
    [0, 1].map((which) => median(measured.map((speeds) => speeds[speed].ratios[which]))),
  );
  const cells = medians.flatMap((ratios) => ['', '', written(ratios)]);
  return (
    line('the median of these', ['', ...cells]) + verdict(medians.every(([ratio]) => ratio <= MEDIAN_GOAL))
  );
}

export async function* measure({ browser, address, isWanted }) {
  yield `First content from a stored answer (goal: at most ${GOAL} times the floor, ${MEDIAN_GOAL} in the median)`;
  yield '  Elements: of the screen, the floor and the first tree. In brackets: times the first tree, drawn bare.';
  yield line('', ['elements', 'full speed', 'floor', 'times', `slowed ${SLOWED}x`, 'floor', 'times']);
  const measured = [];
  for (const screen of [...mainScreens, ...furtherScreens].filter(({ name }) => isWanted(name))) {
    const speeds = await measureScreen(browser, address, screen);
    const cells = speeds.flatMap(({ time, floor, ratios }) => [ms(time), ms(floor), written(ratios)]);
    const isMet = speeds.every(({ ratios }) => ratios[0] <= GOAL);
    yield line(screen.name, [speeds[0].elements, ...cells]) + verdict(isMet);
    measured.push(speeds);
    if (screen === mainScreens.at(-1) && measured.length === mainScreens.length) {
      yield medianLine(measured);
    }
  }
}
