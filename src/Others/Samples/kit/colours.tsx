import { StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { Theme } from 'src/Common/styleSheet';
import { themeColors } from 'src/Common/utils/ThemeManager';

// By their index in the palette. Those without a part of their own are left out.
const texts = [0, 2, 3, 5, 6, 7, 8, 9, 10, 11, 12, 17, 18, 19, 20];
const grounds = [100, 101, 102, 103, 104, 106, 109, 110, 111];

function Palette({ theme }: { theme: Theme }) {
  const color = (index: number) => themeColors(theme, index);
  return (
    <View style={[styles.palette, { backgroundColor: color(100) }]}>
      {texts.map((index) => (
        <LKText key={index} style={[styles.words, { color: color(index) }]}>
          {index} 灯塔来信
        </LKText>
      ))}
      <View style={styles.grounds}>
        {grounds.map((index) => (
          <View key={index} style={[styles.background, { backgroundColor: color(index) }]}>
            <LKText style={[styles.index, { color: color(9) }]}>{index}</LKText>
          </View>
        ))}
      </View>
    </View>
  );
}

export const samples = [
  {
    title: 'Colours of both themes',
    render: () => (
      <View style={styles.row}>
        <Palette theme="white" />
        <Palette theme="dark" />
      </View>
    ),
  },
];

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  palette: { flex: 1, paddingVertical: 16, paddingHorizontal: 18 },
  words: { fontSize: 15, lineHeight: 24 },
  grounds: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 12 },
  background: { width: 40, height: 40, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  index: { fontSize: 12, fontFamily: 'DIN-Regular' },
});
