// Checks the layout of a screen. Every text, touch area, field, scroll view and pager must be at least 1
// point wide and high, at least partly on the glass, and at least partly inside every view that clips it.
// Hidden views are skipped: those with `opacity: 0`, `display: 'none'` or `aria-hidden`.
//
// Positions and numbers of lines are not checked, because texts are measured only roughly.

import {
  describe,
  isField,
  isHidden,
  isHorizontal,
  isPressable,
  isScrollView,
  MODAL,
  PAGER,
  TEXT,
  textOf,
} from './tree.mjs';

const OFF_GLASS = 'lies off the glass';
const CLIPPED = 'lies outside a view that clips it';

function kindOf(node) {
  if (node.name === TEXT) {
    return textOf(node).trim() && 'text';
  }
  return (
    (isField(node) && 'field') ||
    (isScrollView(node) && 'scroll view') ||
    (node.name === PAGER && 'pager') ||
    (isPressable(node) && 'touch area')
  );
}

/** Returns the limits of an area: for each axis a range that a view must overlap. */
const limitsOf = (x, y, { width, height }, fault) => [
  { axis: 'x', from: x, to: x + width, fault },
  { axis: 'y', from: y, to: y + height, fault },
];

function isOutside({ axis, from, to }, x, y, { width, height }) {
  const [start, length] = axis === 'x' ? [x, width] : [y, height];
  return start >= to || start + length <= from || to <= from;
}

export function layoutFaults(page) {
  const faults = [];
  const glass = limitsOf(0, 0, page, OFF_GLASS);

  function check(box, parentX, parentY, limitsAbove) {
    const { node, width, height } = box;
    if (isHidden(node)) {
      return;
    }
    const isModal = node.name === MODAL;
    const [x, y] = isModal ? [0, 0] : [parentX + box.x, parentY + box.y];
    // A transform can move a view anywhere, so the limits around it do not apply.
    let limits = isModal ? glass : node.props.transform?.length > 0 ? [] : limitsAbove;
    const kind = kindOf(node);
    const isCollapsed = width < 1 || height < 1;
    const fault = isCollapsed
      ? `is ${Math.round(width)} x ${Math.round(height)} points`
      : limits.find((limit) => isOutside(limit, x, y, box))?.fault;
    if (kind && fault) {
      faults.push(`the ${kind} ${describe(node)} ${fault}`);
      return;
    }
    if (node.props.overflow === 'hidden' || isScrollView(node)) {
      limits = [...limits, ...limitsOf(x, y, box, CLIPPED)];
    }
    if (isScrollView(node)) {
      limits = limits.filter(({ axis }) => axis !== (isHorizontal(node) ? 'x' : 'y'));
    }
    for (const child of box.children) {
      check(child, x, y, limits);
    }
  }

  for (const child of page.children) {
    check(child, 0, 0, glass);
  }
  return faults;
}
