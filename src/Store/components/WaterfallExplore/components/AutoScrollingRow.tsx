import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import Marquee from './Marquee';

const MILLISECONDS_PER_POINT = 50;

interface AutoScrollingRowProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  /** Minimum gap between the content and its copy, in points. */
  endPaddingWidth?: number;
  /** Milliseconds of one cycle. By default it follows from the content's width, at a fixed speed. */
  duration?: number;
  delay?: number;
}

/** Scrolls its content to the left in a loop. A copy of the content hides the jump to the start. */
export default function AutoScrollingRow(props: AutoScrollingRowProps) {
  const { style, children, endPaddingWidth = 0, duration = 0, delay = 0 } = props;
  const [containerWidth, setContainerWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const isScrolling = containerWidth > 0 && contentWidth > 0;
  const gap = Math.max(endPaddingWidth, containerWidth - contentWidth);

  return (
    <View style={style} onLayout={({ nativeEvent }) => setContainerWidth(nativeEvent.layout.width)}>
      <ScrollView {...HORIZONTAL_ROW} scrollEnabled={false} bounces={false}>
        <Marquee
          style={styles.row}
          distance={isScrolling ? contentWidth + gap : 0}
          duration={duration || MILLISECONDS_PER_POINT * contentWidth}
          delay={delay}
        >
          <View onLayout={({ nativeEvent }) => setContentWidth(nativeEvent.layout.width)}>{children}</View>
          {isScrolling && <View style={{ marginLeft: gap }}>{children}</View>}
        </Marquee>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
