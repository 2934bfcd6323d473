// On a phone, lists and pagers do not scroll while a view inside them has claimed the touch. A view claims it
// by answering in the capture phase, or by returning true from `onResponderGrant`, as pan gestures do. A
// press claims nothing. A browser would scroll anyway, so this code prevents it.

import useOriginalEvents from 'react-native-web/dist/modules/useResponderEvents/index.js';

type Config = NonNullable<Parameters<typeof useOriginalEvents>[1]>;
type Question = Config['onStartShouldSetResponderCapture'];

let claimed = false;
let claimedInCapture = false;

export const isTouchClaimed = (): boolean => claimed;

const end = () => {
  claimed = false;
  claimedInCapture = false;
};

for (const type of ['mousedown', 'touchstart']) {
  window.addEventListener(type, end, { capture: true, passive: true });
}
for (const type of ['mouseup', 'touchend', 'touchcancel']) {
  window.addEventListener(type, end, { passive: true });
}
window.addEventListener(
  'touchmove',
  (event) => {
    if (claimed && event.cancelable) {
      event.preventDefault();
    }
  },
  { passive: false },
);

function recordClaims(question: Question): Question {
  return (
    question &&
    ((event) => {
      const answer = question(event);
      claimedInCapture ||= answer === true;
      return answer;
    })
  );
}

/** The touch responder system of all views. It also records claims. */
export default function useResponderEvents(
  element: Parameters<typeof useOriginalEvents>[0],
  config: Config,
): void {
  const { onMoveShouldSetResponderCapture, onResponderGrant, onStartShouldSetResponderCapture } = config;
  const asksFirst = onStartShouldSetResponderCapture || onMoveShouldSetResponderCapture;
  useOriginalEvents(
    element,
    onResponderGrant || asksFirst
      ? {
          ...config,
          onStartShouldSetResponderCapture: recordClaims(onStartShouldSetResponderCapture),
          onMoveShouldSetResponderCapture: recordClaims(onMoveShouldSetResponderCapture),
          onResponderGrant(event) {
            const answer: unknown = onResponderGrant?.(event);
            claimed = claimedInCapture || answer === true;
            claimedInCapture = false;
          },
        }
      : config,
  );
}
