// Reports of a view's place inside its parent and of its size, whenever one of them changes. A browser tells of new
// sizes only. A view also moves when something beside it grows or goes, so after every change of the page the views
// that listen are looked at once more, right after the browser has laid the page out, when looking costs least.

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
  /** What was reported last. */
  known?: { left: number; top: number; size: object };
}

const watched = new Map<HTMLElement, Watched>();
let sizes: ResizeObserver | undefined;
let changes: MutationObserver | undefined;
let probe: HTMLElement | undefined;

/** Whole points as the browser rounds them, made exact where no transform stands in the way. */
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

/** A sticky header stands in a wrapper that screens know nothing of: the wrapper's place counts as the header's. */
const placed = (element: HTMLElement): HTMLElement =>
  element.parentElement?.hasAttribute('data-sticky-wrapper') ? element.parentElement : element;

/** Runs `read` while sticky headers stand in their own places: on a phone sticking is no change of layout. */
function unstuck<Result>(read: () => Result): Result {
  const wrappers = document.querySelectorAll<HTMLElement>('[data-sticky-wrapper]');
  for (const { style } of wrappers) {
    style.position = 'relative';
  }
  const result = read();
  for (const { style } of wrappers) {
    style.position = 'sticky';
  }
  // The page is as it was, so these changes need no further look.
  changes?.takeRecords();
  return result;
}

function changedLayouts(): { element: HTMLElement; entry: Watched; layout: Layout }[] {
  return [...watched].flatMap(([element, entry]) => {
    const { known, size } = entry;
    const outer = placed(element);
    const { offsetLeft: left, offsetTop: top, parentElement: parent } = outer;
    const isSame = known?.size === size && known?.left === left && known.top === top;
    // A view that is not drawn at all (on a hidden page) keeps its last layout.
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

/** An element of no use but to change its size, so that the browser calls after its next layout. */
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
      // A size that went and came back (a page hidden and shown) is no news.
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
