// Shown instead of results: while loading, after a failure, and if nothing was found.

import { Platform, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import PageSpinner from 'src/Core/Components/PageSpinner';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import screenSheet from '../styles';

/** The spinner of a single tab, below the tab bar. */
export function TabLoading({ insetTop, searchBarHeight }: { insetTop: number; searchBarHeight: number }) {
  const { height, insetBottom } = useDimensionInfo();
  return (
    <View style={{ height: height - insetTop - insetBottom - searchBarHeight }}>
      <PageSpinner />
    </View>
  );
}

/** `insetTop` is the top of the results on the screen, in points. */
export function SearchFailed({ insetTop }: { insetTop: number }) {
  const styles = useEStyleSheetFix(screenSheet);
  const marginTop = 0.42 * useDimensionInfo().height - insetTop;
  return (
    <View style={styles.searchEmptyView}>
      <LKText style={[styles.searchEmptyViewFirstLine, { marginTop }]}>数据加载失败，请重试</LKText>
    </View>
  );
}

export function NothingFound({ insetTop, onPress }: { insetTop: number; onPress: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  const top = (Platform.OS === 'android' ? 0.46 : 0.32) * useDimensionInfo().height;
  return (
    <View style={[styles.nothing, { paddingTop: Math.max(0, top + 30 - insetTop) }]}>
      <LKText style={styles.apology}>很抱歉没有找到相关信息</LKText>
      <CustomTouchable style={styles.link} hitSlop={10} accessibilityRole="button" onPress={onPress}>
        <LKText style={styles.linkText}>把你想找的内容告诉我们</LKText>
      </CustomTouchable>
    </View>
  );
}

const sheet = EStyleSheet.create({
  nothing: { flex: 1, alignItems: 'center' },
  apology: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.description) },
  link: { marginTop: 12 },
  linkText: { fontSize: 13, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
