/*
 * Makes exposure reporting visible: a row of cards in which each card changes its text colour when
 * LogReportWrapper reports it as seen or no longer seen. The reports follow the checks that
 * onThrottleScroll starts for SCOPE.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import LogReportWrapper, { onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';

/** `logScope` of the cards. `RNSamples` checks it while the page scrolls. */
export const SCOPE = 'samples';

/**
 * Each name is also the logKey and the React key of its card, so the names must differ.
 */
const days = ['一', '二', '三', '四', '五', '六', '日'];

function Day({ name, darkMode }: { name: string; darkMode: boolean }) {
  const [isSeen, setSeen] = useState(false);
  // The area a card is checked against is the whole window, with no insets taken off.
  const { width, height } = useWindowDimensions();
  const theme = darkMode ? 'dark' : 'white';
  return (
    <LogReportWrapper
      logScope={SCOPE}
      logKey={name}
      logConfig={{ width, height, insetTop: 0, insetBottom: 0 }}
      handleExposureReport={(_scope, _data, visible) => setSeen(visible)}
      style={[styles.day, { backgroundColor: themeColors(theme, Colour.chip) }]}
    >
      <LKText style={[styles.name, { color: themeColors(theme, isSeen ? Colour.text : Colour.unchecked) }]}>
        周{name}
      </LKText>
    </LogReportWrapper>
  );
}

export const samples = [
  {
    title: 'Exposure: a name is highlighted while its card is completely visible',
    // Moving the row sideways does not scroll the page, so the row has to start the check for the
    // same scope itself.
    render: (darkMode: boolean) => (
      <ScrollView
        {...HORIZONTAL_ROW}
        contentContainerStyle={styles.row}
        onScroll={() => onThrottleScroll(SCOPE)}
        scrollEventThrottle={16}
      >
        {days.map((name) => (
          <Day key={name} name={name} darkMode={darkMode} />
        ))}
      </ScrollView>
    ),
  },
];

const styles = StyleSheet.create({
  row: { gap: 12, paddingHorizontal: 18 },
  day: { width: 88, height: 56, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 14, fontWeight: 'bold' },
});
