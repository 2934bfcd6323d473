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

/** After a refresh that took less than this, the spinner stays for as many milliseconds again. */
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
  /** The benefit for new listeners. It is kept here because paging may remove it from the items. */
  noviceItem?: ExploreItem;
}

const noviceOf = (feed: Feed | undefined) => feed?.noviceItem ?? findNoviceItem(feed);

const animateNextLayout = () =>
  LayoutAnimation.configureNext({ duration: 200, update: { type: 'easeInEaseOut', springDamping: 0.7 } });

/** Loads the feed, and changes it when the viewer comes back from a card. */
export function useExploreList(vid: Id, width: number) {
  // Rotating the phone does not reload the feed. Only the next request asks for another number of albums.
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

  /** Inserts cards after the opened card. They are related to the card or, if given, to the album. */
  const addRelated = async (cardId: string, albumId?: string) => {
    const logLabel = albumId ? 'checkRelateAlbum' : 'checkRelateItem';
    try {
      const pvTime = itemsOf(page).at(-1)?.pvTime ?? 0;
      const answer = await api.fetchRelatedExploreItem(albumId || cardId, pvTime, albumCount.current);
      console.log(`${logLabel} res`, itemsOf(answer).length);
      update((shown) => {
        const next = insertExploreRelatedItem(cardId, shown, answer);
        if (next !== shown) {
          animateNextLayout();
        }
        return next;
      });
    } catch (error) {
      console.log(logLabel, error);
    }
  };

  /** Removes the benefit from the feed once the viewer has received an album. */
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
