/*
 * Shows an album's score and number of ratings next to one bar for each rating level. The counts
 * in `rating` yield the total, the decision whether the score may be shown, and the widths of the
 * bars. With too few ratings a notice replaces the score and the layout changes with it, but the
 * count and the bars stay.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { AlbumRatingDetail } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { getRatingText, ReviewRatingLevel } from 'src/Core/RatingUtils';
import { getTotalRatingCount, hasEnoughRatings, transformRatingCount2Percent } from './utils';

export default function ScorePanel({ rating }: { rating: AlbumRatingDetail }) {
  const styles = useEStyleSheetFix(sheet);
  const total = getTotalRatingCount(rating);
  const isEnough = hasEnoughRatings(rating);
  // The helper's result type includes 0 for a missing rating, so the fallback guarantees an object
  // with three numbers.
  const percents = transformRatingCount2Percent(rating) || { good: 0, fair: 0, poor: 0 };
  // The bars appear from top to bottom in this order. With 8 good and 3 poor ratings the widths
  // are 72, 0 and 27 percent, since each share is rounded down.
  const bars = [
    { level: ReviewRatingLevel.Good, percent: percents.good },
    { level: ReviewRatingLevel.Fair, percent: percents.fair },
    { level: ReviewRatingLevel.Poor, percent: percents.poor },
  ];
  // The large number is `rating.score` as delivered, not a value calculated from the counts. A
  // score of 100 is moved 4 points to the left by `fullScore`.
  return (
    <View style={[styles.panel, isEnough ? styles.panelWithScore : styles.panelWithoutScore]}>
      <View>
        {isEnough ? (
          <LKText style={[styles.score, rating.score === 100 && styles.fullScore]}>
            {rating.score}
            <LKText style={styles.percent}>%</LKText>
          </LKText>
        ) : (
          <LKText style={styles.noScore}>评分不足</LKText>
        )}
        <LKText style={styles.count}>{BusinessUtils.formatCountNumber(total)}人点评</LKText>
      </View>
      <View style={[styles.bars, { marginLeft: isEnough ? 25 : 16 }]}>
        {bars.map(({ level, percent }) => (
          <View key={level} style={styles.bar}>
            <LKText style={styles.barLabel}>{getRatingText(level)}</LKText>
            <View style={styles.track}>
              <View style={[styles.filled, { width: `${percent}%` }]} />
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * `track` takes the width left beside the label, and the percentage width of `filled` refers to
 * it. Both are 5 high, so a full bar covers its track exactly.
 */
const sheet = EStyleSheet.create({
  panel: { width: '100%', flexDirection: 'row' },
  panelWithScore: { paddingTop: 10, alignItems: 'flex-end' },
  panelWithoutScore: { paddingTop: 20, alignItems: 'center' },
  score: {
    height: 44,
    lineHeight: 44,
    fontSize: 36,
    fontFamily: 'DIN-Medium',
    color: BaseColorsFunc(Colour.label),
  },
  fullScore: { left: -4 },
  percent: { fontSize: 18 },
  noScore: { top: -5, fontSize: 17, fontWeight: '900', color: BaseColorsFunc(Colour.label) },
  count: { fontSize: 12, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.description) },
  bars: { flex: 1, gap: 6 },
  bar: { flexDirection: 'row', alignItems: 'center' },
  barLabel: {
    marginRight: 8,
    fontSize: 10,
    lineHeight: 14,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text, 0.4),
  },
  track: {
    flex: 1,
    height: 5,
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.text, 0.08),
  },
  filled: { height: 5, borderRadius: 5, backgroundColor: BaseColorsFunc(Colour.subtitle) },
});
