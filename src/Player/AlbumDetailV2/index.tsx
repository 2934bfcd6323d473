/*
 * Registers the album detail screen and builds its root from the host's props. The page sits
 * inside the providers for native props, host records and player status, so that its hooks can
 * read all three.
 */
import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { PlayerStatusProvider } from 'src/Core/context/PlayerStatusContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import AlbumDetailPage from './AlbumDetailPage';

export const moduleName = ModuleName.playerAlbumDetail;

function AlbumDetailRoot(props: HostProps & { albumId?: Id }) {
  const rnAppId = readId(props.rnAppId);
  // The id becomes a string because it also serves as the key: 12 and '12' must not remount the
  // page. A missing id becomes an empty string.
  const albumId = String(props.albumId ?? '');
  useMountEvent(rnAppId, moduleName);
  return (
    <NativePropsProvider nativeProps={props}>
      <NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>
        <PlayerStatusProvider rnAppId={rnAppId}>
          {/* The key remounts the page for another album. Late answers for the last one are then ignored. */}
          <AlbumDetailPage key={albumId} albumId={albumId} />
        </PlayerStatusProvider>
      </NativeModelProvider>
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, AlbumDetailRoot);
