// Pull to refresh. On iOS the control is inside the list and moves its content down; on Android it is around
// the list and slides over it. It requests one refresh after each pull, or when the screen itself sets its
// refreshing state.

import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import type { OVPullRefreshControlProps } from 'src/Common/components/NativeView/OVPullRefreshControl';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import type { PullDetail } from '../kit/scrolling/Overscroll';
import { type Scroller, scrollerOf } from '../kit/scrolling/Scroller';
import { smallShadow } from './Cover';
import { Spinner } from './Spinner';
import { useTheme } from './theme';

/** Milliseconds within which a screen must set its refreshing state after a pull. */
const REFRESH_TIMEOUT = 1000;
/**
 * Side of the spinner's box. Half of it is subtracted when placing the box, so offsets refer to
 * the box's middle.
 */
const SIZE = 36;

/**
 * Walks up from the parent to the nearest element that has a scroller, and returns null if there
 * is none.
 */
function listAround(element: Element | null): HTMLElement | null {
  let step = element?.parentElement ?? null;
  while (step && !scrollerOf(step)) {
    step = step.parentElement;
  }
  return step;
}

export function RefreshControl(props: OVPullRefreshControlProps & { children?: ReactNode }) {
  const {
    children,
    forceWidthValue,
    insetTop = 0,
    isWrapper,
    refreshing,
    targetRefreshOffset: target = 64,
    topOffset = target / 2,
  } = props;
  const place = useRef<HTMLDivElement>(null);
  const latestOnRefresh = useRef(props.onRefresh);
  // Renewed in each render, so that the listener and the effects below call the newest callback
  // without depending on it.
  latestOnRefresh.current = props.onRefresh;
  const [pulled, setPulled] = useState(false);
  const wasRefreshing = useRef(false);
  // A pull counts as active at once, before the screen has set its own refreshing state.
  const isActive = refreshing || pulled;
  const theme = useTheme();
  // Above the rows, the spinner needs a background of its own.
  const spinnerStyle = isWrapper && {
    background: themeColors(theme, Colour.card),
    borderRadius: SIZE / 2,
    boxShadow: smallShadow,
  };

  // Writes the styles directly, so following the finger needs no render. With target 64, top
  // offset 32 and no inset, a distance of 32 gives opacity 0.5 and a shift of 16 - 18 = -2px. From
  // 64 on it stays at 14px.
  const show = useCallback(
    (distance: number) => {
      const share = Math.min(1, distance / target);
      if (place.current) {
        place.current.style.opacity = String(share);
        place.current.style.transform = `translateY(${insetTop + topOffset * share - SIZE / 2}px)`;
      }
    },
    [insetTop, target, topOffset],
  );

  useEffect(() => {
    // A wrapper listens on its own parent element, a control inside a list on that list.
    const element = isWrapper ? place.current?.parentElement : listAround(place.current);
    const follow = ({ detail: { distance, held } }: CustomEvent<PullDetail>) => {
      if (held) {
        show(distance);
      } else if (distance >= target) {
        // Set together with the request, so that the effect below sees the pull when the screen
        // starts refreshing, and does not request a second time.
        setPulled(true);
        latestOnRefresh.current?.();
      } else {
        // Released too early: the spinner disappears and nothing is requested.
        show(0);
      }
    };
    element?.addEventListener('pull', follow);
    return () => element?.removeEventListener('pull', follow);
  }, [isWrapper, show, target]);

  useEffect(() => {
    // Only a change to refreshing that no pull has caused leads to a request here. The previous
    // value must be stored after this check, or the change would never be seen.
    if (refreshing && !wasRefreshing.current && !pulled) {
      latestOnRefresh.current?.();
    }
    wasRefreshing.current = refreshing;
    if (pulled) {
      // Once the screen is refreshing, the pull has done its part and ends at once. Otherwise it
      // ends after the timeout, so that the spinner does not stay if the screen never reacts.
      const timer = setTimeout(() => setPulled(false), refreshing ? 0 : REFRESH_TIMEOUT);
      return () => clearTimeout(timer);
    }
  }, [pulled, refreshing]);

  // While active, the spinner rests at the target and the list gets the same distance as its
  // resting shift. Both go back to 0 afterwards. A wrapper leaves the list's shift alone.
  useEffect(() => {
    const list: Scroller | undefined = isWrapper ? undefined : scrollerOf(listAround(place.current));
    show(isActive ? target : 0);
    if (list) {
      list.restingShift = isActive ? target : 0;
    }
  }, [isActive, isWrapper, show, target]);

  // React updates only style values that differ between renders, so the constant opacity below
  // does not undo what was written directly to the element.
  return (
    <>
      {children}
      <div
        ref={place}
        style={{
          position: 'absolute',
          top: 0,
          left: 0,
          width: forceWidthValue ?? '100%',
          display: 'flex',
          justifyContent: 'center',
          opacity: 0,
          pointerEvents: 'none',
          transition: 'opacity 200ms ease-out',
        }}
      >
        <div
          style={{
            flex: 'none',
            width: SIZE,
            height: SIZE,
            display: 'grid',
            placeItems: 'center',
            ...spinnerStyle,
          }}
        >
          <Spinner size={24} turns={isActive} />
        </div>
      </div>
    </>
  );
}
