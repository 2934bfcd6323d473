// Helpers that create elements for the phone's own parts.

import { icons } from './icons.generated';

export type IconName = keyof typeof icons;

type Content = Node | string;

export function make<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className = '',
  ...content: Content[]
): HTMLElementTagNameMap[Tag] {
  const element = document.createElement(tag);
  if (className) {
    element.className = className;
  }
  element.append(...content);
  return element;
}

/** Creates an icon in the colour of the text around it. */
export function icon(name: IconName): HTMLElement {
  const element = make('i', 'icon');
  element.innerHTML = icons[name];
  element.ariaHidden = 'true';
  return element;
}

/** `label` is the accessibility label of a button without text. */
export function button(
  className: string,
  content: Content[],
  press: () => void,
  label?: string,
): HTMLButtonElement {
  const element = make('button', className, ...content);
  element.type = 'button';
  element.onclick = press;
  if (label) {
    element.ariaLabel = label;
  }
  return element;
}
