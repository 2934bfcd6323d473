// Opens links. Links of the app's own scheme open screens. Web addresses are shown but not loaded. All other
// schemes are refused, because "javascript:" would run in the web page around the phone. Links to unknown
// pages are refused too.

import { parseQueryString } from 'src/Common/URLUtil';
import type { PageStack } from './pageStack';
import { hostPageTitles, linkProps, pageConfigForAction, pageConfigOf } from './pages';
import type { HostSurface } from './surface';

const LINK = /^([a-z][a-z0-9+.-]*):(?:\/\/)?([^?#]*)(\?[^#]*)?/i;
const OWN_SCHEME = 'orvia';

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Links that run an action of the host instead of opening a page. */
type LinkActions = Record<string, (params: Record<string, string>) => Promise<void>>;

export interface Destination {
  screen: string;
  props: Record<string, unknown>;
}

function linkedScreen(action: string, params: Record<string, string>): Destination {
  const config = pageConfigForAction(action);
  return { screen: config.screen, props: linkProps(config, params) };
}

function namedScreen({ moduleName = '', bundleName: _, ...params }: Record<string, string>): Destination {
  return { screen: moduleName, props: linkProps(pageConfigOf(moduleName), params) };
}

export class Navigator {
  constructor(
    private readonly pages: PageStack,
    private readonly surface: HostSurface,
    private readonly linkActions: LinkActions,
    /** Changes where a link leads, depending on what it names. */
    private readonly redirect = (destination: Destination) => destination,
  ) {}

  async open(url: string): Promise<void> {
    const [, scheme = '', place = '', query = ''] = LINK.exec(String(url).trim()) ?? [];
    if (/^https?$/i.test(scheme)) {
      return this.pages.openHostPage('browse', { url });
    }
    if (scheme.toLowerCase() !== OWN_SCHEME) {
      return this.refuse(url);
    }
    const params = parseQueryString(query);
    const action = place.replace(/\/+$/, '');
    if (action === 'browse') {
      return this.browse(params);
    }
    if (Object.hasOwn(this.linkActions, action)) {
      return void this.linkActions[action](params);
    }
    if (Object.hasOwn(hostPageTitles, action)) {
      return this.pages.openHostPage(action, { title: hostPageTitles[action], ...params });
    }
    const { screen, props } =
      action === 'commonPage' ? namedScreen(params) : this.redirect(linkedScreen(action, params));
    if (!this.surface.has(screen)) {
      return this.refuse(url);
    }
    await this.pages.open(screen, props);
  }

  /** Callers encode the address twice. */
  private async browse({ url = '', ...params }: Record<string, string>): Promise<void> {
    const address = decode(url);
    if (!/^https?:/i.test(address)) {
      return this.refuse(address);
    }
    await this.pages.openHostPage('browse', { url: address, ...params });
  }

  private refuse(url: string): void {
    const start = url.length > 60 ? `${url.slice(0, 60)}…` : url;
    this.surface.showTip({ type: 'error', message: `无法打开这个链接：${start || '它是空的'}` });
  }
}
