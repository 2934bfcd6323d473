// A page follows the finger that comes in from the left edge, and leaves when it is let go far enough, or fast.

interface Swipe {
  /** False: nothing lies below, so there is nowhere to go back to. */
  begin(): boolean;
  /** 0 where the page rests, 1 where it is gone. */
  move(share: number): void;
  end(share: number, goesBack: boolean): void;
}

const FAR = 0.4;
/** Widths of the glass in a second. */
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
