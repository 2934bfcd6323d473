// Stand-in for the native side of the views. It stores the tree that React's renderer builds, lays it out
// after each commit, and sends the events that a phone would send.

import { textLines } from './textLines.mjs';
import { isScrollView, MODAL, PAGER } from './tree.mjs';
import { mistakesIn } from './viewMistakes.mjs';

const TEXTS = ['RCTText', 'RCTVirtualText'];

/**
 * `reportError` is called with each mistake, and `onLayout` with each new layout of a screen. `copy` copies an
 * object into the engine's context. `layOut` is the function of `layout.mjs`.
 */
export function recordViews({ reportError, onLayout, copy, layOut }) {
  /** By root tag: `{ size, nodes, page }`. `page` is the layout; undefined while it is outdated. */
  const roots = new Map();
  /** By view tag: `{ box, pageX, pageY, sent, patch, offset, page }`. All fields are optional. */
  const states = new Map();
  let commits = 0;
  let dispatch;

  const stateOf = ({ tag }) => states.get(tag) ?? states.set(tag, { sent: {} }).get(tag);
  const send = (node, event, record) => dispatch(node.handle, event, copy(record));
  const propsOf = (node) => ({ ...node.props, ...states.get(node.tag)?.patch });

  function clone(node, children, props = {}) {
    // A prop from React replaces the value that `setNativeProps` has set.
    for (const name of Object.keys(props)) {
      delete states.get(node.tag)?.patch?.[name];
    }
    return { ...node, children, props: { ...node.props, ...props } };
  }

  function sendOnChange(node, event, record) {
    const { sent } = stateOf(node);
    const text = JSON.stringify(record);
    if (sent[event] !== text) {
      sent[event] = text;
      setImmediate(send, node, event, record);
    }
  }

  function place(box, parentX, parentY) {
    const { node, x, y, width, height } = box;
    const [pageX, pageY] = node.name === MODAL ? [0, 0] : [parentX + x, parentY + y];
    const state = Object.assign(stateOf(node), { box, pageX, pageY });
    if (node.props.onLayout) {
      sendOnChange(node, 'topLayout', { layout: { x, y, width, height } });
    }
    if (node.props.onTextLayout) {
      const lines = textLines(node, width).map((line, index) => ({ ...line, x: 0, y: index * line.height }));
      sendOnChange(node, 'topTextLayout', { lines });
    }
    for (const child of box.children) {
      place(child, pageX, pageY - (state.offset ?? 0));
    }
  }

  function layOutAll() {
    for (const root of roots.values()) {
      if (root.nodes && !root.page) {
        root.page = layOut(root.nodes, root.size, { propsOf, reportError });
        for (const box of root.page.children) {
          place(box, 0, 0);
        }
        onLayout(root.page);
      }
    }
  }

  function invalidate() {
    for (const root of roots.values()) {
      root.page = undefined;
    }
    setImmediate(layOutAll);
  }

  /** Like a phone, this never calls back for a view that has not been laid out. */
  function measured(node, answer) {
    layOutAll();
    const { box, pageX, pageY } = stateOf(node);
    if (box) {
      answer({ ...box, pageX, pageY });
    }
  }

  /** Scrolls a list. Returns whether it has moved. */
  function scrollTo(node, wanted) {
    layOutAll();
    const state = stateOf(node);
    const { width, height, children } = state.box ?? { children: [] };
    const content = children.at(-1);
    const offset = content ? Math.max(0, Math.min(wanted, content.height - height)) : 0;
    if (offset === (state.offset ?? 0)) {
      return false;
    }
    state.offset = offset;
    invalidate();
    setImmediate(send, node, 'topScroll', {
      contentOffset: { x: 0, y: offset },
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      zoomScale: 1,
    });
    return true;
  }

  const pageOf = ({ node }) => stateOf(node).page ?? node.props.initialPage ?? 0;

  function turnTo(node, position) {
    if (position !== pageOf({ node })) {
      stateOf(node).page = position;
      setImmediate(send, node, 'topPageScroll', { position, offset: 0 });
      setImmediate(send, node, 'topPageSelected', { position });
    }
  }

  return {
    /** The native UI manager, which React's renderer calls. */
    manager: {
      registerEventHandler(handler) {
        dispatch = handler;
      },
      createNode(tag, name, _root, props, handle) {
        const arrived = props ?? {};
        if (name !== 'RCTRawText') {
          mistakesIn(name, handle.pendingProps, arrived).forEach(reportError);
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
          reportError(`"${child.props.text}" stands outside a text, in a ${parent.name}`);
        }
        parent.children.push(child);
      },
      completeRoot(root, nodes) {
        if (roots.has(root)) {
          commits += 1;
          roots.get(root).nodes = nodes;
          invalidate();
        }
      },
      dispatchCommand(node, command, [first, second] = []) {
        if (node.name === PAGER && command.startsWith('setPage')) {
          turnTo(node, first);
        } else if (isScrollView(node) && command === 'scrollTo') {
          scrollTo(node, second);
        }
      },
      setIsJSResponder() {},
      /** The layout changes at once. React Native itself waits for the animation's duration. */
      configureNextLayoutAnimation() {},
    },
    /** The native DOM module, which refs to views call. */
    document: {
      linkRootNode: (root) => ({ tag: root }),
      measure: (node, answer) =>
        measured(node, ({ x, y, width, height, pageX, pageY }) => answer(x, y, width, height, pageX, pageY)),
      measureInWindow: (node, answer) =>
        measured(node, ({ width, height, pageX, pageY }) => answer(pageX, pageY, width, height)),
      measureLayout: (node, outer, _fail, answer) =>
        measured(node, ({ width, height, pageX, pageY }) => {
          const around = stateOf(outer);
          answer(pageX - around.pageX, pageY - around.pageY + (around.offset ?? 0), width, height);
        }),
      setNativeProps(node, props) {
        stateOf(node).patch = { ...stateOf(node).patch, ...props };
        invalidate();
      },
    },
    addRoot: (root, size) => roots.set(root, { size }),
    /** Returns whether the root existed. */
    removeRoot: (root) => roots.delete(root),
    /** Returns the number of commits so far, of all screens. */
    commits: () => commits,
    /** Returns the layout of a screen. Undefined before its first commit. */
    layoutOf(root) {
      layOutAll();
      return roots.get(root)?.page;
    },
    /** Returns the index of the page that a pager shows. */
    pageOf,
    press: ({ node }) => send(node, 'topClick', {}),
    scrollBy: ({ node }, distance) => scrollTo(node, (stateOf(node).offset ?? 0) + distance),
  };
}
