// Handles taps on results: opens the page and sends the reports.

import BridgeManager from 'src/Common/BridgeManager';
import { parseQueryString } from 'src/Common/URLUtil';
import { Scheme } from 'src/Core/Constant';
import { writeItemAtPosition } from 'src/Core/OssLog/listReports';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { logFailure } from 'src/Core/utils/async';
import * as api from '../api/api';
import { Scope } from '../constants';
import { logInfo } from '../log';
import type { SearchStore } from '../store';
import { getScopeState } from '../store/selectors';
import type { ResultHandlers } from './rowContext';

interface Screen {
  store: SearchStore;
  identity: Identity;
  /** Undefined while there are no tabs. */
  getShownScope(): number | undefined;
  showTab(index: number): void;
  saveShownKeyword(): void;
}

export function createResultHandlers(screen: Screen): ResultHandlers {
  const { store, identity } = screen;

  const fetchClickReport: ResultHandlers['fetchClickReport'] = (
    resultId,
    resultIdx,
    resultName,
    resultType,
  ) => {
    const { keyword, sessionId } = store.getState();
    const scope = screen.getShownScope() ?? -1;
    logInfo('fetchClickReport sessionId', sessionId);
    api.fetchClickReport({ keyword, sessionId, resultId, resultName, resultType, resultIdx, scope }).then(
      (answer) => logInfo('report result =', answer),
      (error) => logInfo('report error =', error),
    );
  };

  return {
    fetchClickReport,

    handleAlbumItemClick(record, index) {
      const { trackInfo } = record;
      if (!record.albumInfo && !trackInfo) {
        return;
      }
      const state = store.getState();
      const { albums } = getScopeState(state, screen.getShownScope() ?? Scope.all);
      const entry = trackInfo ? (albums[trackInfo.albumId ?? ''] ?? {}) : record;
      const albumInfo = entry.albumInfo ?? record.albumInfo;
      const trackId = trackInfo?.trackId ?? '';
      screen.saveShownKeyword();
      if (entry.itemScheme) {
        BridgeManager.navigateToURL(entry.itemScheme);
      } else {
        const autoPlay = trackInfo ? 1 : 0;
        Scheme.jumpToPlayer(entry, { ...parseQueryString(entry.utm), trackId, autoPlay, alreadyAutoPlay: 1 });
        if (trackInfo && entry.albumInfo?.albumId) {
          logFailure(
            BridgeManager.triggerAutoPlay(entry.albumInfo.albumId, trackId),
            '[Search] triggerAutoPlay',
          );
        }
      }
      const id = trackInfo ? trackId : (albumInfo?.albumId ?? '');
      fetchClickReport(id, index, (trackInfo ? trackInfo.title : albumInfo?.name) ?? '', albumInfo?.type);
      writeItemAtPosition(
        identity,
        CommAction.comm_action_click,
        id,
        trackInfo ? ItemType.track : ItemType.album,
        'SearchResultItem',
        state.keyword,
        index ?? 0,
        entry.hints,
        entry.utm,
      );
    },

    handleFooterClick({ scope, scopeScheme }) {
      if (scope === Scope.lists || scope === Scope.linked) {
        logInfo('handleTrackFooterClick', scopeScheme);
        if (scopeScheme) {
          BridgeManager.navigateToURL(scopeScheme);
        }
      } else {
        screen.showTab(store.getState().scopes.findIndex((tab) => tab.scope === scope));
      }
    },
  };
}
