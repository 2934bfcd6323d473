// Going back by a swipe from the left edge. The page follows the finger, and closes if it is released far
// enough or fast enough.

interface Swipe {
  /** Returns false if there is no page to go back to. */
  begin(): boolean;
  /** `share` is how far the page has moved: 0 is its normal place, 1 is off the glass. */
  move(share: number): void;
  end(share: number, goesBack: boolean): void;
}

const FAR = 0.4;
/** Speed in widths of the glass per second. */
const FAST = 0.9;

export function watchSwipe(edge: HTMLElement, swipe: Swipe): void {
  let start: { x: number; time: number } | undefined;

  const shareOf = ({ clientX }: PointerEvent) =>
    start ? Math.min(Math.max((clientX - start.x) / innerWidth, 0), 1) : 0;

  edge.onpointerdown = (event) => {
    if (!event.isPrimary || event.button !== 0 || !swipe.begin()) {
      return;
    }
    start = { x: event.clientX, time: event.timeStamp };
    edge.setPointerCapture(event.pointerId);
  };
  edge.onpointermove = (event) => {
    if (start) {
      swipe.move(shareOf(event));
    }
  };
  const end = (event: PointerEvent) => {
    if (!start) {
      return;
    }
    const share = shareOf(event);
    const speed = (share * 1000) / Math.max(event.timeStamp - start.time, 1);
    start = undefined;
    swipe.end(share, event.type === 'pointerup' && (share > FAR || (share > 0.1 && speed > FAST)));
  };
  edge.onpointerup = end;
  edge.onpointercancel = end;
}
