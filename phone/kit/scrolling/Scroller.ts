// Moves one scrolling element as a phone would: drags that the browser does not follow, the glide after them, and rest on
// a multiple of `snapToInterval`. What the screen hears of it is in `ScrollReports`, the give at the ends in `Overscroll`.
//
// When the content has come to rest is never a question of time: the browser reports the end of its own scrolling, and
// `Movement` that of ours, however late a busy machine takes each step.

import { device } from '../device';
import { type Axis, addSurface, type Surface } from './gestures';
import { Movement } from './Movement';
import { Overscroll, RETURN } from './Overscroll';
import { ScrollReports, type ScrollSettings } from './ScrollReports';
import { snapTarget } from './snapTarget';

/** How much of its speed a glide keeps per millisecond. */
const GLIDE = 0.998;
/** Points per millisecond below which a glide ends. */
const SLOWEST = 0.02;
/** A wheel has no end: so many frames after its last turn, it counts as let go. */
const WHEEL_FRAMES = 6;

const scrollers = new WeakMap<Element, Scroller>();

export const scrollerOf = (element: Element | null): Scroller | undefined =>
  element ? scrollers.get(element) : undefined;

export class Scroller implements Surface {
  axis: Axis = 'y';
  /** Of two lists that scroll as one, the leader takes every gesture and moves both. */
  follower?: Scroller;
  private leader?: Scroller;
  private unlink?: () => void;
  private touching = false;
  private wheeling = false;
  /** Between the browser's events "scroll" and "scrollend". */
  private scrolling = false;
  private heldAt = 0;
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
    // Rows that come in above what is in view move it, as on a phone.
    element.style.overflowAnchor = 'none';
    element.addEventListener('scroll', this.scrolled, passive);
    element.addEventListener('scrollend', this.scrollEnded, passive);
    element.addEventListener('wheel', () => this.turned(), passive);
    this.followTouches(element, listening.signal);
    element.scroll = (...args: unknown[]) => {
      if (this.movement.isRunning && this.overscroll.shift === 0) {
        // The next step of a glide would take the content back.
        this.movement.stop();
        this.awaitRest();
      }
      this.reports.isLedSmoothly = (args[0] as ScrollToOptions | undefined)?.behavior === 'smooth';
      Reflect.apply(Element.prototype.scroll, element, args);
    };
    const leave = addSurface(element, this);
    scrollers.set(element, this);
    return () => {
      leave();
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

  /** From now on the other list stands at this one's offset. `onUnlinked` is called when one of them goes. */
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

  /** Two lists as one go as far as the shorter does. */
  private moveTo(offset: number): void {
    const { element, follower } = this;
    element[this.axis === 'x' ? 'scrollLeft' : 'scrollTop'] = offset;
    if (follower) {
      follower.element.scrollTop = element.scrollTop;
      element.scrollTop = follower.element.scrollTop;
    }
  }

  /** How far below its place the content stays when nobody pulls: the room of a refresh control at work. */
  set rest(distance: number) {
    this.overscroll.resting = distance;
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
      // Something else has moved this one: the keyboard, or content that became shorter.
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

  /** When nothing moves any more, the browser has no end to report. */
  private awaitRest(): void {
    if (!this.movement.isRunning) {
      this.movement.run(() => false);
    }
  }

  private turned(): void {
    let frames = WHEEL_FRAMES;
    this.wheeling = true;
    this.wheel.run(() => --frames > 0);
  }

  /** Turns the wheel for a list whose wheel the browser leaves to us. */
  turnBy(distance: number): void {
    this.turned();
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
      // A tap may have stopped the content on its way.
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

  // What follows serves drags that the browser leaves to us: by mouse, and past the top.

  /** Content that hangs below its place must first go back to it, which the browser knows nothing of. */
  get followsFinger(): boolean {
    return this.overscroll.shift === 0 && !this.follower && !this.snapInterval;
  }

  private get snapInterval(): number {
    return this.axis === 'x' ? (this.settings.snapToInterval ?? 0) : 0;
  }

  private get givesAtEnd(): boolean {
    return this.snapInterval > 0 && device().os === 'ios' && this.settings.bounces !== false;
  }

  /** -1 for an inverted list, which is mirrored along its axis and so starts at the bottom or the right. */
  private get direction(): 1 | -1 {
    const { a: scaleX, d: scaleY } = new DOMMatrix(getComputedStyle(this.element).transform);
    return (this.axis === 'x' ? scaleX : scaleY) < 0 ? -1 : 1;
  }

  response(rightOrDown: boolean): 'moves' | 'gives' | null {
    const { element, settings } = this;
    const towardsStart = rightOrDown === (this.direction === 1);
    if (!settings.scrollEnabled || this.leader) {
      return null;
    }
    const isX = this.axis === 'x';
    const at = isX ? element.scrollLeft : element.scrollTop;
    const room = isX ? this.overscroll.maxScrollLeft : element.scrollHeight - element.clientHeight;
    if (towardsStart ? at > 0 : at < room - 1) {
      return 'moves';
    }
    if (!towardsStart && this.givesAtEnd) {
      return 'gives';
    }
    return !isX && towardsStart && settings.bounces !== false ? 'gives' : null;
  }

  beginDrag(): void {
    this.touched();
    this.heldAt =
      (this.axis === 'x' ? this.element.scrollLeft : this.element.scrollTop) - this.overscroll.shift;
    this.reports.dragged();
  }

  drag(distance: number): void {
    const { overscroll } = this;
    const at = this.heldAt - distance * this.direction;
    if (this.axis === 'y') {
      this.moveTo(Math.max(0, at));
      overscroll.pullPastTop(this.settings.bounces === false ? 0 : Math.max(0, -at));
    } else if (at > overscroll.maxScrollLeft && this.givesAtEnd) {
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
      this.glide(speed);
    }
    this.awaitRest();
  }

  private snap(speed: number): void {
    const { overscroll, element, movement } = this;
    const from = element.scrollLeft + overscroll.overshoot;
    const to = snapTarget(from, -speed, this.snapInterval, overscroll.maxScrollLeft);
    movement.ease(from, to, RETURN, (offset) => overscroll.slideTo(offset));
  }

  private glide(initial: number): void {
    const { element } = this;
    const offset = this.axis === 'x' ? 'scrollLeft' : 'scrollTop';
    let speed = initial;
    let at = element[offset];
    if (Math.abs(speed) > SLOWEST) {
      this.movement.run((time) => {
        // Whoever else moves the content meanwhile, and either end, stops the glide.
        if (Math.abs(element[offset] - at) > 1) {
          return false;
        }
        at -= speed * time;
        speed *= GLIDE ** time;
        this.moveTo(at);
        return Math.abs(speed) > SLOWEST;
      });
    }
  }
}
