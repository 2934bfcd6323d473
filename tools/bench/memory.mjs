// Does a screen leave anything behind? Opens and closes one fifty times.

const OPENED = 50;
const SETTLED = 5;

/** In one go inside the page: what runs there from outside leaves traces of its own each time. */
const openAndClose = (page, times) =>
  page.evaluate(async (count) => {
    for (let opened = 0; opened < count; opened++) {
      phone.close(await phone.open('TestAlbumNames', { albumIds: ['a1', 'a2'] }));
      phone.clearCalls();
      await phone.idle();
    }
  }, times);

async function heap(session) {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1e6;
}

export async function measure({ browser, address }) {
  const page = await browser.newPage();
  const session = await page.context().newCDPSession(page);
  await page.goto(`${address}/glass/?empty=1`);
  await openAndClose(page, SETTLED);
  const before = await heap(session);
  await openAndClose(page, OPENED - SETTLED);
  const after = await heap(session);
  await page.close();
  return [
    'Memory after opening and closing a screen',
    `  ${OPENED} times ${after.toFixed(2)} MB, floor ${before.toFixed(2)} MB after ${SETTLED} (goal: no growth)`,
  ];
}
