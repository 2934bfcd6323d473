import { Animated, type View } from 'react-native';
import { type BaseDataProvider, BaseItemAnimator } from 'recyclerlistview';

/** Milliseconds. */
const DURATION = 200;

interface RowAnimation {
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
  private shownIds = new WeakMap<object, string>();
  private animations = new Map<object, RowAnimation>();

  /** Call this before each render of the list, with its rows. */
  beginRender(rows: BaseDataProvider): void {
    this.isChanging = this.rows !== null && this.rows !== rows && rows.hasStableIds();
    this.rows = rows;
  }

  endRender(): void {
    this.isChanging = false;
  }

  override animateDidMount(_x: number, _y: number, row: object, index: number): void {
    this.updateShownId(row, index);
  }

  override animateWillUpdate(
    fromX: number,
    fromY: number,
    toX: number,
    toY: number,
    row: object,
    index: number,
  ): void {
    const isReused = this.updateShownId(row, index);
    const unfinished = this.stop(row);
    const x = fromX - toX + unfinished.x;
    const y = fromY - toY + unfinished.y;
    if (!isReused && (x !== 0 || y !== 0) && (this.isChanging || unfinished !== NO_DISTANCE)) {
      this.animate(row, x, y);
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

  private updateShownId(row: object, index: number): boolean {
    const id = this.rows?.getStableId(index) ?? '';
    const isReused = this.shownIds.get(row) !== id;
    this.shownIds.set(row, id);
    return isReused;
  }

  private animate(row: object, x: number, y: number): void {
    const animation: RowAnimation = { progress: new Animated.Value(1), x, y };
    this.animations.set(row, animation);
    shiftRow(row, x, y);
    animation.progress.addListener(({ value }) => {
      animation.x = x * value;
      animation.y = y * value;
      shiftRow(row, animation.x, animation.y);
    });
    Animated.timing(animation.progress, { toValue: 0, duration: DURATION, useNativeDriver: false }).start(
      ({ finished }) => finished && this.animations.delete(row),
    );
  }

  /** Ends the row's animation, and returns how far the row was from its position. */
  private stop(row: object): { x: number; y: number } {
    const animation = this.animations.get(row);
    if (!animation) {
      return NO_DISTANCE;
    }
    this.animations.delete(row);
    animation.progress.removeAllListeners();
    animation.progress.stopAnimation();
    shiftRow(row, 0, 0);
    return animation;
  }
}

const NO_DISTANCE = { x: 0, y: 0 };
