// Interface to the visible part of the phone. The host decides what happens; a surface shows it and returns
// what the user chose. Component tests use one that shows nothing.

import type { PageDimensions, Presentation } from './dimensions';

export type { Presentation };

interface AnyPage {
  rnAppId: number;
  presentation: Presentation;
}

/** A screen of the app. */
export interface ScreenPage extends AnyPage {
  moduleName: string;
  /** All initial props, including those that the host adds. */
  props: Record<string, unknown>;
}

/** A row on one of the host's own pages that opens a screen. */
export interface HostPageLink {
  label: string;
  value: string;
  open(): Promise<void>;
}

/** A page that the host draws itself. By default it shows only its name and parameters. */
export interface HostPage extends AnyPage {
  name: string;
  params: Record<string, string>;
  /** Rows shown instead of name and parameters. Called again whenever the page comes back into view. */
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
  /** Highlighted, as the main or the current choice. */
  strong?: boolean;
}

export interface Question {
  title?: string;
  text?: string;
  /** Address of a web page that the user agrees to. */
  address?: string;
  choices: Choice[];
  /** Choice that is returned if the user cancels. Without it the question cannot be cancelled. */
  dismissId?: string;
}

export interface PicturePreview {
  urls: string[];
  targetIndex?: number;
  /** Shows a button to change the picture. */
  showOperableButton?: boolean;
  positiveButtonText?: string;
  negativeButtonText?: string;
}

export interface HostSurface {
  /** Names of the screens that are offered to the user. */
  screens(): string[];
  /** Returns whether the screen exists, even if it is not offered. */
  has(moduleName: string): boolean;
  /** Loads the screen's bundle and shows the page on top. Resolves once the screen receives events. */
  show(page: Page): Promise<void>;
  /** Removes the page and unmounts its screen. */
  remove(rnAppId: number): void;
  /** Loads the screen's bundle again and remounts it in its place. */
  reload(page: ScreenPage): Promise<void>;
  /**
   * Shows this tab page and hides the others. `strip` is its index within the tab. A new page is passed to
   * `show` right after.
   */
  selectTab(index: number, rnAppId: number, strip: number): void;
  /** Redraws a picture whose size has changed, or one of the host's own pages. */
  redraw?(page: Page): void;
  /** Called when the last page has closed and there is no tab below it. */
  onLastPageClosed?(): void;
  /** Shows or hides the tab bar and the mini player. */
  showBars?(isShown: boolean): void;
  /** Shows or hides the unread mark on the subscriptions tab. */
  markListenTab?(hasNews: boolean): void;
  /** Sizes that differ because the surface's own bars cover part of the page. */
  barInsets?(page: Page): Partial<PageDimensions>;
  /** Registers a column of the explore feed (1 left, 2 right) by its view tag. Both scroll together. */
  registerColumn?(index: number, tag: number): void;
  /** Called when the screen's list leaves its top or returns to it. */
  setScrolled?(rnAppId: number, hasScrolled: boolean): void;
  /** Changes the host's bar above a screen. */
  configureBar(rnAppId: number, options: Record<string, unknown>): void;
  showTip(tip: Tip): void;
  /** Hides the loading indicator. Messages stay until they have been read. */
  hideTip(): void;
  /** Shows a message from outside the app, such as an SMS, for a few seconds. */
  notify?(message: string): void;
  /** Resolves to the id of the user's choice. */
  ask(question: Question): Promise<string>;
  /** Resolves to the user's text. If they cancel, it resolves to undefined and `saveDraft` gets the text. */
  promptText(request: {
    hint: string;
    text?: string;
    saveDraft?(text: string): void;
  }): Promise<string | undefined>;
  /** Cancels the text input, if one is open. */
  cancelTextPrompt?(): void;
  preview(pictures: PicturePreview): void;
  /** Resolves when the screens have rendered all changes sent so far, and their effects have run. */
  afterRender?(): Promise<void>;
  /** Returns true while bundles or pictures are loading. */
  busy(): boolean;
}

/** A surface that shows nothing. Questions stay open unless a test answers in the host's place. */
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
