import type { ReactNode, Ref } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';

interface FrameProps {
  ref?: Ref<View>;
  onLayout?: (event: LayoutChangeEvent) => void;
}

interface RowPlace {
  x: number;
  y: number;
  width: number;
  height: number;
  isHorizontal?: boolean;
  /** Only the size across the list is certain, the other is measured. */
  forceNonDeterministicRendering?: boolean;
}

/** Places one row. The library's own frames differ between phone and browser, where they also cut off what reaches out. */
export function renderRowFrame(
  { ref, onLayout }: FrameProps,
  row: RowPlace,
  children?: ReactNode,
): ReactNode {
  const { x, y, width, height, isHorizontal, forceNonDeterministicRendering } = row;
  const size = forceNonDeterministicRendering ? (isHorizontal ? { height } : { width }) : { width, height };
  return (
    <View ref={ref} onLayout={onLayout} style={{ position: 'absolute', left: x, top: y, ...size }}>
      {children}
    </View>
  );
}
