// Keeps the focus in a text field when a button is tapped, as on a phone. Browsers move it to the button.

const FIELDS = 'input, textarea';

window.addEventListener('mousedown', (event) => {
  const touched = event.target instanceof Element ? event.target : null;
  const isTouchable = touched?.closest('button, [tabindex="0"]') && !touched.closest(FIELDS);
  if (isTouchable && document.activeElement?.matches(FIELDS)) {
    event.preventDefault();
  }
});
