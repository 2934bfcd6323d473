// Components that the store's page renders again when one section shows its next batch. All other sections
// must not render.

/** Runs in the page, before React does. Records each rendered component once, with its section. */
function listen() {
  // React gives this tag to the fibers of DOM elements. They only tell the walk which section it
  // is in and are never recorded as components themselves.
  const ELEMENT = 5;
  const HAS_RUN = 1;
  globalThis.drawn = new Map();
  const note = (fiber, section) => {
    const id = fiber.tag === ELEMENT && fiber.memoizedProps['data-testid'];
    const inside = typeof id === 'string' && id.startsWith('section ') ? id : section;
    // React keeps up to two fibers per component and swaps them between commits, so a component
    // recorded in an earlier commit may now appear as its alternate. Without this check it would
    // count twice.
    if (fiber.tag !== ELEMENT && fiber.flags & HAS_RUN && !drawn.has(fiber.alternate)) {
      drawn.set(fiber, inside);
    }
    // If both fibers share the same child, React skipped everything below, and the flags there are
    // left over from an earlier render. Walking on would record components that did not render
    // this time.
    if (!fiber.alternate || fiber.child !== fiber.alternate.child) {
      for (let child = fiber.child; child; child = child.sibling) {
        note(child, inside);
      }
    }
  };
  // React looks for this global once, while it loads, so it has to exist before the page's scripts
  // run.
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_renderer, root) => note(root.current, 'the list itself'),
    onCommitFiberUnmount() {},
    onPostCommitFiberRoot() {},
  };
}

export async function* measure({ browser, address }) {
  const page = await browser.newPage({ viewport: { width: 375, height: 4000 } });
  await page.addInitScript(listen);
  await page.goto(`${address}/glass/?screen=RNStoreSimpleList`);
  const section = page.getByTestId('section s4');
  const button = section.getByRole('button', { name: '换一批' });
  await button.waitFor();
  // Titles render again when a font has loaded.
  await page.evaluate(() => document.fonts.ready);
  await page.evaluate(() => phone.idle());
  const sections = await page.getByTestId(/^section /).count();
  const all = await page.evaluate(() => drawn.size);
  // Forgets the first render, so that the map then holds only what the click causes.
  await page.evaluate(() => drawn.clear());
  const last = section.getByRole('button').nth(5);
  const before = await last.innerText();
  await button.click();
  while ((await last.innerText()) === before) {
    await page.evaluate(() => phone.idle());
  }
  const places = await page.evaluate(() => [...drawn.values()]);
  await page.close();
  // The set counts sections, not components: with two components drawn in "section s2" and three
  // in "section s4", `others.size` is 1 and `inside` is 3.
  const others = new Set(places.filter((place) => place.startsWith('section ') && place !== 'section s4'));
  const inside = places.filter((place) => place === 'section s4').length;
  yield* [
    `One batch turns on the store's page, of ${sections} sections on the screen`,
    `  drawn anew: ${inside} components in its section, ${places.length - inside} in the list (${all} when the page opened)`,
    `  other sections drawn anew: ${others.size} (goal: none)`,
  ];
}
