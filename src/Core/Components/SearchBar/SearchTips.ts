import { useCallback, useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { useHostEvent } from 'src/Common/useHostEvent';

/** A word worth searching for. Whoever is handed one opens `scheme`, where there is one, instead of searching. */
export interface SearchTip {
  word: string;
  scheme?: string;
}

/** What an empty field says. It is no word to search for. */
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
 * The tips of a search bar: the one its screen supplies, until the server has sent some. As long as it has not, it is
 * asked again whenever a page is shown.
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
