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
  /** The row's length is measured after it has rendered. Only its size across the list is known. */
  forceNonDeterministicRendering?: boolean;
}

/** Positions one row. It replaces the library's own row view, which clips its content in a browser. */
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
