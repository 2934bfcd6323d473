import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import { useLatestRef } from 'src/Common/useLatestRef';
import {
  draggedOffset,
  THUMB_HEIGHT,
  type Track,
  thumbInterpolation,
  thumbPosition,
  withinList,
} from './thumb';

/** Width in points of the scroll bar's area at the right edge, and of the space beside it. */
export const ScrollBarTotalWidth = 24;
export const ScrollBarMarginLeft = 8;

export interface CustomScrollBarHandle {
  /** Call this with every scroll offset of the list. A drag of the thumb starts from the last one. */
  updatePrevContentOffsetY: (offset: number) => void;
}

interface CustomScrollBarWrapperProps extends Track {
  /** The list's scroll offset. Only this moves the thumb. */
  scrollOffsetY: Animated.Value;
  canShowScrollBar?: boolean;
  darkMode?: boolean;
  /** Called while the thumb is dragged. The parent must scroll the list to this offset. */
  updateCurOffsetY: (offset: number) => void;
  ref?: Ref<CustomScrollBarHandle>;
  /** The list that the scroll bar belongs to. */
  children?: ReactNode;
}

/** A draggable scroll bar beside a long list. */
export default function CustomScrollBarWrapper(props: CustomScrollBarWrapperProps) {
  const { contentSizeHeight, height, scrollOffsetY, canShowScrollBar, darkMode, children, ref } = props;
  const latest = useLatestRef(props);
  const lastOffset = useRef(0);
  useImperativeHandle(
    ref,
    () => ({
      updatePrevContentOffsetY: (offset) => {
        lastOffset.current = withinList(latest.current, offset);
      },
    }),
    [],
  );

  const [responder] = useState(() => {
    let from = 0;
    return PanResponder.create({
      onMoveShouldSetPanResponder: () => true,
      onPanResponderGrant: () => {
        from = thumbPosition(latest.current, lastOffset.current);
      },
      onPanResponderMove: (_, { dy }) =>
        latest.current.updateCurOffsetY(draggedOffset(latest.current, from, dy)),
    });
  });

  return (
    <View style={styles.page}>
      {children}
      {canShowScrollBar && contentSizeHeight > height && (
        <View style={styles.bar} pointerEvents="box-none">
          <Animated.View
            {...responder.panHandlers}
            style={[
              styles.thumb,
              {
                top: props.insetTop,
                transform: [{ translateY: scrollOffsetY.interpolate(thumbInterpolation(props)) }],
              },
            ]}
          >
            <LKImage
              source={
                darkMode
                  ? require('assets/icon_scroll_thumb_dark.png')
                  : require('assets/icon_scroll_thumb.png')
              }
              imageKey="CustomScrollBar_thumb"
              style={styles.picture}
            />
          </Animated.View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { position: 'absolute', top: 0, bottom: 0, right: 0, width: ScrollBarTotalWidth, zIndex: 20 },
  thumb: { position: 'absolute', left: 0, width: ScrollBarTotalWidth, height: THUMB_HEIGHT, zIndex: 3 },
  picture: { width: 16, height: THUMB_HEIGHT },
});
