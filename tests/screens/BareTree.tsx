// The floor for a screen's first content: what another screen has drawn, drawn again by the kit alone, from finished
// properties and in one go. `keepTreeOf` takes a screen's tree from the page as it stands at that moment,
// and keeps it under a name; the property `kept` says which one to draw.

import { createElement, type ElementType, Fragment, type ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { registerScreen } from 'src/Common/screens';

/** What React keeps of each thing it has drawn. */
interface Drawn {
  tag: number;
  /** The element on the page, for what is one. */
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

/** Beside the glass, such as the next page of a pager. */
function isOutside(drawn: Drawn): boolean {
  let first: Drawn | null = drawn;
  while (first && first.tag !== PAGE_ELEMENT) {
    first = first.child;
  }
  return first !== null && (first.stateNode as Element).getBoundingClientRect().left >= window.innerWidth;
}

/** `isInside`: a kit component has been taken whole, so the element it draws itself is left out. */
function take(first: Drawn | null, isInside = false): ReactNode[] {
  const taken: ReactNode[] = [];
  for (let drawn = first; drawn; drawn = drawn.sibling) {
    const { tag, type, memoizedProps, child } = drawn;
    const { children } = Object(memoizedProps);
    if (tag === TEXT) {
      taken.push(memoizedProps as string);
    } else if (tag === PAGE_ELEMENT && isInside && typeof children === 'string') {
      // React keeps an only text with its element.
      taken.push(children);
    } else if (type === Image) {
      taken.push(createElement(type, plainProps(memoizedProps)));
    } else if (type === View && isOutside(drawn)) {
      // Nobody waits for it.
    } else if (type === View || type === Text) {
      taken.push(createElement(type, plainProps(memoizedProps), ...take(child, true)));
    } else if (tag !== PAGE_ELEMENT || isInside) {
      taken.push(...take(child, isInside && tag !== PAGE_ELEMENT));
    } else if (!('data-touch-area' in Object(memoizedProps))) {
      taken.push(createElement(type, plainProps(memoizedProps), ...take(child)));
    }
  }
  return taken;
}

function takeScreen(moduleName: string): ReactNode[] {
  const place = document.querySelector(`[data-screen="${moduleName}"]`);
  const key = Object.keys(place ?? {}).find((name) => name.startsWith('__reactContainer'));
  const root = key && (place as unknown as Record<string, { stateNode: { current: Drawn } }>)[key];
  if (!root) {
    throw new Error(`The screen "${moduleName}" is not on the page.`);
  }
  return take(root.stateNode.current.child);
}

const trees = new Map<string, ReactNode>();

Object.assign(globalThis, {
  keepTreeOf(moduleName: string, kept: string) {
    trees.set(kept, createElement(Fragment, null, ...takeScreen(moduleName)));
  },
});

registerScreen('TestBareTree', ({ kept = '' }: { kept?: string }) => trees.get(kept));
