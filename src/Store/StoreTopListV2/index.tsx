/*
 * Registers the screen and wraps its container in two providers, one for the host's entity models
 * and one for the native props. The container reads both from context, and only the list id is
 * passed to it directly.
 */
import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import StoreTopListContainer from './components/StoreTopListContainer';

export const moduleName = ModuleName.storeTopListV2;

export const ComponentContainer = registerScreen(moduleName, (props: HostProps & { id?: Id }) => (
  <NativeModelProvider templates={supportedTemplates} rnAppId={readId(props.rnAppId)}>
    <NativePropsProvider nativeProps={props}>
      <StoreTopListContainer id={props.id} />
    </NativePropsProvider>
  </NativeModelProvider>
));
