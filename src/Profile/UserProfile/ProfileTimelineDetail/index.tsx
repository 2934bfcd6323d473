// The ratings, comments and likes of a user for an album.

import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import ProfileTimelineDetailList from './ProfileTimelineDetailList';

export const moduleName = ModuleName.profileTimelineDetail;
export const bundleName = BundleName.userProfile;

/**
 * The `key` joins both ids, so a change of either remounts the list. This is necessary, not just
 * tidy: the data hook captures its ids at the first render and would otherwise go on loading the
 * old timeline. A missing album becomes an empty string, for which the hook requests nothing and
 * reports an empty timeline.
 */
export const ComponentContainer = registerScreen(
  moduleName,
  (props: HostProps & { userVid?: Id; albumId?: Id }) => (
    <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
      <NativePropsProvider nativeProps={props}>
        <ProfileTimelineDetailList
          key={`${props.userVid}_${props.albumId}`}
          userVid={readId(props.userVid)}
          albumId={String(props.albumId ?? '')}
        />
      </NativePropsProvider>
    </NativeModelProvider>
  ),
);
