// Lays out a tree of native views with Yoga, with React Native's settings.

import Yoga, {
  Align,
  BoxSizing,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import { fieldLines, textLines } from './textLines.mjs';
import { describe, isField, MODAL, TEXT } from './tree.mjs';

/**
 * Pixels per point. Yoga rounds to whole pixels, so positions and sizes come out in thirds of a
 * point: 10.4 becomes 31 / 3, about 10.33.
 */
export const PIXEL_RATIO = 3;

const config = Yoga.Config.create();
config.setErrata(Errata.All);
config.setPointScaleFactor(PIXEL_RATIO);

const capital = (word) => word[0].toUpperCase() + word.slice(1);
/** Returns the name of a style value in Yoga's enumerations: "space-between" is `SpaceBetween`. */
const member = (value) => (value === 'nowrap' ? 'NoWrap' : value.split('-').map(capital).join(''));

/** For each style, a function that sets it on a Yoga node. */
const KEYWORDS = Object.fromEntries(
  Object.entries({
    alignContent: Align,
    alignItems: Align,
    alignSelf: Align,
    boxSizing: BoxSizing,
    display: Display,
    flexDirection: FlexDirection,
    flexWrap: Wrap,
    justifyContent: Justify,
    overflow: Overflow,
    position: PositionType,
  }).map(([style, values]) => [
    style,
    (yoga, value) =>
      yoga[style === 'position' ? 'setPositionType' : `set${capital(style)}`](values[member(value)]),
  ]),
);

/**
 * Setters for styles that take a length or number. The keys also decide which styles `setStyle`
 * checks with `isLength`, so a style added here is validated too.
 */
const LENGTHS = {
  gap: (yoga, value) => yoga.setGap(Gutter.All, value),
  rowGap: (yoga, value) => yoga.setGap(Gutter.Row, value),
  columnGap: (yoga, value) => yoga.setGap(Gutter.Column, value),
  inset: (yoga, value) => yoga.setPosition(Edge.All, value),
};
for (const style of [
  'width',
  'height',
  'minWidth',
  'minHeight',
  'maxWidth',
  'maxHeight',
  'flex',
  'flexBasis',
  'flexGrow',
  'flexShrink',
  'aspectRatio',
]) {
  LENGTHS[style] = (yoga, value) => yoga[`set${capital(style)}`](value);
}
// The empty side stands for all edges and yields the plain names `margin`, `padding` and
// `borderWidth`.
for (const side of ['', 'Horizontal', 'Vertical', 'Top', 'Right', 'Bottom', 'Left', 'Start', 'End']) {
  const edge = Edge[side || 'All'];
  LENGTHS[`margin${side}`] = (yoga, value) => yoga.setMargin(edge, value);
  LENGTHS[`padding${side}`] = (yoga, value) => yoga.setPadding(edge, value);
  LENGTHS[`border${side}Width`] = (yoga, value) => yoga.setBorder(edge, value);
}
for (const side of ['top', 'right', 'bottom', 'left', 'start', 'end']) {
  LENGTHS[side] = (yoga, value) => yoga.setPosition(Edge[capital(side)], value);
}

/**
 * Accepts finite numbers, "auto" and percentages such as "12.5%". Strings such as "20px" or "20"
 * fail.
 */
const isLength = (value) => Number.isFinite(value) || /^(auto|-?[\d.]+%)$/.test(value);

/**
 * Invalid values are reported and not set, so the layout goes on with Yoga's default. Props in
 * neither table, such as colours, are passed over silently.
 */
function setStyle(yoga, node, reportError) {
  for (const [style, value] of Object.entries(node.props)) {
    if (value == null) {
      continue;
    }
    // NaN is reported for every prop, even one that does not affect the layout.
    if (Number.isNaN(value) || (style in LENGTHS && !isLength(value))) {
      reportError(`${style} is ${typeof value === 'string' ? `"${value}"` : value} on ${describe(node)}`);
    } else if (value !== 'auto' || style.startsWith('margin')) {
      (LENGTHS[style] ?? KEYWORDS[style])?.(yoga, value);
    }
  }
}

/** Sizes of views that the platform itself determines, in points. */
const OWN_SIZES = { RCTSwitch: [51, 31], Switch: [51, 31], AndroidSwitch: [47, 27] };

/**
 * Turns a function that breaks content into lines into a Yoga measure function. Four Latin letters
 * of size 14 are 7.7 points wide each: without a limit they make one line of 30.8 x 16.8, and
 * within 20 points two lines, 15.4 x 33.6.
 */
function measureLines(linesIn) {
  return (width, widthMode, height, heightMode) => {
    const maxWidth = widthMode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : width;
    const lines = linesIn(maxWidth);
    const wanted = lines.reduce((sum, line) => sum + line.height, 0);
    // The 0 covers content without lines, for which `Math.max` would return -Infinity.
    return {
      width: Math.min(maxWidth, Math.max(0, ...lines.map((line) => line.width))),
      height: heightMode === MeasureMode.Undefined ? wanted : Math.min(wanted, height),
    };
  };
}

/**
 * Returns the layout as a tree of boxes, see `tree.mjs`. `propsOf` returns a node's current props.
 * `reportError` is called for each invalid length.
 */
export function layOut(nodes, { width, height }, { propsOf, reportError }) {
  function build(given) {
    // The current props are stored in a copy of the node, so the boxes keep the props that this
    // layout was computed from.
    const node = { ...given, props: propsOf(given) };
    const yoga = Yoga.Node.create(config);
    setStyle(yoga, node, reportError);
    if (node.name === MODAL) {
      // The style of a modal is 0 x 0, because the host gives it the size of the page.
      yoga.setWidth(width);
      yoga.setHeight(height);
    }
    // Yoga allows no children in a node with a measure function. Texts inside this one are
    // therefore measured as part of it and get no boxes.
    if (node.name === TEXT || isField(node)) {
      yoga.setMeasureFunc(
        measureLines((maxWidth) => (node.name === TEXT ? textLines : fieldLines)(node, maxWidth)),
      );
      return { node, yoga, children: [] };
    }
    // These sizes apply only where the style leaves the width or height open.
    if (node.name in OWN_SIZES) {
      yoga.setMeasureFunc(() => ({ width: OWN_SIZES[node.name][0], height: OWN_SIZES[node.name][1] }));
    }
    return { node, yoga, children: buildInside(yoga, node.children) };
  }

  function buildInside(yoga, children) {
    // Raw text directly in a view gets no Yoga node. It must be filtered out before the indexes
    // are taken, because Yoga's child indexes may have no gaps.
    const built = children.filter(({ name }) => name !== 'RCTRawText').map(build);
    built.forEach((child, index) => {
      yoga.insertChild(child.yoga, index);
    });
    return built;
  }

  // Positions are relative to the parent's box, so a reader has to add them up on the way down.
  function read({ node, yoga, children }) {
    const layout = yoga.getComputedLayout();
    return {
      node,
      x: layout.left,
      y: layout.top,
      width: layout.width,
      height: layout.height,
      children: children.map(read),
    };
  }

  const yoga = Yoga.Node.create(config);
  const children = buildInside(yoga, nodes);
  // With an undefined height the page becomes as high as its content.
  yoga.calculateLayout(width, height);
  // The outermost box has no `node`, since it stands for the page itself.
  const page = read({ yoga, children });
  // Yoga's nodes live outside the garbage collector's reach and must be freed by hand, but only
  // after `read` has copied the numbers. The shared `config` stays for the next layout.
  yoga.freeRecursive();
  return page;
}
