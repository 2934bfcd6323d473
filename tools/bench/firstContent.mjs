// How long a screen takes from `phone.open` until the first title of its stored answer is laid out. The server answers
// only after that. The floor is the same page from the same answer, drawn by the kit alone. A screen can beat that by
// drawing some rows later, so a harder measure stands beside it: only the tree that the screen has at that moment.

import { median, row, verdict } from './shared/figures.mjs';
import { loadBareTree, openGlass, SLOWED } from './shared/glass.mjs';

const GOAL = 1.5;
const MEDIAN_GOAL = 1.25;
const RUNS = 11;

/** What a screen is opened with, and a text that only the stored answer can give it. The median is taken of these. */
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

/** Runs in the page. Answers how long it took and how many elements stood by then, and leaves the page as it was. */
async function openUntil({ name, props, title, isFirstVisit, keepsTree }) {
  const find = () => document.querySelector(`[data-screen="${name}"]`);
  const shown = new Promise((resolve, reject) => {
    setTimeout(() => reject(new Error(`${name} does not show "${title}".`)), 20_000);
    const observer = new MutationObserver(() => {
      const screen = find();
      if (screen?.textContent.includes(title)) {
        observer.disconnect();
        // Lays it out.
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

/** The medians of the screen and of its bare trees, measured in turns. The first turn does not count. */
async function compare(page, screen) {
  const bare = (kept) => ({ name: 'TestBareTree', props: { kept }, title: screen.title });
  const turns = [];
  for (let run = 0; run <= RUNS; run++) {
    const turn = [];
    for (const one of [screen, bare('whole'), bare('first')]) {
      turn.push(await page.evaluate(openUntil, one));
    }
    turns.push(turn);
  }
  const [time, floor, first] = [0, 1, 2].map((which) =>
    median(turns.slice(1).map((turn) => turn[which].time)),
  );
  const elements = turns[RUNS].map((one) => one.elements).join('/');
  return { time, floor, ratios: [time / floor, time / first], elements };
}

/** Answers the figures at full speed and slowed. */
async function measureScreen(browser, address, screen) {
  const { page, session } = await openGlass(browser, address);
  await loadBareTree(page);
  await page.evaluate(openUntil, { ...screen, isFirstVisit: true });
  let { props } = screen;
  if (screen.storedReview) {
    // As from a card: the review is named by the local id that the first opening has given it.
    const localId = await page.evaluate(
      (id) => phone.entities.get('review', id)._localId,
      screen.storedReview,
    );
    props = { ...props, localId };
  }
  await page.evaluate(openUntil, { ...screen, props, keepsTree: true });
  const full = await compare(page, { ...screen, props });
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const slowed = await compare(page, { ...screen, props });
  await page.close();
  return [full, slowed];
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
