// The profile page of a user, with their podcasts and their ratings, comments and likes.

import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import ProfileListView from './ProfileListView';

/**
 * Also handed to `registerScreen` below, so the exported name and the registered screen name
 * cannot drift apart.
 */
export const moduleName = ModuleName.profileList;
export const bundleName = BundleName.userProfile;

/**
 * The `key` remounts the list when the host passes another `userVid`, so no component state of one
 * user carries over to the next. Both providers enclose the list, so they are in place before it
 * first renders.
 */
export const ComponentContainer = registerScreen(moduleName, (props: HostProps & { userVid?: Id }) => (
  <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
    <NativePropsProvider nativeProps={props}>
      <ProfileListView key={props.userVid} userVid={readId(props.userVid)} />
    </NativePropsProvider>
  </NativeModelProvider>
));
