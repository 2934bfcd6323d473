// The floor for the time to a screen's first content: a copy of what another screen has rendered, drawn by
// the UI kit alone in a single render. `keepTreeOf` copies a screen's current tree and keeps it under a name.
// The prop `kept` selects the copy to show.

import { createElement, type ElementType, Fragment, type ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { registerScreen } from 'src/Common/screens';

/** A node of React's internal tree (fiber). */
interface Drawn {
  tag: number;
  /** The DOM element, if the node has one. */
  stateNode: unknown;
  type: ElementType;
  memoizedProps: Record<string, unknown> | string;
  child: Drawn | null;
  sibling: Drawn | null;
}

const PAGE_ELEMENT = 5;
const TEXT = 6;

const doNothing = () => {};

function plainProps(props: Drawn['memoizedProps']): object {
  const { children, ref, ...own } = Object(props);
  return Object.fromEntries(
    Object.entries(own).map(([name, value]) => [name, typeof value === 'function' ? doNothing : value]),
  );
}

/** True for views beside the glass, such as the next page of a pager. */
function isOutside(drawn: Drawn): boolean {
  let first: Drawn | null = drawn;
  while (first && first.tag !== PAGE_ELEMENT) {
    first = first.child;
  }
  return first !== null && (first.stateNode as Element).getBoundingClientRect().left >= window.innerWidth;
}

/**
 * Copies a node and its siblings. `isInside`: the parent is a component of the kit that was copied as a
 * whole, so its own DOM element is skipped.
 */
function copyNodes(first: Drawn | null, isInside = false): ReactNode[] {
  const copies: ReactNode[] = [];
  for (let drawn = first; drawn; drawn = drawn.sibling) {
    const { tag, type, memoizedProps, child } = drawn;
    const { children } = Object(memoizedProps);
    if (tag === TEXT) {
      copies.push(memoizedProps as string);
    } else if (tag === PAGE_ELEMENT && isInside && typeof children === 'string') {
      // If a text is the only child, React stores it in the props of the element.
      copies.push(children);
    } else if (type === Image) {
      copies.push(createElement(type, plainProps(memoizedProps)));
    } else if (type === View && isOutside(drawn)) {
      // Not part of the first content.
    } else if (type === View || type === Text) {
      copies.push(createElement(type, plainProps(memoizedProps), ...copyNodes(child, true)));
    } else if (tag !== PAGE_ELEMENT || isInside) {
      copies.push(...copyNodes(child, isInside && tag !== PAGE_ELEMENT));
    } else if (!('data-touch-area' in Object(memoizedProps))) {
      copies.push(createElement(type, plainProps(memoizedProps), ...copyNodes(child)));
    }
  }
  return copies;
}

function copyScreen(moduleName: string): ReactNode[] {
  const place = document.querySelector(`[data-screen="${moduleName}"]`);
  const key = Object.keys(place ?? {}).find((name) => name.startsWith('__reactContainer'));
  const root = key && (place as unknown as Record<string, { stateNode: { current: Drawn } }>)[key];
  if (!root) {
    throw new Error(`The screen "${moduleName}" is not on the page.`);
  }
  return copyNodes(root.stateNode.current.child);
}

const trees = new Map<string, ReactNode>();

Object.assign(globalThis, {
  keepTreeOf(moduleName: string, kept: string) {
    trees.set(kept, createElement(Fragment, null, ...copyScreen(moduleName)));
  },
});

registerScreen('TestBareTree', ({ kept = '' }: { kept?: string }) => trees.get(kept));
