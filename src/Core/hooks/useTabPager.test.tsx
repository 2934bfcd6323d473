/*
 * Mounts the hook in a small component and plays the native pager by firing its events by hand.
 * The tests compare the current index, the scroll value, the order in which pages mount and the
 * callbacks made.
 */
import { useEffect } from 'react';
import { Text } from 'react-native';
import { act, fireEvent, render, screen } from 'tests/screenTest';
import { type TabPager, type TabPagerOptions, useTabPager } from './useTabPager';

/**
 * Replaced on each render of `Tabs`, so the helpers below act on the latest result.
 */
let pager: TabPager;
let calls: string[];
let mounted: string[];
let renders: number;

beforeEach(() => {
  calls = [];
  mounted = [];
  renders = 0;
});

function Page({ name }: { name: string }) {
  useEffect(() => {
    mounted.push(name);
  }, [name]);
  return <Text>{name}</Text>;
}

function Tabs({ tabs, ...options }: { tabs: string[] } & TabPagerOptions<string>) {
  renders += 1;
  pager = useTabPager(tabs, (tab, _index, _current, isLoaded) => isLoaded && <Page name={tab} />, {
    onChangedTabIndex: (index) => calls.push(`index ${index}`),
    onSwitchTab: (index, oldIndex) => calls.push(`${oldIndex} to ${index}`),
    ...options,
  });
  return pager.viewPagerNode;
}

const send = (name: string, nativeEvent: object) =>
  fireEvent(screen.getByTestId('tabPager'), name, { nativeEvent });
const state = (pageScrollState: string) => send('pageScrollStateChanged', { pageScrollState });
const scroll = (position: number, offset = 0) => send('pageScroll', { position, offset });
const selected = (position: number) => send('pageSelected', { position });
const tap = (index: number) => act(async () => pager.onSelectTab(index));
/**
 * `__getValue` is missing from the public type of `Animated.Value`, hence the cast.
 */
const scrollPage = () => (pager.scrollPage as unknown as { __getValue(): number }).__getValue();

test('the pager opens on the default tab once there are tabs, and loads only that page', async () => {
  await render(<Tabs tabs={[]} />);
  expect(pager.viewPagerNode).toBeNull();
  // The default is read here, when the first tabs arrive. The later change to 1 must move neither
  // the index nor `initialPage`.
  await screen.rerenderAsync(<Tabs tabs={['a', 'b', 'c']} defaultTabIndex={2} />);
  await selected(2);
  await screen.rerenderAsync(<Tabs tabs={['a', 'b', 'c']} defaultTabIndex={1} />);
  expect(screen.getByTestId('tabPager').props.initialPage).toBe(2);
  expect([pager.tabIndex, scrollPage(), mounted, calls]).toEqual([2, 2, ['c'], ['index 2']]);
});

test.each(['before', 'after'])(
  'a swipe changes the tab at rest, when the page is reported %s that',
  async (when) => {
    await render(<Tabs tabs={['a', 'b']} />);
    renders = 0;
    await state('dragging');
    await scroll(0, 0.75);
    // Reported during the drag, the page only updates the stored position. Otherwise 0.75 rounds
    // to 1 once the pager is idle, and the late report finds the index already changed.
    if (when === 'before') {
      await selected(1);
    }
    expect([scrollPage(), renders, calls]).toEqual([0.75, 0, []]);
    await state('idle');
    await selected(1);
    expect([pager.tabIndex, mounted, calls]).toEqual([1, ['a', 'b'], ['index 1', '0 to 1']]);
  },
);

test('quick taps end on the last tab, and a swipe can interrupt them', async () => {
  await render(<Tabs tabs={['a', 'b', 'c', 'd']} />);
  await tap(1);
  await tap(3);
  // A leftover report from the first tap. The pager is still heading for 3, so neither this nor
  // the idle state may switch back to 1, and c stays unmounted.
  await selected(1);
  await state('idle');
  expect([pager.tabIndex, mounted]).toEqual([3, ['a', 'b', 'd']]);
  // A drag ends the wait for the tapped page, so position 2 counts when the pager rests.
  await state('dragging');
  await scroll(2);
  await state('idle');
  expect(calls.filter((line) => line.includes('to'))).toEqual(['0 to 1', '1 to 3', '3 to 2']);
});

test.each([
  [false, []],
  [true, ['0 to 0']],
])('selecting the current tab or a missing one, with switchOnReselect %s', async (isOn, expected) => {
  await render(<Tabs tabs={['a', 'b']} switchOnReselect={isOn} />);
  await tap(0);
  // With two tabs, index 2 is out of range and is ignored in both cases.
  await tap(2);
  expect(calls).toEqual(expected);
});

test('a new list keeps the index, clamped, and the pages whose keys stay', async () => {
  await render(<Tabs tabs={['a', 'b', 'c']} viewPagerKey="first" />);
  await tap(2);
  calls = [];
  await screen.rerenderAsync(<Tabs tabs={['x', 'a', 'y', 'c', 'a']} viewPagerKey="second" />);
  // Index 2 now holds y, which mounts, while a and c keep their keys. The second a gets a key of
  // its own, '1:a', and does not load.
  expect([pager.tabIndex, mounted, calls]).toEqual([2, ['a', 'c', 'y'], []]);
  await screen.rerenderAsync(<Tabs tabs={['x', 'a']} />);
  await screen.rerenderAsync(<Tabs tabs={['x', 'a', 'c']} />);
  // Two tabs clamp index 2 to 1. The index stays there when the list grows, and c, whose key had
  // left the list, waits to be opened again.
  expect([pager.tabIndex, scrollPage(), mounted, calls]).toEqual([1, 1, ['a', 'c', 'y'], ['index 1']]);
});
