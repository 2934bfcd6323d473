const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** Seconds that text-to-speech takes per character. */
const SECONDS_PER_CHARACTER = 0.18922817109466958;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Formats a time (milliseconds since 1970) relative to now. Returns an empty text if it is not a number. */
export function formatTimeRelative(time: number, absoluteOnly = false, dateOnly = false): string {
  if (Number.isNaN(Number(time))) {
    return '';
  }
  const now = new Date();
  const ago = now.getTime() - time;
  if (!absoluteOnly && ago < 3 * HOUR) {
    if (ago < MINUTE) {
      return '刚刚';
    }
    return ago < HOUR ? `${Math.floor(ago / MINUTE)} 分钟前` : `${Math.floor(ago / HOUR)} 小时前`;
  }
  const then = new Date(time);
  const clock = `${twoDigits(then.getHours())}:${twoDigits(then.getMinutes())}`;
  const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate()).getTime();
  if (time >= midnight) {
    return `今天 ${clock}`;
  }
  if (midnight - time < DAY) {
    return `昨天 ${clock}`;
  }
  const date = [then.getMonth() + 1, then.getDate()];
  if (then.getFullYear() !== now.getFullYear()) {
    date.unshift(then.getFullYear());
  }
  return dateOnly ? date.join('/') : `${date.join('/')} ${clock}`;
}

/** Splits a duration in milliseconds into hours, minutes and seconds. An unknown duration counts as 0. */
function parts(duration: number): [number, number, number] {
  const seconds = Math.max(0, Math.floor((Number(duration) || 0) / SECOND));
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
}

/** Formats milliseconds as "05:09" or "1:05:09". */
export function formatDuration(duration: number): string {
  const [hours, minutes, seconds] = parts(duration);
  return `${hours > 0 ? `${hours}:` : ''}${twoDigits(minutes)}:${twoDigits(seconds)}`;
}

/** Formats milliseconds as "05:09" or "01:05:09". */
export function msToTimeString(duration: number): string {
  const [hours, ...rest] = parts(duration);
  return (hours === 0 ? rest : [hours, ...rest]).map(twoDigits).join(':');
}

export function msToHourMinuteStringBase(duration: number): string {
  const [hours, minutes] = parts(duration);
  if (hours === 0) {
    return `${Math.max(minutes, 1)} 分钟`;
  }
  return `${hours} 小时 ${minutes === 0 ? '' : `${minutes} 分钟`}`;
}

/** Converts seconds to minutes, rounded up. */
export const startedMinutes = (seconds: number | null | undefined): number =>
  Math.max(0, Math.ceil((Number(seconds) || 0) / 60));

/** Converts seconds to minutes, rounded down. */
export const fullMinutes = (seconds: number | null | undefined): number =>
  Math.max(0, Math.floor((Number(seconds) || 0) / 60));

export const splitMinutes = (total: number) => ({ hours: Math.floor(total / 60), minutes: total % 60 });

/** Milliseconds that text-to-speech takes for a text. */
export function getTTSDurationFrom(characters: number): number {
  return characters * SECONDS_PER_CHARACTER * 1000;
}
