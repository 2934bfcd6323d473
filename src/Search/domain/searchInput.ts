// Decides when the search field starts a search, and when a keyword is added to the history.

import { Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { SearchBarHandle } from 'src/Core/Components/SearchBar/SearchBar';
import { DEFAULT_SEARCH_TIPS, type SearchTip } from 'src/Core/Components/SearchBar/SearchTips';
import { debounce, TYPING_PAUSE } from 'src/Core/utils/debounce';
import { Scope } from '../constants';
import type { SearchStore } from '../store';
import * as actions from '../store/actions';
import { getScopeState, getScreenStatus, hasFailed } from '../store/selectors';

interface Screen {
  store: SearchStore;
  searchBar: { current: SearchBarHandle | null };
  getCurrentTabScope(): number;
  selectScope(scope: number): void;
}

/** On iOS, text that is still being composed, such as pinyin, contains the space U+2006. */
const hasSelectionText = (text: string) => Platform.OS === 'ios' && text.includes('\u2006');

function decodeOnce(link: string): string {
  try {
    return decodeURIComponent(link);
  } catch {
    return link;
  }
}

export function createSearchInput({ store, searchBar, getCurrentTabScope, selectScope }: Screen) {
  let curInput = '';

  const shownText = (fallback: string) => searchBar.current?.curSearchText() || fallback;

  function initiate(keyword: string, scope: number): void {
    handleOnChange.cancel();
    selectScope(scope);
    store.dispatch(actions.search(keyword, scope, true));
  }

  const handleOnChange = debounce((text: string): void => {
    if (!hasSelectionText(shownText(text))) {
      initiate(text, getCurrentTabScope());
    }
  }, TYPING_PAUSE);

  const saveHistoryKeyword = (keyword: string) => store.dispatch(actions.saveHistoryKeyword(keyword));

  function handleClickHistoryKeyword(keyword: string): void {
    curInput = keyword;
    searchBar.current?.updateTextFieldValue(keyword);
    searchBar.current?.blurTextField();
    saveHistoryKeyword(keyword);
    initiate(keyword, Scope.all);
  }

  function onChangeText(text: string): void {
    const shown = shownText(text);
    if (hasSelectionText(shown) || shown === DEFAULT_SEARCH_TIPS.word || text === curInput) {
      return;
    }
    curInput = text;
    if (text) {
      handleOnChange(text);
    } else {
      handleOnChange.cancel();
      selectScope(Scope.all);
      store.dispatch(actions.resetSearchStatus());
    }
  }

  function onSubmitEditing(submitted: string, searchTips?: SearchTip): void {
    searchBar.current?.blurTextField();
    const text = submitted.trim();
    if (text && text !== DEFAULT_SEARCH_TIPS.word) {
      saveHistoryKeyword(text);
      // Typing already searches the text. Only a failed search must start again.
      const state = store.getState();
      const scope = getCurrentTabScope();
      if (getScreenStatus(state) === 'fail') {
        initiate(text, Scope.all);
      } else if (text === state.keyword && hasFailed(getScopeState(state, scope))) {
        store.dispatch(actions.search(text, scope, false));
      }
    } else if (searchTips?.word && searchTips.word !== DEFAULT_SEARCH_TIPS.word) {
      if (searchTips.scheme) {
        handleOnChange.cancel();
        saveHistoryKeyword(searchTips.word);
        BridgeManager.navigateToURL(decodeOnce(searchTips.scheme));
      } else {
        handleClickHistoryKeyword(searchTips.word);
      }
    }
  }

  return {
    onChangeText,
    onSubmitEditing,
    handleClickHistoryKeyword,
    /** Call this when the viewer opens a result or scrolls the results. */
    saveShownKeyword: () => saveHistoryKeyword(store.getState().keyword),
    stop: handleOnChange.cancel,
  };
}
