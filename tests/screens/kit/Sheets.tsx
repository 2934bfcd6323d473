/*
 * Opens a sheet with a scrolling body over a screen that is itself touchable, and notes when the
 * sheet is shown, when it asks to close and when the screen gets a press. A press meant for the
 * sheet that also reached the screen would therefore leave a note.
 */
import { useState } from 'react';
import { ScrollView, Text, TouchableOpacity, View } from 'react-native';
import OVModalView from 'src/Common/components/OVModalView';
import { registerScreen } from 'src/Common/screens';
import { note } from './notes';

registerScreen('TestSheet', () => {
  const [visible, setVisible] = useState(false);
  // Asks the sheet to hide while `visible` stays true. The state changes only in the close
  // request, which resets both flags, so the next opening does not start with the hiding flag set.
  const [animateHide, setAnimateHide] = useState(false);
  return (
    <TouchableOpacity onPress={() => note('screen')} style={{ flex: 1 }}>
      <Text onPress={() => setVisible(true)}>打开</Text>
      <OVModalView
        animateHide={animateHide}
        animationType="slideUp"
        onRequestClose={() => {
          note('close');
          setVisible(false);
          setAnimateHide(false);
        }}
        onShow={() => note('shown')}
        visible={visible}
      >
        <View style={{ height: 400, marginTop: 'auto', backgroundColor: '#f7f4ef' }}>
          <Text onPress={() => setAnimateHide(true)}>收起</Text>
          <ScrollView testID="body">
            {Array.from({ length: 30 }, (_, line) => (
              <Text key={String(line)} style={{ height: 40 }}>
                第 {line} 行
              </Text>
            ))}
          </ScrollView>
        </View>
      </OVModalView>
    </TouchableOpacity>
  );
});
