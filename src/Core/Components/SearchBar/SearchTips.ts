import { useCallback, useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { useHostEvent } from 'src/Common/useHostEvent';

/** A suggested search. If it has a `scheme`, open that link instead of searching. */
export interface SearchTip {
  word: string;
  scheme?: string;
}

/** Default placeholder. It is never searched for. */
export const DEFAULT_SEARCH_TIPS: SearchTip = { word: '搜索节目、音频号、书名和作者' };

interface TipsAnswer {
  results?: { tips?: (Partial<SearchTip> | null)[] }[];
}

async function fetchSearchTips(): Promise<SearchTip[]> {
  const answer = await BridgeManager.getCGI<TipsAnswer | null>('/store/searchtips', {});
  const tips = answer?.results?.[0]?.tips ?? [];
  return tips.filter((tip): tip is SearchTip => Boolean(tip?.word));
}

/**
 * Returns the tips of a search bar: the one from the screen until the server has sent some. Until then, the
 * request is repeated whenever a page is shown.
 */
export function useSearchTips(supplied?: SearchTip | null, useServerTips = false): SearchTip[] {
  const [tips, setTips] = useState(() => [supplied ?? DEFAULT_SEARCH_TIPS]);
  const request = useRef({ isPending: true, isLoaded: false }).current;

  const load = useCallback(async () => {
    try {
      const answered = await fetchSearchTips();
      if (answered.length > 0) {
        request.isLoaded = true;
        setTips(answered);
      }
    } catch (error) {
      console.log('get search tips fail', error);
    }
    request.isPending = false;
  }, [request]);

  useEffect(() => {
    if (useServerTips) {
      load();
    }
  }, [useServerTips, load]);
  useHostEvent('ExposedPage', (event) => {
    if (useServerTips && event.isExposed && !request.isPending && !request.isLoaded) {
      console.log('reload get search tips', event);
      load();
    }
  });

  return tips;
}
