/** The card's width in points. Its design was drawn 315 wide. */
export const defaultSize = 375;

/** From a size of the design to points. */
export const sizeTransferFunc = (size: number) => Math.ceil((size * defaultSize) / 315);

export const cardHeight = (hasAlbum: boolean) => sizeTransferFunc(hasAlbum ? 470 : 360);

/** A minute that has begun counts, and sixty of them are an hour. */
function hoursAndMinutes(seconds: number | undefined) {
  const minutes = Math.ceil((seconds || 0) / 60);
  return { hours: Math.floor(minutes / 60), minutes: minutes % 60 };
}

export function weekLine(seconds: number | undefined, days: number | undefined): string {
  const { hours, minutes } = hoursAndMinutes(seconds);
  if (hours === 0 && minutes === 0) {
    return '本周尚未收听';
  }
  return `本周收听 ${days ?? 0} 天，共 ${hours > 0 ? `${hours} 小时 ` : ''}${minutes} 分钟`;
}

export function totalTime(seconds: number | undefined): { value: number; unit: string } {
  const { hours, minutes } = hoursAndMinutes(seconds);
  return hours > 0 ? { value: hours, unit: '小时' } : { value: minutes, unit: '分钟' };
}
