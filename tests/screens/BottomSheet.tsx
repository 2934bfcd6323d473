// A bottom sheet that the journey controls through the global `sheet`.

import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import BottomModal, { type BottomModalHandle } from 'src/Core/Components/BottomModal';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';

declare global {
  // Undefined until the screen's effect has run, so a caller has to wait for the screen to mount.
  var sheet: BottomModalHandle | undefined;
}

function Screen() {
  const handle = useRef<BottomModalHandle>(null);
  // The updater form adds to the latest count, so two closes in quick succession both show up in
  // the text.
  const [closes, setCloses] = useState(0);
  // React fills refs before it runs effects, so the handle is there by now. The empty dependency
  // list copies it once per mount.
  useEffect(() => {
    globalThis.sheet = handle.current ?? undefined;
  }, []);
  return (
    <View style={{ flex: 1, paddingTop: 120 }}>
      <Text>关了 {closes} 次</Text>
      <BottomModal ref={handle} onClose={() => setCloses((count) => count + 1)}>
        <Text style={{ height: 300 }}>面板</Text>
      </BottomModal>
    </View>
  );
}

registerScreen('TestBottomSheet', (props: HostProps) => (
  <NativePropsProvider nativeProps={props}>
    <Screen />
  </NativePropsProvider>
));
