// The welfare page: today's free listening time, and the ways to earn more.

import { useEffect } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { type HostProps, readId } from 'src/Common/hostProps';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import WelfareLibraryList from './components/WelfareLibraryList';

export const moduleName = ModuleName.memberBonusShareToGet;

function MemberBonusShareToGet(props: HostProps) {
  const rnAppId = readId(props.rnAppId);
  // The page draws its own navigation bar, so the host's bar is hidden. This runs again only if
  // the id changes.
  useEffect(
    () => BridgeManager.setNativeProps({ rnAppId, moduleName, props: { hideNavigationBar: true } }),
    [rnAppId],
  );
  // The providers must enclose the list, because its hooks read the host's props from the context.
  return (
    <NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>
      <NativePropsProvider nativeProps={props}>
        <WelfareLibraryList />
      </NativePropsProvider>
    </NativeModelProvider>
  );
}

/**
 * Registering happens when this module is loaded, under the same name that the page's events use.
 */
export const ComponentContainer = registerScreen(moduleName, MemberBonusShareToGet);
