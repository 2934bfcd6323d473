import { type ReactNode, useLayoutEffect, useRef } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js';
import useMergeRefs from 'react-native-web/dist/modules/useMergeRefs/index.js';
import View, { type ViewProps } from '../View';

type Props = ViewProps & { maskElement: ReactNode };

/** Returns the coloured boxes of the mask element, each as one layer of a CSS mask. */
function layersOf(mask: Element): string[] {
  const around = mask.getBoundingClientRect();
  const layers: string[] = [];
  for (const element of mask.querySelectorAll('*')) {
    const { backgroundColor, backgroundImage } = getComputedStyle(element);
    const image =
      backgroundImage === 'none' ? `linear-gradient(${backgroundColor},${backgroundColor})` : backgroundImage;
    const { left, top, width, height } = element.getBoundingClientRect();
    if (
      width > 0 &&
      height > 0 &&
      !(backgroundImage === 'none' && /, 0\)$|transparent/.test(backgroundColor))
    ) {
      layers.push(
        `${image} ${left - around.left}px ${top - around.top}px / ${width}px ${height}px no-repeat`,
      );
    }
  }
  return layers;
}

/** Shows its children through the colours and gradients of the mask. Other shapes have no effect. */
export default function MaskedView({ children, maskElement, ref, ...rest }: Props): ReactNode {
  const element = useRef<HTMLElement | null>(null);
  const mask = useRef<HTMLElement | null>(null);
  const apply = useRef(() => {
    if (element.current && mask.current) {
      element.current.style.mask = layersOf(mask.current).join(',');
    }
  }).current;
  const isNew = useRef(true);
  useLayoutEffect(() => {
    // The observer calls first right after a layout, when measuring is cheap.
    if (!isNew.current) {
      apply();
    }
    isNew.current = false;
  });
  useLayoutEffect(() => {
    const sizes = new ResizeObserver(apply);
    if (mask.current) {
      sizes.observe(mask.current);
    }
    return () => sizes.disconnect();
  }, [apply]);
  return (
    <View {...rest} ref={useMergeRefs(element, ref)}>
      <View ref={mask as ViewProps['ref']} style={styles.mask}>
        {maskElement}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  mask: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    pointerEvents: 'none',
    visibility: 'hidden',
  },
});
