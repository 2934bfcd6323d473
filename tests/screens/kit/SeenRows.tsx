/*
 * Shows ten rows that each display how often they were reported as seen. Scrolling the list calls
 * the throttled check for the shared scope, the wrapper around a row reports the result, and the
 * row adds one to its own count. The counts on screen are thus the record of the reports.
 */
import { useMemo, useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { DataProvider, type Dimension, LayoutProvider } from 'recyclerlistview';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import LogReportWrapper, { onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import { registerScreen } from 'src/Common/screens';

const SCOPE = 'seenRows';
/**
 * Used twice: as the padding above the list and as the top inset of each row's log settings. The
 * two must agree, or the area that counts as visible would not be the area of the list.
 */
const BAR = 88;

/**
 * The data are the numbers 0 to 9, so a row's value is also its index and log key.
 */
const rows = new DataProvider((one, other) => one !== other).cloneWithRows([...Array(10).keys()]);

/** Shows how often the list has reported this row as seen. */
function Row({ index }: { index: number }) {
  // Reports that a row is not visible leave the count alone.
  const [times, setTimes] = useState(0);
  const { width, height } = useWindowDimensions();
  return (
    <LogReportWrapper
      logScope={SCOPE}
      logKey={index}
      logConfig={{ width, height, insetTop: BAR, insetBottom: 0 }}
      handleExposureReport={(_scope, _data, visible) => visible && setTimes((before) => before + 1)}
      style={{ height: 100 }}
    >
      <Text testID="row">{times}</Text>
    </LogReportWrapper>
  );
}

registerScreen('TestSeenRows', () => {
  const { width } = useWindowDimensions();
  const layoutProvider = useMemo(
    () =>
      new LayoutProvider(
        () => 'row',
        (_kind, size: Dimension) => Object.assign(size, { width, height: 100 }),
      ),
    [width],
  );
  return (
    <View style={{ flex: 1, paddingTop: BAR }}>
      <LKRecyclerListView<number>
        style={{ flex: 1 }}
        dataProvider={rows}
        layoutProvider={layoutProvider}
        rowRenderer={(_kind, index) => <Row index={index} />}
        onScroll={() => onThrottleScroll(SCOPE)}
      />
    </View>
  );
});
