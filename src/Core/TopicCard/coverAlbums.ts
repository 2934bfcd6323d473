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
  /** The albums chosen for the cover. */
  albumShowCover?: string[];
  albumIds?: string[];
  albumList?: TopicAlbumItem[];
}

/** A collection of albums as lists carry it. */
export interface TopicItem {
  topicInfo?: TopicInfo | null;
  albumList?: TopicAlbumItem[] | null;
}

function find(ids: readonly string[], albums: readonly TopicAlbumItem[]): AlbumInfo[] {
  return ids.flatMap((id) => albums.find(({ albumInfo }) => albumInfo?.albumId === id)?.albumInfo ?? []);
}

/** The albums whose covers stand for the topic: those chosen for it or, when none of them is known, its first ones. */
export function coverAlbums({ topicInfo, albumList }: TopicItem): AlbumInfo[] {
  const albums = withoutNulls(albumList?.length ? albumList : topicInfo?.albumList);
  if (!topicInfo?.albumShowCover?.length) {
    return [];
  }
  const chosen = find(topicInfo.albumShowCover, albums);
  return chosen.length > 0 ? chosen : find(topicInfo.albumIds ?? [], albums);
}
