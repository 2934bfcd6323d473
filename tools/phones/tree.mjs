// Questions to a laid-out screen. A node is a native view, `{ tag, name, props, handle, children }`; a box is a node with
// its place, `{ node, x, y, width, height, children }`, where x and y are relative to the parent box.

export const TEXT = 'RCTText';
export const MODAL = 'OVReactModalHostView';
export const PAGER = 'RNCViewPager';
const SCROLL_VIEWS = ['RCTScrollView', 'AndroidHorizontalScrollView'];
const FIELDS = ['RCTSinglelineTextInputView', 'RCTMultilineTextInputView', 'AndroidTextInput'];

/** The test id of the tabs of `SegmentedControl`. */
const TAB = 'ViewID_SegmentedControlItem';

/** The props as React has them; `node.props` holds only those that reach the native view. */
const reactProps = ({ handle }) => handle?.stateNode?.canonical?.currentProps ?? {};

export const isField = ({ name }) => FIELDS.includes(name);
export const isScrollView = ({ name }) => SCROLL_VIEWS.includes(name);
export const isHorizontal = (node) => Boolean(reactProps(node).horizontal);
export const isPressable = (node) => Boolean(reactProps(node).onClick);

/** A disabled view leaves the press to the one around it. */
const takesPress = (node) => isPressable(node) && !node.props.accessibilityState?.disabled;

export const isHidden = ({ props }) =>
  props.display === 'none' ||
  props.opacity === 0 ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants';

export const textOf = (node) => node.props.text ?? node.children.map(textOf).join('');

/** The boxes inside `box`, parents before their children. `childrenOf` can leave parts of the tree out. */
export const allBoxes = (box, childrenOf = ({ children }) => children) =>
  childrenOf(box).flatMap((child) => [child, ...allBoxes(child, childrenOf)]);

const shownChildren = ({ children }) => children.filter(({ node }) => !isHidden(node));

/** The innermost touch area with that text or accessibility label; of several the last, which lies on top. */
export function pressableNamed(page, label) {
  const isNamed = ({ node }) =>
    node.props.accessibilityLabel === label || (node.name === TEXT && textOf(node) === label);
  return allBoxes(page, shownChildren).findLast(
    (box) => takesPress(box.node) && [box, ...allBoxes(box, shownChildren)].some(isNamed),
  );
}

/** The tabs of the screen's first tab bar. */
export function topTabs(page) {
  const tabsIn = (box) => box.children.filter(({ node }) => node.props.testID === TAB);
  const bar = allBoxes(page, shownChildren).find((box) => tabsIn(box).length > 0);
  return bar ? tabsIn(bar) : [];
}

/** The vertical scroll view that a person would scroll: the highest one of the topmost modal, or else of the page. */
export function mainList(page, pageOf) {
  const inView = (box) =>
    box.node?.name === PAGER ? box.children.slice(pageOf(box), pageOf(box) + 1) : shownChildren(box);
  const layer = allBoxes(page, inView).findLast(({ node }) => node.name === MODAL) ?? page;
  return allBoxes(layer, inView)
    .filter(({ node }) => isScrollView(node) && !isHorizontal(node))
    .sort((one, other) => other.height - one.height)[0];
}

/** Components that say nothing about where in our code a view stands. */
const GENERAL =
  /^(Animated|Touchable|CustomTouchable|Pressable|Virtualized|_|(LK)?Text(Impl|Input)?$|(Base)?Scroll|View|CellRenderer)/;

/** Names a view for a report: its text or label, and the nearest components around it. */
export function describe(node) {
  const components = [];
  for (let fiber = node.handle; fiber && components.length < 3; fiber = fiber.return) {
    const name = fiber.type?.displayName ?? fiber.type?.name;
    if (name && !GENERAL.test(name) && !components.includes(name)) {
      components.push(name);
    }
  }
  const words =
    textOf(node) || node.props.accessibilityLabel || node.props.placeholder || node.props.testID || '';
  return `"${words.slice(0, 20)}" (in ${components.join(' < ')})`;
}
