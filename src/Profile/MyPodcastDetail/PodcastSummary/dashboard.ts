import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { DashboardAnswer, DashboardHint, DashboardOption } from '../api/records';

export interface DashboardTile {
  title?: string;
  value?: number;
}

/** Three lists with one entry a day. `x` is the day in seconds since the epoch. */
export interface DashboardSeries {
  x: number[];
  y: number[];
  hint: DashboardHint[];
}

/** An answer with all its lists in place. */
export interface DashboardReply {
  summary: DashboardTile[];
  detail: { range: DashboardOption[]; index: DashboardOption[]; data: DashboardSeries };
  albumInfo?: { name?: string } | null;
}

/** Throws for an answer without `detail`. A day without a date is left out, and one without a value has 0. */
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
