// The stack of pages on the glass. The app's tabs are at the bottom, in one element with the tab bar. Pages
// slide in from the right, and close by the back button or a swipe from the left edge. Everything else slides
// in from below.

import type { OneScreenEventKind } from 'src/Common/hostEvents';
import { pageConfigOf, tabs } from '../host/pages';
import { type HostPage, isScreen, type Page, type ScreenPage } from '../host/surface';
import { Bar } from './bar';
import { fetchBundleOf, loadBundleOf } from './bundles';
import { make } from './dom';
import { drawHostPage } from './hostPage';
import { move, nextFrame } from './motion';
import { watchSwipe } from './swipe';

interface Layer {
  page: Page;
  element: HTMLElement;
  bar: Bar;
  unmount?: () => void;
  /** True while the page slides in: the page below is still visible. */
  isArriving?: boolean;
  isSwipedAway?: boolean;
  isGone?: boolean;
}

interface LayerActions {
  back(): void;
  press(rnAppId: number, itemTag: string): void;
  send(rnAppId: number, subevent: OneScreenEventKind): void;
  /**
   * Renders one of the host's own pages that has more than text. Returns the function that cleans up, or
   * undefined for any other page.
   */
  draw(page: HostPage, layer: HTMLElement): (() => void) | undefined;
  /** Called when the top page or its status bar style changes. */
  change(top: Page | undefined, isLight: boolean): void;
}

/** Milliseconds that a page waits for its content before it slides in. */
const CONTENT_TIMEOUT = 120;
/** Fraction of the distance by which the page below moves along. */
const FOLLOWS = 0.25;

/** True if the page hides everything below it. */
const isWhole = ({ presentation }: Page) => presentation !== 'panel' && presentation !== 'picture';

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));
const across = (share: number) => ({ transform: `translateX(${share * 100}%)` });
const down = (share: number) => ({ transform: `translateY(${share * 100}%)` });

/** Resolves when the screen's effects have run, so that it receives the host's events. */
async function untilMounted(layer: Layer, place: Element): Promise<void> {
  do {
    await nextFrame();
  } while (!place.firstChild && !layer.isGone);
}

/** Sets a picture's size in points. On a narrower glass it is scaled down, on a lower one it scrolls. */
function sizePicture(place: HTMLElement, { width, height }: ScreenPage['props']): void {
  place.style.width = `${width}px`;
  place.style.height = height ? `${height}px` : '';
  place.style.setProperty('--picture-width', String(width));
}

export class Layers {
  /** Contains the tab pages, and the tab bar. */
  readonly home = make('div', 'home');
  private readonly element = make('main', 'layers', this.home);
  private tabs: Layer[] = [];
  /** The `rnAppId` of the visible tab page. */
  private tab = 0;
  private stack: Layer[] = [];

  constructor(
    root: HTMLElement,
    private readonly ready: Promise<void>,
    private readonly actions: LayerActions,
  ) {
    this.home.dataset.page = '';
    root.append(this.element);
  }

  get isEmpty(): boolean {
    return this.tabs.length + this.stack.length === 0;
  }

  /** The element of the top page, with its sheets. */
  get topElement(): HTMLElement {
    return this.stack.at(-1)?.element ?? this.home;
  }

  async show(page: Page): Promise<void> {
    const below = page.presentation === 'tab' ? undefined : this.below(this.stack.length);
    const layer = this.add(page);
    try {
      const filled = isScreen(page) ? this.mount(layer, page) : this.fill(layer, page);
      if (below) {
        await this.slideIn(layer, below, filled);
      } else {
        this.settle();
      }
      await filled;
    } catch (error) {
      this.removeLayer(layer);
      throw error;
    }
  }

  remove(rnAppId: number): void {
    const layer = this.find(rnAppId);
    if (!layer) {
      return;
    }
    const below = layer === this.stack.at(-1) && this.below(this.stack.length - 1);
    const isUnderLeavingPage = layer.element.nextElementSibling !== null;
    if (!below || isUnderLeavingPage || layer.isSwipedAway) {
      this.removeLayer(layer);
      return;
    }
    this.dispose(layer);
    // As on a real phone, nothing can be tapped while a page slides out. Otherwise a second tap on "返回" would
    // also close the page below.
    this.element.inert = true;
    void this.slide(layer, below, 'out').then(() => {
      this.element.inert = false;
      this.removeLayer(layer);
    });
  }

  async reload(page: ScreenPage): Promise<void> {
    const layer = this.find(page.rnAppId);
    if (!layer) {
      return;
    }
    layer.unmount?.();
    layer.bar.reset();
    this.settle();
    await this.mount(layer, page);
  }

  redraw(page: Page): void {
    const element = this.find(page.rnAppId)?.element;
    const place = element?.querySelector<HTMLElement>('.screen');
    if (isScreen(page)) {
      if (place) {
        sizePicture(place, page.props);
      }
    } else if (element && page.rows) {
      void drawHostPage(page, element);
    }
  }

  selectTab(rnAppId: number): void {
    this.tab = rnAppId;
    this.settle();
  }

  configureBar(rnAppId: number, options: object): void {
    this.find(rnAppId)?.bar.configure(options);
    this.settle();
  }

  follow(rnAppId: number, hasScrolled: boolean): void {
    this.find(rnAppId)?.bar.follow(hasScrolled);
  }

  private find(rnAppId: number): Layer | undefined {
    return [...this.tabs, ...this.stack].find(({ page }) => page.rnAppId === rnAppId);
  }

  /** Returns the element below that index of the stack. */
  private below(place: number): HTMLElement | undefined {
    return place > 0 ? this.stack[place - 1].element : this.tabs.length > 0 ? this.home : undefined;
  }

  private add(page: Page): Layer {
    const { rnAppId, presentation } = page;
    const ownBar = isScreen(page) ? pageConfigOf(page.moduleName).bar : undefined;
    const bar = new Bar(page, isWhole(page) ? ownBar : 'own', {
      back: this.actions.back,
      press: (itemTag) => this.actions.press(rnAppId, itemTag),
      send: (subevent) => this.actions.send(rnAppId, subevent),
    });
    const name = isScreen(page) ? page.moduleName : page.name;
    const element = make('section', `layer ${presentation}`, bar.element);
    // This screen is one of several in a tab, but it can also be opened as a page.
    if (tabs.some((row) => row.length > 1 && row.includes(name))) {
      element.classList.add(presentation === 'tab' ? 'under-strip' : 'strip-page');
    }
    element.classList.toggle('floating', pageConfigOf(name).floats === true);
    element.classList.toggle('below-bar', ownBar !== 'own' && ownBar?.isAbove === true);
    if (ownBar !== 'own' && ownBar?.titleRow) {
      element.classList.add('own-title');
      element.style.setProperty('--title-row', `${ownBar.titleRow}px`);
    }
    const layer: Layer = { page, element, bar };
    if (presentation === 'tab') {
      this.tabs.push(layer);
      this.home.prepend(element);
      return layer;
    }
    element.dataset.page = '';
    if (presentation === 'page') {
      this.enableSwipe(layer);
    }
    if (!isWhole(page)) {
      element.onclick = ({ target }) => target === element && this.actions.back();
    }
    this.stack.push(layer);
    this.element.append(element);
    return layer;
  }

  private async fill(layer: Layer, page: HostPage): Promise<void> {
    layer.unmount = this.actions.draw(page, layer.element);
    if (!layer.unmount) {
      await drawHostPage(page, layer.element);
    }
  }

  private async mount(layer: Layer, page: ScreenPage): Promise<void> {
    if (!globalThis.orviaKit) {
      fetchBundleOf(page.moduleName);
    }
    await this.ready;
    await loadBundleOf(page.moduleName);
    if (layer.isGone) {
      return;
    }
    const place = layer.element.querySelector<HTMLElement>('.screen') ?? make('div', 'screen');
    if (!place.isConnected) {
      layer.element.prepend(place);
    }
    if (page.presentation === 'picture') {
      sizePicture(place, page.props);
    }
    layer.unmount = globalThis.orviaKit?.mount(page.moduleName, page.props, place);
    await untilMounted(layer, place);
  }

  private async slideIn(layer: Layer, below: HTMLElement, filled: Promise<void>): Promise<void> {
    layer.isArriving = true;
    layer.element.classList.add('waiting');
    await Promise.race([filled, pause(CONTENT_TIMEOUT)]);
    layer.element.classList.remove('waiting');
    this.settle();
    void this.slide(layer, below, 'in').then(() => {
      layer.isArriving = false;
      this.settle();
    });
  }

  private async slide({ element, page }: Layer, below: HTMLElement, direction: 'in' | 'out'): Promise<void> {
    const order = (frames: Keyframe[]) => (direction === 'in' ? frames : frames.reverse());
    if (page.presentation === 'page') {
      const follow = move(below, order([across(0), across(-FOLLOWS)]));
      await Promise.all([follow, move(element, order([across(1), across(0)]))]);
    } else if (page.presentation === 'sheet') {
      await move(element, order([down(1), down(0)]));
    } else {
      const content = element.querySelector('.screen') ?? element;
      const fade = move(element, order([{ opacity: 0 }, { opacity: 1 }]));
      await Promise.all([fade, move(content, order([down(0.3), down(0)]))]);
    }
  }

  private enableSwipe(layer: Layer): void {
    const edge = make('div', 'edge');
    let below: HTMLElement | undefined;
    const place = (share: number) => {
      layer.element.style.transform = across(share).transform;
      if (below) {
        below.style.transform = across((share - 1) * FOLLOWS).transform;
      }
    };
    watchSwipe(edge, {
      begin: () => {
        below = layer === this.stack.at(-1) ? this.below(this.stack.length - 1) : undefined;
        layer.isArriving = below !== undefined;
        this.settle();
        return below !== undefined;
      },
      move: place,
      end: async (share, goesBack) => {
        const rest = goesBack ? 1 : 0;
        place(rest);
        const follow = below && move(below, [across((share - 1) * FOLLOWS), across((rest - 1) * FOLLOWS)]);
        await Promise.all([follow, move(layer.element, [across(share), across(rest)])]);
        if (below) {
          below.style.transform = '';
        }
        layer.isArriving = false;
        layer.isSwipedAway = goesBack;
        if (goesBack) {
          this.actions.back();
        } else {
          layer.element.style.transform = '';
        }
        this.settle();
      },
    });
    layer.element.append(edge);
  }

  private dispose(layer: Layer): void {
    this.stack = this.stack.filter((other) => other !== layer);
    this.tabs = this.tabs.filter((other) => other !== layer);
    this.settle();
  }

  private removeLayer(layer: Layer): void {
    layer.isGone = true;
    layer.unmount?.();
    layer.element.remove();
    this.dispose(layer);
  }

  /** Hides the pages that are fully covered, and reports the top page. */
  private settle(): void {
    let isCovered = false;
    for (const { element, page, isArriving } of this.stack.toReversed()) {
      element.classList.toggle('covered', isCovered);
      isCovered ||= !isArriving && isWhole(page);
    }
    this.home.classList.toggle('covered', isCovered);
    for (const { element, page } of this.tabs) {
      element.classList.toggle('covered', page.rnAppId !== this.tab);
    }
    const top = this.stack.at(-1) ?? this.find(this.tab);
    this.actions.change(top?.page, top?.bar.isLight ?? false);
  }
}
