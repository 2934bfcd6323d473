// Follows one scrolling element and reports it as a phone would: plain numbers, one event per frame, the begin and end
// of drags and of the glide after them, and on iOS the give at the top, where the offset turns negative. A
// horizontal list with `snapToInterval` comes to rest on a multiple of it, and on iOS gives past its end.
//
// A pull past the top is announced on the element as the event "pull" ({ distance, held }), which bubbles: whoever
// draws a refresh control listens. `rest` is how far down the content then stays.

import { device } from '../device';
import { type Axis, addSurface, type Surface } from './gestures';
import { snapTarget } from './snapTarget';

interface ScrollEvent {
  nativeEvent: {
    contentOffset: { x: number; y: number };
    contentInset: { top: number; left: number; bottom: number; right: number };
    contentSize: { width: number; height: number };
    layoutMeasurement: { width: number; height: number };
    velocity?: { x: number; y: number };
    zoomScale: number;
    target: HTMLElement;
  };
  timeStamp: number;
}

type Listener = ((event: ScrollEvent) => void) | null | undefined;

export interface ScrollSettings {
  bounces?: boolean;
  scrollEnabled: boolean;
  scrollEventThrottle: number;
  snapToInterval?: number;
  onScroll?: Listener;
  onScrollBeginDrag?: Listener;
  onScrollEndDrag?: Listener;
  onMomentumScrollBegin?: Listener;
  onMomentumScrollEnd?: Listener;
}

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

/** No scroll event for so long means that the content has come to rest. */
const REST = 100;
/** How much of its speed a glide keeps per millisecond. */
const GLIDE = 0.998;
const RETURN = 250;
/** Points for one line of a wheel that counts in lines. */
const WHEEL_LINE = 40;

/** Content follows a pull past its end ever more slowly. */
const give = (distance: number, room: number): number => (1 - 1 / ((distance * 0.55) / room + 1)) * room;

const scrollers = new WeakMap<Element, Scroller>();

export const scrollerOf = (element: Element | null): Scroller | undefined =>
  element ? scrollers.get(element) : undefined;

export class Scroller implements Surface {
  axis: Axis = 'y';
  private motion: 'still' | 'dragged' | 'released' | 'gliding' | 'led' = 'still';
  private touching = false;
  private wheeling = false;
  private ledSteps = 0;
  private reported = { x: 0, y: 0, time: 0 };
  private restTimer: ReturnType<typeof setTimeout> | undefined;
  private frame = 0;
  /** How far the content hangs below its place. */
  private shift = 0;
  /** How far a snapping list is pulled past its end, in points. */
  private overshoot = 0;
  private resting = 0;
  private heldAt = 0;
  private pull = 0;
  /** Of two lists that scroll as one, the leader takes every gesture and moves both. */
  private leader?: Scroller;
  private follower?: Scroller;
  private stopLeading?: () => void;

  settings: ScrollSettings = { scrollEnabled: true, scrollEventThrottle: 16 };

  constructor(private readonly element: HTMLElement) {}

  start(): () => void {
    const { element } = this;
    const passive = { passive: true };
    const ended = (event: TouchEvent) => this.untouched(event);
    // Rows that come in above what is in view move it, as on a phone.
    element.style.overflowAnchor = 'none';
    element.addEventListener('scroll', this.scrolled, passive);
    element.addEventListener('wheel', this.wheeled, passive);
    element.addEventListener('touchstart', this.touched, passive);
    element.addEventListener('touchend', ended, passive);
    element.addEventListener('touchcancel', ended, passive);
    // A scroll that the screen asks for ends a glide, whose next step would otherwise cancel it.
    element.scroll = (...args: unknown[]) => {
      if (this.shift === 0) {
        cancelAnimationFrame(this.frame);
      }
      // A busy browser may lead the content there in one step, which otherwise counts as a jump.
      this.ledSteps = (args[0] as ScrollToOptions | undefined)?.behavior === 'smooth' ? 1 : 0;
      Reflect.apply(Element.prototype.scroll, element, args);
    };
    const leave = addSurface(element, this);
    scrollers.set(element, this);
    return () => {
      leave();
      this.stopLeading?.();
      this.leader?.stopLeading?.();
      clearTimeout(this.restTimer);
      cancelAnimationFrame(this.frame);
      element.removeEventListener('scroll', this.scrolled);
      element.removeEventListener('wheel', this.wheeled);
      element.removeEventListener('touchstart', this.touched);
      element.removeEventListener('touchend', ended);
      element.removeEventListener('touchcancel', ended);
    };
  }

  /** Takes over the gestures in `around`, and keeps the other list at this one's offset. */
  lead(follower: Scroller, around: HTMLElement): void {
    if (this.follower === follower) {
      return;
    }
    this.stopLeading?.();
    this.follower = follower;
    follower.leader = this;
    const listening = new AbortController();
    const { signal } = listening;
    const turned = (event: WheelEvent) => {
      if (!event.ctrlKey && Math.abs(event.deltaY) > Math.abs(event.deltaX)) {
        event.preventDefault();
        this.wheeled();
        this.moveTo(this.element.scrollTop + event.deltaY * (event.deltaMode === 0 ? 1 : WHEEL_LINE));
      }
    };
    around.addEventListener('wheel', turned, { signal, passive: false });
    around.addEventListener('touchstart', () => cancelAnimationFrame(this.frame), { signal, passive: true });
    around.addEventListener('touchend', () => this.shift > 0 && this.settle(), { signal, passive: true });
    const leave = addSurface(around, this);
    this.stopLeading = () => {
      listening.abort();
      leave();
      this.follower = follower.leader = this.stopLeading = undefined;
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
    this.resting = distance;
    if (!this.touching) {
      this.settle();
    }
  }

  /** Content that hangs below its place must first go back to it, which the browser knows nothing of. */
  get followsFinger(): boolean {
    return this.shift === 0 && !this.follower && !this.snapInterval;
  }

  private get snapInterval(): number {
    return this.axis === 'x' ? (this.settings.snapToInterval ?? 0) : 0;
  }

  private get givesAtEnd(): boolean {
    return this.snapInterval > 0 && this.isIOS && this.settings.bounces !== false;
  }

  private get maxScrollLeft(): number {
    return this.element.scrollWidth - this.element.clientWidth;
  }

  /** -1 for an inverted list, which is mirrored along its axis and so starts at the bottom or the right. */
  private get direction(): 1 | -1 {
    const { a: scaleX, d: scaleY } = new DOMMatrix(getComputedStyle(this.element).transform);
    return (this.axis === 'x' ? scaleX : scaleY) < 0 ? -1 : 1;
  }

  private get isIOS(): boolean {
    return device().os === 'ios';
  }

  private event(velocity?: { x: number; y: number }): ScrollEvent {
    const { element } = this;
    return {
      nativeEvent: {
        contentOffset: { x: element.scrollLeft + this.overshoot, y: element.scrollTop - this.shift },
        contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
        contentSize: { width: element.scrollWidth, height: element.scrollHeight },
        layoutMeasurement: { width: element.clientWidth, height: element.clientHeight },
        velocity,
        zoomScale: 1,
        target: element,
      },
      timeStamp: Date.now(),
    };
  }

  private report(isLast: boolean): void {
    const { reported, settings } = this;
    const { scrollLeft, scrollTop } = this.element;
    const x = scrollLeft + this.overshoot;
    const y = scrollTop - this.shift;
    const now = Date.now();
    if (reported.x === x && reported.y === y) {
      return;
    }
    // A frame is a little shorter than the 16 ms that lists ask for, and no event of it may be lost.
    if (isLast || settings.scrollEventThrottle <= 17 || now - reported.time >= settings.scrollEventThrottle) {
      this.reported = { x, y, time: now };
      settings.onScroll?.(this.event());
    }
  }

  private moved(): void {
    if (this.motion === 'released') {
      this.motion = 'gliding';
      this.settings.onMomentumScrollBegin?.(this.event());
    }
    this.report(false);
    this.awaitRest();
  }

  private readonly scrolled = (event: Event): void => {
    if (event.target !== this.element) {
      return;
    }
    const other = this.leader ?? this.follower;
    if (other && other.element.scrollTop !== this.element.scrollTop) {
      // Something else has moved this one: the keyboard, or content that became shorter.
      (this.leader ?? this).moveTo(this.element.scrollTop);
    }
    if (this.motion === 'still') {
      if (this.touching) {
        this.motion = 'dragged';
        this.settings.onScrollBeginDrag?.(this.event());
      } else if (this.wheeling) {
        this.motion = 'released';
        this.settings.onScrollBeginDrag?.(this.event());
        this.settings.onScrollEndDrag?.(this.event());
      } else {
        this.motion = 'led';
      }
    }
    this.ledSteps += 1;
    this.moved();
    if (this.shift > 0 && !this.touching && this.element.scrollTop > 0) {
      this.settle();
    }
  };

  private awaitRest(): void {
    clearTimeout(this.restTimer);
    const due = Date.now() + REST;
    this.restTimer = setTimeout(() => {
      // A page that was busy has yet to hear of what has scrolled meanwhile.
      if (Date.now() > due + REST) {
        this.awaitRest();
      } else {
        this.rested();
      }
    }, REST);
  }

  private rested(): void {
    this.report(true);
    if (this.touching) {
      return;
    }
    const { motion, wheeling, ledSteps } = this;
    this.motion = 'still';
    this.ledSteps = 0;
    this.wheeling = false;
    if (wheeling && this.snapInterval) {
      this.snap(0);
    }
    // A phone also tells of the end when the program has led the content there smoothly.
    if (motion === 'gliding' || (motion === 'led' && ledSteps > 1)) {
      this.settings.onMomentumScrollEnd?.(this.event());
    }
  }

  private readonly wheeled = (): void => {
    this.wheeling = true;
    this.awaitRest();
  };

  private readonly touched = (): void => {
    cancelAnimationFrame(this.frame);
    if (this.motion === 'gliding') {
      this.rested();
    }
    this.touching = true;
  };

  private untouched(event: TouchEvent): void {
    if (event.touches.length === 0 && this.touching) {
      this.released(0);
      // A tap may have stopped the list between two pages.
      if (this.snapInterval) {
        this.snap(0);
      }
    }
  }

  private released(speed: number): void {
    this.touching = false;
    if (this.motion === 'dragged') {
      this.motion = 'released';
      const velocity = this.axis === 'x' ? { x: -speed, y: 0 } : { x: 0, y: -speed };
      this.settings.onScrollEndDrag?.(this.event(velocity));
      this.awaitRest();
    }
  }

  // What follows serves drags that the browser leaves to us: by mouse, and past the top.

  response(rightOrDown: boolean): 'moves' | 'gives' | null {
    const { element, settings } = this;
    const towardsStart = rightOrDown === (this.direction === 1);
    if (!settings.scrollEnabled || this.leader) {
      return null;
    }
    const isX = this.axis === 'x';
    const at = isX ? element.scrollLeft : element.scrollTop;
    const room = isX
      ? element.scrollWidth - element.clientWidth
      : element.scrollHeight - element.clientHeight;
    if (towardsStart ? at > 0 : at < room - 1) {
      return 'moves';
    }
    if (!towardsStart && this.givesAtEnd) {
      return 'gives';
    }
    return !isX && towardsStart && settings.bounces !== false ? 'gives' : null;
  }

  hold(): void {
    this.touched();
    this.heldAt = (this.axis === 'x' ? this.element.scrollLeft : this.element.scrollTop) - this.shift;
    this.motion = 'dragged';
    this.settings.onScrollBeginDrag?.(this.event());
  }

  drag(distance: number): void {
    const at = this.heldAt - distance * this.direction;
    if (this.axis === 'x') {
      const end = this.maxScrollLeft;
      this.slideTo(
        at > end && this.givesAtEnd ? end + give(at - end, this.element.clientWidth) : Math.min(at, end),
      );
      return;
    }
    this.moveTo(Math.max(0, at));
    const beyond = this.settings.bounces === false ? 0 : Math.max(0, -at);
    this.pull = give(beyond, this.element.clientHeight || 1);
    this.hang(this.pull, true);
  }

  letGo(pointerSpeed: number): void {
    const speed = pointerSpeed * this.direction;
    this.released(speed);
    if (this.pull > 0) {
      const distance = this.pull;
      this.pull = 0;
      this.announce(distance, false);
      this.settle();
    } else if (this.snapInterval) {
      this.snap(speed);
    } else {
      this.glide(speed);
    }
  }

  /** Moves a horizontal list to an offset that may lie past its end. */
  private slideTo(offset: number): void {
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

  private snap(speed: number): void {
    const from = this.element.scrollLeft + this.overshoot;
    const to = snapTarget(from, -speed, this.snapInterval, this.maxScrollLeft);
    this.ease(from, to, (offset) => this.slideTo(offset));
  }

  private ease(from: number, to: number, show: (value: number) => void): void {
    cancelAnimationFrame(this.frame);
    const begun = performance.now();
    const step = (now: number) => {
      const part = Math.min(1, Math.max(0, (now - begun) / RETURN));
      show(to + (from - to) * (1 - part) ** 3);
      if (part < 1) {
        this.frame = requestAnimationFrame(step);
      }
    };
    this.frame = requestAnimationFrame(step);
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

  /** Lets the content hang below its place; Android's content stays where it is and only its control comes down. */
  private hang(distance: number, held: boolean): void {
    if (distance === this.shift && distance === 0) {
      return;
    }
    if (this.isIOS) {
      this.shift = distance;
      const content = this.element.lastElementChild as HTMLElement | null;
      if (content) {
        content.style.transform = distance > 0 ? `translateY(${distance}px)` : '';
      }
      this.moved();
      this.follower?.hang(distance, false);
    }
    if (held) {
      this.announce(distance, true);
    }
  }

  private settle(): void {
    cancelAnimationFrame(this.frame);
    const from = this.shift;
    // Reading the offset has the page laid out, so it is read only when it matters.
    const to = this.resting === 0 || this.element.scrollTop > 0 ? 0 : this.resting;
    if (this.isIOS && from !== to && !this.leader) {
      this.ease(from, to, (distance) => this.hang(distance, false));
    }
  }

  private glide(initial: number): void {
    const { element } = this;
    const offset = this.axis === 'x' ? 'scrollLeft' : 'scrollTop';
    let speed = initial;
    let at = element[offset];
    let before = performance.now();
    const step = (now: number) => {
      // Whoever else moves the content meanwhile, and either end, stops the glide.
      if (Math.abs(element[offset] - at) > 1) {
        return;
      }
      const time = Math.max(0, now - before);
      before = now;
      at -= speed * time;
      speed *= GLIDE ** time;
      this.moveTo(at);
      if (Math.abs(speed) > 0.02) {
        this.frame = requestAnimationFrame(step);
      }
    };
    if (Math.abs(speed) > 0.02) {
      this.frame = requestAnimationFrame(step);
    }
  }
}
