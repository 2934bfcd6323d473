// Pages that the host draws itself. They load nothing from the web: an address is shown as text.

import type { HostPage, HostPageLink } from '../host/surface';
import { button, type IconName, icon, make } from './dom';

/** What the real host offers on pages for which this phone shows only a name. */
const PURPOSES: Record<string, { icon: IconName; text: string } | undefined> = {
  member: { icon: 'member', text: '开通或续费会员' },
  editProfile: { icon: 'editProfile', text: '修改头像、名字和简介' },
  recordSketch: { icon: 'recordSketch', text: '试听并发布录音' },
  browse: { icon: 'browse', text: '网页' },
};

function drawRow({ label, value, open }: HostPageLink): HTMLElement {
  const press = () => open().catch((error: Error) => console.warn(`[phone] ${error.message}`));
  return button('host-row', [make('b', '', label), make('span', '', value)], press);
}

export async function drawHostPage(page: HostPage, layer: HTMLElement): Promise<void> {
  const { name, params } = page;
  layer.querySelector('.host-page')?.remove();
  if (page.rows) {
    const note = make('p', 'note', '这一页由手机自己提供');
    layer.prepend(make('article', 'host-page', note, ...page.rows().map(drawRow)));
    return;
  }
  const { url, title: _, ...others } = params;
  const purpose = PURPOSES[name];
  const rows = Object.entries(others).map(([key, value]) => make('p', 'param', `${key}: ${value}`));
  layer.prepend(
    make(
      'article',
      'host-page named',
      ...(purpose ? [make('p', 'emblem', icon(purpose.icon))] : []),
      make('p', 'purpose', purpose?.text ?? name),
      make('p', 'note', name === 'browse' ? '这部手机不打开外部网页' : '这一页由手机自己提供，浏览器里没有'),
      ...(url ? [make('p', 'address', url)] : []),
      ...rows,
    ),
  );
}
