// Pages whose cells turn over, one after another.

import { Animated } from 'react-native';
import { nativeDriver } from 'src/Common/kit/device';

/** Between the starts of two cells. */
export const TURN_INTERVAL = 100;

/** The cell's turn: a grid turns over column by column, though its cells are counted along the rows. */
export const turnOrder = (index: number, columnCount: number, rowCount: number): number =>
  (index % columnCount) * rowCount + Math.floor(index / columnCount);

/** How long a tap may go without a page that turns. */
const PATIENCE = 3000;

interface Turn {
  to: number;
  delay: number;
  duration: number;
  /** The cell stands edge-on: from here on its other side is seen. */
  onEdge: () => void;
  /** Called once, also when the turn is ended before its time. */
  onEnd: () => void;
}

/** Turns a cell, and gives the function that ends the turn where it stands. */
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
      // A busy script may hear of the end first.
      onEdge();
    }
    onEnd();
  });
  return () => turn.stop();
}

/**
 * Holds back the button for the next batch until the page has turned. A tap may also bring nothing, or bring it late: then
 * the button works again after a while.
 */
export class TurnLock {
  private timer: ReturnType<typeof setTimeout> | undefined;

  get isClosed(): boolean {
    return this.timer !== undefined;
  }

  close(): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(this.open, PATIENCE);
  }

  /** For a page that begins to turn: it gets its time, however late it has come. */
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
