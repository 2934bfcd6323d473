// Directions and colours for `LinearGradient`.

export const LEFT_TO_RIGHT = { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } };
export const CORNER_TO_CORNER = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } };

/** Colours of the main button on an offer's card. */
export const OFFER_COLOURS = ['#FF643E', '#FF117E'];
