/*
 * Registers the list of test pages as a screen, with the native props passed on both directly and
 * through a context.
 */
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import TestPages from './TestPages';

export const bundleName = 'testPages';
export const moduleName = 'RNTestPages';

/**
 * The provider is the parent, so `TestPages` and its children can read the native props with
 * hooks.
 */
function TestPagesRoot(props: HostProps) {
  return (
    <NativePropsProvider nativeProps={props}>
      <TestPages {...props} />
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, TestPagesRoot);
