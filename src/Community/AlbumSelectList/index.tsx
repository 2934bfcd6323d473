import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readFlag } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import CommApi, { SubscribeListType } from 'src/Core/Network/CommApi';
import { forget } from 'src/Core/utils/async';
import PickerPage from '../Common/PickerPage';
import { type ListSource, useStoredList } from '../Common/useStoredList';
import AlbumPicker from './AlbumPicker';
import { type AlbumItem, albumsIn, byLastListened } from './utils';

export { CellType } from './utils';
export const moduleName = ModuleName.albumSelectList;
export const bundleName = BundleName.albumSelectList;

interface AlbumSelectListProps extends HostProps {
  /** The host's name for its errand; the answer carries it back. */
  sessionId: Id;
  multiSelect?: unknown;
}

const subscriptionSource: ListSource<AlbumItem> = {
  name: 'AlbumSelectList',
  loadStored: async () => albumsIn((await CommApi.loadSubscribeList(SubscribeListType.Album)).items),
  async sync() {
    const answer = await CommApi.syncSubscribeList(SubscribeListType.Album);
    const items = byLastListened(albumsIn(answer?.items));
    if (answer?.items) {
      forget(CommApi.saveSubscribeList({ ...answer, items }, SubscribeListType.Album), 'saveSubscribeList');
    }
    return items;
  },
};

const Picker = withEmptyViewWrapper(AlbumPicker);

function AlbumSelectList(props: AlbumSelectListProps) {
  const [subscriptions, emptyView] = useStoredList(subscriptionSource);
  return (
    <NativePropsProvider nativeProps={props}>
      <PickerPage moduleName={moduleName}>
        <Picker
          {...emptyView}
          subscriptions={subscriptions}
          sessionId={props.sessionId}
          multiSelect={readFlag(props.multiSelect)}
        />
      </PickerPage>
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, AlbumSelectList);
