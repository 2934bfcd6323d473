import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { HostProps } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import type { TrackEntry } from 'src/Common/NativeModelManager/records';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName, UtmSource } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import CommApi from 'src/Core/Network/CommApi';
import { forget } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import PickerPage from '../Common/PickerPage';
import { type ListSource, useStoredList } from '../Common/useStoredList';
import TrackPicker from './TrackPicker';
import TrackPickerBar from './TrackPickerBar';

export { CellType } from './TrackPicker';
export const moduleName = ModuleName.trackSelectList;
export const bundleName = BundleName.trackSelectList;

interface TrackSelectListProps extends HostProps {
  albumId: Id;
  /** The host's name for its errand; the answer carries it back. */
  sessionId: Id;
}

const LIST_TYPE = 'profile';

const tracksOf = (albumId: Id): ListSource<TrackEntry> => ({
  name: 'TrackSelectList',
  loadStored: async () => withoutNulls((await CommApi.loadAlbumList(albumId, LIST_TYPE)).trackList),
  async sync() {
    const answer = await CommApi.syncAlbumList({
      albumId,
      synckey: 0,
      maxIdx: 0,
      count: 0,
      utm_source: UtmSource.trackSelectList,
      from: LIST_TYPE,
    });
    const trackList = withoutNulls(answer?.trackList);
    if (trackList.length === 0) {
      return undefined;
    }
    forget(CommApi.saveAlbumList(answer, albumId, LIST_TYPE), 'saveAlbumList');
    return trackList;
  },
});

const Picker = withEmptyViewWrapper(TrackPicker);

function TrackSelectList(props: TrackSelectListProps) {
  const { albumId, sessionId } = props;
  const [trackList, emptyView] = useStoredList(tracksOf(albumId));
  return (
    <NativePropsProvider nativeProps={props}>
      <PickerPage moduleName={moduleName}>
        <Picker {...emptyView} albumId={albumId} sessionId={sessionId} trackList={trackList} />
        {/* The host draws no bar here, so the empty view needs a way back. */}
        {trackList.length === 0 && <TrackPickerBar />}
      </PickerPage>
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, TrackSelectList);
