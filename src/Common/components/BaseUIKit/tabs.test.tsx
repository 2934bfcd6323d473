import { Animated, DeviceEventEmitter, Platform, ScrollView, StyleSheet } from 'react-native';
import EStyleSheet from 'src/Common/styleSheet';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { act, fireEvent, hostViews, parentView, render, screen } from 'tests/screenTest';
import SegmentedControl from './SegmentedControl';
import SimpleTabControl, { SimpleTabControlUpdateItemPosition } from './SimpleTabControl';
import { centredOffset, indicatorPositions } from './tabGeometry';

afterEach(() => jest.restoreAllMocks());

const row = { widths: [30, 60, 90], gap: 18, paddingLeft: 10, paddingRight: 10 };

test('the indicator is centred under each tab, and at least 14 points wide', () => {
  const { widths, lefts } = indicatorPositions(row);
  expect(widths).toEqual([14, 20, 30]);
  expect(lefts).toEqual([10 + 8, 10 + 48 + 20, 10 + 48 + 78 + 30]);
});

test.each([
  [0, 100, 0],
  [1, 400, 0],
  [2, 190, 126 - 40],
])('tab %d is centred in a control %d wide at offset %d', (index, controlWidth, offset) => {
  expect(centredOffset(row, index, controlWidth)).toBe(offset);
});

const tabs = () => screen.getAllByTestId('ViewID_SegmentedControlItem');
/** The state of each tab as a screen reader says it. */
const selected = () => tabs().map(({ props }) => props.accessibilityState.selected);
const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
/** Returns a style value of the text or of its closest parent that has one. */
const opacityOf = (text: string) =>
  StyleSheet.flatten(parentView(screen.getByText(text))?.props.style).opacity;

describe('SegmentedControl', () => {
  const titles = ['通知', '私信', '朋友们'];

  test('moves the active background with the pager, but not beyond the edges', async () => {
    const position = new Animated.Value(2);
    const control = <SegmentedControl tabs={titles} width={300} scrollTabValue={position} />;
    const { rerenderAsync } = await render(control);
    const shift = () => StyleSheet.flatten(hostViews('View')[1].props.style);
    expect(shift()).toMatchObject({ width: 292 / 3, transform: [{ translateX: (292 / 3) * 2 }] });
    await act(async () => position.setValue(-1));
    await rerenderAsync(control);
    expect(shift()).toMatchObject({ transform: [{ translateX: 0 }] });
  });

  test('reports taps, highlights the active title and shows unread counts', async () => {
    const onChange = jest.fn();
    const unread = { 0: 5, 1: 1000, 2: 0 };
    await render(
      <SegmentedControl
        tabs={titles}
        width={300}
        initialIndex={2}
        unreadCounts={unread}
        onChange={onChange}
      />,
    );
    await fireEvent.press(tabs()[1]);
    expect(onChange.mock.calls).toEqual([[1]]);
    expect(selected()).toEqual([false, false, true]);
    expect(styleOf('朋友们')).toMatchObject({ color: themeColors('white', Colour.text), letterSpacing: 0 });
    expect(screen.getByText('5')).toBeTruthy();
    expect(screen.getByText('999+')).toBeTruthy();
    expect(screen.queryByText('0')).toBeNull();
  });

  test.each(['ios', 'android'] as const)(
    'adds space between the characters of a two-character title on %s',
    async (os) => {
      jest.replaceProperty(Platform, 'OS', os);
      await render(<SegmentedControl tabs={['通知']} width={100} styleConfig={{ container: {} }} />);
      expect(styleOf('通知')).toMatchObject({ letterSpacing: 4 });
      expect(screen.queryByText('知') !== null).toBe(os === 'ios');
    },
  );
});

describe('SimpleTabControl', () => {
  const layOut = async (widths: number[]) => {
    for (const [index, width] of widths.entries()) {
      await fireEvent(tabs()[index], 'layout', { nativeEvent: { layout: { width } } });
    }
  };

  test('highlights the active tab once all tabs have been measured', async () => {
    await render(<SimpleTabControl tabs={['推荐', '分类']} scrollTabValue={new Animated.Value(1)} />);
    await layOut([30]);
    expect([opacityOf('推荐'), opacityOf('分类')]).toEqual([0.5, 0.5]);
    await layOut([30, 60]);
    expect([opacityOf('推荐'), opacityOf('分类')]).toEqual([0.5, 1]);
  });

  test('tells screen readers which tab is selected', async () => {
    await render(<SimpleTabControl tabs={['推荐', '分类', '榜单']} selectedIndex={1} />);
    expect(selected()).toEqual([false, true, false]);
  });

  test('shows a single tab at full opacity', async () => {
    await render(<SimpleTabControl tabs={['推荐']} scrollTabValue={new Animated.Value(0)} />);
    await layOut([30]);
    expect(opacityOf('推荐')).toBe(1);
  });

  test('scrolls a tab to the centre after an event with its own emitterKey', async () => {
    const scrollTo = jest.spyOn(ScrollView.prototype as never as { scrollTo(): void }, 'scrollTo');
    await render(<SimpleTabControl tabs={['推荐', '分类', '榜单']} emitterKey="page" paddingLeft={10} />);
    await layOut([100, 100, 100]);
    const emitPosition = (event: object) =>
      DeviceEventEmitter.emit(SimpleTabControlUpdateItemPosition, event);
    emitPosition({ emitterKey: 'other', controlWidth: 200, currentIndex: 2 });
    emitPosition({ emitterKey: 'page', controlWidth: 0, currentIndex: 2 });
    emitPosition({ emitterKey: 'page', controlWidth: 200, currentIndex: 3 });
    emitPosition({ emitterKey: 'page', controlWidth: 200, currentIndex: 2 });
    expect(scrollTo.mock.calls).toEqual([[{ x: 191, animated: true }]]);
  });

  test('changes its colours with the theme', async () => {
    const size = { $containerWidth: 375, $containerHeight: 812 };
    EStyleSheet.build({ $theme: 'white', ...size });
    await render(<SimpleTabControl tabs={['推荐']} />);
    await act(async () => EStyleSheet.build({ $theme: 'dark', ...size }));
    expect(styleOf('推荐').color).toBe(themeColors('dark', Colour.text));
    await act(async () => EStyleSheet.build({ $theme: 'white', ...size }));
  });
});
