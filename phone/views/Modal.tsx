// The host's container for sheets and dialogs. It covers its screen's whole page, animates in and out, and
// can be swiped away. When the user closes it, it calls back once, and its owner removes it.

import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { View } from 'react-native';
import type { OVModalViewProps } from 'src/Common/components/OVModalView';
import { addSurface } from '../kit/scrolling/gestures';
import { fill } from './fill';
import { move } from './motion';

type Props = OVModalViewProps & { onStartShouldSetResponder?: () => boolean };

/** `z-index` above everything on a page, its bars included. */
const ON_TOP = 1000;
/**
 * A swipe closes the sheet if it is released past the fraction `FAR` of its height, or faster than `FAST`
 * points per millisecond.
 */
const FAR = 0.3;
const FAST = 0.5;

const down = (distance: string) => ({ transform: `translateY(${distance})` });

const fade: Keyframe[] = [{ opacity: 0 }, { opacity: 1 }];
const arrivals: Record<string, Keyframe[]> = { fade, slideUp: [down('100%'), down('0')] };

/** Any other `animationType` is shown without an animation. */
const arrivalOf = ({ animationType = 'fade' }: OVModalViewProps): Keyframe[] => arrivals[animationType] ?? [];

const layerOf = (element: Element): Element =>
  element.closest('[data-page]') ?? element.closest('[data-screen]') ?? document.body;

export function Modal(props: Props): ReactNode {
  const [layer, setLayer] = useState<Element>();
  return layer ? (
    createPortal(<Sheet {...props} />, layer)
  ) : (
    <div
      ref={(place) => {
        if (place) {
          setLayer(layerOf(place));
        }
      }}
    />
  );
}

function Sheet(props: Props): ReactNode {
  const {
    animateHide,
    canSwipeBack,
    children,
    mask,
    onStartShouldSetResponder,
    swipeMoveDirection,
    zIndex = 0,
  } = props;
  const container = useRef<HTMLDivElement>(null);
  const sheet = useRef<HTMLDivElement>(null);
  const shade = useRef<HTMLDivElement>(null);
  const isClosing = useRef(false);
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });

  const close = useRef(async (from?: Keyframe, to?: Keyframe) => {
    if (isClosing.current) {
      return;
    }
    isClosing.current = true;
    const frames = from && to ? [from, to] : arrivalOf(latest.current).toReversed();
    if (frames.length > 0) {
      await Promise.all([
        move(sheet.current, frames, true),
        move(shade.current, [{ opacity: shade.current?.style.opacity || 1 }, { opacity: 0 }], true),
      ]);
    }
    isClosing.current = false;
    if (sheet.current) {
      latest.current.onRequestClose?.();
    }
  }).current;

  useLayoutEffect(() => {
    let isHere = true;
    const frames = arrivalOf(latest.current);
    const arrival = frames.length > 0 ? [move(sheet.current, frames), move(shade.current, fade)] : [];
    Promise.all(arrival).then(() => {
      if (isHere && !isClosing.current) {
        latest.current.onShow?.();
      }
    });
    return () => {
      isHere = false;
    };
  }, []);

  useEffect(() => {
    if (animateHide) {
      close();
    }
  }, [animateHide, close]);

  // The phone's back button sends this event to the uppermost container of the top page.
  useEffect(() => {
    const element = container.current;
    const cancel = () => void close();
    element?.addEventListener('cancel', cancel);
    return () => element?.removeEventListener('cancel', cancel);
  }, [close]);

  const goesDown = swipeMoveDirection !== 'leftToRight';
  useEffect(() => {
    const element = sheet.current;
    if (!element || !canSwipeBack) {
      return;
    }
    const length = () => (goesDown ? element.clientHeight : element.clientWidth) || 1;
    const at = (distance: number) => ({
      transform: `translate${goesDown ? 'Y' : 'X'}(${Math.max(0, distance)}px)`,
    });
    let moved = 0;
    const place = (distance: number) => {
      moved = Math.max(0, distance);
      element.style.transform = at(moved).transform;
      if (shade.current) {
        shade.current.style.opacity = String(1 - moved / length());
      }
    };
    return addSurface(element, {
      axis: goesDown ? 'y' : 'x',
      followsFinger: false,
      response: (rightOrDown) => (rightOrDown && !isClosing.current ? 'scrolls' : null),
      beginDrag() {
        for (const animation of element.getAnimations()) {
          animation.cancel();
        }
      },
      drag: place,
      endDrag(speed) {
        const from = at(moved);
        if (speed > FAST || moved > length() * FAR) {
          close(from, at(length()));
        } else {
          place(0);
          move(element, [from, at(0)]);
        }
      },
    });
  }, [canSwipeBack, close, goesDown]);

  return (
    // biome-ignore lint/a11y: not a control; it only keeps clicks away from the screen that has opened it.
    <div
      data-modal=""
      ref={container}
      onClick={(event) => event.stopPropagation()}
      style={{ ...fill, display: 'flex', overflow: 'hidden', zIndex: ON_TOP + (zIndex || 0) }}
    >
      {mask && <div ref={shade} style={{ ...fill, background: 'rgba(0, 0, 0, 0.4)' }} />}
      <div ref={sheet} style={{ ...fill, display: 'flex' }}>
        <View onStartShouldSetResponder={onStartShouldSetResponder} style={{ flex: 1 }}>
          {children}
        </View>
      </div>
    </div>
  );
}
