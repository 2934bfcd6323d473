// Finds scroll views that take a touch away from something else.

import {
  allBoxes,
  isField,
  isPressable,
  isScrollView,
  mainList,
  PAGER,
  placeOf,
  reactProps,
} from './tree.mjs';

/**
 * While a field has the focus, a scroll view takes the first tap on anything inside it, unless it has
 * `keyboardShouldPersistTaps`. With "never", a screen says that it wants this.
 */
function tapFaults(layer) {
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

/**
 * A tap on an iPhone's status bar scrolls a list to its top, but only if no other scroll view in view answers
 * it. Pages with a pager are not checked, because it has a scroll view of its own that no prop reaches.
 */
function statusBarFaults(layer) {
  const answering = layer.filter(({ node }) => isScrollView(node) && node.props.scrollsToTop !== false);
  const list = mainList(answering);
  if (!list || layer.some(({ node }) => node.name === PAGER)) {
    return [];
  }
  return answering
    .filter((box) => box !== list)
    .map(
      ({ node }) =>
        `a tap on the status bar scrolls nothing, because the scroll view of ${placeOf(node)} answers it, too: ` +
        'set scrollsToTop={false}',
    );
}

/** `layer` is the result of `topLayer`. */
export const touchFaults = (layer, platform) => [
  ...tapFaults(layer),
  ...(platform === 'ios' ? statusBarFaults(layer) : []),
];
