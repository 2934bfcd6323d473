import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { fontScale } from 'src/Common/kit/device';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { TopEntrance } from 'src/Core/RecommendListSections/records';
import { toText } from 'src/Core/utils/toText';
import { gradientColors } from 'src/Store/common/entranceColours';
import GradientPill, { PillHeight } from 'src/Store/common/GradientPill';

interface StoreListTopEntranceItemProps {
  dataList: TopEntrance[];
  /** Window width in points. */
  width: number;
  darkMode: boolean;
  style?: StyleProp<ViewStyle>;
  onClickSubListItem: (entry: TopEntrance) => void;
}

/**
 * Adds letter spacing to a title of two characters. Except on Android it must be on the first character only,
 * because the space after the last one would move the title off centre.
 */
function PillTitle({ title }: { title: string }) {
  if (title.length !== 2) {
    return title;
  }
  if (Platform.OS === 'android') {
    return <LKText style={styles.spaced}>{title}</LKText>;
  }
  return (
    <>
      <LKText style={styles.spaced}>{title[0]}</LKText>
      {title[1]}
    </>
  );
}

/** The row of pills at the top of the store list. */
export default function StoreListTopEntranceItem(props: StoreListTopEntranceItemProps) {
  const { dataList, width, darkMode, style, onClickSubListItem } = props;
  return (
    <View style={[styles.row, { paddingHorizontal: calcPaddingHorizontal(width) }, style]}>
      {dataList.map((entry, index) => (
        <GradientPill
          // biome-ignore lint/suspicious/noArrayIndexKey: pills have no state, and their id may be missing.
          key={index}
          colors={gradientColors(entry, darkMode)}
          onPress={() => onClickSubListItem(entry)}
        >
          <PillTitle title={toText(entry.title)} />
        </GradientPill>
      ))}
    </View>
  );
}

StoreListTopEntranceItem.ItemHeight = (): number => PillHeight * fontScale();

const styles = StyleSheet.create({
  row: { width: '100%', maxWidth: 840, alignSelf: 'center', flexDirection: 'row', columnGap: 12 },
  spaced: { letterSpacing: 5 },
});
