import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { act, fireEvent, hostViews, render, screen } from 'tests/screenTest';
import BottomModal, { type BottomModalHandle, type BottomModalProps } from './index';

async function open(props: BottomModalProps = {}) {
  const ref = createRef<BottomModalHandle>();
  const view = await render(
    <NativePropsProvider nativeProps={{ width: 375, height: 812 }}>
      <BottomModal ref={ref} {...props}>
        <Text>正文</Text>
      </BottomModal>
    </NativePropsProvider>,
  );
  return { sheet: ref.current as BottomModalHandle, leave: () => view.rerenderAsync(<Text>别的</Text>) };
}

/** The host's view that contains the sheet. */
const container = () => hostViews('OVReactModalHostView')[0];
const isSlidingOut = () => container()?.props.animateHide;

describe('in any order, each hide() resolves and onClose is called once per close', () => {
  // "gone" is the host's report that the sheet has slid out. A swipe sends only this report.
  test.each<[string, string, { hides: number; closes: number; shown: boolean }]>([
    ['by hide()', 'show hide hide gone', { hides: 2, closes: 1, shown: false }],
    ['by a tap outside', 'show tap hide gone', { hides: 1, closes: 1, shown: false }],
    ['by a swipe, with a late hide()', 'show gone hide', { hides: 1, closes: 1, shown: false }],
    ['never opened', 'hide', { hides: 1, closes: 0, shown: false }],
    ['opened again after a late hide()', 'show gone hide show', { hides: 1, closes: 1, shown: true }],
    ['opened again while it closes', 'show hide show gone', { hides: 1, closes: 1, shown: true }],
    [
      'opened and closed again while it closes',
      'show hide show hide gone',
      { hides: 2, closes: 1, shown: false },
    ],
    ['opened and closed twice', 'show hide gone show tap gone', { hides: 1, closes: 2, shown: false }],
    ['unmounted while it closes', 'show hide leave', { hides: 1, closes: 1, shown: false }],
  ])('%s', async (_, steps, expected) => {
    const onClose = jest.fn();
    const { sheet, leave } = await open({ onClose });
    const settled: boolean[] = [];
    const take: Record<string, () => void | Promise<void>> = {
      show: () => act(() => sheet.show()),
      hide: () => act(() => void sheet.hide().then((value) => settled.push(value))),
      tap: () => fireEvent.press(screen.getByLabelText('关闭')),
      gone: () => act(() => container()?.props.onRequestClose()),
      leave,
    };
    for (const step of steps.split(' ')) {
      await take[step]();
    }
    expect(settled).toEqual(Array(expected.hides).fill(true));
    expect(onClose).toHaveBeenCalledTimes(expected.closes);
    expect(isSlidingOut()).toBe(expected.shown ? false : undefined);
  });

  test('hidden before the host has shown it', async () => {
    const onClose = jest.fn();
    const { sheet } = await open({ onClose });
    await act(async () => {
      sheet.show();
      expect(await sheet.hide()).toBe(true);
    });
    expect(container()).toBeUndefined();
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  test('a second report about the old container does not close the new one', async () => {
    const { sheet } = await open();
    await act(() => sheet.show());
    const { onRequestClose } = container()?.props ?? {};
    await act(() => void sheet.hide());
    await act(() => sheet.show());
    expect(isSlidingOut()).toBe(true);
    await act(() => onRequestClose());
    await act(() => onRequestClose());
    expect(isSlidingOut()).toBe(false);
  });
});

test('a coloured strip has a light grab mark, and a blurred sheet ignores backgroundComponent', async () => {
  const { sheet } = await open({
    backgroundType: 'blur',
    backgroundComponent: <Text>背景</Text>,
    indicatorBackgroundColor: 'rgb(1, 2, 3)',
  });
  await act(() => sheet.show());
  expect(screen.queryByText('背景')).toBeNull();
  const [strip] = hostViews((props) => StyleSheet.flatten(props.style)?.height === 16);
  expect(StyleSheet.flatten(strip.props.style)).toMatchObject({ backgroundColor: 'rgb(1, 2, 3)' });
  const [mark] = hostViews('View', strip).slice(1);
  expect(StyleSheet.flatten(mark.props.style)).toMatchObject({ backgroundColor: 'rgba(255,255,255,0.2)' });
});
