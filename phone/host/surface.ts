// What of the phone a person can see and touch. The host decides what happens; a surface shows it, and says what the
// person did. Component tests run without one.

import type { PageDimensions } from './dimensions';

export type Presentation = 'tab' | 'page' | 'sheet' | 'panel' | 'picture';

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

/** A page that is the host's own, or of a screen not built yet: its name and what it was given stand for it. */
export interface HostPage extends AnyPage {
  name: string;
  params: Record<string, string>;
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
  targetIndex: number;
  positiveButtonText?: string;
  negativeButtonText?: string;
}

export interface HostSurface {
  /** Screens that can be mounted. */
  screens(): string[];
  /** Shows the page on top of the others; a screen's bundle is loaded first. Resolves once the screen hears events. */
  show(page: Page): Promise<void>;
  /** Takes the page away and unmounts its screen. */
  remove(rnAppId: number): void;
  /** Loads the screen's bundle anew and mounts it in its old place. */
  reload(page: ScreenPage): Promise<void>;
  selectTab(index: number): void;
  /** What the surface's own bars cover of a page, where it differs from a bare phone. */
  covers?(page: Page): Partial<PageDimensions>;
  /** How a screen wants the host's bar above it. */
  dressBar(rnAppId: number, wishes: Record<string, unknown>): void;
  showTip(tip: Tip): void;
  hideTip(): void;
  /** The id of what the person chose. */
  ask(question: Question): Promise<string>;
  /** What the person wrote; nothing when they turned away. */
  write(request: { hint: string }): Promise<string | undefined>;
  preview(pictures: PicturePreview): void;
  /** Bundles or pictures are still on their way. */
  busy(): boolean;
}

/** Shows nothing, and nobody answers: a test answers in the host's place. */
export function headless(): HostSurface {
  return {
    screens: () => [],
    show: async () => {},
    remove() {},
    reload: async () => {},
    selectTab() {},
    dressBar() {},
    showTip() {},
    hideTip() {},
    ask: () => new Promise(() => {}),
    write: () => new Promise(() => {}),
    preview() {},
    busy: () => false,
  };
}
