import BridgeManager from 'src/Common/BridgeManager';

export interface SearchParams {
  keyword: string;
  scope?: number | string;
  count?: number;
  maxIdx?: number;
  sessionId?: string;
  [field: string]: unknown;
}

const SearchApi = {
  /** Whatever the caller says, a search counts as coming from the search. */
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
