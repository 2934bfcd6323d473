// What a person sees around our screens: bars, tabs, the page stack, the phone's own words and questions. Plain elements
// of the page, for it stands there before the UI kit has come.

import type { Host } from '../host';
import { pageDimensions } from '../host/dimensions';
import type { HostSurface, Page } from '../host/surface';
import { isScreen } from '../host/surface';
import { hasScreen, isLoading, offeredScreens } from './bundles';
import { columnPairing } from './columns';
import { Layers } from './layers';
import { drawLyrics } from './lyricsPage';
import { MINI_PLAYER_HEIGHT, MiniPlayer } from './miniPlayer';
import { isMoving, nextFrame } from './motion';
import { ask, openTextPrompt } from './questions';
import { StatusBar } from './statusBar';
import { TabBar } from './tabBar';
import { notify, Tips } from './tips';
import { preview } from './viewer';

interface ShellOptions {
  /** Screens can be mounted. */
  ready: Promise<void>;
  /** When the last page is left, the app's tabs come. */
  startsAtHome: boolean;
}

export class Shell implements HostSurface {
  private host!: Host;
  private readonly status: StatusBar;
  private readonly layers: Layers;
  private readonly tabBar = new TabBar(
    (index) => this.tryTo(() => this.host.pages.selectTab(index)),
    (index) => this.tryTo(() => this.host.pages.selectStrip(index)),
  );
  private readonly tips = new Tips();
  private mini!: MiniPlayer;
  /** What the screens were last told. */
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

  /** The surface is there before its host. */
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
    // A pull by mouse is a finger's: it never carries pictures or words away.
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
      // Whoever tapped is told; an address that leads nowhere is answered on the glass.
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
      this.tryTo(() => this.host.pages.selectTab(0));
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
  hideTip = () => this.tips.endWaiting();
  notify = notify;
  ask = ask;
  promptText = openTextPrompt;
  preview: HostSurface['preview'] = (pictures) =>
    preview(pictures, (message) => this.showTip({ type: 'error', message }));

  afterRender = nextFrame;

  busy = () => isLoading() || isMoving() || Array.from(document.images).some((picture) => !picture.complete);

  /** The phone's back action. Where a question or a sheet is open, it is theirs. */
  private goBack(): void {
    if (document.querySelector('dialog')) {
      return;
    }
    const page = this.layers.topElement;
    const field = document.activeElement;
    // Pages below may have sheets and fields of their own.
    const sheet = [...page.querySelectorAll('[data-modal]')].at(-1);
    if (sheet) {
      sheet.dispatchEvent(new Event('cancel'));
    } else if (field instanceof HTMLElement && page.contains(field) && field.matches('input, textarea')) {
      field.blur();
    } else if (this.host.pages.top?.presentation !== 'tab') {
      this.host.pages.back(false);
    }
  }

  /** What a person has asked for by a tap: what goes wrong has been said to them, and is written here for us. */
  private tryTo(action: () => Promise<void>): void {
    action().catch((error: Error) => console.warn(`[phone] ${error.message}`));
  }

  /** Everything that is drawn takes its heights from what screens are told. */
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

  /** Tells the screens when the mini player comes into view or leaves it. Any page over the tabs covers it. */
  private sendMiniPlayerState(): void {
    const show = !this.mini.element.hidden && this.host.pages.top?.presentation === 'tab';
    if (show === this.isMiniPlayerSeen) {
      return;
    }
    this.isMiniPlayerSeen = show;
    this.host.channel.send({ subevent: 'UpdateBottomGlobalPlayerStatus', show });
  }

  /** A list that names its screen moves the bar above it. */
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
