// The host's bar above a page: the back button, a title, and buttons that the screen defines. It is
// transparent until content has scrolled behind it.

import type { OneScreenEventKind } from 'src/Common/hostEvents';
import type { BarButton, BarConfig } from '../host/pages';
import { isScreen, type Page } from '../host/surface';
import { button, icon, make } from './dom';

/** Options that a screen can set. Each call changes only the options in it. */
interface BarOptions {
  title?: { text?: string };
  hideNavigationBar?: unknown;
  statusBarLightStyle?: boolean;
  barBackgroundColor?: string;
  /** Shows the bar's background. Used on Android, where the screens follow their lists themselves. */
  showBgOnAndroid?: boolean;
  navBarButtonItems?: { right?: BarButton[] };
}

interface Actions {
  back(): void;
  press(itemTag: string): void;
  send(subevent: OneScreenEventKind): void;
}

/** Values from links are texts, so "0" and "false" count as false here. */
const isYes = (value: unknown) => !['', '0', 'false', 'undefined', 'null'].includes(String(value));

function barItem({ itemText, itemColor = '', icon: picture, badge = 0 }: BarButton, press: () => void) {
  const item = picture
    ? button('bar-item', [icon(picture)], press, itemText)
    : button('bar-item', [itemText], press);
  if (badge > 0) {
    item.append(make('span', 'bar-badge', badge > 99 ? '99+' : String(badge)));
  }
  item.style.color = itemColor;
  return item;
}

export class Bar {
  readonly element = make('header', 'bar');
  private readonly title = make('h1', 'bar-title');
  private readonly items = make('div', 'bar-items');
  private readonly isClear: boolean;
  private readonly initialOptions: BarOptions;
  private options: BarOptions;
  private hasScrolled = false;

  constructor(
    page: Page,
    config: BarConfig | undefined,
    private readonly actions: Actions,
  ) {
    const given: Record<string, unknown> = isScreen(page) ? page.props : page.params;
    const title = given.title ?? (config !== 'own' && config?.title);
    this.isClear = config !== 'own' && Boolean(config?.isClear);
    this.initialOptions = {
      title: { text: typeof title === 'string' ? title : '' },
      hideNavigationBar: config === 'own' || given.hideNavigationBar,
      navBarButtonItems: { right: config === 'own' ? [] : config?.right },
    };
    this.options = this.initialOptions;
    if (page.presentation !== 'tab') {
      const isPushed = page.presentation === 'page';
      const picture = icon(isPushed ? 'back' : 'dismiss');
      this.element.append(button('bar-back', [picture], actions.back, isPushed ? '返回' : '收起'));
    }
    const tapEvent = config !== 'own' && config?.tapEvent;
    if (tapEvent) {
      this.element.style.pointerEvents = 'auto';
      this.element.onclick = ({ target }) => {
        if (!(target as Element).closest('button')) {
          actions.send(tapEvent);
        }
      };
    }
    this.element.append(this.title, this.items);
    this.draw();
  }

  /** True if the status bar's text is light, because what lies behind it is dark in both themes. */
  get isLight(): boolean {
    return this.options.statusBarLightStyle === true;
  }

  /** Called before the screen is mounted anew. */
  reset(): void {
    this.options = this.initialOptions;
    this.hasScrolled = false;
    this.draw();
  }

  configure({ props, ...options }: BarOptions & { props?: BarOptions }): void {
    this.options = { ...this.options, ...options, ...props };
    this.draw();
  }

  /** Called when the page's main list leaves its top or returns to it. */
  follow(hasScrolled: boolean): void {
    if (this.isClear || hasScrolled === this.hasScrolled) {
      return;
    }
    this.hasScrolled = hasScrolled;
    this.draw();
  }

  private draw(): void {
    const { title, hideNavigationBar, barBackgroundColor, showBgOnAndroid, navBarButtonItems } = this.options;
    this.element.hidden = isYes(hideNavigationBar);
    this.element.classList.toggle('light', this.isLight);
    this.element.classList.toggle('scrolled', showBgOnAndroid ?? this.hasScrolled);
    this.element.style.backgroundColor = barBackgroundColor ?? '';
    this.title.textContent = title?.text ?? '';
    this.items.replaceChildren(
      ...(navBarButtonItems?.right ?? []).map((item) =>
        barItem(item, () => this.actions.press(item.itemTag)),
      ),
    );
  }
}
