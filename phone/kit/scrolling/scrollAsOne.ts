// Two lists side by side at one offset. The browser would move the list under the pointer a frame before its script
// could move the other, so here the script moves both: the left one leads, and every wheel turn and vertical drag in the
// view around them is its own, also over whatever lies on top of the lists.

import { addSurface } from './gestures';
import { type Scroller, scrollerOf } from './Scroller';

/** A phone's list shows what reaches past its side, such as a spinner between the columns. A browser's needs the room. */
const REACH = 24;

function widen(list: HTMLElement, side: 'Left' | 'Right'): void {
  list.style[`padding${side}`] = `${REACH}px`;
  list.style[`margin${side}`] = `${-REACH}px`;
  // That room lies over the neighbour's cards, and must not take their taps.
  list.style.pointerEvents = 'none';
  (list.lastElementChild as HTMLElement).style.pointerEvents = 'auto';
  list.style.touchAction = 'pan-x';
}

/** Points for one line of a wheel that counts in lines. */
const WHEEL_LINE = 40;

function lead(leader: Scroller, follower: Scroller, around: HTMLElement): void {
  if (leader.follower === follower) {
    return;
  }
  const listening = new AbortController();
  const { signal } = listening;
  const turned = (event: WheelEvent) => {
    if (!event.ctrlKey && Math.abs(event.deltaY) > Math.abs(event.deltaX)) {
      event.preventDefault();
      leader.turnBy(event.deltaY * (event.deltaMode === 0 ? 1 : WHEEL_LINE));
    }
  };
  around.addEventListener('wheel', turned, { signal, passive: false });
  leader.followTouches(around, signal);
  leader.link(follower, () => {
    listening.abort();
    leave();
  });
  const leave = addSurface(around, leader);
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
