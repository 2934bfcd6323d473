// The second tap of a double tap does nothing if the first one has opened a page, sheet or dialog, or has
// moved another button under the finger. Otherwise it would press something that nobody chose.

/** Longest time between the two taps, in milliseconds. Browsers also count slower clicks as double clicks. */
const DOUBLE_TAP_TIME = 350;
const WHAT_OPENS = 'dialog[open], [data-page], [data-modal]';

const buttonAt = ({ target }: Event) =>
  target instanceof Element ? target.closest('button, [tabindex="0"]') : null;

export function ignoreTapsOnArrivals(): void {
  let openBefore = new Set<Element>();
  let firstButton: Element | null = null;
  let lastTapTime = -Infinity;
  window.addEventListener(
    'click',
    (event) => {
      const open = [...document.querySelectorAll(WHAT_OPENS)];
      // `detail` counts the clicks that follow each other quickly at one place. Keyboards send 0.
      if (event.detail <= 1 || event.timeStamp - lastTapTime > DOUBLE_TAP_TIME) {
        openBefore = new Set(open);
        firstButton = buttonAt(event);
      } else if (buttonAt(event) !== firstButton || open.some((element) => !openBefore.has(element))) {
        event.preventDefault();
        event.stopImmediatePropagation();
        return;
      }
      lastTapTime = event.timeStamp;
    },
    { capture: true },
  );
}
