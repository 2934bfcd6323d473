import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { LayoutProvider } from 'recyclerlistview';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import { useDataProvider } from './useDataProvider';

const layoutProvider = new LayoutProvider(
  () => 'row',
  (_, size) => Object.assign(size, { width: 375, height: 100 }),
);

function List({ names }: { names: string[] }) {
  const dataProvider = useDataProvider(
    names,
    (one, other) => one !== other,
    (index) => (names[index] as string).toUpperCase(),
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

test('stable ids follow the data as the list fills, grows and shrinks', async () => {
  await render(<List names={[]} />);
  for (const names of ['ab', 'abcd', 'xabcd', 'c', '', 'de']) {
    await screen.rerender(<List names={[...names]} />);
    const shown = screen.queryAllByTestId('row').map((row) => row.props.children);
    expect(shown.sort()).toEqual([...names].sort());
  }
});
