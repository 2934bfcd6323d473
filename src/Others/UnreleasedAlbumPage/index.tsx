// A book of the reading app that has no album yet. Its data is stored once the viewer requests a
// notification.

import BridgeManager from 'src/Common/BridgeManager';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { isRefused } from 'src/Core/Network/isRefused';
import api, { type BookInfoData } from './api/api';
import UnreleasedAlbumList from './UnreleasedAlbumList';

export const moduleName = ModuleName.unreleasedAlbumPage;
export const bundleName = BundleName.unreleasedAlbumPage;

/**
 * Takes the `emptyView…` props for the loading, empty and retry states. The other props are those
 * of the list.
 */
const Page = withEmptyViewWrapper(UnreleasedAlbumList);

/**
 * Loads the book for one viewer and handles the notification request. Both ids are dependencies,
 * so a change of either applies to reading, fetching and saving.
 */
function useBook(vid: Id, bookId: Id) {
  const {
    data: bookInfoData,
    status,
    load,
    update,
  } = useCachedData<BookInfoData>(
    () => ({
      read: () => api.loadData(vid, bookId),
      fetch: () => api.syncData(bookId),
      // Fetched data is not stored here. The only write is in `handleNotificationPress`.
      save: () => {},
      // An answer without `SimpleInfo` does not count as a book, so it is not shown as one.
      isUsable: ({ bookInfo }) => Boolean(bookInfo?.SimpleInfo),
      onError: (error, step) =>
        console.log(`loadAndSyncData ${step === 'read' ? 'loadData' : 'syncData'}`, error),
    }),
    [vid, bookId],
  );

  const handleNotificationPress = useOneAtATime(async () => {
    // The request uses the id from the loaded data, so nothing is sent before the book is there.
    if (!bookInfoData?.bookId) {
      console.log('handleNotificationPress data error');
      return;
    }
    try {
      const answer = await api.reportNotification(bookInfoData.bookId);
      // A refused request can still arrive as a normal answer, so it is checked here. Count and
      // storage then stay as they were.
      if (isRefused(answer)) {
        console.log('handleNotificationPress err', answer);
        return;
      }
      console.log('handleNotificationPress', answer);
      // Counts the viewer locally instead of fetching again: 41 becomes 42, and a missing count
      // becomes 1. It is a new object, which the memoized header needs to notice the change.
      const notified = {
        ...bookInfoData,
        subscribeCount: (bookInfoData.subscribeCount ?? 0) + 1,
        isSubScribe: 1,
      };
      update(() => notified);
      // Uses the page's `bookId`, the same key that `loadData` reads. It is not awaited, so the
      // tip does not wait for the storage.
      api.saveData(vid, bookId, notified);
      BridgeManager.showTips({ type: 'success', message: '订阅成功' });
    } catch (error) {
      console.log('handleNotificationPress err', error);
    }
  });

  return { bookInfoData, status, load, handleNotificationPress };
}

function UnreleasedAlbumPage(props: HostProps & { bookId?: Id }) {
  const { darkMode, dimensionInfo } = useNativeChangedEvent(props);
  const { width, insetTop, statusBarHeight, navigationBarHeight } = dimensionInfo;
  const book = useBook(readId(props.vid), props.bookId ?? '');
  // The list requires `bookInfoData`, so it gets an empty object until there is data, while
  // `emptyViewIsEmpty` looks at the real value. An `insetTop` of 0 falls back to the sum of both
  // bar heights.
  return (
    <Page
      rnAppId={readId(props.rnAppId)}
      bookInfoData={book.bookInfoData ?? {}}
      width={width}
      insetTop={insetTop || statusBarHeight + navigationBarHeight}
      darkMode={darkMode}
      onNotificationPress={book.handleNotificationPress}
      emptyViewLoadingStatus={book.status}
      emptyViewIsEmpty={!book.bookInfoData}
      emptyViewRetry={book.load}
    />
  );
}

export const ComponentContainer = registerScreen(moduleName, UnreleasedAlbumPage);
