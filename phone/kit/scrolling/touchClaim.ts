// On a phone a view that has claimed a touch keeps the lists and pagers around it still: one that claims before its
// children are asked, and one whose grant answers true (as pan gestures do). A press claims nothing. A browser scrolls on
// regardless, so here the claim stops it.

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

/** The touch responder of every view, with claims noted. */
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
