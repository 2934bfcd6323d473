// One line of text that is cut in the middle or at the start if it is too long. Browsers only cut the end.

import { type ComponentProps, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import OriginalText from 'react-native-web/dist/exports/Text/index.js';
import useMergeRefs from 'react-native-web/dist/modules/useMergeRefs/index.js';
import { cutText, textOf } from './cutText';
import { betweenCharacters, firstIndexWhere, readLaidOutText } from './laidOutText';

const ELLIPSIS = '…';

interface Gap {
  of: string;
  from: number;
  to: number;
}

let canvas: CanvasRenderingContext2D | null | undefined;

function widthOfEllipsis(element: Element): number {
  canvas ??= document.createElement('canvas').getContext('2d');
  if (!canvas) {
    return 0;
  }
  canvas.font = getComputedStyle(element).font;
  return canvas.measureText(ELLIPSIS).width;
}

/** Returns which characters of the displayed text must be removed so that the rest fits. */
function findGap(element: Element, of: string, mode: 'head' | 'middle'): Gap {
  const { text, box } = readLaidOutText(element);
  const whole = { of, from: 0, to: 0 };
  // A child component that renders its own text cannot be cut here. The browser cuts its end instead.
  if (text !== of || text === '') {
    return whole;
  }
  const style = getComputedStyle(element);
  const available =
    element.clientWidth - Number.parseFloat(style.paddingLeft) - Number.parseFloat(style.paddingRight);
  const start = box(0).left;
  const end = box(text.length - 1).right;
  if (end - start <= available + 0.5) {
    return whole;
  }
  const left = available - widthOfEllipsis(element);
  const from =
    mode === 'head'
      ? 0
      : betweenCharacters(
          text,
          firstIndexWhere(0, text.length, (at) => box(at).right - start > left / 2),
        );
  const taken = from > 0 ? box(from - 1).right - start : 0;
  const to = firstIndexWhere(from, text.length, (at) => end - box(at).left <= left - taken);
  return { of, from, to: betweenCharacters(text, to) < to ? to + 1 : to };
}

export default function ShortenedText(props: ComponentProps<typeof OriginalText>): ReactNode {
  const { children, ellipsizeMode, ref, ...rest } = props;
  const element = useRef<HTMLElement | null>(null);
  const [gap, setGap] = useState<Gap>();
  const text = textOf(children);
  const isCut = gap?.of === text;

  // The cut line is only as wide as its text, so the parent tells how much room there is. The observer also
  // calls once at the start: after the layout, when measuring is cheap, and before the paint.
  useLayoutEffect(() => {
    const line = element.current;
    const around = line?.parentElement;
    if (!around) {
      return;
    }
    let width: number | undefined;
    const measure = () => {
      flushSync(() => setGap(undefined));
      const found = findGap(line, text, ellipsizeMode === 'head' ? 'head' : 'middle');
      if (found.to > found.from) {
        flushSync(() => setGap(found));
      }
    };
    const sizes = new ResizeObserver(() => {
      if (around.clientWidth !== width) {
        width = around.clientWidth;
        measure();
      }
    });
    sizes.observe(around);
    document.fonts.addEventListener('loadingdone', measure);
    return () => {
      sizes.disconnect();
      document.fonts.removeEventListener('loadingdone', measure);
    };
  }, [text, ellipsizeMode]);

  const shown = isCut ? cutText(children, gap.from, gap.to, ELLIPSIS) : children;
  return (
    <OriginalText {...rest} ref={useMergeRefs(element, ref)}>
      {shown}
    </OriginalText>
  );
}
