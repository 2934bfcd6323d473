import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

interface TopicAlbumItem {
  albumInfo?: AlbumInfo | null;
}

export interface TopicInfo {
  topicId?: string;
  title?: string;
  name?: string;
  contentTotalListen?: number;
  /** Ids of the albums chosen for the cover. */
  albumShowCover?: string[];
  albumIds?: string[];
  albumList?: TopicAlbumItem[];
}

/** A topic in a list, with its albums. */
export interface TopicItem {
  topicInfo?: TopicInfo | null;
  albumList?: TopicAlbumItem[] | null;
}

function find(ids: readonly string[], albums: readonly TopicAlbumItem[]): AlbumInfo[] {
  return ids.flatMap((id) => albums.find(({ albumInfo }) => albumInfo?.albumId === id)?.albumInfo ?? []);
}

/**
 * Returns the albums whose covers are shown: those chosen for the cover or, if none of them is known, the
 * first ones.
 */
export function coverAlbums({ topicInfo, albumList }: TopicItem): AlbumInfo[] {
  const albums = withoutNulls(albumList?.length ? albumList : topicInfo?.albumList);
  if (!topicInfo?.albumShowCover?.length) {
    return [];
  }
  const chosen = find(topicInfo.albumShowCover, albums);
  return chosen.length > 0 ? chosen : find(topicInfo.albumIds ?? [], albums);
}
