// Finds what an iPhone does differently with gradients, masked views and the host's views, because React Native
// connects them through its interop layer for legacy views (`RCTLegacyViewManagerInteropComponentView.mm`).

import { hostViews, libraryViews } from './hostViews.mjs';
import { allBoxes, describe, MODAL, placeOf, reactProps } from './tree.mjs';

/** Events arrive under names that begin with "on" (`RCTNormalizeInputEventName`). */
const callbackFaults = ({ node }) =>
  Object.entries(node.name in hostViews ? reactProps(node) : {})
    .filter(([prop, value]) => typeof value === 'function' && !/^(on|ref$)/.test(prop))
    .map(
      ([prop]) =>
        `iPhones never call "${prop}" of the ${node.name} in ${placeOf(node)}: ` +
        'only callbacks whose names begin with "on" work there',
    );

/** The host's modal is no legacy view, because such a view cannot set its own size. */
const isLegacy = ({ name }) => name in libraryViews || (name in hostViews && name !== MODAL);

/**
 * React Native leaves out a plain view that has none of these props (`ViewShadowNode.cpp`). Only with one of
 * `KEEPS_CHILDREN` are its children mounted inside it, and not in the native view around it.
 */
const IS_DRAWN = /^(backgroundColor:[^0]|(border\w*Width|boxShadow|testID):.)/;
const KEEPS_CHILDREN =
  /^(collapsable:false|display:none|opacity:(?!1$)|overflow:(?!visible)|pointerEvents:(none|box-only)|importantForAccessibility:(?!auto)|(nativeID|shadowColor|transform|zIndex):.|(accessib|on(?!Layout))\w+:true)/;

const has = ({ name, props }, pattern) =>
  name !== 'RCTView' ||
  Object.entries(props).some(([prop, value]) => value != null && pattern.test(`${prop}:${value}`));

/** Returns the views that are mounted directly in a native view, with their positions there. */
const mountedIn = ({ children }, left = 0, top = 0) =>
  children.flatMap((box) => {
    const child = { ...box, x: left + box.x, y: top + box.y };
    const inside = has(box.node, KEEPS_CHILDREN) ? [] : mountedIn(box, child.x, child.y);
    return has(box.node, KEEPS_CHILDREN) || has(box.node, IS_DRAWN) ? [child, ...inside] : inside;
  });

/** A legacy view is two native views, one inside the other, and both get its styles. */
const opacityFaults = ({ node }) =>
  node.props.opacity > 0 && node.props.opacity < 1
    ? [`iPhones apply the opacity of the ${node.name} in ${placeOf(node)} twice: set it on a View around it`]
    : [];

/** Returns a function that must be called with each new layout of a screen, and returns its faults. */
export function watchInterop() {
  /** By tag: the view's own props and position, and the tags of all its children and of those that are shown. */
  const states = new Map();

  function childFaults(box) {
    const { node, x, y, width, height } = box;
    const children = mountedIn(box);
    const tags = children.map((child) => child.node.tag);
    const own = JSON.stringify([node.props, x, y, width, height]);
    const last = states.get(node.tag) ?? { tags };
    // A change of the view itself shows all children that it had before.
    const shown = (own === last.own ? last.shown : last.tags).filter((tag) => tags.includes(tag));
    for (const [index, tag] of tags.entries()) {
      if (index === shown.length && !last.tags.includes(tag)) {
        shown.push(tag);
      }
    }
    states.set(node.tag, { own, tags, shown });

    const listOf = (boxes) => boxes.map((child) => describe(child.node)).join(', ');
    const hidden = listOf(children.filter((child) => !shown.includes(child.node.tag)));
    const moved = listOf(children.filter((child) => isLegacy(child.node) && (child.x || child.y)));
    return [
      hidden &&
        `iPhones do not show ${hidden}: what is added between other children of a ${node.name} ` +
          'needs a View with collapsable={false} around it that is always there',
      moved &&
        `iPhones draw ${moved} in the corner of the ${node.name} around it: ` +
          'put a View with collapsable={false} in between',
    ].filter(Boolean);
  }

  return (page) =>
    allBoxes(page).flatMap((box) => [
      ...callbackFaults(box),
      ...(isLegacy(box.node) ? [...opacityFaults(box), ...childFaults(box)] : []),
    ]);
}
