/** Heading of a day in the journal. `index` is the day's position in the list. Empty for an invalid time. */
export function dayTitle(time: number | string | undefined, index: number, now = new Date()): string {
  const day = new Date(Number.parseInt(String(time), 10) * 1000);
  if (Number.isNaN(day.getTime())) {
    return '';
  }
  const midnight = (date: Date, daysBefore = 0) =>
    new Date(date.getFullYear(), date.getMonth(), date.getDate() - daysBefore).getTime();
  if (index < 2 && midnight(day) === midnight(now)) {
    return '今天';
  }
  if (index < 2 && midnight(day) === midnight(now, 1)) {
    return '昨天';
  }
  const year = day.getFullYear() === now.getFullYear() ? '' : `${day.getFullYear()}/`;
  return `${year}${day.getMonth() + 1}/${day.getDate()}`;
}
