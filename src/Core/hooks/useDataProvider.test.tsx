/*
 * Feeds changing lists of letters through `useDataProvider` into a recycling list and checks that
 * the rows drawn match the letters last passed in. Each letter is one row, with its capital as the
 * stable id.
 */
import { Text } from 'react-native';
import { LayoutProvider } from 'recyclerlistview';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import { render, screen } from 'tests/screenTest';
import { useDataProvider } from './useDataProvider';

const layoutProvider = new LayoutProvider(
  () => 'row',
  (_, size) => Object.assign(size, { width: 375, height: 100 }),
);

function List({ names, isFilledAtOnce }: { names: string[]; isFilledAtOnce: boolean }) {
  // The id function reads the `names` of its own render, so an index beyond them would throw in
  // `toUpperCase`.
  const dataProvider = useDataProvider(
    names,
    (one, other) => one !== other,
    (index) => (names[index] as string).toUpperCase(),
    isFilledAtOnce,
  );
  return (
    <LKRecyclerListView<string>
      dataProvider={dataProvider}
      layoutProvider={layoutProvider}
      layoutSize={{ width: 375, height: 800 }}
      rowRenderer={(_kind, name) => <Text testID="row">{name}</Text>}
    />
  );
}

test.each([
  ['filled after the first render', false],
  ['filled at once', true],
])('stable ids follow the data as the list fills, grows and shrinks, %s', async (_, isFilledAtOnce) => {
  await render(<List names={isFilledAtOnce ? ['f', 'g'] : []} isFilledAtOnce={isFilledAtOnce} />);
  for (const names of ['ab', 'abcd', 'xabcd', 'c', '', 'de']) {
    await screen.rerenderAsync(<List names={[...names]} isFilledAtOnce={isFilledAtOnce} />);
    const shown = screen.queryAllByTestId('row').map((row) => row.props.children);
    // Both sides are sorted, because recycled rows need not stand in the tree in the order of the
    // data.
    expect(shown.sort()).toEqual([...names].sort());
  }
});
