// On a phone a button does not take the keyboard from the field that has it. In a browser it would.

const FIELDS = 'input, textarea';

window.addEventListener('mousedown', (event) => {
  const touched = event.target instanceof Element ? event.target : null;
  const isTouchable = touched?.closest('button, [tabindex="0"]') && !touched.closest(FIELDS);
  if (isTouchable && document.activeElement?.matches(FIELDS)) {
    event.preventDefault();
  }
});
