// What of the phone a person can see and touch. The host decides what happens; a surface shows it, and says what the
// person did. Component tests run without one.

import type { PageDimensions, Presentation } from './dimensions';

export type { Presentation };

interface AnyPage {
  rnAppId: number;
  presentation: Presentation;
}

/** A screen of the app. */
export interface ScreenPage extends AnyPage {
  moduleName: string;
  /** The initial properties, complete. */
  props: Record<string, unknown>;
}

/** A line on a page of the host's own that leads to a screen. */
export interface HostPageLink {
  label: string;
  value: string;
  open(): Promise<void>;
}

/** A page that is the host's own: its name and what it was given stand for it. */
export interface HostPage extends AnyPage {
  name: string;
  params: Record<string, string>;
  /** Shown in place of name and parameters, and asked for anew whenever the page comes back into view. */
  rows?(): HostPageLink[];
}

export type Page = ScreenPage | HostPage;

export const isScreen = (page: Page): page is ScreenPage => 'moduleName' in page;

export interface Tip {
  type: 'error' | 'success' | 'info' | 'loading';
  message?: string;
}

export interface Choice {
  id: string;
  name: string;
  /** Stands out, or is the one chosen now. */
  strong?: boolean;
}

export interface Question {
  title?: string;
  text?: string;
  /** A web page to agree to. */
  address?: string;
  choices: Choice[];
  /** Chosen when the person turns away; without it the question stays until it is answered. */
  dismissId?: string;
}

export interface PicturePreview {
  urls: string[];
  targetIndex?: number;
  /** Offers to change the picture. */
  showOperableButton?: boolean;
  positiveButtonText?: string;
  negativeButtonText?: string;
}

export interface HostSurface {
  /** Screens to choose from. */
  screens(): string[];
  /** Whether there is such a screen, offered or not. */
  has(moduleName: string): boolean;
  /** Shows the page on top of the others; a screen's bundle is loaded first. Resolves once the screen hears events. */
  show(page: Page): Promise<void>;
  /** Takes the page away and unmounts its screen. */
  remove(rnAppId: number): void;
  /** Loads the screen's bundle anew and mounts it in its old place. */
  reload(page: ScreenPage): Promise<void>;
  /** Of the tabs' pages only this one, the `strip`th of its tab, is seen from now on; the first time it is shown right after. */
  selectTab(index: number, rnAppId: number, strip: number): void;
  /** A picture has another size, or a page of the host's own has other rows. */
  redraw?(page: Page): void;
  /** The last page was left, and no tab lies below it. */
  onLastPageClosed?(): void;
  /** The tab bar, and the small player above it. */
  showBars?(isShown: boolean): void;
  /** The unread mark on the tab of the subscriptions. */
  markListenTab?(hasNews: boolean): void;
  /** What the surface's own bars cover of a page, where it differs from a bare phone. */
  barInsets?(page: Page): Partial<PageDimensions>;
  /** A column of the explore feed, 1 left or 2 right, by the tag of its scroll view. The two scroll as one. */
  registerColumn?(index: number, tag: number): void;
  /** A screen says that its list has left the top, or is back there. */
  setScrolled?(rnAppId: number, hasScrolled: boolean): void;
  /** How a screen wants the host's bar above it. */
  configureBar(rnAppId: number, options: Record<string, unknown>): void;
  showTip(tip: Tip): void;
  /** Takes the sign of waiting away. A sentence stays until it has been read. */
  hideTip(): void;
  /** A message from outside the app, such as a text message. It stays until the person closes it. */
  notify?(message: string): void;
  /** The id of what the person chose. */
  ask(question: Question): Promise<string>;
  /** What the person wrote; nothing when they turned away. Then `saveDraft` is given what stood there by that time. */
  promptText(request: {
    hint: string;
    text?: string;
    saveDraft?(text: string): void;
  }): Promise<string | undefined>;
  preview(pictures: PicturePreview): void;
  /** Resolves once the screens have drawn what they have been told by now. */
  afterRender?(): Promise<void>;
  /** Bundles or pictures are still on their way. */
  busy(): boolean;
}

/** Shows nothing, and nobody answers: a test answers in the host's place. */
export function headless(): HostSurface {
  return {
    screens: () => [],
    has: () => false,
    show: async () => {},
    remove() {},
    reload: async () => {},
    selectTab() {},
    configureBar() {},
    showTip() {},
    hideTip() {},
    ask: () => new Promise(() => {}),
    promptText: () => new Promise(() => {}),
    preview() {},
    busy: () => false,
  };
}
