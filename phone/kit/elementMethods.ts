// Methods of a mounted view: measuring it, reading its tag, and setting properties without a render.

import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js';
import UIManager from 'react-native-web/dist/exports/UIManager/index.js';

type Measured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;
type MeasuredInWindow = (x: number, y: number, width: number, height: number) => void;

const waiting: (() => void)[] = [];
const { port1: inbox, port2: outbox } = new MessageChannel();
inbox.onmessage = () => {
  for (const callback of waiting.splice(0)) {
    try {
      callback();
    } catch (error) {
      // An error in one callback must not stop the others.
      reportError(error);
    }
  }
};

/**
 * Calls back later, as on a phone, and never if the view has left the page by then. Callbacks run in a task
 * of their own. Otherwise a list that measures views while it scrolls would force several layouts per frame.
 */
function later(element: Element, callback: () => void): void {
  waiting.push(() => {
    if (element.isConnected) {
      callback();
    }
  });
  if (waiting.length === 1) {
    outbox.postMessage(null);
  }
}

/** Returns the element in which the view's screen is mounted. */
const screenOf = (element: Element): Element => element.closest('[data-screen]') ?? document.documentElement;

const methods = {
  measure(this: HTMLElement, callback: Measured): void {
    later(this, () => {
      const box = this.getBoundingClientRect();
      const parent = (this.parentElement ?? this).getBoundingClientRect();
      const screen = screenOf(this).getBoundingClientRect();
      callback(
        box.left - parent.left,
        box.top - parent.top,
        box.width,
        box.height,
        box.left - screen.left,
        box.top - screen.top,
      );
    });
  },
  /** While a page slides in, this returns its final position. All pages are as large as the window. */
  measureInWindow(this: HTMLElement, callback: MeasuredInWindow): void {
    later(this, () => {
      const { left, top, width, height } = this.getBoundingClientRect();
      const page = this.closest('[data-page]')?.getBoundingClientRect();
      callback(left - (page?.left ?? 0), top - (page?.top ?? 0), width, height);
    });
  },
  /** Returns the position inside another view, regardless of how far both are scrolled. */
  measureLayout(
    this: HTMLElement,
    inside: Element | number,
    callback: MeasuredInWindow,
    fail?: () => void,
  ): void {
    const outer = typeof inside === 'number' ? viewByTag(inside) : inside;
    if (!outer?.contains(this)) {
      fail?.();
      return;
    }
    later(this, () => {
      const box = this.getBoundingClientRect();
      const around = outer.getBoundingClientRect();
      let left = box.left - around.left;
      let top = box.top - around.top;
      for (let step = this.parentElement; step; step = step === outer ? null : step.parentElement) {
        left += step.scrollLeft;
        top += step.scrollTop;
      }
      callback(left, top, box.width, box.height);
    });
  },
  setNativeProps(this: HTMLElement, props: Record<string, unknown>): void {
    const { style, ...rest } = props;
    // A new object is never one of the library's prepared styles, so it always comes back as an inline style.
    const [, inline] = StyleSheet.resolve({ ...StyleSheet.flatten(style as never) });
    UIManager.updateView(this, style ? { ...rest, style: inline ?? {} } : rest);
  },
};

export default function addElementMethods(element: HTMLElement | null): void {
  if (element) {
    Object.assign(element, methods);
  }
}

// Tags below 1000 are reserved for native views of the host.
let lastTag = 1000;
const tags = new WeakMap<Element, number>();
const tagged = new Map<number, WeakRef<Element>>();

/** Returns the tag of a mounted view, which never changes. Null for anything else. */
export function findNodeHandle(view: unknown): number | null {
  if (typeof view === 'number') {
    return view;
  }
  if (!(view instanceof Element) || !view.isConnected) {
    return null;
  }
  let tag = tags.get(view);
  if (tag === undefined) {
    tag = ++lastTag;
    tags.set(view, tag);
    tagged.set(tag, new WeakRef(view));
  }
  return tag;
}

export function viewByTag(tag: number): Element | undefined {
  const element = tagged.get(tag)?.deref();
  if (!element?.isConnected) {
    tagged.delete(tag);
    return undefined;
  }
  return element;
}
