/*
 * Registers a host screen that renders the store list under its own page name. The top inset is
 * computed from the current dimensions, so a change of the bars' height also moves the first row.
 */
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { BundleName } from 'src/Core/Constant';
import { barsHeight, useScreen } from 'src/Store/common/useScreen';
import StoreListRoot from 'src/Store/StoreList';

export const bundleName = BundleName.store;
export const moduleName = 'RNStoreSimpleList';

/** The store's sections below the host's navigation bar. */
function StoreSimpleList(props: HostProps) {
  const { dimensionInfo } = useScreen(props);
  return <StoreListRoot {...props} parentPage="StoreSimpleList" exactInsetTop={barsHeight(dimensionInfo)} />;
}

export const ComponentContainer = registerScreen(moduleName, StoreSimpleList);
