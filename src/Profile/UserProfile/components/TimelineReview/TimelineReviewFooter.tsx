/*
 * Draws a circle without a dashed line and, beside it, a label with the formatted date. The circle
 * is positioned absolutely and takes no space in the layout, so the text is moved aside by
 * `indentOf`.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { TimelineReviewFrom } from './TimelineConstants';
import TimelineReviewCircle, { indentOf } from './TimelineReviewCircle';

interface Props {
  /**
   * Should match the entries above, otherwise the text starts at a different indentation.
   */
  from: TimelineReviewFrom;
  /** Seconds since the epoch. */
  listenCreateTime: number;
  style?: StyleProp<ViewStyle>;
}

/** End of a timeline: the date on which the user began to listen. */
export default function TimelineReviewFooter({ from, listenCreateTime, style }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // The formatter gets milliseconds, so 1700000000 seconds become 1700000000000.
  const date = BusinessUtils.formatTimeRelative(listenCreateTime * 1000, false, true);
  return (
    <View style={style}>
      <TimelineReviewCircle from={from} hideDashedLine />
      <View style={[styles.line, { marginLeft: indentOf(from) }]}>
        <LKText style={styles.text}>开始收听</LKText>
        <LKText style={styles.text}>
          {BusinessUtils.formatTextWithNumber(date, { fontFamily: 'DIN-Regular' })}
        </LKText>
      </View>
    </View>
  );
}

/**
 * The negative margin centres the text on the circle: a line of 18 points starting at -5 has its
 * middle at 4, as does the circle of 8 points.
 */
const sheet = EStyleSheet.create({
  line: { marginTop: -5, marginBottom: 6, flexDirection: 'row', alignItems: 'center', gap: 3 },
  text: { fontSize: 13, lineHeight: 18, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.reviewer) },
});
