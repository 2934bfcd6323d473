// Pages that are the host's own. Nothing of elsewhere is loaded: an address is shown as text.

import type { HostPage, HostRow } from '../host/surface';
import { button, make } from './dom';

function drawRow({ label, value, open }: HostRow): HTMLElement {
  const press = () => open().catch((error: Error) => console.warn(`[phone] ${error.message}`));
  return button('host-row', [make('b', '', label), make('span', '', value)], press);
}

export async function describe(page: HostPage, layer: HTMLElement): Promise<void> {
  const { name, params } = page;
  layer.querySelector('.host-page')?.remove();
  if (page.rows) {
    const note = make('p', 'note', '这一页由手机自己提供');
    layer.prepend(make('article', 'host-page', note, ...page.rows().map(drawRow)));
    return;
  }
  const { url, title: _, ...others } = params;
  const isWeb = name === 'browse';
  const rows = Object.entries(others).map(([key, value]) =>
    make('p', 'param', make('span', '', `${key}: `), value),
  );
  layer.prepend(
    make(
      'article',
      'host-page',
      make('h2', '', isWeb ? '网页' : name),
      make('p', 'note', isWeb ? '这部手机不打开外部网页' : '这一页由手机自己提供'),
      ...(url ? [make('p', 'address', url)] : []),
      ...rows,
    ),
  );
}
