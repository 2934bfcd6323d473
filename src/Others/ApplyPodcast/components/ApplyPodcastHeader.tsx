/*
 * Draws an icon with a title and a subtitle beside it, as a fixed block without props or state of
 * its own.
 */
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/**
 * The title is cut after one line and the subtitle after two, so the height of the block stays
 * bounded on narrow screens and with long texts.
 */
export default function ApplyPodcastHeader() {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.header}>
      <LKImage source={require('assets/icon_apply_header.png')} imageKey="header" style={styles.icon} />
      <View style={styles.texts}>
        <LKText numberOfLines={1} style={styles.title}>
          开通音频号
        </LKText>
        <LKText numberOfLines={2} style={styles.subTitle}>
          添加Orvia官方合作Mivo号，将有专人对接审核
        </LKText>
      </View>
    </View>
  );
}

/**
 * The icon takes 28 points plus a gap of 8. `texts` gets the remaining width through `flex: 1`,
 * which makes the texts wrap inside the row instead of running past its edge.
 */
const sheet = EStyleSheet.create({
  header: { flexDirection: 'row', marginBottom: 23 },
  icon: { width: 28, height: 28, marginRight: 8 },
  texts: { flex: 1 },
  title: {
    marginTop: 2,
    fontSize: 20,
    lineHeight: 26,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.formTitle),
  },
  subTitle: { marginTop: 4, fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.author) },
});
