import { LayoutAnimation } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import * as api from '../api';
import type { ExploreItem, ExploreListPage } from '../interface';
import {
  findNoviceItem,
  getAlbumCountForWidth,
  insertExploreRelatedItem,
  itemsOf,
  mergeExploreListData,
  removeNoviceBenefitsCard,
} from '../utils';

/** A refresh that is answered sooner than this many milliseconds keeps its spinner as long again. */
const QUICK_ANSWER = 500;
const SHORT_HOLD = 100;

const FAILURES = {
  read: 'loadExploreList error',
  load: 'fetchExploreList error',
  refresh: 'fetchExploreList error',
  refreshQuietly: 'fetchExploreList error',
  loadMore: 'loadMoreExploreList',
};

interface Feed extends ExploreListPage {
  /** Another card draws it, so merging a further page drops it from the items. */
  noviceItem?: ExploreItem;
}

const noviceOf = (feed: Feed | undefined) => feed?.noviceItem ?? findNoviceItem(feed);

const animateNextLayout = () =>
  LayoutAnimation.configureNext({ duration: 200, update: { type: 'easeInEaseOut', springDamping: 0.7 } });

/** The feed's page and everything that changes it. */
export function useExploreList(vid: Id, width: number) {
  // A turned phone keeps its feed. Its next request brings as many albums as then fit.
  const albumCount = useLatestRef(getAlbumCountForWidth(width));
  const {
    data: page,
    update,
    ...feed
  } = useCachedData<Feed>(
    () => ({
      read: () => api.loadExploreList(vid),
      fetch: () => api.fetchExploreList(0, albumCount.current),
      save: (answer) => api.saveExploreList(vid, answer),
      isUsable: (answer) => itemsOf(answer).length > 0,
      onError: (error, step) => console.log(FAILURES[step], error),
      nextPage: {
        exists: (shown) => itemsOf(shown).length > 0,
        fetch(shown) {
          const { itemId = '', pvTime = 0 } = itemsOf(shown).at(-1) ?? {};
          return api.loadMoreExploreList(itemId, pvTime, albumCount.current);
        },
        append: (shown, next) => ({ ...mergeExploreListData(shown, next), noviceItem: noviceOf(shown) }),
      },
    }),
    [vid],
  );

  const refresh = async () => {
    const started = Date.now();
    await feed.refresh();
    await new Promise<void>((resolve) =>
      setTimeout(resolve, Date.now() - started < QUICK_ANSWER ? QUICK_ANSWER : SHORT_HOLD),
    );
  };

  /** Puts cards like the opened card, or like the album opened from it, behind that card. */
  const addRelated = async (cardId: string, albumId?: string) => {
    const line = albumId ? 'checkRelateAlbum' : 'checkRelateItem';
    try {
      const pvTime = itemsOf(page).at(-1)?.pvTime ?? 0;
      const answer = await api.fetchRelatedExploreItem(albumId || cardId, pvTime, albumCount.current);
      console.log(`${line} res`, itemsOf(answer).length);
      update((shown) => {
        const next = insertExploreRelatedItem(cardId, shown, answer);
        if (next !== shown) {
          animateNextLayout();
        }
        return next;
      });
    } catch (error) {
      console.log(line, error);
    }
  };

  /** Takes the benefit out of the feed once the viewer has taken an album. */
  const checkNovice = async () => {
    try {
      if (!(await api.fetchNewUserWelfareStat())?.recvAlbumCount) {
        return;
      }
      animateNextLayout();
      update((shown) => ({ ...removeNoviceBenefitsCard(shown), noviceItem: undefined }));
    } catch (error) {
      console.log('fetchNewUserWelfareStat error', error);
    }
  };

  return { ...feed, page, noviceItem: noviceOf(page), refresh, addRelated, checkNovice };
}
