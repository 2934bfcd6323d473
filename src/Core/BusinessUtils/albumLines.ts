import type { AlbumInfo, AlbumInfoExtra, TrackInfo, User } from 'src/Common/NativeModelManager/records';
import { AlbumType } from 'src/Core/Interface/iEntity';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { countRuns } from './counts';
import { numberRuns, type TextRun } from './textRuns';
import { formatTimeRelative } from './times';

type Maybe<Value> = Value | null | undefined;

export const MACHINE_VOICE = 'AI朗读';
const SEPARATOR = ' · ';
const RECENT = 90 * 86400 * 1000;

const digits = { fontFamily: 'DIN-Regular' };

const updateStatus: Record<string, string> = {
  0: '连载中',
  1: '已完结',
  2: '日更',
  3: '周更',
  4: '双周更',
  5: '月更',
};

const joinNames = (people: Maybe<{ name?: string }[]>) =>
  withoutNulls(people)
    .map(({ name }) => toText(name).trim())
    .filter(Boolean)
    .join(' ');

/** Names of the album's famous narrators. Empty if there are none. */
function narratorOf({ sourceAuthors, isFamousAuthor, authorName }: AlbumInfo): string {
  return (
    joinNames(withoutNulls(sourceAuthors).filter((author) => author.isFamousAuthor)) ||
    (isFamousAuthor ? toText(authorName) : '')
  );
}

function writerOf({ bookAuthorSeg, bookAuthor }: AlbumInfo, extra: Maybe<AlbumInfoExtra>): string {
  const people = bookAuthorSeg?.length ? bookAuthorSeg : extra?.bookAuthorSeg;
  return people?.length ? joinNames(people) : toText(bookAuthor);
}

interface AuthorLineOptions {
  albumInfoExtra?: Maybe<AlbumInfoExtra>;
  onlyBookAuthor?: boolean;
  onlyAlbumAuthor?: boolean;
  showAlbumAuthorAndBookAuthor?: boolean;
}

export function albumAuthorString(albumInfo: Maybe<AlbumInfo>, options: AuthorLineOptions = {}): string {
  if (!albumInfo) {
    return '';
  }
  const { albumInfoExtra, onlyBookAuthor, onlyAlbumAuthor, showAlbumAuthorAndBookAuthor } = options;
  const writer = writerOf(albumInfo, albumInfoExtra);
  const narrator = narratorOf(albumInfo);
  const machineVoice = albumInfo.type === AlbumType.TTS;
  if (!onlyBookAuthor && !onlyAlbumAuthor && showAlbumAuthorAndBookAuthor && writer && narrator) {
    return `原著: ${writer}｜主播: ${narrator}`;
  }
  if (onlyAlbumAuthor || !writer) {
    if (!onlyBookAuthor && narrator) {
      return `主播: ${narrator}`;
    }
    return !onlyAlbumAuthor && machineVoice ? MACHINE_VOICE : '';
  }
  return `原著: ${writer}${machineVoice ? SEPARATOR + MACHINE_VOICE : ''}`;
}

export function topicAlbumAuthorString(albumInfo: Maybe<AlbumInfo>): string {
  const narrator = albumInfo?.isFamousAuthor ? toText(albumInfo.authorName) : '';
  if (narrator) {
    return `主播: ${narrator}`;
  }
  const writer = toText(albumInfo?.bookAuthor);
  if (writer) {
    return `原著: ${writer}`;
  }
  return albumInfo?.type === AlbumType.TTS ? MACHINE_VOICE : '';
}

/** How often the album is updated, and when it was last updated. */
export function albumUpdateString(albumInfo: Maybe<AlbumInfo>): string {
  const { finish, srcMtime } = albumInfo ?? {};
  const status = updateStatus[`${finish}`] ?? '';
  if (status === updateStatus[1]) {
    return status;
  }
  const updated = srcMtime === undefined ? Number.NaN : srcMtime * 1000;
  const recent = Date.now() - updated <= RECENT ? `更新于 ${formatTimeRelative(updated)}` : '';
  return [status, recent].filter(Boolean).join(SEPARATOR);
}

export interface OtherInfo {
  albumInfo?: Maybe<AlbumInfo>;
  trackInfo?: Maybe<TrackInfo>;
  showThemeTag?: boolean;
  showFinishStatus?: boolean;
  timeString?: string;
  listenCount?: number;
  subscribeCount?: number;
}

/** Tag, status, time and counts of an album or a track, for one line of text. */
export function otherInfoRuns(info: OtherInfo): TextRun[] {
  const { albumInfo, trackInfo, showThemeTag = true, showFinishStatus = false } = info;
  const { timeString = '', listenCount = 0, subscribeCount = 0 } = info;
  const parts: TextRun[][] = [];
  const themeTag = albumInfo?.themeTag || trackInfo?.themeTag;
  if (showThemeTag && themeTag) {
    parts.push([{ text: themeTag }]);
  }
  if (showFinishStatus && albumInfo?.finishStatus) {
    parts.push([{ text: albumInfo.finishStatus }]);
  }
  if (timeString) {
    parts.push(numberRuns(timeString, digits));
  }
  if (listenCount > 0) {
    parts.push([...countRuns(listenCount, digits), { text: '次收听' }]);
  }
  if (subscribeCount > 0) {
    parts.push([...countRuns(subscribeCount, digits), { text: '订阅' }]);
  }
  return parts.flatMap((part, index) => (index === 0 ? part : [{ text: SEPARATOR }, ...part]));
}

export function formatUserInfoName(user: Maybe<User>): string {
  return user?.asAuthorName || user?.name || '';
}
