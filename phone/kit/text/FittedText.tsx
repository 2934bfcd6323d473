import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js';
import OriginalText from 'react-native-web/dist/exports/Text/index.js';
import useMergeRefs from 'react-native-web/dist/modules/useMergeRefs/index.js';

type Props = Parameters<typeof OriginalText>[0] & { minimumFontScale?: number };

/** Implements `adjustsFontSizeToFit`: one line whose font shrinks until it fits. Needs a `fontSize`. */
export default function FittedText({ minimumFontScale = 0.3, ref, ...props }: Props): ReactNode {
  const element = useRef<HTMLElement | null>(null);
  // An object, because each new one triggers a measurement, even if the scale stays 1.
  const [fit, setFit] = useState({ scale: 1 });
  const { fontSize } = StyleSheet.flatten(props.style) ?? {};

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new text or size is measured at full size.
  useLayoutEffect(() => {
    const observer = new ResizeObserver(() => setFit({ scale: 1 }));
    if (element.current?.parentElement) {
      observer.observe(element.current.parentElement);
    }
    return () => observer.disconnect();
  }, [props.children, fontSize]);

  useLayoutEffect(() => {
    const { clientWidth = 0, scrollWidth = 0 } = element.current ?? {};
    if (clientWidth > 0 && scrollWidth > clientWidth && fit.scale === 1) {
      setFit({ scale: Math.max(minimumFontScale, (clientWidth - 1) / scrollWidth) });
    }
  }, [fit, minimumFontScale]);

  const shrunk = fit.scale < 1 && typeof fontSize === 'number' && { fontSize: fontSize * fit.scale };
  return (
    <OriginalText
      {...props}
      ref={useMergeRefs<unknown>(element, ref as never)}
      style={[props.style, shrunk]}
    />
  );
}
