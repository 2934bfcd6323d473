// Opens the glass for measurements.

export const VIEWPORT = { width: 375, height: 812 };

/** Factor by which the processor is slowed down, to simulate a cheap phone. */
export const SLOWED = 4;

/** Opens an empty glass with the base bundle. `before` runs in the page before all its scripts. */
export async function openGlass(browser, address, before) {
  const page = await browser.newPage({ viewport: VIEWPORT });
  const session = await page.context().newCDPSession(page);
  if (before) {
    await page.addInitScript(before);
  }
  await page.goto(`${address}/glass/?empty=1`);
  await page.evaluate(() => {
    // The browser would send every log line to this program, which takes longer than most measurements.
    console.log = console.info = () => {};
    return phone.ready;
  });
  return { page, session };
}

/** Loads the bundle of "TestBareTree", which defines `keepTreeOf`. */
export const loadBareTree = (page) =>
  page.evaluate(async () => phone.close(await phone.open('TestBareTree')));
