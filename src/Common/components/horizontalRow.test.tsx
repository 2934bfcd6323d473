/*
 * Renders two horizontal rows, a tab bar and a recycling list, and reads the props that reach
 * their `ScrollView`. The expected values are those of `HORIZONTAL_ROW`.
 */
import { ScrollView, Text } from 'react-native';
import { DataProvider, LayoutProvider } from 'recyclerlistview';
import { render, screen } from 'tests/screenTest';
import SimpleTabControl from './BaseUIKit/SimpleTabControl';
import LKRecyclerListView from './LKRecyclerListView';

const recyclingRow = (
  <LKRecyclerListView
    isHorizontal
    layoutSize={{ width: 375, height: 100 }}
    dataProvider={new DataProvider(Object.is).cloneWithRows(['专辑'])}
    layoutProvider={
      new LayoutProvider(
        () => 'album',
        (_, size) => Object.assign(size, { width: 100, height: 100 }),
      )
    }
    rowRenderer={(_, title: string) => <Text>{title}</Text>}
  />
);

test.each([
  ['tabs', <SimpleTabControl key="tabs" tabs={['专辑', '节目']} />],
  ['albums in a recycling list', recyclingRow],
])(
  'a row of %s takes taps beside an open keyboard, and leaves the status bar to the page',
  async (_, row) => {
    await render(row);
    // Throws unless there is exactly one `ScrollView`, so a second one nested in the row would
    // fail the test too.
    const { props } = screen.UNSAFE_getByType(ScrollView);
    expect(props.keyboardShouldPersistTaps).toBe('handled');
    expect(props.scrollsToTop).toBe(false);
  },
);
