// The give at the ends of a list. On iOS its content follows a pull past the top, where the offset turns negative, and a
// list with `snapToInterval` also a pull past its right end. On Android the content stays where it is.
//
// A pull past the top is announced on the element as the event "pull" ({ distance, held }), which bubbles: whoever draws a
// refresh control listens.

import { device } from '../device';
import type { Movement } from './Movement';

export interface PullDetail {
  distance: number;
  /** The finger is still down. */
  held: boolean;
}

declare global {
  interface HTMLElementEventMap {
    pull: CustomEvent<PullDetail>;
  }
}

export const RETURN = 250;

/** Content follows a pull past its end ever more slowly. */
const rubberBand = (distance: number, room: number): number =>
  (1 - 1 / ((distance * 0.55) / room + 1)) * room;

export class Overscroll {
  /** How far the content hangs below its place. */
  shift = 0;
  /** How far the list is pulled past its right end, in points. */
  overshoot = 0;
  /** How far below its place the content stays when nobody pulls: the room of a refresh control at work. */
  resting = 0;
  /** Of two lists that scroll as one, the other's edges, which do as these do. */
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

  /** Moves a horizontal list to an offset that may lie past its end. */
  slideTo(offset: number): void {
    const { element } = this;
    const overshoot = Math.max(0, offset - this.maxScrollLeft);
    element.scrollLeft = offset;
    if (overshoot !== this.overshoot) {
      this.overshoot = overshoot;
      // The content's box stays in place and its children move, so that the scrollable width does not change.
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
    this.hang(this.pull);
    if (this.pull > 0 || before > 0) {
      this.announce(this.pull, true);
    }
  }

  /** Answers whether there was a pull past the top. */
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

  private hang(distance: number): void {
    if (distance === this.shift || !this.isIOS) {
      return;
    }
    this.shift = distance;
    const content = this.element.lastElementChild as HTMLElement | null;
    if (content) {
      content.style.transform = distance > 0 ? `translateY(${distance}px)` : '';
    }
    this.moved();
    this.follower?.hang(distance);
  }

  /** Lets hanging content go back to its place. */
  settle(): void {
    // Reading the offset has the page laid out, so it is read only when it matters.
    const to = this.resting === 0 || this.element.scrollTop > 0 ? 0 : this.resting;
    if (this.isIOS && this.shift !== to) {
      this.movement.ease(this.shift, to, RETURN, (distance) => this.hang(distance));
    }
  }
}
