/*
 * Registers the me tab as a screen and wraps its list in the providers for the host's records and
 * for the screen's props.
 */
import type { HostProps } from 'src/Common/hostProps';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import MineList from './components/MineList';

export const moduleName = ModuleName.mine;
export const bundleName = BundleName.mine;

/**
 * Both providers take their values from the props that the host passes to the screen.
 */
export const ComponentContainer = registerScreen(moduleName, (props: HostProps) => (
  <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
    <NativePropsProvider nativeProps={props}>
      <MineList />
    </NativePropsProvider>
  </NativeModelProvider>
));
