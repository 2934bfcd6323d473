// Implements `onLayout`: reports a view's position inside its parent and its size whenever one of them
// changes. Browsers report only changes of size. A view also moves when a sibling changes, so after every
// change of the page all views with a listener are measured again, right after the browser's layout, when
// measuring is cheap.

import { type RefObject, useLayoutEffect } from 'react';

interface Layout {
  x: number;
  y: number;
  width: number;
  height: number;
}

type Listener = (event: { nativeEvent: { layout: Layout; target: HTMLElement }; timeStamp: number }) => void;

interface Watched {
  listener: Listener;
  size?: { width: number; height: number };
  /** The last reported layout. */
  known?: { left: number; top: number; size: object };
}

const watched = new Map<HTMLElement, Watched>();
let sizes: ResizeObserver | undefined;
let changes: MutationObserver | undefined;
let probe: HTMLElement | undefined;

/** The browser rounds offsets to whole points. Returns the exact value, unless a transform distorts it. */
const exact = (rounded: number, measured: number): number =>
  Math.abs(rounded - measured) < 1 ? measured : rounded;

function positionOf(element: HTMLElement, parent: HTMLElement): { x: number; y: number } {
  const isAnchor = element.offsetParent === parent;
  const x = element.offsetLeft - (isAnchor ? 0 : parent.offsetLeft);
  const y = element.offsetTop - (isAnchor ? 0 : parent.offsetTop);
  const box = element.getBoundingClientRect();
  const around = parent.getBoundingClientRect();
  return {
    x: exact(x, box.left - around.left - parent.clientLeft + parent.scrollLeft),
    y: exact(y, box.top - around.top - parent.clientTop + parent.scrollTop),
  };
}

/** A sticky header is inside a wrapper that screens do not know of, so the wrapper's position counts. */
const placed = (element: HTMLElement): HTMLElement =>
  element.parentElement?.hasAttribute('data-sticky-wrapper') ? element.parentElement : element;

/** Runs `read` with sticky headers at their normal positions. On a phone, sticking is no layout change. */
function unstuck<Result>(read: () => Result): Result {
  const wrappers = document.querySelectorAll<HTMLElement>('[data-sticky-wrapper]');
  for (const { style } of wrappers) {
    style.position = 'relative';
  }
  const result = read();
  for (const { style } of wrappers) {
    style.position = 'sticky';
  }
  // Discards these changes, because they have been undone.
  changes?.takeRecords();
  return result;
}

function changedLayouts(): { element: HTMLElement; entry: Watched; layout: Layout }[] {
  return [...watched].flatMap(([element, entry]) => {
    const { known, size } = entry;
    const outer = placed(element);
    const { offsetLeft: left, offsetTop: top, parentElement: parent } = outer;
    const isSame = known?.size === size && known?.left === left && known.top === top;
    // A view that is not displayed (on a hidden page) keeps its last layout.
    if (isSame || !size || !parent || element.getClientRects().length === 0) {
      return [];
    }
    entry.known = { left, top, size };
    return { element, entry, layout: { ...positionOf(outer, parent), ...size } };
  });
}

function reportChanges(): void {
  const timeStamp = Date.now();
  for (const { element, entry, layout } of unstuck(changedLayouts)) {
    entry.listener({ nativeEvent: { layout, target: element }, timeStamp });
  }
}

/** Changes the size of an invisible element, so that the resize observer is called after the next layout. */
function triggerObserver(): void {
  if (probe) {
    probe.style.width = probe.style.width === '1px' ? '0' : '1px';
  }
}

function start(): { sizes: ResizeObserver; changes: MutationObserver } {
  probe = document.createElement('div');
  probe.style.cssText = 'position:fixed;width:0;height:0;visibility:hidden';
  document.documentElement.append(probe);
  sizes = new ResizeObserver((entries) => {
    for (const { target, borderBoxSize } of entries) {
      const entry = watched.get(target as HTMLElement);
      const { inlineSize: width, blockSize: height } = borderBoxSize[0];
      // Ignores the size 0 of a hidden page, so that showing the page again is no change.
      if (entry && (width > 0 || height > 0 || target.getClientRects().length > 0)) {
        const isSame = entry.size?.width === width && entry.size.height === height;
        entry.size = isSame ? entry.size : { width, height };
      }
    }
    reportChanges();
  });
  sizes.observe(probe);
  changes = new MutationObserver(triggerObserver);
  document.fonts.addEventListener('loadingdone', triggerObserver);
  return { sizes, changes };
}

function watch(element: HTMLElement, listener: Listener): () => void {
  const observers = sizes && changes ? { sizes, changes } : start();
  if (watched.size === 0) {
    observers.changes.observe(document.body, {
      attributeFilter: ['class', 'style'],
      attributes: true,
      characterData: true,
      childList: true,
      subtree: true,
    });
  }
  watched.set(element, { listener });
  observers.sizes.observe(element, { box: 'border-box' });
  return () => {
    watched.delete(element);
    observers.sizes.unobserve(element);
    if (watched.size === 0) {
      observers.changes.disconnect();
    }
  };
}

export default function useElementLayout(
  element: RefObject<HTMLElement | null>,
  _elementType: string,
  onLayout: Listener | null | undefined,
): void {
  const listening = onLayout != null;
  useLayoutEffect(
    () => (listening && element.current ? watch(element.current, () => {}) : undefined),
    [element, listening],
  );
  useLayoutEffect(() => {
    const entry = element.current && watched.get(element.current);
    if (entry && onLayout) {
      entry.listener = onLayout;
    }
  }, [element, onLayout]);
}
