// Pages that are the host's own or not built yet. Nothing of elsewhere is loaded: an address is shown as text.

import type { HostPage } from '../host/surface';
import { make } from './dom';

export async function describe({ name, params }: HostPage, layer: HTMLElement): Promise<void> {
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
      make('p', 'note', isWeb ? '这部手机不打开外部网页' : '这一页由手机自己提供，或还没有做好'),
      ...(url ? [make('p', 'address', url)] : []),
      ...rows,
    ),
  );
}
