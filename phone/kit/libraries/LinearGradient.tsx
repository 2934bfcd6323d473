/*
 * Draws a gradient as the CSS background of a view and passes on the other view properties. A
 * slanted gradient renders twice: first for an assumed square, then with the size that the layout
 * event reports.
 */
import { type ReactNode, useRef, useState } from 'react';
import View, { type ViewProps } from '../View';
import { cssGradient, type Gradient } from './gradient';

type Props = ViewProps & Gradient;

/** The gradient is the background of the view itself, so that round corners cut it off. */
export function LinearGradient(props: Props): ReactNode {
  const { colors, end, locations, onLayout, start, style, ...rest } = props;
  const [size, setSize] = useState<{ width: number; height: number }>();
  // A horizontal or vertical gradient gives the same CSS at any size, so it skips measuring and
  // the extra render.
  const isSlanted = start != null && end != null && start.x !== end.x && start.y !== end.y;
  const report = useRef(onLayout);
  report.current = onLayout;
  // Created once, so the handler stays the same between renders. It reaches the latest `onLayout`
  // through `report`.
  const measure = useRef<ViewProps['onLayout']>((event) => {
    const { width, height } = event.nativeEvent.layout;
    setSize({ width, height });
    report.current?.(event);
  });
  const image = cssGradient({ colors, end, locations, start }, size?.width || 1, size?.height || 1);
  return (
    <View
      {...rest}
      onLayout={isSlanted ? measure.current : onLayout}
      style={[style, { backgroundImage: image }]}
    />
  );
}

export default LinearGradient;
