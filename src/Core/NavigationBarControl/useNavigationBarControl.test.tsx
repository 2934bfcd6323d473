/*
 * Mounts a page that consists of the bar alone and feeds it scroll offsets by hand.
 */
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { act, render, screen } from 'tests/screenTest';
import { useNavigationBarControl } from './useNavigationBarControl';

test('the title appears beyond its own scroll offset', async () => {
  // `Page` puts the hook's callback here when it renders, so that the test can call it from
  // outside.
  let scrollTo = (_offset: number) => {};
  function Page() {
    const control = useNavigationBarControl({
      title: '林溪',
      subTitle: '',
      showBarOffset: 0,
      showTitleOffset: 60,
    });
    scrollTo = control.updateNavigationBarScrollOffset;
    return control.renderNavigationBarControl;
  }
  const device = { rnAppId: 1, width: 375, height: 812, statusBarHeight: 44, navigationBarHeight: 44 };
  await render(
    <NativePropsProvider nativeProps={device}>
      <Page />
    </NativePropsProvider>,
  );
  // 30 and 10 lie beyond the bar's offset of 0 but not the title's 60, so they show that the two
  // limits are separate.
  for (const [offset, shown] of [
    [30, false],
    [61, true],
    [10, false],
  ] as const) {
    await act(async () => scrollTo(offset));
    expect(screen.queryByText('林溪') !== null).toBe(shown);
  }
});
