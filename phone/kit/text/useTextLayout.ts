/*
 * Reads the drawn lines of a text element and passes them to the listener if their serialized form
 * differs from the last report. Changes of size, content and fonts all lead to this one check.
 */
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { type Line, readLines } from './laidOutText';

type Listener = (event: { nativeEvent: { lines: Line[]; target: Element } }) => void;

/** Reports the lines of a text after its layout, and again whenever they change. */
export default function useTextLayout(
  element: RefObject<Element | null>,
  _elementType: string,
  onTextLayout: Listener | undefined,
  numberOfLines?: number | null,
): void {
  // Holds the latest listener, so that a new function on a render does not restart the observers.
  const listener = useRef(onTextLayout);
  const listening = onTextLayout != null;
  useLayoutEffect(() => {
    listener.current = onTextLayout;
  });
  useLayoutEffect(() => {
    const node = element.current;
    if (!listening || !node) {
      return;
    }
    let known = '';
    const report = () => {
      // A text that is not displayed has no boxes, so its last report stands.
      if (node.getClientRects().length === 0) {
        return;
      }
      // Both 0 and null mean no limit.
      const lines = readLines(node, numberOfLines || undefined);
      const written = JSON.stringify(lines);
      if (written !== known) {
        known = written;
        listener.current?.({ nativeEvent: { lines, target: node } });
      }
    };
    // Observing also calls back once at the start, which gives the first report.
    const sizes = new ResizeObserver(report);
    const words = new MutationObserver(report);
    sizes.observe(node);
    words.observe(node, { childList: true, characterData: true, subtree: true });
    document.fonts.addEventListener('loadingdone', report);
    return () => {
      sizes.disconnect();
      words.disconnect();
      document.fonts.removeEventListener('loadingdone', report);
    };
  }, [element, listening, numberOfLines]);
}
