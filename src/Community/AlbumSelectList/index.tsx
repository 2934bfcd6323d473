/*
 * Registers the album picker as a screen and supplies it with the viewer's subscriptions.
 * `subscriptionSource` describes how to read the stored list, fetch a new one and save it, and
 * `useCachedData` returns the data with a status and a `load` function. The empty view wrapper
 * receives all three, with `load` as its retry. The host's props reach the picker through
 * `NativePropsProvider`.
 */
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readFlag } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import CommApi, { SubscribeListType } from 'src/Core/Network/CommApi';
import { logFailure } from 'src/Core/utils/async';
import type { CachedDataSource } from 'src/Core/utils/cachedData';
import PickerPage from '../Common/PickerPage';
import AlbumPicker from './AlbumPicker';
import { type AlbumItem, albumsIn, byLastListened } from './utils';

export { CellType } from './utils';
export const moduleName = ModuleName.albumSelectList;
export const bundleName = BundleName.albumSelectList;

interface AlbumSelectListProps extends HostProps {
  /** Identifies the host's request. It is sent back with the selected albums. */
  sessionId: Id;
  /**
   * Untyped because it comes from the host; `readFlag` turns it into a boolean.
   */
  multiSelect?: unknown;
}

interface Subscriptions {
  items?: AlbumItem[];
}

/** Loads the viewer's subscriptions. An empty answer is valid and replaces the stored albums on screen. */
const subscriptionSource = (): CachedDataSource<Subscriptions> => ({
  async read() {
    const stored = await CommApi.loadSubscribeList(SubscribeListType.Album);
    const items = albumsIn(stored.items);
    // A stored list without albums counts as no stored list.
    return items.length > 0 ? { ...stored, items } : null;
  },
  async fetch() {
    const answer = await CommApi.syncSubscribeList(SubscribeListType.Album);
    // An answer without `items` becomes an empty object, which `save` skips. An empty array is
    // truthy, so it is saved.
    return answer?.items ? { ...answer, items: byLastListened(albumsIn(answer.items)) } : {};
  },
  save: (answer) =>
    answer.items &&
    logFailure(CommApi.saveSubscribeList(answer, SubscribeListType.Album), 'saveSubscribeList'),
  onError: (error, step) => console.log('[AlbumSelectList] subscriptions', step, error),
});

/**
 * Created once, outside the component: a new component type on each render would remount the
 * picker and lose its search and selection.
 */
const Picker = withEmptyViewWrapper(AlbumPicker);

function AlbumSelectList(props: AlbumSelectListProps) {
  const { data, status, load } = useCachedData(subscriptionSource, []);
  const subscriptions = data?.items ?? [];
  return (
    <NativePropsProvider nativeProps={props}>
      <PickerPage moduleName={moduleName}>
        <Picker
          emptyViewRetry={load}
          emptyViewLoadingStatus={status}
          emptyViewIsEmpty={subscriptions.length === 0}
          subscriptions={subscriptions}
          sessionId={props.sessionId}
          multiSelect={readFlag(props.multiSelect)}
        />
      </PickerPage>
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, AlbumSelectList);
