// The elastic ends of a list. On iOS the content follows a pull past the top, and the offset becomes
// negative. A list with `snapToInterval` also gives way past its right end. On Android the content does not
// move.
//
// A pull past the top dispatches the bubbling event "pull" ({ distance, held }) on the element. Refresh
// controls listen to it.

import { device } from '../device';
import type { Movement } from './Movement';

export interface PullDetail {
  distance: number;
  /** True until the finger is lifted. */
  held: boolean;
}

declare global {
  interface HTMLElementEventMap {
    pull: CustomEvent<PullDetail>;
  }
}

export const RETURN = 250;

/** Returns how far the content moves, in points. It follows the finger ever more slowly. */
const rubberBand = (distance: number, size: number): number =>
  (1 - 1 / ((distance * 0.55) / size + 1)) * size;

export class Overscroll {
  /** How far the content is pulled down, in points. */
  shift = 0;
  /** How far the list is pulled past its right end, in points. */
  overshoot = 0;
  /**
   * Distance in points by which the content stays pulled down, to make room for an active refresh control.
   */
  restingShift = 0;
  /** The other of two lists that scroll together. It copies this one's overscroll. */
  follower?: Overscroll;
  private pull = 0;

  constructor(
    private readonly element: HTMLElement,
    private readonly movement: Movement,
    private readonly moved: () => void,
  ) {}

  private get isIOS(): boolean {
    return device().os === 'ios';
  }

  get maxScrollLeft(): number {
    return this.element.scrollWidth - this.element.clientWidth;
  }

  /** Moves a horizontal list to an offset, which may lie past its end. */
  slideTo(offset: number): void {
    const { element } = this;
    const overshoot = Math.max(0, offset - this.maxScrollLeft);
    element.scrollLeft = offset;
    if (overshoot !== this.overshoot) {
      this.overshoot = overshoot;
      // Moves the children instead of their container, so that the scrollable width stays the same.
      for (const child of Array.from(element.lastElementChild?.children ?? [])) {
        (child as HTMLElement).style.translate = overshoot > 0 ? `${-overshoot}px` : '';
      }
      this.moved();
    }
  }

  pullPastEnd(distance: number): void {
    this.slideTo(this.maxScrollLeft + rubberBand(distance, this.element.clientWidth));
  }

  pullPastTop(distance: number): void {
    const before = this.pull;
    this.pull = rubberBand(distance, this.element.clientHeight || 1);
    this.shiftContent(this.pull);
    if (this.pull > 0 || before > 0) {
      this.announce(this.pull, true);
    }
  }

  /** Ends a pull past the top. Returns whether there was one. */
  endPull(): boolean {
    const { pull } = this;
    this.pull = 0;
    if (pull > 0) {
      this.announce(pull, false);
    }
    return pull > 0;
  }

  private announce(distance: number, held: boolean): void {
    this.element.dispatchEvent(
      new CustomEvent<PullDetail>('pull', { bubbles: true, detail: { distance, held } }),
    );
    // On iOS each list has a refresh control of its own.
    if (this.isIOS) {
      this.follower?.announce(distance, held);
    }
  }

  private shiftContent(distance: number): void {
    if (distance === this.shift || !this.isIOS) {
      return;
    }
    this.shift = distance;
    const content = this.element.lastElementChild as HTMLElement | null;
    if (content) {
      content.style.transform = distance > 0 ? `translateY(${distance}px)` : '';
    }
    this.moved();
    this.follower?.shiftContent(distance);
  }

  /** Moves pulled content back to `restingShift`. */
  settle(): void {
    // Reading the offset forces a layout, so it is read only if needed.
    const to = this.restingShift === 0 || this.element.scrollTop > 0 ? 0 : this.restingShift;
    if (this.isIOS && this.shift !== to) {
      this.movement.ease(this.shift, to, RETURN, (distance) => this.shiftContent(distance));
    }
  }
}
