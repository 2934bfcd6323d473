// Aligns a scrolling element to whole pages. The browser handles swipes by finger; this class handles the
// mouse and page changes by code.

import { addSurface, type Surface } from '../scrolling/gestures';
import { Movement } from '../scrolling/Movement';

/**
 * A swipe goes from idle to dragging, settling and back to idle. A page change by code skips
 * dragging.
 */
type State = 'idle' | 'dragging' | 'settling';

export interface PagerSettings {
  scrollEnabled?: boolean;
  /**
   * `position` is the page at the left edge and `offset` the fraction of it that has scrolled out,
   * from 0 up to but not including 1.
   */
  onPageScroll?: (event: { nativeEvent: { position: number; offset: number } }) => void;
  onPageSelected?: (event: { nativeEvent: { position: number } }) => void;
  onPageScrollStateChanged?: (event: { nativeEvent: { pageScrollState: State } }) => void;
}

/** Speed in points per millisecond from which a swipe changes the page, however short it is. */
const FAST = 0.3;
const TURN = 300;

/**
 * Scroll events drive the reports, whoever moves the element: the browser, the mouse or the
 * animation. `comeToRest` ends each movement that they report. Assign `settings` before calling
 * `start`, which already reports the initial page.
 */
export class Pager implements Surface {
  readonly axis = 'x';
  readonly followsFinger = true;
  settings: PagerSettings = {};
  private state: State = 'idle';
  /**
   * The page last reported as selected. It stays the old one while a movement is under way.
   */
  private selected: number;
  /**
   * True while a finger or the mouse holds the page. `comeToRest` does nothing during that time,
   * so a pause in a drag selects no page.
   */
  private touching = false;
  private dragStart = 0;
  /** Animation of a page change that code has started. */
  private readonly pageAnimation = new Movement(() => this.comeToRest());

  constructor(
    private readonly element: HTMLElement,
    initialPage: number,
  ) {
    this.selected = initialPage;
  }

  start(): () => void {
    const { element } = this;
    if (this.selected > 0) {
      // Reading the width forces a layout. The first page does not need it.
      element.scrollLeft = this.selected * element.clientWidth;
    }
    // The state stays as it is until the page really scrolls, so a mere tap is not reported as
    // dragging.
    const touchStart = () => {
      this.pageAnimation.stop();
      this.touching = true;
    };
    // After a swipe by finger, the browser snaps to a page by itself and `scrollend` then leads to
    // idle. Only a page change that the finger interrupted needs a new animation.
    const touchEnd = () => {
      this.touching = false;
      if (this.state === 'dragging') {
        this.change('settling');
      } else if (this.state === 'settling') {
        // The finger has stopped a page change without moving the page.
        this.animateTo(Math.round(this.currentPosition));
      }
    };
    const listening = new AbortController();
    const passive = { passive: true, signal: listening.signal };
    element.addEventListener('scroll', this.scrolled, passive);
    // The check of the target ignores scrolling elements inside the pages.
    element.addEventListener('scrollend', ({ target }) => target === element && this.comeToRest(), passive);
    element.addEventListener('touchstart', touchStart, passive);
    element.addEventListener('touchend', touchEnd, passive);
    element.addEventListener('touchcancel', touchEnd, passive);
    // Keeps the page in place when the pager's width changes.
    const sizes = new ResizeObserver(() => {
      // Page 2 of a pager 400 wide is at offset 800. At a width of 500 it must move to 1000. A
      // drag or animation under way is left alone.
      if (this.state === 'idle') {
        element.scrollLeft = this.selected * element.clientWidth;
      }
    });
    sizes.observe(element);
    const removeSurface = addSurface(element, this);
    this.settings.onPageSelected?.({ nativeEvent: { position: this.selected } });
    return () => {
      removeSurface();
      sizes.disconnect();
      listening.abort();
      this.pageAnimation.stop();
    };
  }

  /**
   * Is -1 without pages, which `keepWithinPages` checks for.
   */
  private get last(): number {
    return this.element.childElementCount - 1;
  }

  /**
   * A fraction between pages: offset 600 at width 400 gives 1.5. A width of zero counts as 1 to
   * avoid dividing by zero.
   */
  private get currentPosition(): number {
    return this.element.scrollLeft / (this.element.clientWidth || 1);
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
    // Skips the event that follows when the resize observer or `show` has placed the selected page
    // without animation. Otherwise the state would become settling although nothing is moving.
    if (this.state === 'idle' && scrollLeft === this.selected * width) {
      return;
    }
    // At width 400, offset 500 gives 1.25, reported as position 1 and offset 0.25. The limits keep
    // a bounce past either end from being reported.
    const exactPosition = Math.max(0, Math.min(this.last, scrollLeft / width));
    const position = Math.floor(exactPosition);
    this.change(this.touching ? 'dragging' : this.state === 'idle' ? 'settling' : this.state);
    this.settings.onPageScroll?.({ nativeEvent: { position, offset: exactPosition - position } });
  };

  /**
   * Runs at `scrollend` and as the callback of the animation. Steps of the animation can cause
   * `scrollend` too, hence the check that it has finished. Clearing the inline style brings back
   * the snapping of the style sheet. The page is reported before the idle state.
   */
  private comeToRest(): void {
    if (!this.touching && !this.pageAnimation.isRunning) {
      this.element.style.scrollSnapType = '';
      this.select(Math.round(this.currentPosition));
      this.change('idle');
    }
  }

  private select(position: number): void {
    if (position !== this.selected) {
      this.selected = position;
      this.settings.onPageSelected?.({ nativeEvent: { position } });
    }
  }

  /** Shows the last page if the selected one has been removed. */
  keepWithinPages(): void {
    // With page 4 selected and three pages left, this shows page 2. An empty pager keeps its
    // selection.
    if (this.last >= 0 && this.selected > this.last) {
      this.show(this.last, false);
    }
  }

  private offsetOf(page: number): number {
    return Math.max(0, Math.min(this.last, page)) * this.element.clientWidth;
  }

  /**
   * An animated change reports its page only when it comes to rest. If the page is already in
   * place, no scroll event would follow, so the page is selected at once.
   */
  show(page: number, animated: boolean): void {
    const offset = this.offsetOf(page);
    if (animated && offset !== this.element.scrollLeft) {
      this.animateTo(page);
    } else {
      this.pageAnimation.stop();
      this.element.scrollLeft = offset;
      this.select(page);
    }
  }

  private animateTo(page: number): void {
    const { element } = this;
    // Otherwise the browser would snap each step of the animation to the nearest page.
    element.style.scrollSnapType = 'none';
    this.pageAnimation.ease(element.scrollLeft, this.offsetOf(page), TURN, (offset) => {
      element.scrollLeft = offset;
    });
  }

  /**
   * On the first of three pages this returns null towards the start and 'scrolls' towards the end.
   */
  response(towardsStart: boolean): 'scrolls' | null {
    const canMove = towardsStart ? this.currentPosition > 0 : this.currentPosition < this.last;
    return canMove && this.settings.scrollEnabled !== false ? 'scrolls' : null;
  }

  /**
   * Snapping is off during the drag, as the browser would otherwise pull each new offset to a
   * whole page.
   */
  beginDrag(): void {
    this.pageAnimation.stop();
    this.touching = true;
    this.dragStart = this.element.scrollLeft;
    this.element.style.scrollSnapType = 'none';
    this.change('dragging');
  }

  drag(distance: number): void {
    if (this.settings.scrollEnabled !== false) {
      // The distance counts from the start of the drag: from offset 800, moving 100 to the right
      // gives 700.
      this.element.scrollLeft = this.dragStart - distance;
    }
  }

  /**
   * A positive speed leads to the previous page. From position 1.2, a speed of -0.5 goes on to
   * page 2, while 0.1 is too slow and returns to page 1. `touching` must be cleared first, or
   * `comeToRest` would refuse to finish.
   */
  endDrag(speed: number): void {
    this.touching = false;
    this.change('settling');
    const { currentPosition } = this;
    this.animateTo(
      Math.abs(speed) < FAST
        ? Math.round(currentPosition)
        : speed > 0
          ? Math.floor(currentPosition)
          : Math.ceil(currentPosition),
    );
  }
}
