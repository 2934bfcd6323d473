// Scrolls through a thousand albums as fast as a thumb can throw them.

const PASSES = 6;
const ROW = '[data-testid="ViewID_AlbumInfoLinearItem"]';

/** Runs in the page: one pass through the whole list, down or up. */
async function pass({ row, down }) {
  const POINTS_PER_MS = 7;
  const LATE = 33;
  let list = document.querySelector(row);
  while (list.scrollHeight <= list.clientHeight || getComputedStyle(list).overflowY === 'visible') {
    list = list.parentElement;
  }
  const way = list.scrollHeight - list.clientHeight;
  const frames = { all: 0, late: 0, rows: 0 };
  const start = await new Promise(requestAnimationFrame);
  for (let last = start, done = 0; done < way; ) {
    const now = await new Promise(requestAnimationFrame);
    frames.all += 1;
    frames.late += now - last > LATE ? 1 : 0;
    frames.rows = Math.max(frames.rows, document.querySelectorAll(row).length);
    last = now;
    done = (now - start) * POINTS_PER_MS;
    list.scrollTop = down ? done : way - done;
  }
  return frames;
}

const median = (values) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

export async function* measure({ browser, address }) {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  await page.goto(`${address}/glass/?screen=TestRankedAlbums`);
  await page.locator(ROW).first().waitFor();
  await page.evaluate(() => phone.idle());
  const passes = [];
  for (let turn = 0; turn < PASSES; turn++) {
    passes.push(await page.evaluate(pass, { row: ROW, down: turn % 2 === 0 }));
  }
  await page.close();
  const counted = passes.slice(1);
  const late = median(counted.map((frames) => (100 * frames.late) / frames.all));
  const rows = Math.max(...counted.map((frames) => frames.rows));
  yield* [
    'Scrolling through 1000 albums, 7 points per ms',
    `  frames later than 33 ms: ${late.toFixed(1)} % (goal: at most 1 %)`,
    `  rows alive: ${rows} (goal: at most 25)`,
  ];
}
