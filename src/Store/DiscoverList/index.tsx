/*
 * Registers the discover tab as a screen under its module name.
 */
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import DiscoverList from './components/DiscoverList';

export const bundleName = BundleName.store;
export const moduleName = ModuleName.storeList;

/**
 * The provider has to be outside `DiscoverList`, which reads the native props from it.
 */
export const ComponentContainer = registerScreen(moduleName, (props: HostProps) => (
  <NativePropsProvider nativeProps={props}>
    <DiscoverList {...props} />
  </NativePropsProvider>
));
