import { Animated } from 'react-native';
import { PlayListType } from 'src/Common/Interface/iPlayer';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { act, fireEvent, parentView, pass, render, screen } from 'tests/screenTest';
import NavigationBar, { type NavigationBarProps } from '.';

const seenKey = 'player/track_player_recommend_red_point';

beforeEach(() => jest.spyOn(console, 'log').mockReturnValue());
afterEach(() => jest.restoreAllMocks());

const bar = (props: Partial<NavigationBarProps>) => (
  <NativePropsProvider nativeProps={{ rnAppId: 7, width: 375, statusBarHeight: 44, navigationBarHeight: 44 }}>
    <NavigationBar
      playListType={PlayListType.PlayListType_Album}
      playListId="a1"
      albumInfo={{ albumId: 'a1' }}
      trackInfo={{ trackId: 't1', albumId: 'a1' }}
      isEmpty={false}
      scrollOffset={new Animated.Value(0)}
      setTabIndex={() => {}}
      showRedPoint
      {...props}
    />
  </NativePropsProvider>
);

async function show(props: Partial<NavigationBarProps> = {}) {
  const { rerenderAsync } = await render(bar(props));
  await pass();
  return (changed: Partial<NavigationBarProps>) => rerenderAsync(bar({ ...props, ...changed }));
}

const sent = () => phone.calls('PlayerCommandToNative').map(({ params }) => params);
const share = () => screen.queryByLabelText('分享');

test('shares the track', async () => {
  await show();
  await fireEvent.press(screen.getByLabelText('分享'));
  expect(sent()).toEqual([
    {
      command: 'share',
      playListType: 'album',
      playListId: 'a1',
      albumId: 'a1',
      trackId: 't1',
      shareTabIndex: 1,
      rnAppId: 7,
    },
  ]);
});

test('shares nothing where there is nothing to play', async () => {
  const change = await show({ isEmpty: true });
  await fireEvent.press(screen.getByLabelText('分享'));
  expect(sent()).toEqual([]);
  await change({ albumInfo: { albumId: 'a1', off: 1 } });
  expect(share()).toBeNull();
});

test('a screen reader says which of the two pages is selected', async () => {
  const scrollOffset = new Animated.Value(0);
  await show({ scrollOffset });
  const isSelected = (label: string) =>
    parentView(screen.getByText(label))?.props.accessibilityState.selected;
  expect(['播放', '推荐'].map(isSelected)).toEqual([true, false]);
  await act(() => scrollOffset.setValue(1));
  expect(['播放', '推荐'].map(isSelected)).toEqual([false, true]);
});

test('the red point stays until a recommend page has been seen', async () => {
  const scrollOffset = new Animated.Value(0);
  const swipeTo = (position: number) => act(() => scrollOffset.setValue(position));
  await show({ scrollOffset });
  expect(screen.getByTestId('ViewID_PlayerNavBarRedPoint')).toBeTruthy();
  await swipeTo(0.9);
  expect(phone.storage.get(seenKey)).toBeNull();
  await swipeTo(1);
  await swipeTo(0);
  expect(screen.queryByTestId('ViewID_PlayerNavBarRedPoint')).toBeNull();
  expect(phone.storage.get(seenKey)).toBe(true);
});
