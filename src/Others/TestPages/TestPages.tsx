// A menu for developers. It opens a test page for modal views, or causes an error to show the failure page.

import { useState } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { HostProps } from 'src/Common/hostProps';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import Entry from './components/Entry';

/** Not defined anywhere, so that using it throws. */
declare const DevFatalErrorPleaseIgnore: { boom(): void };

const MODAL_TESTER = 'orvia://commonPage?bundleName=testPages&moduleName=RNTestPagesModal';

export default function TestPages(props: HostProps) {
  const [wantsError, setWantsError] = useState(false);
  const { statusBarHeight = 0, navigationBarHeight = 0 } = useDimensionInfo();
  console.log('TestPages props', props);
  if (wantsError) {
    DevFatalErrorPleaseIgnore.boom();
  }
  return (
    <View style={{ flex: 1, padding: 40, paddingTop: statusBarHeight + navigationBarHeight }}>
      <Entry name="Modal组件" onPress={() => BridgeManager.navigateToURL(MODAL_TESTER)} />
      <Entry name="制造Fatal Error" onPress={() => setWantsError(true)} />
    </View>
  );
}
