/*
 * Fetches the discover tabs from the server, and keeps the last answer and the marks of seen tabs
 * in local storage under separate keys for each `vid`. Every request passes through one wrapper
 * that logs a failure but still hands it on, so callers have to deal with rejections themselves.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { DiscoverTabsAnswer } from './interface';

const tabsKey = (vid: Id) => `DiscoverTabs_${vid}`;
/**
 * For a `vid` of 7 this gives `DiscoverTabs_UnReads_7`, next to `DiscoverTabs_7` for the tabs.
 */
const marksKey = (vid: Id) => `DiscoverTabs_UnReads_${vid}`;

/** Logs a failure and returns the same promise. */
function logged<Result>(name: string, call: Promise<Result>): Promise<Result> {
  call.catch((error) => console.log(`[DiscoverList] ${name} fail:`, error));
  return call;
}

export default {
  syncDiscoverTabs: () =>
    logged(
      'syncDiscoverTabs',
      BridgeManager.getCGI<DiscoverTabsAnswer | null>('/explore/tablist', { version: 1 }),
    ),
  getLocalDiscoverTabs: (vid: Id) =>
    logged('getLocalDiscoverTabs', LKStorage.getAnswer<DiscoverTabsAnswer>(tabsKey(vid))),
  setLocalDiscoverTabs: (vid: Id, answer: DiscoverTabsAnswer) =>
    logged('setLocalDiscoverTabs', LKStorage.setObject(tabsKey(vid), answer)),
  getLocalUnReads: (vid: Id) => logged('getLocalUnReads', LKStorage.getObject<string[]>(marksKey(vid))),
  setLocalUnReads: (vid: Id, marks: string[]) =>
    logged('setLocalUnReads', LKStorage.setObject(marksKey(vid), marks)),
};
