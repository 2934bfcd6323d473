import { type HostProps, readLength } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { BundleName } from 'src/Core/Constant';
import StoreListRoot from 'src/Store/StoreList';

export const bundleName = BundleName.store;
export const moduleName = 'RNStoreSimpleList';

/** The store's sections under the host's navigation bar. */
export const ComponentContainer = registerScreen(moduleName, (props: HostProps) => (
  <StoreListRoot
    {...props}
    parentPage="StoreSimpleList"
    exactInsetTop={(readLength(props.statusBarHeight) ?? 0) + (readLength(props.navigationBarHeight) ?? 0)}
  />
));
