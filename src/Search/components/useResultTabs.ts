import { type ReactNode, useEffect, useLayoutEffect } from 'react';
import { Keyboard } from 'react-native';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useTabPager } from 'src/Core/hooks/useTabPager';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import type { SearchScopeTab, SearchState } from '../domain/records';
import { logInfo } from '../log';
import type { SearchStore } from '../store';
import { search } from '../store/actions';
import { getScopeState, getScreenStatus } from '../store/selectors';

interface Options {
  store: SearchStore;
  state: SearchState;
  identity: Identity;
  /** A scope and not an index, because each answer may contain other tabs. */
  selectedScope: number;
  selectScope(scope: number): void;
  renderPage(tab: SearchScopeTab): ReactNode;
  /** Called when the viewer selects another tab. */
  onShowTab(scope: number): void;
}

const NO_TABS: SearchScopeTab[] = [];

/** The pager of the result tabs. Selecting a tab searches the keyword in its scope. */
export function useResultTabs({ store, state, identity, selectedScope, selectScope, ...options }: Options) {
  const { keyword } = state;
  const tabs = getScreenStatus(state) === 'idle' ? state.scopes : NO_TABS;
  const hasTabs = tabs.length > 0;
  const selectedIndex = tabs.findIndex(({ scope }) => scope === selectedScope);
  const selectTab = Math.max(0, selectedIndex);

  const reportSelection = (from: number, to: number) =>
    OvCommonReport(identity, {
      itemid: 'SearchTabSelected',
      value: keyword,
      action: 'navigate',
      scene: 'search',
      commFieldOne: String(from),
      commFieldTow: String(to),
    });

  const doSelectTab = (index: number) => {
    const { scope, name } = tabs[index];
    logInfo(`onPageSelected:${index} name:${name} kw:${keyword}`);
    selectScope(scope);
    store.dispatch(search(keyword, scope, false));
    options.onShowTab(scope);
  };

  const pager = useTabPager(tabs, options.renderPage, {
    defaultTabIndex: selectTab,
    getPageKey: ({ scope }) => String(scope),
    jumpOnSelect: true,
    switchOnReselect: true,
    onPageScroll({ nativeEvent }) {
      if (nativeEvent.offset > 0) {
        Keyboard.dismiss();
      }
    },
    onSwitchTab(index, oldIndex) {
      const { scope } = tabs[index];
      if (scope !== selectedScope || getScopeState(state, scope).searchStatus === 'fail') {
        doSelectTab(index);
      }
      // The pager also switches when the selected tab has a new position. That is not reported.
      if (scope !== selectedScope) {
        reportSelection(oldIndex, index);
      }
    },
  });

  // In a new answer, the selected tab may have another position or be missing.
  useLayoutEffect(() => {
    if (hasTabs && selectedIndex < 0) {
      selectScope(tabs[0].scope);
      store.dispatch(search(keyword, tabs[0].scope, false));
    } else if (hasTabs && pager.tabIndex !== selectTab) {
      pager.onSelectTab(selectTab);
    }
  }, [
    store,
    keyword,
    tabs,
    hasTabs,
    selectedIndex,
    selectTab,
    selectScope,
    pager.tabIndex,
    pager.onSelectTab,
  ]);

  // The first page is reported as well.
  const reportFirstPage = useLatestRef(() => reportSelection(selectTab, selectTab));
  useEffect(() => {
    if (hasTabs) {
      reportFirstPage.current();
    }
  }, [hasTabs]);

  return pager;
}
