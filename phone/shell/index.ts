// Everything that is visible around the screens: bars, tabs, the page stack, messages and questions. Made of
// plain DOM elements, because it is shown before the UI kit has loaded.

import type { Host } from '../host';
import { pageDimensions } from '../host/dimensions';
import type { HostSurface, Page } from '../host/surface';
import { isScreen } from '../host/surface';
import { hasScreen, isLoading, offeredScreens } from './bundles';
import { columnPairing } from './columns';
import { ignoreTapsOnArrivals } from './doubleTap';
import { Layers } from './layers';
import { drawLyrics } from './lyricsPage';
import { MINI_PLAYER_HEIGHT, MiniPlayer } from './miniPlayer';
import { isMoving } from './motion';
import { ask, cancelTextPrompt, openTextPrompt } from './questions';
import { StatusBar } from './statusBar';
import { TabBar } from './tabBar';
import { notify, Tips } from './tips';
import { preview } from './viewer';

interface ShellOptions {
  /** Resolves when screens can be mounted. */
  ready: Promise<void>;
  /** True if the app's tabs open when the last page is closed. */
  startsAtHome: boolean;
}

export class Shell implements HostSurface {
  private host!: Host;
  private readonly status: StatusBar;
  private readonly layers: Layers;
  private readonly tabBar = new TabBar(
    (index) => this.runUserAction(() => this.host.pages.selectTab(index)),
    (index) => this.runUserAction(() => this.host.pages.selectStrip(index)),
  );
  private readonly tips = new Tips();
  private mini!: MiniPlayer;
  /** Whether the screens were last told that the mini player is visible. */
  private isMiniPlayerSeen = false;
  private showsBars = true;

  constructor(
    private readonly root: HTMLElement,
    private readonly options: ShellOptions,
  ) {
    this.layers = new Layers(root, options.ready, {
      back: () => this.host.pages.back(false),
      press: (rnAppId, itemTag) =>
        this.host.channel.emit({ subevent: 'PageNavBarItemClicked', rnAppId, itemTag }),
      send: (rnAppId, subevent) => this.host.channel.emit({ subevent, rnAppId }),
      draw: (page, layer) => (page.name === 'lyrics' ? drawLyrics(this.host, page, layer) : undefined),
      change: (top, isLight) => this.status.update(top, isLight),
    });
    this.status = new StatusBar(root);
  }

  /** Sets the host, which is created after its surface. */
  connect(host: Host): void {
    this.host = host;
    this.mini = new MiniPlayer(host);
    this.fit();
    host.device.listen(() => this.fit());
    host.channel.listen((_, event) => {
      const { subevent, type } = event as { subevent?: string; type?: string };
      if (subevent === 'PlayerStatusToRN') {
        this.followPlayer();
      }
      if (subevent === 'ExposedPage') {
        this.sendMiniPlayerState();
      }
      if (subevent === 'NativeModelUpdate' && type === 'albumInfo') {
        this.mini.rename();
      }
    });
    ignoreTapsOnArrivals();
    // A mouse drag stands for a finger, so it must not drag pictures or text away.
    document.addEventListener('dragstart', (event) => event.preventDefault());
    document.addEventListener('keydown', ({ key }) => key === 'Escape' && this.goBack());
    document.addEventListener('scroll', ({ target }) => this.followList(target), {
      capture: true,
      passive: true,
    });
  }

  screens = () => offeredScreens;
  has = hasScreen;

  async show(page: Page): Promise<void> {
    try {
      await this.layers.show(page);
    } catch (error) {
      // An error after a tap is shown as a message. If the glass is still empty, it shows an error page.
      if (!this.layers.isEmpty) {
        this.showTip({ type: 'error', message: '这一页打不开，请稍后再试' });
      }
      throw error;
    }
  }

  remove = (rnAppId: number) => this.layers.remove(rnAppId);
  reload: HostSurface['reload'] = (page) => this.layers.reload(page);

  redraw = (page: Page) => this.layers.redraw(page);

  onLastPageClosed(): void {
    if (this.options.startsAtHome) {
      this.runUserAction(() => this.host.pages.selectTab(0));
    }
  }

  selectTab(index: number, rnAppId: number, strip: number): void {
    if (!this.tabBar.element.isConnected) {
      this.layers.home.append(this.tabBar.strip, this.mini.element, this.tabBar.element);
      this.followPlayer();
    }
    this.tabBar.choose(index, strip);
    this.layers.selectTab(rnAppId);
  }

  barInsets(page: Page) {
    if (page.presentation === 'picture' && isScreen(page)) {
      return { width: Number(page.props.width), height: Number(page.props.height) };
    }
    if (page.presentation !== 'tab') {
      return {};
    }
    const { modalInsetBottom, insetBottom } = pageDimensions(this.host.device.current, 'tab');
    if (!this.showsBars) {
      return { insetBottom: modalInsetBottom };
    }
    return {
      insetBottom: insetBottom + (this.mini.element.hidden ? 0 : MINI_PLAYER_HEIGHT),
    };
  }

  showBars(isShown: boolean): void {
    this.showsBars = isShown;
    this.layers.home.classList.toggle('bare', !isShown);
    this.host.pages.sendSizes();
  }

  markListenTab = (hasNews: boolean) => this.tabBar.markListenTab(hasNews);
  setScrolled = (rnAppId: number, hasScrolled: boolean) => this.layers.follow(rnAppId, hasScrolled);
  configureBar = (rnAppId: number, options: Record<string, unknown>) =>
    this.layers.configureBar(rnAppId, options);
  showTip: HostSurface['showTip'] = (tip) => this.tips.show(tip);
  registerColumn = columnPairing();
  hideTip = () => this.tips.hideLoading();
  notify = notify;
  ask = ask;
  promptText = openTextPrompt;
  cancelTextPrompt = cancelTextPrompt;
  preview: HostSurface['preview'] = (pictures) =>
    preview(pictures, (message) => this.showTip({ type: 'error', message }));

  afterRender = async () => globalThis.orviaKit?.afterRender();

  busy = () => isLoading() || isMoving() || Array.from(document.images).some((picture) => !picture.complete);

  /** Goes back a page, or closes the open question or sheet. */
  private goBack(): void {
    if (document.querySelector('dialog')) {
      return;
    }
    const page = this.layers.topElement;
    const field = document.activeElement;
    // Pages below may contain sheets and fields too, so only the top page is searched.
    const sheet = [...page.querySelectorAll('[data-modal]')].at(-1);
    if (sheet) {
      sheet.dispatchEvent(new Event('cancel'));
    } else if (field instanceof HTMLElement && page.contains(field) && field.matches('input, textarea')) {
      field.blur();
    } else if (this.host.pages.top?.presentation !== 'tab') {
      this.host.pages.back(false);
    }
  }

  /**
   * Runs an action that the user started. The user has already been told of an error, so it is only logged.
   */
  private runUserAction(action: () => Promise<void>): void {
    action().catch((error: Error) => console.warn(`[phone] ${error.message}`));
  }

  /** Sets the heights of the bars to the values that screens are told. */
  private fit(): void {
    const device = this.host.device.current;
    const dimensions = pageDimensions(device, 'page');
    this.status.fit(dimensions);
    this.root.style.width = `${device.width}px`;
    this.root.style.height = `${device.height}px`;
    const { dataset, style } = document.documentElement;
    dataset.theme = device.theme;
    dataset.os = device.os;
    style.setProperty('--glass-width', String(device.width));
    style.setProperty('--status', `${dimensions.statusBarHeight}px`);
    style.setProperty('--bar', `${dimensions.navigationBarHeight}px`);
    style.setProperty('--bottom', `${dimensions.modalInsetBottom}px`);
  }

  private followPlayer(): void {
    const wasHidden = this.mini.element.hidden;
    this.mini.follow();
    if (this.mini.element.hidden === wasHidden) {
      return;
    }
    this.sendMiniPlayerState();
    this.host.pages.sendSizes();
  }

  /** Tells the screens when the mini player appears or disappears. Any page above the tabs hides it. */
  private sendMiniPlayerState(): void {
    const show = !this.mini.element.hidden && this.host.pages.top?.presentation === 'tab';
    if (show === this.isMiniPlayerSeen) {
      return;
    }
    this.isMiniPlayerSeen = show;
    this.host.channel.send({ subevent: 'UpdateBottomGlobalPlayerStatus', show });
  }

  /** Updates the bar above a screen when the screen's main list scrolls. */
  private followList(target: EventTarget | null): void {
    const data = target instanceof HTMLElement && target.dataset.externalData;
    if (!data) {
      return;
    }
    const { rnAppId, scrollAnimator } = JSON.parse(data);
    if (scrollAnimator) {
      this.layers.follow(rnAppId, target.scrollTop > (scrollAnimator.triggerDistance ?? 0));
    }
  }
}
