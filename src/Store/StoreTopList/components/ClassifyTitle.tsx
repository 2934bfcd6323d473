import { Image, Pressable, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface Props {
  title: string;
  showsArrow: boolean;
  isOpen: boolean;
  darkMode: boolean;
  onPress: () => void;
}

function arrowOf({ isOpen, darkMode }: Props) {
  if (isOpen) {
    return darkMode
      ? require('assets/icon_classification_dropdown_dark.png')
      : require('assets/icon_classification_dropdown.png');
  }
  return darkMode
    ? require('assets/icon_classification_putaway_dark.png')
    : require('assets/icon_classification_putaway.png');
}

/** The title in the bar. Once the chips have scrolled away, a tap on it shows them again. */
export default function ClassifyTitle(props: Props) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <Pressable testID="ViewID_ClassifyTitle" style={styles.title} hitSlop={10} onPress={props.onPress}>
      <LKText numberOfLines={1} style={styles.text}>
        {props.title}
      </LKText>
      {props.showsArrow ? (
        <Image source={arrowOf(props)} style={styles.arrow} />
      ) : (
        <View style={styles.arrow} />
      )}
    </Pressable>
  );
}

const sheet = EStyleSheet.create({
  // The padding is as wide as the arrow, so that the text is centred in the bar.
  title: { maxWidth: '75%', flexDirection: 'row', alignItems: 'center', paddingLeft: 12 },
  text: { flexShrink: 1, fontSize: 17, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  arrow: { width: 8, height: 9, marginLeft: 4 },
});
