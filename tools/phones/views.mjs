// Stands in for the native side of the phones' views: keeps the tree that the kit's renderer builds, and tells views their
// size. It says what a phone would let fall without a word, or crash on.

import { hostViews } from './hostViews.mjs';

/** As high as it takes for lists to draw all their rows. */
const GLASS = { width: 375, height: 50_000 };

/** Properties of ours that the host reads from the kit's own views. */
const FOR_HOST = ['externalData', 'ignoreMarkedTextChange'];

/** Every view takes these, or they never leave the script; the host says nothing of them. */
const OF_ANY_VIEW = /^(children|ref|style|testID|onLayout|accessib.*|aria-.*|on.*Responder)$/;

const TEXTS = ['RCTText', 'RCTVirtualText'];

/** A text inside a text is a run of letters there, no box. */
const OF_BOXES = /^(margin|padding|border|flex|width|height|position|transform|left|right|top|bottom)/;

/** What our tabs are called for tests. */
const TAB = 'ViewID_SegmentedControlItem';

const flatten = (style) => (Array.isArray(style) ? Object.assign({}, ...style.map(flatten)) : style) || {};

/** What is wrong with a view, given what a screen wants of it and what of that arrives. */
function mistakesIn(name, wanted, arrived) {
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

function lengthOf(wanted, room) {
  if (typeof wanted === 'number') {
    return wanted;
  }
  return String(wanted).endsWith('%') ? (room * Number.parseFloat(wanted)) / 100 : room;
}

/** `tell` gets each mistake; `copy` makes a record of the engine's own. */
export function recordViews({ tell, copy }) {
  const roots = new Map();
  const sizes = new Map();
  let dispatch;

  const clone = (node, children, props) => ({ ...node, children, props: { ...node.props, ...props } });
  const send = (node, event, record) => dispatch(node.handle, event, copy(record));
  const all = (nodes = [], depth = 0) =>
    nodes.flatMap((node) => [{ ...node, depth }, ...all(node.children, depth + 1)]);

  function layOut(nodes, room) {
    for (const node of nodes) {
      const { tag, props, children } = node;
      const size = { width: lengthOf(props.width, room.width), height: lengthOf(props.height, room.height) };
      const before = sizes.get(tag);
      if (before?.width !== size.width || before.height !== size.height) {
        sizes.set(tag, size);
        if (props.onLayout) {
          setImmediate(send, node, 'topLayout', { layout: { x: 0, y: 0, ...size } });
        }
      }
      layOut(children, size);
    }
  }

  const sizeOf = ({ tag }) => {
    const { width, height } = sizes.get(tag) ?? GLASS;
    return [width, height];
  };

  return {
    /** What the renderer talks to. */
    manager: {
      registerEventHandler(handler) {
        dispatch = handler;
      },
      createNode(tag, name, _root, props, handle) {
        const arrived = props ?? {};
        if (name !== 'RCTRawText') {
          mistakesIn(name, handle.pendingProps, arrived).forEach(tell);
        }
        return { tag, name, props: arrived, handle, children: [] };
      },
      cloneNodeWithNewChildren: (node) => clone(node, []),
      cloneNodeWithNewProps: (node, props) => clone(node, [...node.children], props),
      cloneNodeWithNewChildrenAndProps: (node, props) => clone(node, [], props),
      createChildSet: () => [],
      appendChildToSet: (set, child) => set.push(child),
      appendChild(parent, child) {
        if (child.name === 'RCTRawText' && !TEXTS.includes(parent.name)) {
          tell(`"${child.props.text}" stands outside a text, in a ${parent.name}`);
        }
        parent.children.push(child);
      },
      completeRoot(root, set) {
        roots.set(root, set);
        layOut(set, GLASS);
      },
      dispatchCommand() {},
      setIsJSResponder() {},
    },
    /** What references to views talk to. */
    document: {
      linkRootNode: (root) => ({ tag: root }),
      measure: (node, answer) => answer(0, 0, ...sizeOf(node), 0, 0),
      measureInWindow: (node, answer) => answer(0, 0, ...sizeOf(node)),
      setNativeProps() {},
    },
    texts: (root) => all(roots.get(root)).flatMap(({ props }) => props.text ?? []),
    /** The uppermost tabs of a screen, as functions that press them. */
    tabs(root) {
      const found = all(roots.get(root)).filter(({ props }) => props.testID === TAB);
      const next = found.findIndex(({ depth }) => depth !== found[0].depth);
      return found.slice(0, next < 0 ? undefined : next).map((tab) => () => send(tab, 'topClick', {}));
    },
  };
}
