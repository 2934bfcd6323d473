/*
 * Registers the track player screen and wraps its page in the contexts below it. The same props
 * feed the initial-props context, the native-props context and, spread, the page itself. `rnAppId`
 * is also passed separately to the mount event, the model provider and the status provider, which
 * ties them to one screen instance. Registration happens as a side effect of importing this
 * module.
 */
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { OVEntity } from 'src/Common/NativeModelManager/OVEntity';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { InitialPropsProvider } from 'src/Core/context/InitialPropsContext';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { PlayerStatusProvider } from 'src/Core/context/PlayerStatusContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import type { TrackPlayerProps } from './hooks/useTrackPlayerPageData';
import TrackPlayerPage from './TrackPlayerPage';

/**
 * Shared by the mount event and the registration, so both use the same name.
 */
export const moduleName = ModuleName.trackPlayer;

/**
 * The player needs only the `paidTracks` of an album and a track list's own fields. The tracks inside them
 * are not read.
 */
const templates = {
  ...supportedTemplates,
  album: new OVEntity('album', {}, { idAttribute: 'albumId' }),
  trackList: new OVEntity('trackList', {}, { idAttribute: 'tracklistId' }),
};

function TrackPlayerRoot(props: TrackPlayerProps) {
  const { rnAppId } = props;
  // The cast changes only the type: an undefined `rnAppId` would reach the hook as it is.
  useMountEvent(rnAppId as number, moduleName);
  return (
    <InitialPropsProvider initialProps={props}>
      <NativePropsProvider nativeProps={props}>
        <NativeModelProvider templates={templates} rnAppId={rnAppId}>
          <PlayerStatusProvider rnAppId={rnAppId}>
            <TrackPlayerPage {...props} />
          </PlayerStatusProvider>
        </NativeModelProvider>
      </NativePropsProvider>
    </InitialPropsProvider>
  );
}

registerScreen(moduleName, TrackPlayerRoot);
