/*
 * Draws the two kinds of line in the journal: the heading of a day and one change of the listening
 * time. An entry arrives as a number of seconds and a direction; the direction picks the sign and
 * the colour, and the seconds are split into minutes and seconds. Both components are memoized and
 * take their styles from the one sheet at the end.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { TimeWalletJournalEntry } from 'src/Core/TimeWallet/records';

/**
 * An invalid time gives an empty title, which is replaced here by 无标题 so that the section still
 * has a visible heading.
 */
export const DayHeader = memo(({ title }: { title: string }) => {
  const styles = useEStyleSheetFix(sheet);
  return <LKText style={styles.day}>{BusinessUtils.formatTextWithNumber(title || '无标题')}</LKText>;
});

interface EntryProps {
  entry: TimeWalletJournalEntry;
  isFirst: boolean;
  isLast: boolean;
}

export const EntryRow = memo(({ entry, isFirst, isLast }: EntryProps) => {
  const styles = useEStyleSheetFix(sheet);
  // Missing or non-numeric seconds become 0 and fractions are cut off: 125.9 becomes 125, shown
  // below as 2 分钟 and 5 秒.
  const seconds = Math.floor(Number(entry.seconds) || 0);
  const colour = entry.isIncre ? styles.gain : styles.use;
  // A count of 0 gives false, which React renders as nothing. So 120 seconds show only 2 分钟, 45
  // seconds show only 45 秒, and 0 seconds leave the sign alone.
  const amount = (count: number, unitText: string) =>
    count > 0 &&
    BusinessUtils.formatCountNumber2({
      count,
      unitText,
      onlyAddUnit: true,
      countStyle: [styles.number, colour],
      unitStyle: [styles.unit, colour],
    });
  return (
    <View style={[styles.row, isFirst && styles.first, isLast && styles.last]} testID="ViewID_JournalEntry">
      <LKText numberOfLines={1} style={styles.message}>
        {entry.message}
      </LKText>
      <LKText style={[styles.number, colour]}>{entry.isIncre ? '+' : '-'}</LKText>
      {amount(Math.floor(seconds / 60), '分钟')}
      {amount(seconds % 60, '秒')}
    </View>
  );
});

const sheet = EStyleSheet.create({
  day: {
    marginTop: 24,
    marginBottom: 8,
    marginLeft: 16,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.description),
  },
  row: {
    height: 56,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  first: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  last: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  message: {
    flex: 1,
    marginRight: 12,
    fontSize: 15,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  number: { marginLeft: 2, fontFamily: 'DIN-Medium', fontSize: 20, lineHeight: 24 },
  unit: { marginLeft: 2, fontSize: 11, lineHeight: 19, fontWeight: FontWeightBold },
  gain: { color: BaseColorsFunc(Colour.accent) },
  use: { color: BaseColorsFunc(Colour.title) },
});
