// Finds scroll views that take a touch away from something else.

import { allBoxes, isField, isPressable, isScrollView, placeOf, reactProps } from './tree.mjs';

/**
 * `layer` is the result of `topLayer`.
 *
 * While a field has the focus, a scroll view takes the first tap on anything inside it, unless it has
 * `keyboardShouldPersistTaps`. With "never", a screen says that it wants this.
 */
export function tapFaults(layer) {
  if (!layer.some(({ node }) => isField(node))) {
    return [];
  }
  return layer
    .filter(({ node }) => isScrollView(node) && reactProps(node).keyboardShouldPersistTaps === undefined)
    .filter((box) => allBoxes(box).some(({ node }) => isPressable(node) && !isField(node)))
    .map(
      ({ node }) =>
        `while a field has the focus, the first tap in the scroll view of ${placeOf(node)} only closes the ` +
        'keyboard: set keyboardShouldPersistTaps="handled", or "never" if this is wanted',
    );
}
