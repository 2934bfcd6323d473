// Two lists side by side at one offset. The browser would move the list under the pointer a frame before its script
// could move the other, so here the script moves both: the left one leads, and every wheel turn and vertical drag in the
// view around them is its own, also over whatever lies on top of the lists.

import { scrollerOf } from './Scroller';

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

export function scrollAsOne(left: Element, right: Element): void {
  const [leader, follower] = [scrollerOf(left), scrollerOf(right)];
  let around = left.parentElement;
  while (around && !around.contains(right)) {
    around = around.parentElement;
  }
  if (leader && follower && around) {
    widen(left as HTMLElement, 'Right');
    widen(right as HTMLElement, 'Left');
    leader.lead(follower, around);
  }
}
