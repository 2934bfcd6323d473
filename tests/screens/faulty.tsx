// Screens with deliberate faults that appear only on a phone. `npm run phones` must find all of them.

import { useEffect, useState } from 'react';
import { NativeModules, ScrollView, Text, TextInput, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import OVModalView from 'src/Common/components/OVModalView';
import { registerBundle, registerScreen } from 'src/Common/screens';

registerScreen('TestFaultyLayout', () => {
  // The optional call turns a missing module into undefined, so the effect passes without an error
  // and the screen still renders.
  useEffect(() => NativeModules.NoSuchModule?.start(), []);
  // The inner scroll view has `flex: 1` in a parent that has a maximum height but no height of its
  // own, so it has nothing definite to fill. The other views place text outside the window or a
  // clipping parent, and the last has sizes that are not valid numbers; the cast gets the string
  // past the type check.
  return (
    <View style={{ flex: 1 }}>
      <ScrollView>
        <View style={{ maxHeight: 300 }}>
          <ScrollView style={{ flex: 1 }}>
            <Text>collapsed</Text>
          </ScrollView>
        </View>
      </ScrollView>
      <Text style={{ position: 'absolute', left: 2000 }}>off the glass</Text>
      <View style={{ height: 20, overflow: 'hidden' }}>
        <Text style={{ position: 'absolute', top: -40 }}>clipped</Text>
      </View>
      <View style={{ width: Number.NaN, height: '20px' as never }} />
    </View>
  );
});

// With the default tap handling of a scroll view, the first tap outside a focused input closes the
// keyboard, and only the next one reaches the text.
registerScreen('TestFaultyTaps', () => (
  <>
    <TextInput />
    <ScrollView>
      <Text onPress={() => {}}>needs two taps</Text>
    </ScrollView>
  </>
));

// Both scroll views keep the default for scrolling to the top, although iOS expects a single one
// on screen to answer a tap on the status bar.
registerScreen('TestFaultyStatusBar', () => (
  <ScrollView>
    <ScrollView horizontal>
      <Text>answers the status bar, too</Text>
    </ScrollView>
  </ScrollView>
));

registerScreen('TestFaultyCallback', () => (
  <OVModalView visible didShow={() => {}}>
    <Text>never called</Text>
  </OVModalView>
));

registerScreen('TestFaultyGradient', () => {
  const [isLate, setLate] = useState(false);
  // Adds the text 20 ms after mounting, when the first layout is normally done. It goes in above
  // the padded view and so moves the inner gradient down. The cleanup stops the timer from setting
  // state after an unmount.
  useEffect(() => {
    const timer = setTimeout(setLate, 20, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    <LinearGradient colors={['white', 'black']} style={{ height: 90, opacity: 0.5 }}>
      {isLate && <Text>late</Text>}
      <View style={{ padding: 10 }}>
        <LinearGradient colors={['white', 'black']}>
          <Text>moved</Text>
        </LinearGradient>
      </View>
    </LinearGradient>
  );
});

/** The row grows with each measurement, so the layout never settles. */
registerScreen('TestRestless', () => {
  // Each layout event asks for one point more than was measured: 20, then 21, then 22.
  const [height, setHeight] = useState(20);
  return (
    <Text style={{ height }} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height + 1)}>
      growing
    </Text>
  );
});

// The names repeat those registered above as plain strings, so a rename has to change both places.
registerBundle('testFaulty', [
  'TestFaultyLayout',
  'TestFaultyTaps',
  'TestFaultyStatusBar',
  'TestFaultyCallback',
  'TestFaultyGradient',
  'TestRestless',
]);
