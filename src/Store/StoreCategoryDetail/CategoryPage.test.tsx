/*
 * Scrolls a page of eight programs far down and checks that a later row does not take over the
 * horizontal list of the first one, and with it that list's scroll position.
 */
import { useScreen } from 'src/Store/common/useScreen';
import { album, fireEvent, hostProps, parentView, render, screen } from 'tests/screenTest';
import CategoryPage from './CategoryPage';
import type { CategoryDetailData } from './domain/networkModel';

function Page({ data }: { data: CategoryDetailData }) {
  return <CategoryPage screen={useScreen(hostProps)} data={data} />;
}

function parentWith(prop: string, words: string) {
  let node = parentView(screen.getByText(words));
  while (node && !node.props[prop]) {
    node = parentView(node);
  }
  return node;
}

test('a recycled row does not keep the horizontal scroll position of the row before', async () => {
  const datas = [...'abcdefgh'].map((id) => ({
    id,
    name: id,
    recommendAlbumList: [...'12345678'].map((digit) => album(id + digit)),
  }));
  await render(<Page data={{ datas }} />);
  const first = parentWith('horizontal', 'a1');
  await fireEvent.scroll(parentWith('onScroll', 'a') as never, {
    nativeEvent: {
      contentOffset: { x: 0, y: 2000 },
      contentSize: { width: 375, height: 3000 },
      layoutMeasurement: { width: 375, height: 812 },
    },
  });
  // The first row has left the list, so its view would be free for another row.
  expect(screen.queryByText('a1')).toBeNull();
  // Comparing nodes by identity shows reuse. A missing row cannot pass by accident, because
  // getByText throws.
  expect([...'fgh'].filter((id) => parentWith('horizontal', `${id}1`) === first)).toEqual([]);
});
