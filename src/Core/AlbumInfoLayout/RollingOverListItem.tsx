// A cell that flips over like a card when its page changes. Each face keeps its content during the flip, and
// only the visible face can be touched. If the page changes again during a flip, that flip ends at once.

import { type ReactNode, useEffectEvent, useLayoutEffect, useMemo, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FLIP_INTERVAL, flipCell, flipOrder } from './utils/flipping';

export enum RollingOverDirection {
  /** Rotates around the cell's horizontal axis. */
  Vertical = 0,
  Horizontal = 1,
}

interface RollingOverListItemProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Index of the cell on its page, row by row. */
  index: number;
  columnCount: number;
  rowCount: number;
  pageIndex: number;
  direction?: RollingOverDirection;
  /** Called with `index` when the cell has flipped. */
  onItemFinish?: (index: number) => void;
  /** Called when the last cell of a full page has flipped. */
  onPageFinish?: () => void;
  darkMode?: boolean;
}

interface Faces {
  front: ReactNode;
  back: ReactNode;
  page: number;
  /** True if the current page is on the back face. */
  isOnBack: boolean;
  isFlipping: boolean;
  /** True while the face with the current page is visible. */
  isSeen: boolean;
}

const FLIP_TIME = 300;

function follow(faces: Faces, content: ReactNode, page: number): Faces {
  if (page !== faces.page) {
    const isOnBack = !faces.isOnBack;
    const face = isOnBack ? { back: content } : { front: content };
    return { ...faces, ...face, page, isOnBack, isFlipping: true, isSeen: false };
  }
  const shown = faces.isOnBack ? faces.back : faces.front;
  if (faces.isFlipping || shown === content) {
    return faces;
  }
  return { ...faces, ...(faces.isOnBack ? { back: content } : { front: content }) };
}

export default function RollingOverListItem({
  children,
  style,
  index,
  columnCount,
  rowCount,
  pageIndex,
  direction = RollingOverDirection.Vertical,
  onItemFinish,
  onPageFinish,
}: RollingOverListItemProps) {
  const [flip] = useState(() => new Animated.Value(0));
  const [faces, setFaces] = useState<Faces>({
    front: children,
    back: children,
    page: pageIndex,
    isOnBack: false,
    isFlipping: false,
    isSeen: true,
  });
  const next = follow(faces, children, pageIndex);
  if (next !== faces) {
    setFaces(next);
  }

  const start = useEffectEvent(() => {
    const { isOnBack, isFlipping } = faces;
    if (!isFlipping) {
      return undefined;
    }
    let isReplaced = false;
    flip.setValue(isOnBack ? 0 : -0.5);
    const end = flipCell(flip, {
      to: isOnBack ? 0.5 : 0,
      delay: FLIP_INTERVAL * flipOrder(index, columnCount, rowCount),
      // A return to the first page means that the list was reloaded, so it is not animated.
      duration: pageIndex === 0 ? 0 : FLIP_TIME,
      onEdge: () => setFaces((previous) => ({ ...previous, isSeen: true })),
      onEnd: () => {
        if (!isReplaced) {
          finish();
        }
      },
    });
    return () => {
      isReplaced = true;
      end();
    };
  });
  const finish = useEffectEvent(() => {
    setFaces((previous) => ({ ...previous, isFlipping: false, isSeen: true }));
    onItemFinish?.(index);
    if (index === columnCount * rowCount - 1) {
      onPageFinish?.();
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: one flip for each page
  useLayoutEffect(() => start(), [pageIndex]);

  const [front, back] = useMemo(() => {
    const rotations = (outputRange: string[]) => {
      const angle = flip.interpolate({ inputRange: [-0.5, 0.5], outputRange });
      return direction === RollingOverDirection.Horizontal ? [{ rotateY: angle }] : [{ rotateX: angle }];
    };
    return [rotations(['-180deg', '180deg']), rotations(['0deg', '360deg'])];
  }, [flip, direction]);
  const isBackSeen = faces.isOnBack === faces.isSeen;
  return (
    <>
      <View style={[style, styles.sizing]} pointerEvents="none" aria-hidden>
        {children}
      </View>
      <Animated.View
        style={[style, styles.face, { transform: front }]}
        pointerEvents={isBackSeen ? 'none' : 'auto'}
        aria-hidden={isBackSeen}
      >
        {faces.front}
      </Animated.View>
      <Animated.View
        style={[style, styles.face, { transform: back }]}
        pointerEvents={isBackSeen ? 'auto' : 'none'}
        aria-hidden={!isBackSeen}
      >
        {faces.back}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  /** An invisible copy of the new content gives the cell its size, even while the old content is visible. */
  sizing: { opacity: 0 },
  face: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    backfaceVisibility: 'hidden',
  },
});
