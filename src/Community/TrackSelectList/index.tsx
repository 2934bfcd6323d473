/*
 * Loads the tracks of an album and shows them in a picker, or an empty view with a retry while
 * there are none. `trackSource` describes how the album is read from the cache, fetched, checked
 * and saved, and `useCachedData` runs these steps and reports a status. The picker gets the list
 * without null entries, together with the ids that it sends back to the host.
 */
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { HostProps } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import type { Album } from 'src/Common/NativeModelManager/records';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName, UtmSource } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import CommApi from 'src/Core/Network/CommApi';
import { logFailure } from 'src/Core/utils/async';
import type { CachedDataSource } from 'src/Core/utils/cachedData';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import PickerPage from '../Common/PickerPage';
import TrackPicker from './TrackPicker';
import TrackPickerBar from './TrackPickerBar';

export { CellType } from './TrackPicker';
export const moduleName = ModuleName.trackSelectList;
export const bundleName = BundleName.trackSelectList;

interface TrackSelectListProps extends HostProps {
  albumId: Id;
  /** Identifies the host's request. It is sent back with the selected tracks. */
  sessionId: Id;
}

/**
 * Reading, fetching and saving must use the same value. Otherwise a saved list would not be the
 * one that is read next time.
 */
const LIST_TYPE = 'profile';

const trackSource = (albumId: Id): CachedDataSource<Album> => ({
  read: () => CommApi.loadAlbumList(albumId, LIST_TYPE),
  fetch: () =>
    CommApi.syncAlbumList({
      albumId,
      synckey: 0,
      maxIdx: 0,
      count: 0,
      utm_source: UtmSource.trackSelectList,
      from: LIST_TYPE,
    }),
  // The promise goes to `logFailure` with a label, so a failed save is reported apart from the
  // errors that reach `onError`.
  save: (answer) => logFailure(CommApi.saveAlbumList(answer, albumId, LIST_TYPE), 'saveAlbumList'),
  // Null entries do not count, so a list of `[null, null]` has length 0 and is as unusable as an
  // empty one.
  isUsable: ({ trackList }) => withoutNulls(trackList).length > 0,
  onError: (error, step) => console.log('[TrackSelectList] tracks', step, error),
});

const Picker = withEmptyViewWrapper(TrackPicker);

function TrackSelectList(props: TrackSelectListProps) {
  const { albumId, sessionId } = props;
  // The source belongs to one album, so `albumId` is the dependency that calls for a new one.
  const { data, status, load } = useCachedData(() => trackSource(albumId), [albumId]);
  // Filters in the same way as `isUsable`, so a list that was accepted there cannot turn out empty
  // here. Before any data has arrived the list is empty, which also brings up the bar with the
  // back button.
  const trackList = withoutNulls(data?.trackList);
  return (
    <NativePropsProvider nativeProps={props}>
      <PickerPage moduleName={moduleName}>
        <Picker
          emptyViewRetry={load}
          emptyViewLoadingStatus={status}
          emptyViewIsEmpty={trackList.length === 0}
          albumId={albumId}
          sessionId={sessionId}
          trackList={trackList}
        />
        {/* The host has no navigation bar here, so the empty view needs a back button. */}
        {trackList.length === 0 && <TrackPickerBar />}
      </PickerPage>
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, TrackSelectList);
