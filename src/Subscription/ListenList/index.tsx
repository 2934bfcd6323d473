// The first page of the subscription tab: updates of the albums that the viewer has subscribed to.

import type { HostProps } from 'src/Common/hostProps';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { PlayerStatusProvider } from 'src/Core/context/PlayerStatusContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import ListenList from './components/ListenList';

/**
 * The bundle entry imports these two constants and registers the screen with them, so a new name
 * in the constants reaches both places at once.
 */
export const moduleName = ModuleName.listenList;
export const bundleName = BundleName.listenList;

/**
 * ListenList stands innermost so that it can read from all three providers. The models and the
 * player status take the rnAppId directly, while the other props of the host arrive through
 * NativePropsProvider.
 */
export const ComponentContainer = registerScreen(moduleName, (props: HostProps) => (
  <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
    <NativePropsProvider nativeProps={props}>
      <PlayerStatusProvider rnAppId={props.rnAppId}>
        <ListenList />
      </PlayerStatusProvider>
    </NativePropsProvider>
  </NativeModelProvider>
));
