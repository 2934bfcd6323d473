import { useMemo } from 'react';
import { Animated, StyleSheet } from 'react-native';
import OVBlurHashImageView from 'src/Common/components/BlurhashImageView/OVBlurHashImageView';
import type { AnimatedViewStyle } from './Placeholder';

interface BlurHashBackgroundViewProps {
  style?: AnimatedViewStyle;
  blurhash?: string;
  /** Size in points of the area to fill. */
  width: number;
  height: number;
  /** Contrast of the preview. */
  punch?: number;
  /** Shown without a `blurhash`. */
  defaultBackgroundColor?: string;
}

/** An area filled with the blurred preview of a picture. */
export default function BlurHashBackgroundView(props: BlurHashBackgroundViewProps) {
  const { style, blurhash, width, height, punch = 1, defaultBackgroundColor } = props;
  const side = Math.max(width, height);
  // The preview has no detail, so it is decoded at a hundredth of the size and scaled up.
  const data = useMemo(
    () => (blurhash ? { blurhash, width: side / 100, height: side / 100, punch } : undefined),
    [blurhash, side, punch],
  );
  if (!data) {
    return <Animated.View style={[style, { backgroundColor: defaultBackgroundColor }]} />;
  }
  return (
    <Animated.View style={[style, styles.centred]}>
      <OVBlurHashImageView style={{ width: side, height: side }} data={data} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
