// Pages whose cells turn over, one after another.

import { Animated } from 'react-native';
import { nativeDriver } from 'src/Common/kit/device';

/** Milliseconds between the starts of two cells. */
export const TURN_INTERVAL = 100;

/** The cell's position in the turning order: column by column, although cells are indexed along the rows. */
export const turnOrder = (index: number, columnCount: number, rowCount: number): number =>
  (index % columnCount) * rowCount + Math.floor(index / columnCount);

/** Milliseconds after which the button unlocks when no page has turned. */
const UNLOCK_TIMEOUT = 3000;

interface Turn {
  to: number;
  delay: number;
  duration: number;
  /** Called when the cell is edge-on, from where its other side is visible. */
  onEdge: () => void;
  /** Called once, also when the turn is stopped early. */
  onEnd: () => void;
}

/** Turns a cell, and returns a function that stops the turn where it is. */
export function turnCell(value: Animated.Value, { to, delay, duration, onEdge, onEnd }: Turn): () => void {
  const edge = setTimeout(onEdge, delay + duration / 2);
  const turn = Animated.timing(value, {
    toValue: to,
    delay,
    duration,
    isInteraction: false,
    useNativeDriver: nativeDriver(),
  });
  turn.start(({ finished }) => {
    clearTimeout(edge);
    if (finished) {
      // When the JavaScript thread is busy, the end can arrive before the edge.
      onEdge();
    }
    onEnd();
  });
  return () => turn.stop();
}

/**
 * Locks the button for the next batch until the page has turned. A tap may bring no page, or a late one, so the lock
 * also opens after a timeout.
 */
export class TurnLock {
  private timer: ReturnType<typeof setTimeout> | undefined;

  get isClosed(): boolean {
    return this.timer !== undefined;
  }

  close(): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(this.open, UNLOCK_TIMEOUT);
  }

  /** Restarts the timeout when a page begins to turn. */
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
