// List whose rows can be reordered by dragging their handles. All rows have the same height.
//
// - `data` is only read on mount. The list keeps its own order, and reports it after each drag.
// - All y values are measured from the top of the list's container.
// - Rows are compared by identity, and the floating row is moved by an animated value. So a drag renders only
//   the rows that change places.

import { createRef, PureComponent, type ReactNode } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  PanResponder,
  Platform,
  type StyleProp,
  StyleSheet,
  Vibration,
  View,
  type ViewStyle,
} from 'react-native';
import { type BaseLayoutProvider, DataProvider } from 'recyclerlistview';
import LKRecyclerListView, { type RecyclerListHandle } from 'src/Common/components/LKRecyclerListView';
import DnDRow from './DnDRow';
import { logInfo } from './log';
import { moveEntry } from './order';

enum DragState {
  IDLE,
  /** A handle is pressed. The hold timer is running or has been cancelled. */
  DRAGGING_CONFIRMING,
  DRAGGING,
}

interface Props<Entry> {
  data: readonly Entry[];
  rowHeight: number;
  layoutProvider: BaseLayoutProvider;
  /**
   * Called with an empty entry for the gap at the dragged row's place, and with type and index -1 for the
   * floating row.
   */
  rowRenderer(type: string | number, entry: Partial<Entry>, index: number): ReactNode;
  insetTop: number;
  insetBottom: number;
  onDataChanged?(entries: Entry[]): void;
  onScroll(event: NativeSyntheticEvent<NativeScrollEvent>): void;
  darkMode: boolean;
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
}

interface State {
  dataProvider: DataProvider;
  dragState: DragState;
  floatingRow?: ReactNode;
}

const HOLD_TIME = 150;
/** Points that the finger may move before the drag begins. */
const HOLD_TOLERANCE = 5;
/** Speed of the auto-scroll, in points per frame. */
const SCROLL_STEP = 20;
const PLACEHOLDER = {};

export default class DnDRecyclerListView<Entry extends object> extends PureComponent<Props<Entry>, State> {
  /** The current order. The state gets it with the next render. */
  private entries = [...this.props.data];
  /** Index of the dragged entry, or of the last one dragged. -1 until the first drag. */
  private currIdx = -1;
  private isDragging = false;
  private dragStartY = -1;
  /** Centre of the floating row. */
  private floatingY = 0;
  private scrollOffset = 0;
  private flatListHeight = -1;
  private topOffset = 0;
  private dragConfirmTimer?: ReturnType<typeof setTimeout>;
  /** Animation frame of the auto-scroll. */
  private scrollFrame?: number;
  private readonly offY = new Animated.Value(0);
  private readonly list = createRef<RecyclerListHandle>();
  private readonly container = createRef<View>();

  state: State = {
    dataProvider: new DataProvider((one, other) => one !== other).cloneWithRows(this.entries),
    dragState: DragState.IDLE,
  };

  private readonly responder = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: (event) => this.hold(this.yOf(event)),
    onPanResponderMove: (event) => this.move(this.yOf(event)),
    onPanResponderRelease: () => this.reset(),
    onPanResponderTerminate: () => this.reset(),
  });

  componentWillUnmount(): void {
    clearTimeout(this.dragConfirmTimer);
    this.stopScrolling();
  }

  private yOf({ nativeEvent }: GestureResponderEvent): number {
    return nativeEvent.pageY - this.topOffset;
  }

  private yToIndex(y: number): number {
    const index = Math.floor((y + this.scrollOffset - this.props.insetTop) / this.props.rowHeight);
    return Math.min(this.entries.length - 1, Math.max(0, index));
  }

  private hold(y: number): void {
    this.dragStartY = y;
    this.dragConfirmTimer = setTimeout(() => this.start(y), HOLD_TIME);
    this.setState({ dragState: DragState.DRAGGING_CONFIRMING });
  }

  private start(y: number): void {
    this.isDragging = true;
    this.currIdx = this.yToIndex(y);
    this.moveFloatingRow(y);
    Vibration.vibrate(50);
    const floatingRow = <DnDRow>{this.props.rowRenderer(-1, this.entries[this.currIdx], -1)}</DnDRow>;
    this.setState({ dragState: DragState.DRAGGING, floatingRow });
    this.showRows();
  }

  private move(y: number): void {
    if (!this.isDragging) {
      if (Math.abs(this.dragStartY - y) > HOLD_TOLERANCE) {
        clearTimeout(this.dragConfirmTimer);
      }
      return;
    }
    const half = this.props.rowHeight / 2;
    const top = half + (Platform.OS === 'android' ? this.props.insetTop : 0);
    const bottom = this.flatListHeight - half;
    const clamped = Math.min(bottom, Math.max(y, top));
    this.moveFloatingRow(clamped);
    const isNearBottom = y + half > bottom;
    if (!isNearBottom && y >= top + half) {
      this.stopScrolling();
    } else if (this.scrollFrame === undefined) {
      this.moveList(isNearBottom ? SCROLL_STEP : -SCROLL_STEP);
    }
    this.updateOrder();
  }

  private moveFloatingRow(y: number): void {
    this.floatingY = y;
    this.offY.setValue(y);
  }

  private updateOrder(): void {
    const target = this.yToIndex(this.floatingY);
    if (target !== this.currIdx) {
      this.entries = moveEntry(this.entries, this.currIdx, target);
      this.currIdx = target;
      this.showRows();
    }
  }

  private moveList(step: number): void {
    const { insetTop, insetBottom, rowHeight } = this.props;
    const end = insetTop + this.entries.length * rowHeight + insetBottom - this.flatListHeight;
    this.list.current?.scrollToOffset(0, Math.max(0, Math.min(end, this.scrollOffset + step)), false);
    this.scrollFrame = requestAnimationFrame(() => this.moveList(step));
  }

  private stopScrolling(): void {
    if (this.scrollFrame !== undefined) {
      cancelAnimationFrame(this.scrollFrame);
      this.scrollFrame = undefined;
    }
  }

  private reset(): void {
    clearTimeout(this.dragConfirmTimer);
    this.stopScrolling();
    if (this.isDragging) {
      // The list may have scrolled since the last move of the finger.
      this.updateOrder();
    }
    this.isDragging = false;
    this.setState({ dragState: DragState.IDLE, floatingRow: undefined });
    if (this.currIdx < 0) {
      return;
    }
    logInfo(`reset currIdx=${this.currIdx} draggingIdx=${this.currIdx}`);
    this.entries = this.entries.map((entry, index) => (index === this.currIdx ? { ...entry } : entry));
    this.showRows();
    this.props.onDataChanged?.(this.entries);
  }

  private showRows(): void {
    const rows = this.entries.map((entry, index) =>
      this.isDragging && index === this.currIdx ? PLACEHOLDER : entry,
    );
    this.setState(({ dataProvider }) => ({ dataProvider: dataProvider.cloneWithRows(rows) }));
  }

  private readonly rowRenderer = (type: string | number, entry: Partial<Entry>, index: number) => (
    <DnDRow handlers={this.responder.panHandlers}>{this.props.rowRenderer(type, entry, index)}</DnDRow>
  );

  private readonly onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    this.flatListHeight = nativeEvent.layout.height;
    if (Platform.OS !== 'android') {
      this.container.current?.measureInWindow((_x, y) => {
        this.topOffset = y;
      });
    }
  };

  private readonly onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.scrollOffset = event.nativeEvent.contentOffset.y;
    this.props.onScroll(event);
  };

  render(): ReactNode {
    const { rowHeight, darkMode, width, height } = this.props;
    const { dataProvider, dragState, floatingRow } = this.state;
    const place = { top: -rowHeight / 2, height: rowHeight, transform: [{ translateY: this.offY }] };
    return (
      <View style={[styles.whole, this.props.style]}>
        {dragState === DragState.DRAGGING && (
          <Animated.View style={[styles.floating, place]} testID="ViewID_FloatingRow">
            {floatingRow}
          </Animated.View>
        )}
        <View ref={this.container} style={styles.whole} onLayout={this.onLayout}>
          <LKRecyclerListView
            ref={this.list}
            style={styles.whole}
            dataProvider={dataProvider}
            layoutProvider={this.props.layoutProvider}
            layoutSize={{ width, height }}
            rowRenderer={this.rowRenderer}
            extendedState={{ darkMode, width, height }}
            spaceBefore={this.props.insetTop}
            spaceAfter={this.props.insetBottom}
            scrollEnabled={dragState === DragState.IDLE}
            disableScrollViewPanResponder
            showsVerticalScrollIndicator={false}
            onScroll={this.onScroll}
          />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  floating: { position: 'absolute', left: 0, right: 0, zIndex: 99, pointerEvents: 'none' },
});
