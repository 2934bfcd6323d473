/*
 * Checks the default theme and size, and what a build does to an existing sheet and its listeners.
 * Theme and size are module state, so the test of the defaults must run before the first build.
 */
import EStyleSheet from 'src/Common/styleSheet';

const white = { $theme: 'white', $containerWidth: 375, $containerHeight: 812 } as const;

test('before the first build the theme is white and the container is the window', () => {
  expect(EStyleSheet.value('$theme')).toBe('white');
  expect(EStyleSheet.container.width).toBeGreaterThan(0);
});

test('a build computes function values again, in the same sheet, and calls its listeners afterwards', async () => {
  const sheet = EStyleSheet.create({
    page: { width: () => EStyleSheet.value('$containerWidth') / 2, flexDirection: 'row' },
  });
  const listener = jest.fn();
  const end = EStyleSheet.onBuild(listener);

  EStyleSheet.build(white);
  const first = sheet.page;
  expect(first).toEqual({ width: 187.5, flexDirection: 'row' });
  expect(listener).not.toHaveBeenCalled();
  // Listeners are notified in a microtask, which was queued before this await continues.
  await Promise.resolve();
  expect(listener).toHaveBeenCalledTimes(1);

  EStyleSheet.build({ ...white, $containerWidth: 800 });
  expect(sheet.page.width).toBe(400);
  expect(sheet.page).not.toBe(first);
  expect(EStyleSheet.container.width).toBe(800);

  end();
  // The width changes from 800 back to 375, so only the unsubscribing keeps the count at 1.
  EStyleSheet.build(white);
  await Promise.resolve();
  expect(listener).toHaveBeenCalledTimes(1);
});
