// Divides the results of a tab into sections, and decides which rows have a separator or a footer.

import { EmptyAlbum } from 'src/Core/Search/SearchUtils';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { SearchResultRecord } from './records';

const TITLES = new Map([
  ['subscribe', '我的订阅'],
  ['album', '其他结果'],
  ['related', '相关推荐'],
]);
const ORDER = [...TITLES.keys()];

export class SearchResultSection {
  type: string;
  data: SearchResultRecord[];
  marginTop = 0;

  constructor(type: string, data: SearchResultRecord[]) {
    this.type = type;
    this.data = data;
  }

  getTitle(): string {
    return TITLES.get(this.type) ?? '未知标题';
  }

  getPriority(): number {
    return TITLES.has(this.type) ? ORDER.indexOf(this.type) : ORDER.length;
  }
}

const isSupported = (record: SearchResultRecord) =>
  record.userInfo ||
  record.trackInfo ||
  record.albumInfo ||
  record.attachAlbumInfo ||
  record.attachTrackInfo ||
  record.topicInfo;

/** A result that is also subscribed appears only among the subscriptions, with the server's record. */
export function createResultDataList(
  results: readonly SearchResultRecord[],
  subscribeResults: readonly SearchResultRecord[],
  relatedResults: readonly SearchResultRecord[],
  _keyword: string,
  showsSubscribes: boolean,
): SearchResultSection[] {
  const subscribed = [...subscribeResults];
  const indexById = new Map(subscribed.map(({ albumInfo }, index) => [albumInfo?.albumId, index]));
  const subscribedIndexOf = ({ albumInfo }: SearchResultRecord) =>
    albumInfo?.albumId ? indexById.get(albumInfo.albumId) : undefined;
  const others: SearchResultRecord[] = [];
  for (const record of results) {
    const index = subscribedIndexOf(record);
    if (index !== undefined) {
      subscribed[index] = record;
    } else if (isSupported(record)) {
      others.push(record);
    } else {
      console.error('unknown search data type 2');
    }
  }
  const related = relatedResults.filter(
    (record) => record.albumInfo && subscribedIndexOf(record) === undefined,
  );
  const sections = [
    new SearchResultSection('subscribe', showsSubscribes ? subscribed : []),
    new SearchResultSection('album', others),
    new SearchResultSection('related', related),
  ].filter(({ data }) => data.length > 0);
  sections.forEach((section, index) => {
    section.marginTop = index === 0 ? 6 : 18;
  });
  return sections;
}

export const attachedAlbumsOf = ({ attachAlbumInfo }: SearchResultRecord): SearchResultRecord[] =>
  Array.isArray(attachAlbumInfo) ? withoutNulls(attachAlbumInfo) : [];

const MAX_TRACK_ROWS = 2;

/** Returns the rows of a track result: the track itself, then the attached tracks. */
export function trackEntriesOf(record: SearchResultRecord): SearchResultRecord[] {
  const { trackInfo, resultTag, resultTagTintColor, attachTrackInfo } = record;
  return [{ trackInfo, resultTag, resultTagTintColor }, ...withoutNulls(attachTrackInfo)].slice(
    0,
    MAX_TRACK_ROWS,
  );
}

// These two functions only decide about the separator. The row components decide about their footers.

export const isTrackHasFooter = (record: SearchResultRecord): boolean =>
  (record.scopeCount || 1) > trackEntriesOf(record).length;

export const isAlbumHasFooter = (record: SearchResultRecord): boolean =>
  (record.scopeCount || 1) > attachedAlbumsOf(record).length;

function endsWithoutFooter(record: SearchResultRecord): boolean {
  if (record.trackInfo) {
    return !isTrackHasFooter(record);
  }
  return record.attachAlbumInfo ? !isAlbumHasFooter(record) : Boolean(record.albumInfo);
}

/** `next` is undefined for the last record of a section. */
export const hasBottomBorder = (record: SearchResultRecord, next?: SearchResultRecord): boolean =>
  endsWithoutFooter(record) && next !== EmptyAlbum && !next?.tagInfo;
