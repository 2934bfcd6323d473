// The native part of the pager, for a browser.

import { Children, type ReactNode, useLayoutEffect, useRef } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js';
import useMergeRefs from 'react-native-web/dist/modules/useMergeRefs/index.js';
import View, { type ViewProps } from '../View';
import { Pager, type PagerSettings } from './Pager';

type Props = ViewProps & PagerSettings & { initialPage?: number };

/**
 * Commands receive only the element, so this leads from it to its pager. The weak keys let removed
 * elements be collected.
 */
const pagers = new WeakMap<Element, Pager>();

const commands = {
  // Without a pager for the element, the commands do nothing.
  setPage: (view: Element, page: number) => pagers.get(view)?.show(page, true),
  setPageWithoutAnimation: (view: Element, page: number) => pagers.get(view)?.show(page, false),
  setScrollEnabledImperatively(view: Element, scrollEnabled: boolean) {
    const pager = pagers.get(view);
    if (pager) {
      // Both steps are needed: the setting stops the mouse, and the overflow stops swipes by
      // finger. The settings are copied because the component's ref holds the same object.
      pager.settings = { ...pager.settings, scrollEnabled };
      (view as HTMLElement).style.overflowX = scrollEnabled ? 'auto' : 'hidden';
    }
  },
};

// React Native's Babel preset reserves declarations named `Commands` for generated code.
export { commands as Commands };

export default function PagerView(props: Props): ReactNode {
  const {
    children,
    initialPage = 0,
    onPageScroll,
    onPageScrollStateChanged,
    onPageSelected,
    ref,
    style,
    ...rest
  } = props;
  const { scrollEnabled = true } = props;
  const element = useRef<HTMLElement | null>(null);
  // Only the first render's value counts. A later change of `initialPage` neither moves nor
  // recreates the pager.
  const first = useRef(initialPage).current;

  const settings = useRef<PagerSettings>({});
  settings.current = { onPageScroll, onPageScrollStateChanged, onPageSelected, scrollEnabled };
  // Runs before the browser paints, so the initial page shows without a jump. The settings must be
  // in place before `start`, which calls `onPageSelected`. The function it returns cleans up on
  // unmount.
  useLayoutEffect(() => {
    const node = element.current;
    if (!node) {
      return;
    }
    const pager = new Pager(node, first);
    pager.settings = settings.current;
    pagers.set(node, pager);
    return pager.start();
  }, [first]);
  // Runs after each render, without a dependency list, to hand over new callbacks and to notice
  // removed pages. It must come after the effect above, which registers the pager.
  useLayoutEffect(() => {
    const pager = element.current && pagers.get(element.current);
    if (pager) {
      pager.settings = settings.current;
      pager.keepWithinPages();
    }
  });

  return (
    <View
      {...rest}
      onMoveShouldSetResponderCapture={undefined}
      ref={useMergeRefs(element, ref)}
      style={[styles.pager, !scrollEnabled && styles.locked, style]}
    >
      {Children.map(children, (page) => (
        <View style={styles.page}>{page}</View>
      ))}
    </View>
  );
}

/**
 * Each page must fill the width, because `Pager` calculates offsets as page number times width.
 * `scrollSnapStop` keeps a fast swipe from passing over a page.
 */
const styles = StyleSheet.create({
  pager: {
    flexDirection: 'row',
    overflowX: 'auto',
    overflowY: 'hidden',
    overscrollBehaviorX: 'contain',
    scrollSnapType: 'x mandatory',
    scrollbarWidth: 'none',
  },
  locked: { overflowX: 'hidden' },
  page: {
    width: '100%',
    height: '100%',
    overflow: 'hidden',
    scrollSnapAlign: 'start',
    scrollSnapStop: 'always',
  },
});
