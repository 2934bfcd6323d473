import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { themeColors } from 'src/Common/utils/ThemeManager';
import { surfaceOf, TimelineReviewFrom } from './TimelineConstants';

export const TimelineReviewCircleWidth = 32;

/** Indentation in points of the texts beside the circle. */
export const indentOf = (from: TimelineReviewFrom) =>
  from === TimelineReviewFrom.Normal ? TimelineReviewCircleWidth : TimelineReviewCircleWidth - 4;

interface Props {
  from: TimelineReviewFrom;
  hideDashedLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Circle and dashed line beside an entry of the timeline. The line has the full height of its parent, so that
 * the lines of all entries join.
 */
export default function TimelineReviewCircle({ from, hideDashedLine, style }: Props) {
  const theme = useTheme();
  const grey = theme === 'dark' ? '#444444' : '#CCCCCC';
  return (
    <View style={[styles.column, style]}>
      {!hideDashedLine && (
        <View style={styles.strip} testID="ViewID_TimelineLine">
          <View style={[styles.dashes, { borderColor: grey }]} />
        </View>
      )}
      <View style={[styles.background, { backgroundColor: themeColors(theme, surfaceOf(from)) }]}>
        <LKImage
          imageKey="iconCircle"
          source={require('assets/icon_timeline_circle.png')}
          style={[styles.circle, { tintColor: grey }]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', top: 0, bottom: 0, left: 0, width: TimelineReviewCircleWidth },
  // Phones draw dashes only for a border on all four sides. This view shows just one side of it.
  strip: { position: 'absolute', top: 0, bottom: 0, left: 10, width: 1, overflow: 'hidden' },
  dashes: {
    position: 'absolute',
    top: -1,
    bottom: -1,
    left: 0,
    width: 4,
    borderWidth: 1,
    borderRadius: 1,
    borderStyle: 'dashed',
  },
  background: { width: 8, height: 8, marginLeft: 6.5, borderRadius: 4 },
  circle: { width: 8, height: 8 },
});
