// Turns a profile's data into the sections of its list.

import type { Id } from 'src/Common/hostRecords';
import type { Review, User } from 'src/Common/NativeModelManager/records';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { AlbumUnionAnswer, AlbumUnionEntry, PodcastEntry } from '../../api/records';
import { liveReviews, unlistedReviews } from '../../api/reviews';
import { LayoutType } from '../utils';

export type SectionItem = string | User | PodcastEntry[] | AlbumUnionEntry;

export interface Section {
  type: LayoutType;
  key: string;
  title: string;
  data: SectionItem[];
}

export const albumIdOf = (entry: AlbumUnionEntry | PodcastEntry): string => entry.albumInfo?.albumId ?? '';

/** Sorts by rank, highest first. Entries with equal ranks keep their order. */
export const byRank = (entries: readonly AlbumUnionEntry[]): AlbumUnionEntry[] =>
  [...entries].sort((one, other) => (other.albumUnionRank ?? 0) - (one.albumUnionRank ?? 0));

/** Leaves out deleted reviews, and entries without any others. */
export function liveEntries({ albumUnion, delReviews }: AlbumUnionAnswer): AlbumUnionEntry[] {
  return withoutNulls(albumUnion)
    .map((entry) => ({ ...entry, reviews: liveReviews(entry.reviews, delReviews) }))
    .filter(({ reviews }) => reviews.length > 0);
}

/**
 * Adds the reviews that are being sent to the top of their album's entry. Other entries keep their identity.
 */
export function withSending(
  entries: readonly AlbumUnionEntry[],
  sending: readonly (Review | null | undefined)[],
  userVid: Id,
): AlbumUnionEntry[] {
  return entries.map((entry) => {
    const { reviews = [] } = entry;
    const ofAlbum = sending.filter((review) =>
      sameId(review?.review?.albumInfo?.albumId, entry.albumInfo?.albumId),
    );
    const added = unlistedReviews(ofAlbum, reviews, userVid);
    return added.length > 0 ? { ...entry, reviews: [...added, ...reviews] } : entry;
  });
}

interface Profile {
  /** Whether the background picture is an item of the list. */
  hasBanner: boolean;
  isOwn: boolean;
  userInfo: User | undefined;
  podcasts: PodcastEntry[];
  entries: AlbumUnionEntry[];
}

export function buildSections({ hasBanner, isOwn, userInfo, podcasts, entries }: Profile): Section[] {
  const pronoun = isOwn ? '我的' : 'TA的';
  const section = (type: LayoutType, data: SectionItem[], title = '') => ({
    type,
    key: String(type),
    data,
    title,
  });
  return [
    section(LayoutType.Banner, hasBanner ? ['1'] : []),
    section(LayoutType.Header, userInfo?.vid ? [userInfo] : []),
    section(LayoutType.Podcasts, podcasts.length > 0 ? [podcasts] : [], `${pronoun}作品`),
    section(LayoutType.AlbumUnionReviews, byRank(entries), `${pronoun}动态`),
  ].filter(({ data }) => data.length > 0);
}
