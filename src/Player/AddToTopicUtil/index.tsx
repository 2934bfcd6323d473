/*
 * Registers the root component of the screen for adding an album to a topic. The root reads the
 * host's props, reports its mounting under the module name, and wraps the content in the providers
 * for native props and native models.
 */
import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import AddToTopic from './components/AddToTopic';

export const moduleName = ModuleName.addToTopicUtil;
export const bundleName = BundleName.addToTopicUtil;

function AddToTopicRoot(props: HostProps & { albumId?: Id }) {
  // The id is read once, so the mount event and the model provider work with the same value.
  const rnAppId = readId(props.rnAppId);
  useMountEvent(rnAppId, moduleName);
  return (
    <NativePropsProvider nativeProps={props}>
      <NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>
        <AddToTopic albumId={props.albumId ?? ''} />
      </NativeModelProvider>
    </NativePropsProvider>
  );
}

registerScreen(moduleName, AddToTopicRoot);
