import { DeviceEventEmitter, Platform, ScrollView, TextInput } from 'react-native';
import { act, mountScreen, pass } from 'tests/screenTest';
import { componentContainer } from '.';

afterEach(() => jest.restoreAllMocks());

test.each(['ios', 'android'] as const)(
  'on %s the field with the focus stays above the keyboard',
  async (os) => {
    jest.replaceProperty(Platform, 'OS', os);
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
