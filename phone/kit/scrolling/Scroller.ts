// Scrolls one element as a phone would: drags that the browser does not handle, the momentum after them, and
// stopping at multiples of `snapToInterval`. `ScrollReports` sends the events, `Overscroll` handles the
// elastic ends.
//
// The end of a scroll is never guessed from the time: the browser reports the end of its own scrolling, and
// `Movement` that of ours, however slow the machine is.

import { device } from '../device';
import { type Axis, addSurface, type Surface } from './gestures';
import { Movement } from './Movement';
import { Overscroll, RETURN } from './Overscroll';
import { ScrollReports, type ScrollSettings } from './ScrollReports';
import { snapTarget } from './snapTarget';

/** Fraction of its speed that a momentum scroll keeps per millisecond. */
const MOMENTUM_DECAY = 0.998;
/** Speed in points per millisecond at which a momentum scroll stops. */
const MIN_SPEED = 0.02;
/** Frames without a wheel event after which a wheel scroll has ended. Browsers do not report its end. */
const WHEEL_FRAMES = 6;

const scrollers = new WeakMap<Element, Scroller>();

export const scrollerOf = (element: Element | null): Scroller | undefined =>
  element ? scrollers.get(element) : undefined;

export class Scroller implements Surface {
  axis: Axis = 'y';
  /** The other of two lists that scroll together. The leader handles all gestures and moves both. */
  follower?: Scroller;
  private leader?: Scroller;
  private unlink?: () => void;
  private touching = false;
  private wheeling = false;
  /** True between the browser's events "scroll" and "scrollend". */
  private scrolling = false;
  private dragStart = 0;
  private readonly movement = new Movement(() => this.comeToRest());
  private readonly wheel = new Movement(() => this.comeToRest());
  private readonly overscroll: Overscroll;
  private readonly reports: ScrollReports;

  constructor(private readonly element: HTMLElement) {
    this.overscroll = new Overscroll(element, this.movement, () => this.reports.moved('program'));
    this.reports = new ScrollReports(element, () => ({
      x: element.scrollLeft + this.overscroll.overshoot,
      y: element.scrollTop - this.overscroll.shift,
    }));
  }

  get settings(): ScrollSettings {
    return this.reports.settings;
  }

  set settings(settings: ScrollSettings) {
    this.reports.settings = settings;
  }

  start(): () => void {
    const { element } = this;
    const listening = new AbortController();
    const passive = { passive: true, signal: listening.signal };
    // As on a phone, rows inserted above the visible ones move them down.
    element.style.overflowAnchor = 'none';
    element.addEventListener('scroll', this.scrolled, passive);
    element.addEventListener('scrollend', this.scrollEnded, passive);
    element.addEventListener('wheel', () => this.onWheel(), passive);
    this.followTouches(element, listening.signal);
    element.scroll = (...args: unknown[]) => {
      if (this.movement.isRunning && this.overscroll.shift === 0) {
        // Otherwise the next step of the momentum would move the content back.
        this.movement.stop();
        this.awaitRest();
      }
      this.reports.isAnimated = (args[0] as ScrollToOptions | undefined)?.behavior === 'smooth';
      Reflect.apply(Element.prototype.scroll, element, args);
    };
    const removeSurface = addSurface(element, this);
    scrollers.set(element, this);
    return () => {
      removeSurface();
      listening.abort();
      this.unlink?.();
      this.movement.stop();
      this.wheel.stop();
    };
  }

  followTouches(target: HTMLElement, signal: AbortSignal): void {
    const passive = { passive: true, signal };
    const untouched = ({ touches }: TouchEvent) => touches.length === 0 && this.untouched();
    target.addEventListener('touchstart', () => this.touched(), passive);
    target.addEventListener('touchend', untouched, passive);
    target.addEventListener('touchcancel', untouched, passive);
  }

  /** Keeps the other list at this one's offset. `onUnlinked` is called when one of them unmounts. */
  link(follower: Scroller, onUnlinked: () => void): void {
    this.unlink?.();
    this.follower = follower;
    follower.leader = this;
    this.overscroll.follower = follower.overscroll;
    this.unlink = follower.unlink = () => {
      this.follower = follower.leader = this.overscroll.follower = this.unlink = follower.unlink = undefined;
      onUnlinked();
    };
    this.moveTo(this.element.scrollTop);
  }

  /** Two linked lists scroll only as far as the shorter one. */
  private moveTo(offset: number): void {
    const { element, follower } = this;
    element[this.axis === 'x' ? 'scrollLeft' : 'scrollTop'] = offset;
    if (follower) {
      follower.element.scrollTop = element.scrollTop;
      element.scrollTop = follower.element.scrollTop;
    }
  }

  /**
   * Distance in points by which the content stays pulled down, to make room for an active refresh control.
   */
  set restingShift(distance: number) {
    this.overscroll.restingShift = distance;
    if (!this.touching) {
      this.settle();
    }
  }

  private settle(): void {
    if (!this.leader) {
      this.overscroll.settle();
    }
  }

  private readonly scrolled = (event: Event): void => {
    const { overscroll, element, touching } = this;
    if (event.target !== element) {
      return;
    }
    this.scrolling = true;
    const other = this.leader ?? this.follower;
    if (other && other.element.scrollTop !== element.scrollTop) {
      // Something else has moved this list: the keyboard, or content that became shorter.
      (this.leader ?? this).moveTo(element.scrollTop);
    }
    this.reports.moved(touching ? 'finger' : this.wheeling ? 'wheel' : 'program');
    if (overscroll.shift > 0 && !touching && element.scrollTop > 0) {
      this.settle();
    }
  };

  private readonly scrollEnded = (event: Event): void => {
    if (event.target === this.element) {
      this.scrolling = false;
      this.comeToRest();
    }
  };

  private comeToRest(): void {
    const { movement, touching, scrolling, wheel, wheeling } = this;
    if (touching || scrolling || movement.isRunning || wheel.isRunning) {
      return;
    }
    this.wheeling = false;
    this.reports.rested();
    if (wheeling && this.snapInterval) {
      this.snap(0);
    }
  }

  /** If nothing moves any more, the browser will not report an end, so this does. */
  private awaitRest(): void {
    if (!this.movement.isRunning) {
      this.movement.run(() => false);
    }
  }

  private onWheel(): void {
    let frames = WHEEL_FRAMES;
    this.wheeling = true;
    this.wheel.run(() => --frames > 0);
  }

  /** Scrolls by a wheel event that the browser does not handle itself. */
  wheelBy(distance: number): void {
    this.onWheel();
    this.moveTo(this.element.scrollTop + distance);
  }

  private touched(): void {
    this.movement.stop();
    if (!this.touching) {
      this.reports.rested();
    }
    this.touching = true;
  }

  private untouched(): void {
    if (this.touching) {
      this.release(0);
      // The tap may have stopped the content between two positions.
      if (this.snapInterval) {
        this.snap(0);
      } else {
        this.settle();
      }
      this.awaitRest();
    }
  }

  private release(speed: number): void {
    this.touching = false;
    this.reports.released(this.axis === 'x' ? { x: -speed, y: 0 } : { x: 0, y: -speed });
  }

  // The rest handles drags that the browser does not: by mouse, and past the ends.

  /** False while the content is pulled down: it must move back first, and the browser cannot do that. */
  get followsFinger(): boolean {
    return this.overscroll.shift === 0 && !this.follower && !this.snapInterval;
  }

  private get snapInterval(): number {
    return this.axis === 'x' ? (this.settings.snapToInterval ?? 0) : 0;
  }

  private get stretchesAtEnd(): boolean {
    return this.snapInterval > 0 && device().os === 'ios' && this.settings.bounces !== false;
  }

  /** -1 for an inverted list. It is mirrored, so it starts at the bottom or at the right. */
  private get direction(): 1 | -1 {
    const { a: scaleX, d: scaleY } = new DOMMatrix(getComputedStyle(this.element).transform);
    return (this.axis === 'x' ? scaleX : scaleY) < 0 ? -1 : 1;
  }

  response(rightOrDown: boolean): 'scrolls' | 'stretches' | null {
    const { element, settings } = this;
    const towardsStart = rightOrDown === (this.direction === 1);
    if (!settings.scrollEnabled || this.leader) {
      return null;
    }
    const isX = this.axis === 'x';
    const at = isX ? element.scrollLeft : element.scrollTop;
    const maxOffset = isX ? this.overscroll.maxScrollLeft : element.scrollHeight - element.clientHeight;
    if (towardsStart ? at > 0 : at < maxOffset - 1) {
      return 'scrolls';
    }
    if (!towardsStart && this.stretchesAtEnd) {
      return 'stretches';
    }
    return !isX && towardsStart && settings.bounces !== false ? 'stretches' : null;
  }

  beginDrag(): void {
    this.touched();
    this.dragStart =
      (this.axis === 'x' ? this.element.scrollLeft : this.element.scrollTop) - this.overscroll.shift;
    this.reports.dragged();
  }

  drag(distance: number): void {
    const { overscroll } = this;
    const at = this.dragStart - distance * this.direction;
    if (this.axis === 'y') {
      this.moveTo(Math.max(0, at));
      overscroll.pullPastTop(this.settings.bounces === false ? 0 : Math.max(0, -at));
    } else if (at > overscroll.maxScrollLeft && this.stretchesAtEnd) {
      overscroll.pullPastEnd(at - overscroll.maxScrollLeft);
    } else {
      overscroll.slideTo(Math.min(at, overscroll.maxScrollLeft));
    }
  }

  endDrag(pointerSpeed: number): void {
    const speed = pointerSpeed * this.direction;
    this.release(speed);
    if (this.overscroll.endPull()) {
      this.settle();
    } else if (this.snapInterval) {
      this.snap(speed);
    } else {
      this.startMomentum(speed);
    }
    this.awaitRest();
  }

  private snap(speed: number): void {
    const { overscroll, element, movement } = this;
    const from = element.scrollLeft + overscroll.overshoot;
    const to = snapTarget(from, -speed, this.snapInterval, overscroll.maxScrollLeft);
    movement.ease(from, to, RETURN, (offset) => overscroll.slideTo(offset));
  }

  private startMomentum(initial: number): void {
    const { element } = this;
    const offset = this.axis === 'x' ? 'scrollLeft' : 'scrollTop';
    let speed = initial;
    let at = element[offset];
    if (Math.abs(speed) > MIN_SPEED) {
      this.movement.run((time) => {
        // Stops at either end, and if something else moves the content.
        if (Math.abs(element[offset] - at) > 1) {
          return false;
        }
        at -= speed * time;
        speed *= MOMENTUM_DECAY ** time;
        this.moveTo(at);
        return Math.abs(speed) > MIN_SPEED;
      });
    }
  }
}
