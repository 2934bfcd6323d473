// A cell that turns over like a card when its page changes. Each of its faces keeps its content while the cell turns, and
// only the face that is seen takes touches. A page that comes while the cell still turns ends that turn at once.

import { type ReactNode, useEffectEvent, useLayoutEffect, useMemo, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TURN_INTERVAL, turnCell, turnOrder } from './utils/turning';

export enum RollingOverDirection {
  /** About the cell's horizontal axis. */
  Vertical = 0,
  Horizontal = 1,
}

interface RollingOverListItemProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Index of the cell on its page, counted along the rows. */
  index: number;
  columnCount: number;
  rowCount: number;
  pageIndex: number;
  direction?: RollingOverDirection;
  /** Called with `index` when the cell has turned. */
  onItemFinish?: (index: number) => void;
  /** Called when the last cell of a whole page has turned. */
  onPageFinish?: () => void;
  darkMode?: boolean;
}

interface Faces {
  front: ReactNode;
  back: ReactNode;
  page: number;
  /** The current page is on the back face. */
  isOnBack: boolean;
  isTurning: boolean;
  /** The face with the current page is visible. */
  isSeen: boolean;
}

const TURN_TIME = 300;

function follow(faces: Faces, content: ReactNode, page: number): Faces {
  if (page !== faces.page) {
    const isOnBack = !faces.isOnBack;
    const face = isOnBack ? { back: content } : { front: content };
    return { ...faces, ...face, page, isOnBack, isTurning: true, isSeen: false };
  }
  const shown = faces.isOnBack ? faces.back : faces.front;
  if (faces.isTurning || shown === content) {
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
  const [turn] = useState(() => new Animated.Value(0));
  const [faces, setFaces] = useState<Faces>({
    front: children,
    back: children,
    page: pageIndex,
    isOnBack: false,
    isTurning: false,
    isSeen: true,
  });
  const next = follow(faces, children, pageIndex);
  if (next !== faces) {
    setFaces(next);
  }

  const start = useEffectEvent(() => {
    const { isOnBack, isTurning } = faces;
    if (!isTurning) {
      return undefined;
    }
    let isOvertaken = false;
    turn.setValue(isOnBack ? 0 : -0.5);
    const end = turnCell(turn, {
      to: isOnBack ? 0.5 : 0,
      delay: TURN_INTERVAL * turnOrder(index, columnCount, rowCount),
      // A return to the first page means that the list was reloaded, so it is not animated.
      duration: pageIndex === 0 ? 0 : TURN_TIME,
      onEdge: () => setFaces((turning) => ({ ...turning, isSeen: true })),
      onEnd: () => {
        if (!isOvertaken) {
          finish();
        }
      },
    });
    return () => {
      isOvertaken = true;
      end();
    };
  });
  const finish = useEffectEvent(() => {
    setFaces((turned) => ({ ...turned, isTurning: false, isSeen: true }));
    onItemFinish?.(index);
    if (index === columnCount * rowCount - 1) {
      onPageFinish?.();
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page is one turn
  useLayoutEffect(() => start(), [pageIndex]);

  const [front, back] = useMemo(() => {
    const turned = (outputRange: string[]) => {
      const angle = turn.interpolate({ inputRange: [-0.5, 0.5], outputRange });
      return direction === RollingOverDirection.Horizontal ? [{ rotateY: angle }] : [{ rotateX: angle }];
    };
    return [turned(['-180deg', '180deg']), turned(['0deg', '360deg'])];
  }, [turn, direction]);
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
  /** The new content gives the cell its size, also while the old one is still seen. */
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
