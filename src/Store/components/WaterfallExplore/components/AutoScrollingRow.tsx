import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Drifting from './Drifting';

const MILLISECONDS_PER_POINT = 50;

interface AutoScrollingRowProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  /** The least gap between the content and its copy, in points. */
  endPaddingWidth?: number;
  /** Of one cycle, in milliseconds. Without it the speed is fixed. */
  duration?: number;
  delay?: number;
}

/** Lets its content drift to the left for ever. A copy follows it, so the jump back to the start cannot be seen. */
export default function AutoScrollingRow(props: AutoScrollingRowProps) {
  const { style, children, endPaddingWidth = 0, duration = 0, delay = 0 } = props;
  const [containerWidth, setContainerWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const isScrolling = containerWidth > 0 && contentWidth > 0;
  const gap = Math.max(endPaddingWidth, containerWidth - contentWidth);

  return (
    <View style={style} onLayout={({ nativeEvent }) => setContainerWidth(nativeEvent.layout.width)}>
      <ScrollView horizontal scrollEnabled={false} bounces={false} showsHorizontalScrollIndicator={false}>
        <Drifting
          style={styles.row}
          distance={isScrolling ? contentWidth + gap : 0}
          duration={duration || MILLISECONDS_PER_POINT * contentWidth}
          delay={delay}
        >
          <View onLayout={({ nativeEvent }) => setContentWidth(nativeEvent.layout.width)}>{children}</View>
          {isScrolling && <View style={{ marginLeft: gap }}>{children}</View>}
        </Drifting>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
