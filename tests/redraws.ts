// Finds out what React renders again. Each component is identified by its test id, the name of its native
// view, or its text.
//
//   await watchRedraws(page);          // reloads the page
//   ...
//   await redraws(page, async () => { /* something happens */ });   // ["ViewID_PlayerToolBarPlay", "00:12 / 42:10"]

import type { Page } from 'playwright-core';

interface Drawn {
  tag: number;
  flags: number;
  memoizedProps: Record<string, unknown> | string;
  child: Drawn | null;
  sibling: Drawn | null;
  alternate: Drawn | null;
}

declare global {
  var drawnAgain: Set<string>;
}

function listen(): void {
  const ELEMENT = 5;
  const TEXT = 6;
  const HAS_RUN = 1;
  globalThis.drawnAgain = new Set();

  const nameOf = (drawn: Drawn): string | undefined => {
    let first: Drawn | null = drawn;
    while (first && first.tag !== ELEMENT && first.tag !== TEXT) {
      first = first.child;
    }
    const props = first?.memoizedProps;
    if (typeof props !== 'object') {
      return props;
    }
    const name = props['data-testid'] ?? props['data-host-view'] ?? props.children;
    return typeof name === 'string' ? name : undefined;
  };

  const note = (drawn: Drawn): void => {
    const name = drawn.tag !== ELEMENT && drawn.flags & HAS_RUN ? nameOf(drawn) : undefined;
    if (name) {
      drawnAgain.add(name);
    }
    // This component was skipped in the current render, so it still has the same children.
    if (drawn.alternate && drawn.child === drawn.alternate.child) {
      return;
    }
    for (let child = drawn.child; child; child = child.sibling) {
      note(child);
    }
  };

  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_renderer: number, root: { current: Drawn }) => note(root.current),
      onCommitFiberUnmount() {},
      onPostCommitFiberRoot() {},
    },
  });
}

export async function watchRedraws(page: Page): Promise<void> {
  await page.addInitScript(listen);
  await page.reload();
}

export async function redraws(page: Page, during: () => Promise<void>): Promise<string[]> {
  // Waits until earlier renders have finished. A list pauses for 50 ms between two batches of rows, and the
  // feed for 80 ms before it balances its columns. The page runs timers in order, so a timer of 250 ms ends
  // after theirs even on a slow machine. A background task then waits until React has rendered the changes.
  await page.evaluate(async () => {
    do {
      drawnAgain.clear();
      await new Promise<void>((resolve) =>
        requestAnimationFrame(() =>
          setTimeout(() => scheduler.postTask(resolve, { priority: 'background' }), 250),
        ),
      );
    } while (drawnAgain.size > 0);
  });
  await during();
  return page.evaluate(() => [...drawnAgain].sort());
}
