/*
 * Tests the recycling list from the inside out: first the two pure helpers that decide when the
 * end counts as reached and which sticky row is pinned, then the mounted component that feeds them
 * with sizes and offsets. Rows are 100 points long and the viewport is 800, so expected values can
 * be worked out by hand. The component tests share `renderRow` and the data providers, and pass
 * their own props through `list`.
 */
import { createRef } from 'react';
import { Animated, Text } from 'react-native';
import { DataProvider, LayoutProvider } from 'recyclerlistview';
import { act, fireEvent, render, screen } from 'tests/screenTest';
import LKRecyclerListView, { type RecyclerListHandle } from '.';
import { createEndDetector } from './endDetector';
import { findPinned } from './findPinned';

describe('the end of a list', () => {
  const visible = 800;
  // `version` equals the number of rows here, so only a different number counts as a new end.
  const page = (rows: number, offset: number, length = rows * 100) => ({
    rows,
    version: rows,
    length,
    visible,
    offset,
  });

  it('is reported once for each number of rows, and again when the viewer scrolls back to it', () => {
    const isNews = createEndDetector();
    // All steps run through one detector, so their order matters. With threshold 0.5 the end is
    // near at 400 points or less: 20 rows at offset 900 leave 2000 - 800 - 900 = 300. When the
    // length grows to 2500, 800 are left, but the offset has not dropped below 900, so the report
    // stands. Going back to 100 clears it.
    const steps: [string, ReturnType<typeof page>, boolean][] = [
      ['nothing there yet', page(0, 0), false],
      ['a short list', page(3, 0), true],
      ['drawn again', page(3, 0), false],
      ['a longer one, far from its end', page(20, 0), false],
      ['scrolled near the end', page(20, 900), true],
      ['rows measured longer than estimated', page(20, 900, 2500), false],
      ['scrolled on to the same end', page(20, 1500, 2500), false],
      ['gone back', page(20, 100, 2500), false],
      ['come again', page(20, 1500, 2500), true],
      ['the next page is there', page(40, 1500), false],
    ];
    for (const [step, list, expected] of steps) {
      expect([step, isNews(list, 0.5)]).toEqual([step, expected]);
    }
  });
});

describe('the sticky row', () => {
  // Row 12 has no layout, which ends the search as if there were no further sticky row.
  const getLayout = (index: number) => (index < 10 ? { y: index * 100, height: 100 } : undefined);
  it.each([
    ['none has reached the top', 150, 0, null],
    ['one is exactly at its position', 200, 0, null],
    ['the first stays', 350, 0, { index: 2, push: 0 }],
    ['the next pushes it', 530, 0, { index: 2, push: 30 }],
    ['the next has replaced it', 601, 0, { index: 6, push: 0 }],
    ['sticky rows stay further down', 151, 50, { index: 2, push: 0 }],
  ])('%s', (_, offset, top, expected) => {
    // At offset 530, row 6 is 600 - 530 = 70 points from the top, so it pushes the 100-point row 2
    // up by 30. With `top` 50, row 2 is already pinned at offset 151, because 200 - 151 - 50 is
    // below 0.
    expect(findPinned([2, 6, 12], getLayout, offset, top)).toEqual(expected);
  });
});

describe('the list', () => {
  type Row = { name: string };
  // Each call makes a new provider, which the list treats as a change of layout. Tests that need a
  // steady layout create one and pass it again.
  const layoutOf = () =>
    new LayoutProvider(
      () => 'row',
      (_, size) => Object.assign(size, { width: 375, height: 100 }),
    );
  // Rows are compared by identity: reusing a row object means unchanged, and an equal copy counts
  // as changed.
  const empty = new DataProvider((one: Row, other: Row) => one !== other);
  const many = empty.cloneWithRows(Array.from({ length: 100 }, (_, index) => ({ name: `row ${index}` })));
  const renderRow = jest.fn((_kind: unknown, row: Row) => <Text>{row.name}</Text>);
  const list = (props: object) => (
    <LKRecyclerListView<Row>
      dataProvider={empty}
      layoutProvider={layoutOf()}
      layoutSize={{ width: 375, height: 800 }}
      rowRenderer={renderRow}
      {...props}
    />
  );

  it('renders the visible rows, and renders them again only when extendedState has changed', async () => {
    const layoutProvider = layoutOf();
    const props = { dataProvider: many, layoutProvider };
    const page = await render(list({ ...props, extendedState: { width: 375, dark: false } }));
    expect(page.getByText('row 7')).toBeTruthy();
    expect(page.queryByText('row 50')).toBeNull();
    // The doubled count below relies on no earlier test having called `renderRow`.
    const first = renderRow.mock.calls.length;
    // A new object with equal fields must not render the rows again, as callers often build
    // `extendedState` inline.
    await page.rerenderAsync(list({ ...props, extendedState: { width: 375, dark: false } }));
    expect(renderRow).toHaveBeenCalledTimes(first);
    await page.rerenderAsync(list({ ...props, extendedState: { width: 375, dark: true } }));
    expect(renderRow).toHaveBeenCalledTimes(first * 2);
  });

  it('reports the end again when all rows are replaced, but not when one row has changed', async () => {
    const onEndReached = jest.fn();
    const layoutProvider = layoutOf();
    // Three rows fill 300 of 800 points, so the end is in view as soon as there are rows.
    const show = (rows: Row[]) =>
      list({ onEndReached, layoutProvider, dataProvider: empty.cloneWithRows(rows) });
    const rowsOf = (names: string) => [...names].map((name) => ({ name }));
    const first = rowsOf('abc');
    const page = await render(show(first));
    // One changed row of three is not more than half, so the end keeps its version. Three of three
    // are, and give it a new one.
    await page.rerenderAsync(show([...first.slice(0, 2), { name: 'failed' }]));
    expect(onEndReached).toHaveBeenCalledTimes(1);
    await page.rerenderAsync(show(rowsOf('xyz')));
    expect(onEndReached).toHaveBeenCalledTimes(2);
    // An empty list reports nothing, but the change from 0 to 3 rows makes a new end, hence the
    // third call.
    await page.rerenderAsync(show([]));
    await page.rerenderAsync(show(first));
    expect(onEndReached).toHaveBeenCalledTimes(3);
    // The list switches anchoring off while it has no rows, but on its own derived object. The
    // caller's provider must stay untouched.
    expect(layoutProvider.shouldRefreshWithAnchoring).toBe(true);
  });

  it.each([false, true])('can be animated, with useNativeDriver %s', async (useNativeDriver) => {
    // Needs a real component instance behind the list's ref, and would throw on a plain object.
    const AnimatedList = Animated.createAnimatedComponent(LKRecyclerListView<Row>);
    const translateY = new Animated.Value(0, { useNativeDriver });
    const page = await render(
      <AnimatedList
        testID="list"
        dataProvider={many}
        layoutProvider={layoutOf()}
        layoutSize={{ width: 375, height: 800 }}
        rowRenderer={renderRow}
        style={{ transform: [{ translateY }] }}
      />,
    );
    await act(async () => translateY.setValue(40));
    expect(page.getByText('row 0')).toBeTruthy();
    if (!useNativeDriver) {
      expect(page.getByTestId('list')).toHaveStyle({ transform: [{ translateY: 40 }] });
    }
  });

  it('reports the end again after a drag there, so that a failed page is requested once more', async () => {
    const onEndReached = jest.fn();
    const onScrollEndDrag = jest.fn();
    const dataProvider = empty.cloneWithRows([{ name: 'a' }]);
    const props = { dataProvider, layoutProvider: layoutOf(), testID: 'list', onEndReached, onScrollEndDrag };
    await render(list(props));
    expect(onEndReached).toHaveBeenCalledTimes(1);
    // The drag gets past the check for an already reported version, although neither rows nor
    // offset have changed. The caller's own handler must still run.
    await fireEvent(screen.getByTestId('list'), 'scrollEndDrag');
    expect(onEndReached).toHaveBeenCalledTimes(2);
    expect(onScrollEndDrag).toHaveBeenCalledTimes(1);
  });

  it('can get its first rows together with a new layout provider, and lose them again', async () => {
    const onEndReached = jest.fn();
    const ref = createRef<RecyclerListHandle>();
    const page = await render(list({ onEndReached, ref }));
    // `list` also creates a new layout provider here. Anchoring must stay off for this step, since
    // the previous render had no row to scroll to.
    await page.rerenderAsync(list({ onEndReached, ref, dataProvider: many }));
    expect(page.getByText('row 0')).toBeTruthy();
    // 100 rows leave 10000 - 800 = 9200 points to the end.
    expect(onEndReached).not.toHaveBeenCalled();
    await page.rerenderAsync(list({ onEndReached, ref }));
    // Row 50 is gone by now. The handle looks for its layout first, so the call does nothing
    // instead of throwing.
    await act(async () => ref.current?.scrollToIndex(50));
    expect(page.queryByText('row 0')).toBeNull();
  });
});
