// The open pages, one over another, above the app's tabs. Screens are told their size right after they mount,
// and are notified when they come into view or leave it.

import type { Channel } from './channel';
import type { DeviceHolder } from './device';
import { isNotched, type PageDimensions, pageDimensions } from './dimensions';
import { pageConfigOf, tabs } from './pages';
import {
  type HostPage,
  type HostSurface,
  isScreen,
  type Page,
  type Presentation,
  type ScreenPage,
} from './surface';

export const APP_VERSION = '5.2.0';

/** How one of the host's own pages mounts a screen inside itself. A second `mount` replaces the first. */
interface Place {
  mount(): Promise<void>;
  unmount(): void;
}

export class PageStack {
  private stack: Page[] = [];
  private tabPages = new Map<string, ScreenPage>();
  /** Screens inside the host's own pages. */
  private embedded = new Map<ScreenPage, Place>();
  private currentTab = -1;
  /** Index of the chosen page in a tab that has several. */
  strip = 0;
  private nextId = 1;
  /** Type of the page that is in manage mode. The tab bar is hidden meanwhile. */
  private editing: string | undefined;

  constructor(
    private readonly surface: HostSurface,
    private readonly channel: Channel,
    private readonly device: DeviceHolder,
  ) {}

  /** The visible page: the topmost one, or the chosen tab's. */
  get top(): Page | undefined {
    return this.stack.at(-1) ?? this.tabPages.get(this.tabScreen);
  }

  private get all(): Page[] {
    return [...this.tabPages.values(), ...this.stack];
  }

  /** Returns the uppermost open page of that screen, visible or not. */
  topmost(moduleName: string): ScreenPage | undefined {
    return this.all.findLast((page): page is ScreenPage => isScreen(page) && page.moduleName === moduleName);
  }

  get tab(): number {
    return Math.max(this.currentTab, 0);
  }

  /** Opens a screen on top and returns its `rnAppId`. */
  async open(
    moduleName: string,
    initialProps: object = {},
    as = pageConfigOf(moduleName).as ?? 'page',
  ): Promise<number> {
    const page = this.makeScreen(moduleName, initialProps, as);
    await this.push(page);
    return page.rnAppId;
  }

  /** Opens a page that the host draws itself. */
  async openHostPage(name: string, params: Record<string, string>, rows?: HostPage['rows']): Promise<void> {
    await this.push({ rnAppId: this.nextId++, presentation: 'page', name, params, rows });
  }

  /** Creates a screen that one of the host's own pages mounts inside itself, until `release`. */
  embed(moduleName: string, initialProps: object, place: Place): ScreenPage {
    const page = this.makeScreen(moduleName, initialProps, 'page');
    this.embedded.set(page, place);
    return page;
  }

  release(rnAppId: number): void {
    for (const [page, place] of this.embedded) {
      if (page.rnAppId === rnAppId && this.embedded.delete(page)) {
        place.unmount();
      }
    }
  }

  /** Opens a screen and closes all others. Without a name it opens the app's tabs. */
  async openAlone(moduleName: string, initialProps: object): Promise<void> {
    const before = [...this.stack].reverse();
    if (moduleName) {
      await this.open(moduleName, initialProps);
    } else if (this.currentTab < 0) {
      await this.selectTab(0);
    }
    for (const { rnAppId } of before) {
      this.close(rnAppId);
    }
  }

  /** The chosen tab and the screens above it, for `restore`. The host's own pages are left out. */
  save() {
    const screens = this.stack.filter(isScreen).map(({ moduleName, presentation, props }) => {
      const own = this.hostProps(presentation);
      const given = Object.entries(props).filter(([name]) => !(name in own));
      return { moduleName, presentation, props: Object.fromEntries(given) };
    });
    return { tab: this.currentTab, strip: this.strip, screens };
  }

  async restore({ tab, strip, screens }: ReturnType<PageStack['save']>): Promise<void> {
    if (tab >= 0) {
      this.strip = strip;
      await this.selectTab(tab);
    }
    // A screen may have been renamed since.
    const known = screens.filter(({ moduleName }) => this.surface.has(moduleName));
    for (const { moduleName, presentation, props } of known) {
      await this.open(moduleName, props, presentation);
    }
  }

  close(rnAppId: number): void {
    const page = this.stack.find((other) => other.rnAppId === rnAppId);
    if (!page) {
      return;
    }
    const wasSeen = page === this.top;
    if (wasSeen) {
      this.channel.emit({ subevent: 'ViewWillDisappear', rnAppId });
    }
    this.stack = this.stack.filter((other) => other !== page);
    this.surface.remove(rnAppId);
    if (wasSeen) {
      this.sendExposed(this.top, true);
    }
  }

  /** Closes the top page. With `container`, closes the top sheet and everything opened inside it. */
  back(container: boolean): void {
    const presented = this.stack.findLastIndex(({ presentation }) => presentation !== 'page');
    const from = container && presented >= 0 ? presented : this.stack.length - 1;
    for (const { rnAppId } of this.stack.slice(Math.max(from, 0)).reverse()) {
      this.close(rnAppId);
    }
    if (!this.top) {
      this.surface.onLastPageClosed?.();
    }
  }

  /** Closes the page if it is on top. Returns false if it is not. */
  leave(rnAppId: number): boolean {
    const isOnTop = this.stack.at(-1)?.rnAppId === rnAppId;
    if (isOnTop) {
      this.back(false);
    }
    return isOnTop;
  }

  /** Changes the props that the screen gets when it is mounted again. */
  updateProps(rnAppId: number, props: object): void {
    const page = this.all.find((other) => other.rnAppId === rnAppId);
    if (page && isScreen(page)) {
      Object.assign(page.props, props);
    }
  }

  resizePicture(rnAppId: number, height: number): void {
    const page = this.stack.find((other) => other.rnAppId === rnAppId);
    if (page?.presentation !== 'picture' || !isScreen(page)) {
      return;
    }
    page.props.height = height;
    this.surface.redraw?.(page);
    this.sendSize(page);
  }

  async selectTab(index: number): Promise<void> {
    const before = this.currentTab;
    await this.showTab(index, this.strip);
    if (before >= 0) {
      this.channel.emit({ subevent: 'TabBarDidSelected', curTabIndex: index, preTabIndex: before });
    }
  }

  async selectStrip(strip: number): Promise<void> {
    if (this.editing && strip !== this.strip) {
      this.channel.emit({ subevent: 'UpdatePageEditingStatus', type: this.editing, editing: false });
    }
    await this.showTab(this.currentTab, strip);
    this.channel.emit({ subevent: 'SubscribeTabDidSelected', curTabIndex: strip });
  }

  setEditing(type: string | undefined): void {
    this.editing = type;
    this.surface.showBars?.(type === undefined);
  }

  /**
   * Remounts the tabs after a change of account: the visible one now, the others when they are next chosen.
   */
  async remountTabs(): Promise<void> {
    for (const { rnAppId } of this.tabPages.values()) {
      this.surface.remove(rnAppId);
    }
    this.tabPages.clear();
    this.surface.markListenTab?.(false);
    if (this.editing) {
      this.setEditing(undefined);
    }
    if (this.currentTab < 0) {
      return;
    }
    const page = this.makeScreen(this.tabScreen, {}, 'tab');
    this.tabPages.set(this.tabScreen, page);
    this.surface.selectTab(this.currentTab, page.rnAppId, this.strip);
    await this.show(page);
  }

  /**
   * Restarts the screens above the tabs after a change of account, because a screen reads its viewer only
   * when it starts. If the top page is one of the host's own, it is redrawn.
   */
  async remountScreens(): Promise<void> {
    const { vid } = this.device.account;
    if (this.top && !isScreen(this.top)) {
      this.surface.redraw?.(this.top);
    }
    const screens = [...this.stack.filter(isScreen), ...this.embedded.keys()];
    const stale = screens.filter(({ props }) => props.vid !== vid);
    await Promise.all(
      stale.map(async (page) => {
        // Otherwise a player that was opened with `autoPlay` would start a paused track again.
        Object.assign(page.props, { vid, alreadyAutoPlay: 1 });
        await (this.embedded.get(page)?.mount() ?? this.surface.reload(page));
        this.sendSize(page);
        if (page === this.top) {
          this.sendExposed(page, true);
        }
      }),
    );
  }

  /** Sends the events of leaving the app and returning to it. */
  leaveAndReturn(): void {
    this.sendExposed(this.top, false);
    this.sendExposed(this.top, true);
  }

  /** Restarts a screen in its place, at the request of its error page. */
  async reload(moduleName: string): Promise<void> {
    const page = this.topmost(moduleName);
    if (!page) {
      throw new Error(`No screen "${moduleName}" is open.`);
    }
    await this.surface.reload(page);
    this.sendSize(page);
  }

  /** Tells every screen its size: the phone was rotated, or the host's bars have changed. */
  sendSizes(): void {
    for (const page of [...this.all, ...this.embedded.keys()]) {
      this.sendSize(page);
    }
  }

  closeAll(): void {
    for (const { rnAppId } of this.all) {
      this.surface.remove(rnAppId);
    }
    this.stack = [];
    this.tabPages.clear();
    this.currentTab = -1;
  }

  private get tabScreen(): string {
    const screens = tabs[this.currentTab] ?? [];
    return screens[this.strip] ?? screens[0];
  }

  private async showTab(tab: number, strip: number): Promise<void> {
    const before = this.top;
    this.currentTab = tab;
    this.strip = strip;
    const moduleName = this.tabScreen;
    const existing = this.tabPages.get(moduleName);
    const page = existing ?? this.makeScreen(moduleName, {}, 'tab');
    this.tabPages.set(moduleName, page);
    if (page !== before) {
      this.sendExposed(before, false);
    }
    this.surface.selectTab(tab, page.rnAppId, strip);
    if (existing) {
      if (page !== before) {
        this.sendExposed(page, true);
      }
      return;
    }
    try {
      await this.show(page);
    } catch (error) {
      // The next tap on the tab mounts it again.
      this.tabPages.delete(moduleName);
      throw error;
    }
  }

  /** The props that every screen gets. */
  private hostProps(presentation: Presentation) {
    const { current, account } = this.device;
    const { width, height, statusBarHeight, navigationBarHeight, safeAreaInsets } = pageDimensions(
      current,
      presentation,
    );
    return {
      vid: account.vid,
      appVersion: APP_VERSION,
      isNotchedScreen: isNotched(current),
      darkMode: current.theme === 'dark',
      teenMode: false,
      closeRecommend: current.recommend === 'off',
      rnDebug: false,
      isBonus: current.editor,
      width,
      height,
      statusBarHeight,
      navigationBarHeight,
      safeAreaInsets,
    };
  }

  private makeScreen(moduleName: string, initialProps: object, presentation: Presentation): ScreenPage {
    const rnAppId = this.nextId++;
    const props = {
      ...this.hostProps(presentation),
      ...pageConfigOf(moduleName).size?.(initialProps),
      ...initialProps,
      rnAppId,
    };
    return { rnAppId, moduleName, presentation, props };
  }

  private async push(page: Page): Promise<void> {
    const below = this.top;
    if (below && isScreen(below)) {
      this.channel.emit({ subevent: 'ViewWillDisappear', rnAppId: below.rnAppId });
    }
    this.stack.push(page);
    try {
      await this.show(page);
    } catch (error) {
      this.stack = this.stack.filter((other) => other !== page);
      throw error;
    }
    this.sendExposed(below, false);
  }

  private async show(page: Page): Promise<void> {
    await this.surface.show(page);
    if (!isScreen(page)) {
      return;
    }
    this.sendSize(page);
    if (page === this.top) {
      this.sendExposed(page, true);
    }
  }

  sendSize(page: Page): void {
    const dimensions: PageDimensions = {
      ...pageDimensions(this.device.current, page.presentation),
      ...this.surface.barInsets?.(page),
    };
    this.channel.emit({ subevent: 'PageDimensionChanged', rnAppId: page.rnAppId, ...dimensions });
  }

  private sendExposed(page: Page | undefined, isExposed: boolean): void {
    if (page && !isScreen(page) && isExposed) {
      this.surface.redraw?.(page);
    }
    if (!page || !isScreen(page)) {
      return;
    }
    const { rnAppId, moduleName } = page;
    this.channel.emit({ subevent: 'ExposedPage', rnAppId, isExposed });
    if (isExposed) {
      this.channel.emit({ subevent: 'ViewDidAppear', rnAppId, moduleName });
    }
  }
}
