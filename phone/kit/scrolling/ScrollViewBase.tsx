import { type ComponentProps, type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native-web';
import useMergeRefs from 'react-native-web/dist/modules/useMergeRefs/index.js';
import View from '../View';
import { Scroller } from './Scroller';
import type { ScrollSettings } from './ScrollReports';

type Props = Omit<ComponentProps<typeof View>, 'onScroll'> &
  Partial<ScrollSettings> & {
    contentOffset?: { x?: number; y?: number };
    sideways?: boolean | null;
  };

const scrolls = {
  x: { overflowX: 'auto', overflowY: 'hidden' },
  y: { overflowX: 'hidden', overflowY: 'auto' },
} as const;

/** The scrolling element inside every scroll view and list. */
export default function ScrollViewBase(props: Props): ReactNode {
  const {
    bounces,
    contentOffset,
    onMomentumScrollBegin,
    onMomentumScrollEnd,
    onScroll,
    onScrollBeginDrag,
    onScrollEndDrag,
    ref,
    scrollEnabled = true,
    scrollEventThrottle = 16,
    sideways,
    snapToInterval,
    style,
    ...rest
  } = props;
  const element = useRef<HTMLElement | null>(null);
  const scroller = useRef<Scroller | null>(null);

  useLayoutEffect(() => {
    if (element.current) {
      scroller.current = new Scroller(element.current);
      return scroller.current.start();
    }
  }, []);
  useLayoutEffect(() => {
    if (scroller.current) {
      scroller.current.axis = sideways ? 'x' : 'y';
      scroller.current.settings = {
        bounces,
        onMomentumScrollBegin,
        onMomentumScrollEnd,
        onScroll,
        onScrollBeginDrag,
        onScrollEndDrag,
        scrollEnabled,
        scrollEventThrottle,
        snapToInterval,
      };
    }
  });

  const x = contentOffset?.x ?? 0;
  const y = contentOffset?.y ?? 0;
  useLayoutEffect(() => {
    if (x !== 0 || y !== 0) {
      element.current?.scrollTo(x, y);
    }
  }, [x, y]);

  return (
    <View
      {...rest}
      ref={useMergeRefs(element, ref)}
      style={[
        style,
        // At its end, a vertical list lets the list around it scroll on, as on iOS.
        sideways && { overscrollBehaviorX: 'contain' },
        // On a phone, a list with visible overflow can still be scrolled.
        (StyleSheet.flatten(style) as { overflow?: string } | undefined)?.overflow === 'visible' &&
          scrolls[sideways ? 'x' : 'y'],
        // The browser would scroll past the snapping points, so `gestures.ts` handles horizontal drags.
        sideways && Boolean(snapToInterval) && { touchAction: 'pan-y' },
        !scrollEnabled && { overflowX: 'hidden', overflowY: 'hidden' },
        // On a phone, a scroll bar takes no room from the content.
        { scrollbarWidth: 'none' },
      ]}
    />
  );
}
