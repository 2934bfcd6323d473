import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { DashboardAnswer, DashboardHint, DashboardOption } from '../api/records';

export interface DashboardTile {
  title?: string;
  value?: number;
}

/** Three lists with one entry for each day. `x` is the day in seconds since the epoch. */
export interface DashboardSeries {
  x: number[];
  y: number[];
  hint: DashboardHint[];
}

/** An answer in which no list is missing. */
export interface DashboardReply {
  summary: DashboardTile[];
  detail: { range: DashboardOption[]; index: DashboardOption[]; data: DashboardSeries };
  albumInfo?: { name?: string } | null;
}

/** Throws if the answer has no `detail`. Days without a date are left out. A missing value becomes 0. */
export function readDashboard(answer: DashboardAnswer | null): DashboardReply {
  if (!answer?.detail) {
    throw new Error('The dashboard has no detail.');
  }
  const { range, index, data } = answer.detail;
  const days = (Array.isArray(data?.x) ? data.x : []).flatMap((x, day) =>
    Number(x) ? [{ x: Number(x), y: Number(data?.y?.[day]) || 0, hint: data?.hint?.[day] ?? {} }] : [],
  );
  return {
    summary: withoutNulls(answer.summary),
    albumInfo: answer.albumInfo,
    detail: {
      range: withoutNulls(range),
      index: withoutNulls(index),
      data: { x: days.map(({ x }) => x), y: days.map(({ y }) => y), hint: days.map(({ hint }) => hint) },
    },
  };
}
