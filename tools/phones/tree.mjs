// Searches the layout of a screen. A node is a native view: `{ tag, name, props, handle, children }`. A box
// is a node with its position and size: `{ node, x, y, width, height, children }`. `x` and `y` are relative
// to the parent box.

export const TEXT = 'RCTText';
export const MODAL = 'OVReactModalHostView';
export const PAGER = 'RNCViewPager';
const SCROLL_VIEWS = ['RCTScrollView', 'AndroidHorizontalScrollView'];
const FIELDS = ['RCTSinglelineTextInputView', 'RCTMultilineTextInputView', 'AndroidTextInput'];

/** Test id of the tabs in `SegmentedControl`. */
const TAB = 'ViewID_SegmentedControlItem';

/** Returns the props of the React component. `node.props` contains only those that reach the native view. */
export const reactProps = ({ handle }) => handle?.stateNode?.canonical?.currentProps ?? {};

export const isField = ({ name }) => FIELDS.includes(name);
export const isScrollView = ({ name }) => SCROLL_VIEWS.includes(name);
export const isHorizontal = (node) => Boolean(reactProps(node).horizontal);
export const isPressable = (node) => Boolean(reactProps(node).onClick);

/** A disabled view does not handle presses, so the view around it does. */
const takesPress = (node) => isPressable(node) && !node.props.accessibilityState?.disabled;

export const isHidden = ({ props }) =>
  props.display === 'none' ||
  props.opacity === 0 ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants';

export const textOf = (node) => node.props.text ?? node.children.map(textOf).join('');

/**
 * Returns all boxes inside `box`, parents before their children. `childrenOf` can exclude parts of the tree.
 */
export const allBoxes = (box, childrenOf = ({ children }) => children) =>
  childrenOf(box).flatMap((child) => [child, ...allBoxes(child, childrenOf)]);

const shownChildren = ({ children }) => children.filter(({ node }) => !isHidden(node));

/**
 * Returns the innermost touch area with that text or accessibility label. If there are several, the last one
 * is on top.
 */
export function pressableNamed(page, label) {
  const isNamed = ({ node }) =>
    node.props.accessibilityLabel === label || (node.name === TEXT && textOf(node) === label);
  return allBoxes(page, shownChildren).findLast(
    (box) => takesPress(box.node) && [box, ...allBoxes(box, shownChildren)].some(isNamed),
  );
}

/** Returns the tabs of the screen's first tab bar. */
export function topTabs(page) {
  const tabsIn = (box) => box.children.filter(({ node }) => node.props.testID === TAB);
  const bar = allBoxes(page, shownChildren).find((box) => tabsIn(box).length > 0);
  return bar ? tabsIn(bar) : [];
}

/**
 * Returns all boxes of the topmost modal, or else of the page, but not hidden ones or those on other pages of a
 * pager.
 */
export function topLayer(page, pageOf) {
  const inView = (box) =>
    box.node?.name === PAGER ? box.children.slice(pageOf(box), pageOf(box) + 1) : shownChildren(box);
  const layer = allBoxes(page, inView).findLast(({ node }) => node.name === MODAL) ?? page;
  return allBoxes(layer, inView);
}

/** Returns the main vertical scroll view of a layer: the highest one. */
export const mainList = (layer) =>
  layer
    .filter(({ node }) => isScrollView(node) && !isHorizontal(node))
    .sort((one, other) => other.height - one.height)[0];

/** Names of general components, which do not tell where in our code a view is. */
const GENERAL =
  /^(Animated|Touchable|CustomTouchable|Pressable|Virtualized|_|(LK)?Text(Impl|Input)?$|(Base)?Scroll|View|CellRenderer)/;

/** Names the nearest components around a view, for an error message. */
export function placeOf(node) {
  const components = [];
  for (let fiber = node.handle; fiber && components.length < 3; fiber = fiber.return) {
    const name = fiber.type?.displayName ?? fiber.type?.name;
    if (name && !GENERAL.test(name) && !components.includes(name)) {
      components.push(name);
    }
  }
  return components.join(' < ');
}

/** Describes a view for an error message: its text or label, and the nearest components around it. */
export function describe(node) {
  const words =
    textOf(node) || node.props.accessibilityLabel || node.props.placeholder || node.props.testID || '';
  return `"${words.slice(0, 20)}" (in ${placeOf(node)})`;
}
