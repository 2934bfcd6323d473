// Animation of pages whose cells flip over one after another.

import { Animated } from 'react-native';
import { nativeDriver } from 'src/Common/kit/device';

/** Milliseconds between the starts of two cells. */
export const FLIP_INTERVAL = 100;

/** Position of a cell in the order of the flips: column by column, although cells are indexed row by row. */
export const flipOrder = (index: number, columnCount: number, rowCount: number): number =>
  (index % columnCount) * rowCount + Math.floor(index / columnCount);

/** Milliseconds until the button unlocks if no flip has finished. */
const UNLOCK_TIMEOUT = 3000;

interface Flip {
  to: number;
  delay: number;
  duration: number;
  /** Called halfway through the flip, when the other face becomes visible. */
  onEdge: () => void;
  /** Called once, even if the flip is stopped early. */
  onEnd: () => void;
}

/** Flips a cell. Returns a function that stops the animation at its current position. */
export function flipCell(value: Animated.Value, { to, delay, duration, onEdge, onEnd }: Flip): () => void {
  const edge = setTimeout(onEdge, delay + duration / 2);
  const flip = Animated.timing(value, {
    toValue: to,
    delay,
    duration,
    isInteraction: false,
    useNativeDriver: nativeDriver(),
  });
  flip.start(({ finished }) => {
    clearTimeout(edge);
    if (finished) {
      // If the JavaScript thread is busy, the animation may end before the timer for the edge has fired.
      onEdge();
    }
    onEnd();
  });
  return () => flip.stop();
}

/**
 * Locks the button for the next page until the page has flipped. A tap may bring no new page, or a late one,
 * so the lock also opens after a timeout.
 */
export class FlipLock {
  private timer: ReturnType<typeof setTimeout> | undefined;

  get isClosed(): boolean {
    return this.timer !== undefined;
  }

  close(): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(this.open, UNLOCK_TIMEOUT);
  }

  /** Restarts the timeout when a flip begins. */
  extend(): void {
    if (this.isClosed) {
      this.close();
    }
  }

  open = (): void => {
    clearTimeout(this.timer);
    this.timer = undefined;
  };
}
