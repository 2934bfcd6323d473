/*
 * Computes the card's sizes and turns seconds of listening into its texts, where a started minute
 * counts as a whole one.
 */
import { splitMinutes, startedMinutes } from 'src/Core/BusinessUtils/times';

/** Width of the card in points. */
export const defaultSize = 375;

/** Converts a size of the design, which is 315 wide, to points. */
export const sizeTransferFunc = (size: number) => Math.ceil((size * defaultSize) / 315);

export const cardHeight = (hasAlbum: boolean) => sizeTransferFunc(hasAlbum ? 470 : 360);

export function weekLine(seconds: number | undefined, days: number | undefined): string {
  const { hours, minutes } = splitMinutes(startedMinutes(seconds));
  if (hours === 0 && minutes === 0) {
    return '本周尚未收听';
  }
  return `本周收听 ${days ?? 0} 天，共 ${hours > 0 ? `${hours} 小时 ` : ''}${minutes} 分钟`;
}

/**
 * Drops the minutes once there is a full hour: 5400 seconds give 1 小时, but 59 seconds give 1 分钟.
 */
export function totalTime(seconds: number | undefined): { value: number; unit: string } {
  const { hours, minutes } = splitMinutes(startedMinutes(seconds));
  return hours > 0 ? { value: hours, unit: '小时' } : { value: minutes, unit: '分钟' };
}
