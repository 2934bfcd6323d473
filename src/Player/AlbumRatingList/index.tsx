/*
 * Registers the rating list as a screen and supplies the native props and host records that its
 * hooks read. The host's props enter here, and the list itself receives only the album's id as a
 * string.
 */
import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import AlbumRatingList from './components/AlbumRatingList';

export const moduleName = ModuleName.albumRatingList;
export const bundleName = BundleName.albumRatingList;

function AlbumRatingListRoot(props: HostProps & { albumId?: Id }) {
  const rnAppId = readId(props.rnAppId);
  // Also used as the key below: another album mounts a new list, so no reviews or album records of
  // the previous one remain in state.
  const albumId = String(props.albumId ?? '');
  useMountEvent(rnAppId, moduleName);
  return (
    <NativePropsProvider nativeProps={props}>
      <NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>
        <AlbumRatingList key={albumId} albumId={albumId} />
      </NativeModelProvider>
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, AlbumRatingListRoot);
