/*
 * Registers the modal test page as a screen, with the native props passed on both directly and
 * through a context.
 */
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import ModalComponent from './ModalComponent';

export const bundleName = 'testPages';
export const moduleName = 'RNTestPagesModal';

/**
 * The provider has to be the parent, because `ModalComponent` calls `useDimensionInfo`.
 */
function ModalTesterRoot(props: HostProps) {
  return (
    <NativePropsProvider nativeProps={props}>
      <ModalComponent {...props} />
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, ModalTesterRoot);
