/*
 * Mounts the whole edit page and drives it by labels and texts, as a user would. Requests are held
 * back and answered by hand, so that the tests can act while a load or a save is still running and
 * see what is locked in the meantime.
 */
import { DeviceEventEmitter, Platform, ScrollView, TextInput } from 'react-native';
import {
  act,
  fireEvent,
  holdRequests,
  hostViews,
  mountScreen,
  pass,
  screen,
  tap,
  tapAtOnce,
} from 'tests/screenTest';
import { componentContainer } from '.';

afterEach(() => jest.restoreAllMocks());

test.each(['ios', 'android'] as const)(
  'on %s the field with the focus stays above the keyboard',
  async (os) => {
    jest.replaceProperty(Platform, 'OS', os);
    // The field ends at 480 + 50 = 530, which is 30 below the keyboard's top edge at 500. With the
    // page's extraHeight of 120, the view has to scroll to 30 + 120 = 150.
    const field = { measureInWindow: (callback: (...box: number[]) => void) => callback(0, 480, 300, 50) };
    jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field as never);
    const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
    await mountScreen(componentContainer, { albumId: 'a1' });
    await act(() =>
      DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500, height: 312 } }),
    );
    await pass(20);
    expect(scrollTo).toHaveBeenCalledWith({ y: 150 });
  },
);

test('while a save runs nothing can be changed, and "取消" closes the page', async () => {
  await mountScreen(componentContainer, { albumId: 'a58' });
  const name = () => screen.getByLabelText('音频号名称');
  await fireEvent.changeText(name(), '新名字');
  const saves = holdRequests('/album/edit');
  await tapAtOnce([screen.getByText('保存')]);
  await pass(100);
  // Neither this text nor the tap on the cover may take effect while the request is open.
  await fireEvent.changeText(name(), '更新的名字');
  await tapAtOnce([screen.getByLabelText('更换封面')]);
  expect([name().props.value, phone.calls('pickImages')]).toEqual(['新名字', []]);

  // A succ other than 1 is a failed save. The page stays open and its fields can be changed again.
  await saves[0].answer({ succ: 0 });
  await fireEvent.changeText(name(), '更新的名字');
  expect(name().props.value).toBe('更新的名字');
  // The second save is left unanswered, so "取消" is tapped while it runs.
  await tapAtOnce([screen.getByText('保存')]);
  await pass(100);
  await tap('取消');
  expect(phone.calls('navigateBack')).toHaveLength(1);
});

test('nothing can be changed before the album has arrived, since the answer would replace it', async () => {
  const loads = holdRequests('/album/info');
  await mountScreen(componentContainer, { albumId: 'a58' });
  const name = () => screen.getByLabelText('音频号名称');
  await fireEvent.changeText(name(), '新名字');
  await tapAtOnce([screen.getByLabelText('更换封面')]);
  expect([name().props.value, phone.calls('pickImages')]).toEqual(['', []]);

  await loads[0].answer();
  await fireEvent.changeText(name(), '新名字');
  await tapAtOnce([screen.getByLabelText('更换封面')]);
  // Exactly one call: the tap made before the album arrived is not caught up later.
  expect([name().props.value, phone.calls('pickImages')]).toEqual(['新名字', [expect.anything()]]);
});

test('a failed load is repeated once by itself, and each retry shows the spinner', async () => {
  const loads = holdRequests('/album/info');
  await mountScreen(componentContainer, { albumId: 'a58' });
  // An empty answer counts as a failure. The failure view then mounts and sends the second request
  // by itself, and the third comes from the tap.
  await loads[0].answer(null);
  await loads[1].answer(null);
  await tapAtOnce([screen.getByText('加载失败 · 重试')]);
  expect(hostViews('OVActivityIndicator').length).toBe(1);
  await loads[2].answer();
  expect(screen.getByLabelText('音频号名称').props.value).not.toBe('');
  expect(loads).toHaveLength(3);
});
