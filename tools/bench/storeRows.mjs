// Time in which the store's data is converted to rows, and the number of rows that change with a new batch of
// albums. All other rows must stay the same objects, so that the list does not render them again.

const GOAL = 5;
const SLOWED = 4;

async function figures(page) {
  const id = await page.evaluate(() => phone.open('TestStoreRows'));
  const text = await page.getByTestId('figures').textContent();
  await page.evaluate((opened) => phone.close(opened), id);
  return JSON.parse(text);
}

const line = ({ first, turn }) =>
  `${first.toFixed(1)} ms, after one batch has turned ${turn.toFixed(1)} ms (goal: under ${GOAL} ms)`;

export async function* measure({ browser, address }) {
  const page = await browser.newPage();
  const session = await page.context().newCDPSession(page);
  await page.goto(`${address}/glass/?empty=1`);
  await figures(page);
  const full = await figures(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const slow = await figures(page);
  await page.close();
  yield* [
    `The store's page of ${full.rows} rows, made from the server's answer`,
    `  at full speed     ${line(full)}`,
    `  slowed ${SLOWED} times    ${line(slow)}`,
    `  drawn anew when one batch turns: ${full.changed} (goal: 2, the batch and the line that greets the listener)`,
  ];
}
