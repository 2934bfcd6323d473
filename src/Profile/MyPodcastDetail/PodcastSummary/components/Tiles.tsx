/*
 * Draws the summary numbers side by side, each above its title, with a thin line below the row. It
 * only displays what it is given and reacts to no touch.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { DashboardTile } from '../dashboard';

/**
 * A missing value is shown as 0. The number and its unit have separate styles, which
 * `formatCountNumber2` receives along with the count.
 */
function Tiles({ tiles }: { tiles: DashboardTile[] }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.row}>
      {tiles.map(({ title, value }, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: tiles have no id and no state
        <View key={position} style={styles.tile}>
          {BusinessUtils.formatCountNumber2({
            count: value ?? 0,
            countStyle: styles.count,
            unitStyle: styles.unit,
          })}
          <LKText style={styles.title}>{title}</LKText>
        </View>
      ))}
    </View>
  );
}

/**
 * Each tap on a dot of the chart renders the whole screen again. `memo` spares the tiles as long
 * as `tiles` is the same array, so new numbers have to come in a new array, not by changing the
 * old one.
 */
export default memo(Tiles);

/**
 * `flex: 1` divides the row evenly, so three tiles get a third of the width each.
 */
const sheet = EStyleSheet.create({
  row: {
    flexDirection: 'row',
    marginBottom: 24,
    borderBottomWidth: hairline,
    borderBottomColor: BaseColorsFunc(Colour.text, 0.15),
  },
  tile: { flex: 1, marginBottom: 12, paddingTop: 16, paddingBottom: 17 },
  count: { fontSize: 24, fontFamily: 'DIN-Medium', color: BaseColorsFunc(Colour.title) },
  unit: { marginBottom: 4, fontSize: 10, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  title: {
    marginTop: 6,
    fontSize: 11,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.author),
  },
});
