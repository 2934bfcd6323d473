// Keeps two lists side by side at the same offset. If the browser scrolled one, the other would follow a
// frame late. So this code moves both: the left list leads, and gets all wheel events and vertical drags in
// the view around the two.

import { addSurface } from './gestures';
import { type Scroller, scrollerOf } from './Scroller';

/**
 * Extra width in points. On a phone, a list shows what overflows its side, such as a spinner between the
 * columns; in a browser it needs this room.
 */
const REACH = 24;

function widen(list: HTMLElement, side: 'Left' | 'Right'): void {
  list.style[`padding${side}`] = `${REACH}px`;
  list.style[`margin${side}`] = `${-REACH}px`;
  // The extra width covers the other list's cards and must not catch their taps.
  list.style.pointerEvents = 'none';
  (list.lastElementChild as HTMLElement).style.pointerEvents = 'auto';
  list.style.touchAction = 'pan-x';
}

/** Points per line, for mouse wheels that count in lines. */
const WHEEL_LINE = 40;

function lead(leader: Scroller, follower: Scroller, around: HTMLElement): void {
  if (leader.follower === follower) {
    return;
  }
  const listening = new AbortController();
  const { signal } = listening;
  const onWheel = (event: WheelEvent) => {
    if (!event.ctrlKey && Math.abs(event.deltaY) > Math.abs(event.deltaX)) {
      event.preventDefault();
      leader.wheelBy(event.deltaY * (event.deltaMode === 0 ? 1 : WHEEL_LINE));
    }
  };
  around.addEventListener('wheel', onWheel, { signal, passive: false });
  leader.followTouches(around, signal);
  leader.link(follower, () => {
    listening.abort();
    removeSurface();
  });
  const removeSurface = addSurface(around, leader);
}

export function scrollAsOne(left: Element, right: Element): void {
  const [leader, follower] = [scrollerOf(left), scrollerOf(right)];
  let around = left.parentElement;
  while (around && !around.contains(right)) {
    around = around.parentElement;
  }
  if (leader && follower && around) {
    widen(left as HTMLElement, 'Right');
    widen(right as HTMLElement, 'Left');
    lead(leader, follower, around);
  }
}
