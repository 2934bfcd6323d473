/*
 * Demonstrates pressed states of touchables and the animation types of a modal view. The touchable
 * rows have empty handlers, since only their look while pressed matters. Each modal sample is an
 * Opener with its own state: its button sets visible, a tap beside the panel sets animateHide, and
 * the modal view's close request clears both.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import OVModalView, { type OVModalViewProps } from 'src/Common/components/OVModalView';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';

/**
 * Maps the flag to the theme names that themeColors takes; the light theme is called 'white'.
 */
const themeOf = (darkMode: boolean) => (darkMode ? 'dark' : 'white');

/** A button that opens an `OVModalView`. A tap beside the panel closes it. */
function Opener({
  darkMode,
  animationType,
}: { darkMode: boolean } & Pick<OVModalViewProps, 'animationType'>) {
  // The two flags separate being shown from being asked to leave. A tap beside the panel sets only
  // animateHide while visible stays true, which keeps the modal view shown while it hides.
  const [visible, setVisible] = useState(false);
  const [animateHide, setAnimateHide] = useState(false);
  const color = (colour: Colour) => themeColors(themeOf(darkMode), colour);
  // Passed as onRequestClose, this is the only place that sets visible to false. It must reset
  // animateHide too, or the next opening would start with the request to hide still set.
  const close = () => {
    setVisible(false);
    setAnimateHide(false);
  };
  return (
    <>
      <CustomTouchable
        accessibilityRole="button"
        style={[styles.button, { backgroundColor: color(Colour.neutralButton) }]}
        onPress={() => setVisible(true)}
      >
        <LKText style={[styles.name, { color: color(Colour.title) }]}>{animationType}</LKText>
      </CustomTouchable>
      <OVModalView
        visible={visible}
        animateHide={animateHide}
        animationType={animationType}
        onRequestClose={close}
      >
        <CustomTouchable activeOpacity={1} style={{ flex: 1 }} onPress={() => setAnimateHide(true)} />
        <View style={[styles.panel, { backgroundColor: color(Colour.card) }]}>
          <LKText style={[styles.name, { color: color(Colour.title) }]}>定时关闭</LKText>
        </View>
      </OVModalView>
    </>
  );
}

export const samples = [
  {
    title: 'Touchables: a row with a background while pressed, and a text that fades',
    // The first row passes a background colour for the pressed state, while the second leaves it
    // out and so shows the default feedback of CustomTouchable.
    render: (darkMode: boolean) => {
      const color = (colour: Colour) => themeColors(themeOf(darkMode), colour);
      return (
        <View>
          <CustomTouchable
            activeBackgroundColor={color(Colour.pressedRow)}
            style={styles.row}
            onPress={() => {}}
          >
            <LKText style={{ fontSize: 15, color: color(Colour.title) }}>第 3 集 码头上的口琴</LKText>
          </CustomTouchable>
          <CustomTouchable style={styles.row} onPress={() => {}}>
            <LKText style={{ fontSize: 15, color: color(Colour.link) }}>查看全部</LKText>
          </CustomTouchable>
        </View>
      );
    },
  },
  {
    title: 'Modal views by animation type',
    // The animation type is the key, the label of the button and the setting under test, so a new
    // type needs only an entry in this array.
    render: (darkMode: boolean) => (
      <View style={styles.buttons}>
        {(['fade', 'slideUp', 'none'] as const).map((animationType) => (
          <Opener key={animationType} animationType={animationType} darkMode={darkMode} />
        ))}
      </View>
    ),
  },
];

/**
 * The button's radius is half its height of 36, which gives fully round ends. The panel rounds
 * only its top corners, and its fixed height of 240 leaves the remaining space to the flexible
 * touchable that closes it.
 */
const styles = StyleSheet.create({
  row: { height: 48, paddingHorizontal: 18, justifyContent: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 18 },
  button: { height: 36, paddingHorizontal: 18, borderRadius: 18, justifyContent: 'center' },
  name: { fontSize: 14, fontWeight: 'bold' },
  panel: {
    height: 240,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
});
