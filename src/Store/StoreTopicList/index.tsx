/*
 * Registers the topic page as a screen and wraps it in the providers it depends on. The host's
 * props enter here: the app id goes to the model and follow providers, and the full props go to
 * the native props context, from which the page's components read theme and dimensions.
 */
import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import { FollowUserProvider } from 'src/Core/ProfileLayout/hooks/useFollowUser';
import StoreTopicList from './components/StoreTopicList';

export { SectionType } from './domain/sections';

export const moduleName = ModuleName.storeTopicList;

/**
 * The host may send the topic id as a number, so it is made a string before the page uses it.
 */
export const ComponentContainer = registerScreen(moduleName, (props: HostProps & { topicId?: Id }) => (
  <NativeModelProvider templates={supportedTemplates} rnAppId={readId(props.rnAppId)}>
    <NativePropsProvider nativeProps={props}>
      <FollowUserProvider rnAppId={readId(props.rnAppId)}>
        <StoreTopicList topicId={String(props.topicId ?? '')} />
      </FollowUserProvider>
    </NativePropsProvider>
  </NativeModelProvider>
));
