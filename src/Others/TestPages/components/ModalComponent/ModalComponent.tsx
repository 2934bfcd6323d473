// A test page for `OVModalView`, with a text field for each of its options.

import { useRef, useState } from 'react';
import { TextInput, View } from 'react-native';
import OVModalView from 'src/Common/components/OVModalView';
import type { HostProps } from 'src/Common/hostProps';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import Entry from '../Entry';
import ModalTestView from './ModalTestView';
import { fields, initialTexts, readOptions } from './options';

/**
 * Controlled by three states: the texts, and two flags that open the modal and start its hiding. A
 * press on the mask runs `hide`, and the modal ends the cycle through `onRequestClose`, which runs
 * `close`.
 */
export default function ModalComponent(props: HostProps) {
  // Holds the raw strings. `readOptions` converts them in each render, so an edit changes the
  // modal's props at once, without a submit step.
  const [texts, setTexts] = useState(initialTexts);
  const [visible, setVisible] = useState(false);
  const [animateHide, setAnimateHide] = useState(false);
  // The mounted fields. `useRef` keeps the first set, and changes to it cause no render.
  const inputs = useRef(new Set<TextInput>()).current;
  const dimensionInfo = useDimensionInfo();
  const { statusBarHeight = 0, navigationBarHeight = 0 } = dimensionInfo;
  console.log('TestPages props', props);
  console.log('TestPages dimensionInfo', dimensionInfo);

  const show = () => {
    // Blurs all fields, because the set does not tell which one has the focus.
    for (const input of inputs) {
      input.blur();
    }
    setVisible(true);
  };
  // Leaves `visible` true, so that the modal is still shown while it hides. `close` is what sets
  // it to false.
  const hide = () => {
    console.log('mask click');
    setAnimateHide(true);
  };
  // Resets both flags. Otherwise the next `show` would start with `animateHide` still true.
  const close = () => {
    setVisible(false);
    setAnimateHide(false);
  };

  return (
    <View style={[styles.page, { paddingTop: statusBarHeight + navigationBarHeight }]}>
      {fields.map(({ name, placeholder }, index) => (
        <TextInput
          key={name}
          ref={(input) => {
            if (input) {
              inputs.add(input);
            }
            // React calls this cleanup when the field unmounts or the ref callback is replaced.
            // `void` drops the boolean that `delete` returns.
            return () => void (input && inputs.delete(input));
          }}
          style={[styles.field, index > 0 && styles.next]}
          placeholder={placeholder}
          value={texts[name]}
          onChangeText={(text) => setTexts((previous) => ({ ...previous, [name]: text }))}
        />
      ))}
      <Entry name="显示Modal" onPress={show} />
      <OVModalView visible={visible} animateHide={animateHide} {...readOptions(texts)} onRequestClose={close}>
        <ModalTestView onClick={hide} />
      </OVModalView>
    </View>
  );
}

const styles = EStyleSheet.create({
  page: { flex: 1, paddingHorizontal: 20 },
  field: {
    height: 34,
    width: '100%',
    borderWidth: hairline,
    borderColor: BaseColorsFunc(Colour.text, 0.3),
    borderRadius: 6,
    paddingHorizontal: 8,
    color: BaseColorsFunc(Colour.text),
  },
  next: { marginTop: 8 },
});
