// What a phone would drop without a word: props and styles that never reach the native view.

import { hostViews } from './hostViews.mjs';

/** Properties of ours that the host reads from the kit's own views. */
const FOR_HOST = ['externalData', 'ignoreMarkedTextChange'];

/** Every view takes these, or they never leave the script; the host says nothing of them. */
const OF_ANY_VIEW = /^(children|ref|style|testID|onLayout|accessib.*|aria-.*|on.*Responder)$/;

/** A text inside a text is a run of letters there, no box. */
const OF_BOXES = /^(margin|padding|border|flex|width|height|position|transform|left|right|top|bottom)/;

const flatten = (style) => (Array.isArray(style) ? Object.assign({}, ...style.map(flatten)) : style) || {};

/** What is wrong with a view, given what a screen wants of it and what of that arrives. */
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
