// Keeps a scrolling element on whole pages. Fingers move it as the browser does; a mouse and the program move it from here.

import { addSurface, type Surface } from '../scrolling/gestures';

type State = 'idle' | 'dragging' | 'settling';

export interface PagerSettings {
  scrollEnabled?: boolean;
  onPageScroll?: (event: { nativeEvent: { position: number; offset: number } }) => void;
  onPageSelected?: (event: { nativeEvent: { position: number } }) => void;
  onPageScrollStateChanged?: (event: { nativeEvent: { pageScrollState: State } }) => void;
}

/** A swipe this fast turns the page, however short it is; in points per millisecond. */
const FAST = 0.3;
const TURN = 300;
const REST = 100;
/** How many times of `REST` a pager that stands between two pages is given to move on. */
const STALLS = 20;

export class Pager implements Surface {
  readonly axis = 'x';
  readonly followsFinger = true;
  settings: PagerSettings = {};
  private state: State = 'idle';
  private selected: number;
  private touching = false;
  private heldAt = 0;
  /** Of the turn that the program is making. */
  private frame = 0;
  private restTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly element: HTMLElement,
    initialPage: number,
  ) {
    this.selected = initialPage;
  }

  start(): () => void {
    const { element } = this;
    if (this.selected > 0) {
      // Asking for the width lays the page out, which the first page does not need.
      element.scrollLeft = this.selected * element.clientWidth;
    }
    const touchStart = () => {
      this.stopTurn();
      this.touching = true;
    };
    const touchEnd = () => {
      this.touching = false;
      if (this.state === 'dragging') {
        this.change('settling');
        this.awaitRest();
      }
    };
    const passive = { passive: true };
    element.addEventListener('scroll', this.scrolled, passive);
    element.addEventListener('touchstart', touchStart, passive);
    element.addEventListener('touchend', touchEnd, passive);
    element.addEventListener('touchcancel', touchEnd, passive);
    // A page keeps its place when the pager becomes wider or narrower.
    const sizes = new ResizeObserver(() => {
      if (this.state === 'idle') {
        element.scrollLeft = this.selected * element.clientWidth;
      }
    });
    sizes.observe(element);
    const leave = addSurface(element, this);
    this.settings.onPageSelected?.({ nativeEvent: { position: this.selected } });
    return () => {
      leave();
      sizes.disconnect();
      clearTimeout(this.restTimer);
      this.stopTurn();
      element.removeEventListener('scroll', this.scrolled);
      element.removeEventListener('touchstart', touchStart);
      element.removeEventListener('touchend', touchEnd);
      element.removeEventListener('touchcancel', touchEnd);
    };
  }

  private get last(): number {
    return this.element.childElementCount - 1;
  }

  private change(state: State): void {
    if (state !== this.state) {
      this.state = state;
      this.settings.onPageScrollStateChanged?.({ nativeEvent: { pageScrollState: state } });
    }
  }

  private readonly scrolled = (event: Event): void => {
    const { clientWidth: width, scrollLeft } = this.element;
    if (event.target !== this.element || width === 0) {
      return;
    }
    if (this.state === 'idle' && scrollLeft === this.selected * width) {
      return;
    }
    const place = Math.max(0, Math.min(this.last, scrollLeft / width));
    const position = Math.floor(place);
    this.change(this.touching ? 'dragging' : this.state === 'idle' ? 'settling' : this.state);
    this.settings.onPageScroll?.({ nativeEvent: { position, offset: place - position } });
    this.awaitRest();
  };

  private get isBetweenPages(): boolean {
    const { clientWidth: width, scrollLeft } = this.element;
    return width > 0 && Math.abs(scrollLeft - Math.round(scrollLeft / width) * width) > 2;
  }

  private awaitRest(stalls = 0): void {
    clearTimeout(this.restTimer);
    this.restTimer = setTimeout(() => {
      if (this.frame) {
        this.awaitRest();
      } else if (this.isBetweenPages && stalls < STALLS) {
        // A busy browser pauses on its way to a page.
        this.awaitRest(stalls + 1);
      } else if (!this.touching) {
        this.select(Math.round(this.element.scrollLeft / (this.element.clientWidth || 1)));
        this.change('idle');
      }
    }, REST);
  }

  private select(position: number): void {
    if (position !== this.selected) {
      this.selected = position;
      this.settings.onPageSelected?.({ nativeEvent: { position } });
    }
  }

  /** After the pages have changed: a selected page that is gone gives way to the last one. */
  keepWithinPages(): void {
    if (this.last >= 0 && this.selected > this.last) {
      this.show(this.last, false);
    }
  }

  private stopTurn(): void {
    cancelAnimationFrame(this.frame);
    this.frame = 0;
  }

  show(page: number, animated: boolean): void {
    const { element } = this;
    const to = Math.max(0, Math.min(this.last, page)) * element.clientWidth;
    const from = element.scrollLeft;
    this.stopTurn();
    if (!animated || from === to) {
      element.scrollLeft = to;
      this.select(page);
      return;
    }
    // The browser would pull every step of the way to the nearest page.
    element.style.scrollSnapType = 'none';
    const begun = performance.now();
    const step = (now: number) => {
      const part = Math.min(1, Math.max(0, (now - begun) / TURN));
      element.scrollLeft = to + (from - to) * (1 - part) ** 3;
      if (part < 1) {
        this.frame = requestAnimationFrame(step);
      } else {
        this.frame = 0;
        element.style.scrollSnapType = '';
      }
    };
    this.frame = requestAnimationFrame(step);
  }

  response(towardsStart: boolean): 'moves' | null {
    const page = this.element.scrollLeft / (this.element.clientWidth || 1);
    const canMove = towardsStart ? page > 0 : page < this.last;
    return canMove && this.settings.scrollEnabled !== false ? 'moves' : null;
  }

  hold(): void {
    this.stopTurn();
    this.touching = true;
    this.heldAt = this.element.scrollLeft;
    this.element.style.scrollSnapType = 'none';
    this.change('dragging');
  }

  drag(distance: number): void {
    if (this.settings.scrollEnabled !== false) {
      this.element.scrollLeft = this.heldAt - distance;
    }
  }

  letGo(speed: number): void {
    this.touching = false;
    this.change('settling');
    const place = this.element.scrollLeft / (this.element.clientWidth || 1);
    this.show(
      Math.abs(speed) < FAST ? Math.round(place) : speed > 0 ? Math.floor(place) : Math.ceil(place),
      true,
    );
    this.awaitRest();
  }
}
