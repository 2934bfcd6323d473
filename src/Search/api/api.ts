/*
 * Sends the requests of the search page through the bridge and hands back its promises, leaving
 * failures and the reading of answers to the callers.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { nowInSeconds } from 'src/Core/utils/clock';
import type { HotSearch } from '../domain/records';

export interface HotSearchAnswer {
  /**
   * Both the list and its entries can be null, so a caller has to filter them.
   */
  tagList?: (HotSearch | null)[] | null;
}

export const fetchRecommendTagList = () =>
  BridgeManager.getCGI<HotSearchAnswer | null>('/recommend/taglist', { type: 'search' });

export function fetchClickReport(data: object) {
  // The time is taken when the report is sent.
  const params = { type: 1, timestamp: nowInSeconds(), data: { ...data } };
  console.log('fetchClickReport params', params);
  return BridgeManager.postCGI('/report/comm', params);
}

export function reportSearchMessage(title: string, author: string) {
  console.log('reportSearchMessage post', title, author);
  // An answer can arrive and still carry a failure in succ.
  return BridgeManager.postCGI<{ succ?: number; errmsg?: string } | null>('/album/notfound', {
    title,
    author,
  });
}
