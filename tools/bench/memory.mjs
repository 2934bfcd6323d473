// Does a screen leave anything behind? Opens and closes one fifty times.

const OPENED = 50;
const SETTLED = 5;

async function heap(session) {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1e6;
}

export async function measure({ browser, address }) {
  const page = await browser.newPage();
  const session = await page.context().newCDPSession(page);
  await page.goto(`${address}/glass/?empty=1`);
  let before = 0;
  for (let count = 1; count <= OPENED; count++) {
    await page.evaluate(async () => {
      phone.close(await phone.open('TestAlbumNames', { albumIds: ['a1', 'a2'] }));
      phone.clearCalls();
      await phone.idle();
    });
    if (count === SETTLED) {
      before = await heap(session);
    }
  }
  const after = await heap(session);
  await page.close();
  return [
    'Memory after opening and closing a screen',
    `  ${OPENED} times ${after.toFixed(2)} MB, floor ${before.toFixed(2)} MB after ${SETTLED} (goal: no growth)`,
  ];
}
