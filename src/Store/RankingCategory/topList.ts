// The server's ranked list of albums: its records, paging and colours.

import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import { withHash } from 'src/Common/utils/colour';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

export interface TopListAlbumEntry {
  album?: AlbumInfo | null;
  /** `reason` is the editors' reason for choosing the album. */
  albumInfoExtra?: (AlbumInfoExtra & { reason?: string }) | null;
  listenCount?: number;
  hints?: string;
  utm?: string;
}

export interface StoreTopListResponse {
  synckey?: number;
  title?: string;
  /** Only the first list is used. */
  data?: ({ albumList?: (TopListAlbumEntry | null)[] | null; hasMore?: boolean | number } | null)[] | null;
}

type Answer = StoreTopListResponse | null | undefined;

/** The albums, ordered by rank. */
export const albumsOf = (answer: Answer): TopListAlbumEntry[] => withoutNulls(answer?.data?.[0]?.albumList);

export const hasMoreOf = (answer: Answer): boolean => Boolean(answer?.data?.[0]?.hasMore);

/** Appends a further page. An empty page changes nothing, unless it marks the end of the list. */
export function appendPage(list: StoreTopListResponse, page: Answer): StoreTopListResponse {
  const child = page?.data?.[0];
  const hasEnded = child?.hasMore === false || child?.hasMore === 0;
  if (albumsOf(page).length === 0 && !hasEnded) {
    return list;
  }
  return {
    ...list,
    data: [{ ...list.data?.[0], ...child, albumList: [...albumsOf(list), ...albumsOf(page)] }],
  };
}

/** A colour of the first album's cover as "#RRGGBB". `key` selects the colour. */
function leadingColour(list: Answer, key: string): string | undefined {
  const colours = withoutNulls(albumsOf(list)[0]?.album?.coverBoxInfo?.colors);
  return withHash(colours.find((colour) => colour.key === key && colour.hex)?.hex) || undefined;
}

/** Colours of the ranking screen. The light theme takes them from the first cover. */
export function rankingColours(list: Answer, darkMode: boolean): { text: string; background: string } {
  if (darkMode) {
    return { text: 'white', background: 'rgb(21, 21, 21)' };
  }
  const tint = leadingColour(list, '9/2');
  return {
    text: leadingColour(list, '3/8') ?? 'black',
    background: tint ? `${tint}80` : 'rgb(255, 255, 255)',
  };
}
