import { Animated, type View } from 'react-native';
import { type BaseDataProvider, BaseItemAnimator } from 'recyclerlistview';

/** Milliseconds. */
const DURATION = 200;

interface Glide {
  progress: Animated.Value;
  /** The row's remaining distance from its new position, in points. */
  x: number;
  y: number;
}

function shiftRow(row: object, x: number, y: number): void {
  (row as View).setNativeProps({ style: { transform: [{ translateX: x }, { translateY: y }] } });
}

/**
 * Animates rows to their new positions when others are added or removed. A row does not move if its view has
 * been reused for another item, or if only a measurement has changed its position.
 *
 * The list renders a row at its new position at once. The animation only shifts it from there.
 */
export class RowAnimator extends BaseItemAnimator {
  private rows: BaseDataProvider | null = null;
  private isChanging = false;
  private shown = new WeakMap<object, string>();
  private glides = new Map<object, Glide>();

  /** Call this before each render of the list, with its rows. */
  beginDraw(rows: BaseDataProvider): void {
    this.isChanging = this.rows !== null && this.rows !== rows && rows.hasStableIds();
    this.rows = rows;
  }

  endDraw(): void {
    this.isChanging = false;
  }

  override animateDidMount(_x: number, _y: number, row: object, index: number): void {
    this.showsAnother(row, index);
  }

  override animateWillUpdate(
    fromX: number,
    fromY: number,
    toX: number,
    toY: number,
    row: object,
    index: number,
  ): void {
    const isAnother = this.showsAnother(row, index);
    const unfinished = this.stop(row);
    const x = fromX - toX + unfinished.x;
    const y = fromY - toY + unfinished.y;
    if (!isAnother && (x !== 0 || y !== 0) && (this.isChanging || unfinished !== STILL)) {
      this.glide(row, x, y);
    }
  }

  override animateShift(
    fromX: number,
    fromY: number,
    toX: number,
    toY: number,
    row: object,
    index: number,
  ): boolean {
    this.animateWillUpdate(fromX, fromY, toX, toY, row, index);
    return false;
  }

  override animateWillUnmount(_x: number, _y: number, row: object): void {
    this.stop(row);
  }

  private showsAnother(row: object, index: number): boolean {
    const id = this.rows?.getStableId(index) ?? '';
    const isAnother = this.shown.get(row) !== id;
    this.shown.set(row, id);
    return isAnother;
  }

  private glide(row: object, x: number, y: number): void {
    const glide: Glide = { progress: new Animated.Value(1), x, y };
    this.glides.set(row, glide);
    shiftRow(row, x, y);
    glide.progress.addListener(({ value }) => {
      glide.x = x * value;
      glide.y = y * value;
      shiftRow(row, glide.x, glide.y);
    });
    Animated.timing(glide.progress, { toValue: 0, duration: DURATION, useNativeDriver: false }).start(
      ({ finished }) => finished && this.glides.delete(row),
    );
  }

  /** Ends the row's animation, and returns how far the row was from its position. */
  private stop(row: object): { x: number; y: number } {
    const glide = this.glides.get(row);
    if (!glide) {
      return STILL;
    }
    this.glides.delete(row);
    glide.progress.removeAllListeners();
    glide.progress.stopAnimation();
    shiftRow(row, 0, 0);
    return glide;
  }
}

const STILL = { x: 0, y: 0 };
