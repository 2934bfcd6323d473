/*
 * Builds a card's progress text as a pair of words and numbers. The first case that fits wins:
 * finished, position reached, time of the last update, or nothing.
 */
import type { ListenHistory } from 'src/Common/hostRecords';
import { formatDuration, formatTimeRelative } from 'src/Core/BusinessUtils/times';
import { type FlowItem, ListenListTagType } from '../api';

/** From this percentage on, a track counts as finished. */
const FINISHED_PERCENT = 80;

/** Returns the text about the viewer's progress. The host's `history` overrides the server's fields. */
export function progressLine(
  { albumInfo, albumInfoExtra: extra }: FlowItem,
  history: ListenHistory | undefined,
  isPlaying: boolean,
): [text: string, numbers: string] {
  // Once there is a history, missing progress in it counts as 0, without a fallback to the
  // server's value.
  const progress = (history ? history.progress : extra?.trackProgress) ?? 0;
  const isFinished = history
    ? history.isFinish
    : extra?.listenType === ListenListTagType.ListenListTagType_Finished;
  // A replayed track flagged as finished shows its position until it reaches 80 percent.
  if (progress >= FINISHED_PERCENT || (isFinished && !isPlaying)) {
    return ['已播完', ''];
  }
  const duration = extra?.trackDuration ?? 0;
  // For example, 40 percent of 600 gives 240.
  const listened = formatDuration((progress * duration) / 100);
  if (listened !== '00:00') {
    return ['收听到', ` ${listened} / ${formatDuration(duration)} `];
  }
  if (!albumInfo?.srcMtime) {
    return ['', ''];
  }
  const [day, clock] = formatTimeRelative(albumInfo.srcMtime * 1000, true, true).split(' ');
  return clock ? [`更新于 ${day} `, clock] : ['更新于 ', day];
}
