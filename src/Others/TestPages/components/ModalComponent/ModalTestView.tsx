/*
 * Sample content for the modal test page: a panel at the bottom, above a pressable area that fills
 * the rest and reports presses through `onClick`.
 */
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';

export default function ModalTestView({ onClick }: { onClick: () => void }) {
  // The pressable area comes first, so the panel lies on top of it. A press on the panel or its
  // text field therefore does not call `onClick`.
  return (
    <View style={styles.whole}>
      <Pressable style={StyleSheet.absoluteFill} onPress={onClick} accessibilityLabel="mask" />
      <View style={styles.panel}>
        <TextInput style={styles.input} />
        <Text style={styles.label}>测试 Panel</Text>
      </View>
    </View>
  );
}

/**
 * `whole` has no background, so what lies behind the content stays visible above the panel.
 */
const styles = EStyleSheet.create({
  whole: { flex: 1 },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 300,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  input: {
    width: 200,
    height: 36,
    marginBottom: 20,
    borderWidth: hairline,
    borderColor: BaseColorsFunc(Colour.text, 0.3),
    borderRadius: 6,
  },
  label: { fontSize: 17, fontWeight: FontWeightBold },
});
