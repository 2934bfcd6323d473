// How long a screen takes from `phone.open` until the first title of its stored answer is laid out. The floor is the
// same tree, drawn by the kit alone.

const GOAL = 1.5;
const RUNS = 21;
const SLOWED = 4;

/** A new screen gets a row: what it is opened with, and a text that only the stored answer can give it. */
const screens = [
  { name: 'RNStoreTopList', props: { id: 's18' }, title: '夜行车：一个人的末班地铁' },
  { name: 'RNStoreTopicList', props: { topicId: 'p1' }, title: '下雨天，把窗开一条缝' },
  { name: 'RNMine', props: {}, title: '林小满' },
  { name: 'RNFollowerList', props: { tab: 'following' }, title: '温迟' },
  { name: 'RNTrackPlayer', props: { albumId: 'a1', trackId: 't1008' }, title: '末班地铁的广播员' },
  { name: 'RNPlayerAlbumDetail', props: { albumId: 'a169' }, title: '雾港来信' },
  { name: 'RNSampleExplore', props: {}, title: '本周精选' },
  { name: 'RNPodcastLike', props: { albumId: 'a58' }, title: '睡前十分钟' },
  { name: 'RNListenList', props: {}, title: '月球背面的电台' },
  { name: 'RNProfileList', props: { userVid: '1041' }, title: '慢火车穿过草原' },
  { name: 'RNReviewDetail', props: { reviewId: 'r169-1' }, title: '下班路上', storedReview: 'r169-1' },
];

const median = (times) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)];

/** Runs in the page. Answers how long it took, and leaves the page as it was. */
async function openUntil({ name, props, title, meanwhile }) {
  const screens = () => document.querySelectorAll(`[data-screen="${name}"]`);
  const shown = new Promise((resolve, reject) => {
    setTimeout(() => reject(new Error(`${name} does not show "${title}".`)), 20_000);
    const observer = new MutationObserver(() => {
      const [screen] = screens();
      if (screen?.textContent.includes(title)) {
        observer.disconnect();
        // Lays it out.
        screen.getBoundingClientRect();
        resolve(performance.now());
      }
    });
    observer.observe(document, { subtree: true, childList: true, characterData: true });
  });
  const started = performance.now();
  const opened = phone.open(name, props);
  const time = (await shown) - started;
  const id = await opened;
  await phone.idle();
  if (meanwhile) {
    phone.close(await phone.open(meanwhile.name, meanwhile.props));
  }
  phone.close(id);
  while (screens().length > 0) {
    await new Promise(requestAnimationFrame);
  }
  phone.clearCalls();
  return time;
}

async function measureScreen(page, screen, slowed) {
  const bare = { name: 'TestBareTree', title: screen.title };
  await page.evaluate(openUntil, { ...screen, meanwhile: { ...bare, props: { of: screen.name } } });
  let { props } = screen;
  if (screen.storedReview) {
    // As from a card: the review is named by the local id that the first opening has given it.
    const localId = await page.evaluate(
      (id) => phone.entities.get('review', id)._localId,
      screen.storedReview,
    );
    props = { ...props, localId };
  }
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowed });
  const own = [];
  const least = [];
  for (let run = 0; run <= RUNS; run++) {
    own[run] = await page.evaluate(openUntil, { ...screen, props });
    least[run] = await page.evaluate(openUntil, bare);
  }
  const [time, floor] = [own, least].map((times) => median(times.slice(1)));
  return `${time.toFixed(0)} ms, floor ${floor.toFixed(0)} ms: ${(time / floor).toFixed(2)} times`;
}

export async function* measure({ browser, address, isWanted }) {
  yield 'First content of a screen, from a stored answer';
  for (const screen of screens.filter(({ name }) => isWanted(name))) {
    for (const slowed of [1, SLOWED]) {
      const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
      await page.goto(`${address}/glass/?empty=1`);
      // Every line would go over to this program, which takes longer than most of what is measured.
      await page.evaluate(() => {
        console.log = console.info = () => {};
      });
      const figures = await measureScreen(page, screen, slowed);
      yield `  ${screen.name}${slowed > 1 ? `, slowed ${slowed} times` : ''} ${figures} (goal: at most ${GOAL})`;
      await page.close();
    }
  }
}
