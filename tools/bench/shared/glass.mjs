// The glass as every figure needs it.

export const VIEWPORT = { width: 375, height: 812 };

/** How many times slower the processor is made, to stand for a cheap phone. */
export const SLOWED = 4;

/** Opens an empty glass with the base bundle up. `before` runs in the page ahead of all its scripts. */
export async function openGlass(browser, address, before) {
  const page = await browser.newPage({ viewport: VIEWPORT });
  const session = await page.context().newCDPSession(page);
  if (before) {
    await page.addInitScript(before);
  }
  await page.goto(`${address}/glass/?empty=1`);
  await page.evaluate(() => {
    // The browser would keep every line and hand it to this program, which takes longer than most of what is measured.
    console.log = console.info = () => {};
    return phone.ready;
  });
  return { page, session };
}

/** Loads the bundle of "TestBareTree", which brings `keepTreeOf`. */
export const loadBareTree = (page) =>
  page.evaluate(async () => phone.close(await phone.open('TestBareTree')));
