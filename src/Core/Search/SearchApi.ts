/*
 * Sends store searches through `BridgeManager.getCGI`. The fixed fields are spread after the
 * caller's, so `mixedSort` and `version` cannot be overridden either; `Answer` is not checked at
 * run time.
 */
import BridgeManager from 'src/Common/BridgeManager';

interface SearchParams {
  keyword: string;
  scope?: number | string;
  count?: number;
  maxIdx?: number;
  sessionId?: string;
  [field: string]: unknown;
}

const SearchApi = {
  /** `utm_source` is always "search", whatever the caller passes. */
  sync: <Answer = unknown>(params: SearchParams): Promise<Answer> => {
    console.log('test params', params);
    return BridgeManager.getCGI<Answer>('/store/tssearch', {
      ...params,
      mixedSort: 1,
      version: 5,
      utm_source: 'search',
    });
  },
};

export default SearchApi;
