// Sends a screen the scroll events of an element as a phone would: one per frame, and the start and end of
// drags and of the momentum after them.

interface ScrollEvent {
  nativeEvent: {
    contentOffset: Offset;
    contentInset: { top: number; left: number; bottom: number; right: number };
    contentSize: { width: number; height: number };
    layoutMeasurement: { width: number; height: number };
    velocity?: Offset;
    zoomScale: number;
    target: HTMLElement;
  };
  timeStamp: number;
}

interface Offset {
  x: number;
  y: number;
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

export class ScrollReports {
  settings: ScrollSettings = { scrollEnabled: true, scrollEventThrottle: 16 };
  /** True during an animated scroll started by code. Phones report its end, but not that of a jump. */
  isAnimated = false;
  private motion: 'still' | 'dragged' | 'released' | 'momentum' | 'byCode' = 'still';
  private reported = { x: 0, y: 0, time: 0 };

  constructor(
    private readonly element: HTMLElement,
    private readonly offset: () => Offset,
  ) {}

  private event(velocity?: Offset): ScrollEvent {
    const { element } = this;
    return {
      nativeEvent: {
        contentOffset: this.offset(),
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
    const { x, y } = this.offset();
    const now = Date.now();
    if (reported.x === x && reported.y === y) {
      return;
    }
    // A frame can be slightly shorter than the 16 ms that lists request, and none may be skipped.
    if (isLast || settings.scrollEventThrottle <= 17 || now - reported.time >= settings.scrollEventThrottle) {
      this.reported = { x, y, time: now };
      settings.onScroll?.(this.event());
    }
  }

  dragged(): void {
    this.motion = 'dragged';
    this.settings.onScrollBeginDrag?.(this.event());
  }

  released(velocity?: Offset): void {
    if (this.motion === 'dragged') {
      this.motion = 'released';
      this.settings.onScrollEndDrag?.(this.event(velocity));
    }
  }

  moved(by: 'finger' | 'wheel' | 'program'): void {
    if (this.motion === 'still') {
      if (by === 'program') {
        this.motion = 'byCode';
      } else {
        this.dragged();
      }
    }
    if (by === 'wheel') {
      this.released();
    }
    if (this.motion === 'released') {
      this.motion = 'momentum';
      this.settings.onMomentumScrollBegin?.(this.event());
    }
    this.report(false);
  }

  rested(): void {
    const { isAnimated, motion } = this;
    this.report(true);
    this.motion = 'still';
    this.isAnimated = false;
    if (motion === 'momentum' || (motion === 'byCode' && isAnimated)) {
      this.settings.onMomentumScrollEnd?.(this.event());
    }
  }
}
