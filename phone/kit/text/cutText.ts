// Removes characters from the children of a text component. Nested texts keep their styles and pictures.

import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';

type Parent = ReactElement<{ children?: ReactNode }>;

const isText = (node: ReactNode): node is string | number =>
  typeof node === 'string' || typeof node === 'number';

export function textOf(children: ReactNode): string {
  return Children.toArray(children)
    .map((child) =>
      isText(child) ? String(child) : isValidElement(child) ? textOf((child as Parent).props.children) : '',
    )
    .join('');
}

/** Returns the children without the characters from `from` to `to`, with `mark` in their place. */
export function cutText(children: ReactNode, from: number, to: number, mark: string): ReactNode {
  let read = 0;
  let marked = false;
  const cut = (node: ReactNode): ReactNode[] =>
    Children.toArray(node).map((child) => {
      if (isText(child)) {
        const text = String(child);
        const start = read;
        read += text.length;
        const before = text.slice(0, Math.max(0, from - start));
        const after = text.slice(Math.max(0, to - start));
        if (read < from || start > to || before.length + after.length >= text.length) {
          return text;
        }
        const here = marked ? '' : mark;
        marked = true;
        return before + here + after;
      }
      return isValidElement(child) && (child as Parent).props.children != null
        ? cloneElement(child as Parent, {}, ...cut((child as Parent).props.children))
        : child;
    });
  return cut(children);
}
