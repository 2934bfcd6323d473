/*
 * Renders two centred lines of text and places them by a share of the container height, which it
 * reads again whenever the stylesheet is built anew.
 */
import { useSyncExternalStore } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';

const pageHeight = () => EStyleSheet.value('$containerHeight');

/** Shown when a search has no results. */
export default function SearchEmptyView({ offset = 0 }: { offset?: number }) {
  useTheme();
  // React compares the heights before and after a build, so a build that leaves the height
  // unchanged causes no render through this hook. A height of 800 gives a top padding of 256
  // points.
  const height = useSyncExternalStore(EStyleSheet.onBuild, pageHeight);
  return (
    <View style={[styles.page, { paddingTop: 0.32 * height }]}>
      <LKText style={[styles.title, { marginTop: offset }]}>没有搜到相关内容</LKText>
      <LKText style={styles.hint}>请检查是否输入正确，或尝试不同的关键字</LKText>
    </View>
  );
}

const styles = EStyleSheet.create({
  page: { height: '100%' },
  title: {
    fontSize: 15,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.text),
  },
  hint: { marginTop: 8, fontSize: 12, textAlign: 'center', color: BaseColorsFunc(Colour.subtitle) },
});
