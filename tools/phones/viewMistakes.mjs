// Finds props and styles that a phone ignores silently, because they never reach the native view.

import { hostViews } from './hostViews.mjs';

/** Our own props on React Native's views, which the host reads. */
const FOR_HOST = ['externalData', 'ignoreMarkedTextChange'];

/** Props that every view supports, or that are handled in JavaScript. The host does not list them. */
const OF_ANY_VIEW = /^(children|ref|style|testID|onLayout|accessib.*|aria-.*|on.*Responder)$/;

/** Styles that have no effect on a text inside a text, because it has no box of its own. */
const OF_BOXES = /^(margin|padding|border|flex|width|height|position|transform|left|right|top|bottom)/;

const flatten = (style) => (Array.isArray(style) ? Object.assign({}, ...style.map(flatten)) : style) || {};

/** Compares the props that a screen sets (`wanted`) with those that reach the view (`arrived`). */
export function mistakesIn(name, wanted, arrived) {
  const lost = (properties) =>
    Object.keys(properties).filter((property) => properties[property] != null && !(property in arrived));
  const isForHost = (property) =>
    name in hostViews ? !OF_ANY_VIEW.test(property) : FOR_HOST.includes(property);
  const unseen = name === 'RCTView' && wanted.externalData && arrived.collapsable !== false;
  const boxed = name === 'RCTVirtualText' ? Object.keys(arrived).filter((style) => OF_BOXES.test(style)) : [];
  return [
    ...lost(flatten(wanted.style)).map((style) => `phones know no style "${style}" (${name})`),
    ...lost(wanted)
      .filter(isForHost)
      .map((property) => `"${property}" does not reach the host's ${name}`),
    ...boxed.map((style) => `phones give a text inside a text no "${style}"`),
    ...(unseen ? ['phones may leave out a view with "externalData" unless it has collapsable={false}'] : []),
  ];
}
