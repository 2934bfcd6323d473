import { act, render, renderHook } from '@testing-library/react-native';
import { memo, useLayoutEffect } from 'react';
import { useHostEvent } from './useHostEvent';

const emit = (subevent: string, fields = {}) => act(() => phone.emit({ subevent, ...fields }));

test('only the kinds asked for arrive, from any screen, until the unmount', async () => {
  const heard: string[] = [];
  const { unmount } = await renderHook(() =>
    useHostEvent(['Logout', 'ExposedPage'], ({ subevent }) => heard.push(subevent)),
  );
  await emit('Logout');
  await emit('DidBecomeActive');
  await emit('ExposedPage', { rnAppId: 7 });
  await unmount();
  await emit('Logout');
  expect(heard).toEqual(['Logout', 'ExposedPage']);
});

test.each([
  [12, 12, 1],
  ['12', 12, 1],
  [12, 13, 0],
  [12, undefined, 0],
  [undefined, 12, 0],
  [0, undefined, 1],
])('screen %p hears an event for screen %p %p times', async (own, named, times) => {
  const handler = jest.fn();
  await renderHook(() => useHostEvent('ExposedPage', own, handler));
  await emit('ExposedPage', { rnAppId: named });
  await emit('ViewWillDisappear', { rnAppId: named });
  expect(handler).toHaveBeenCalledTimes(times);
});

test("a memoised component's latest handler is in place before its children's effects run", async () => {
  const heard: string[] = [];
  function Child({ name }: { name: string }) {
    useLayoutEffect(() => {
      if (name === 'second') {
        phone.emit({ subevent: 'Logout' });
      }
    }, [name]);
    return null;
  }
  const Listener = memo(({ name }: { name: string }) => {
    useHostEvent('Logout', () => heard.push(name));
    return <Child name={name} />;
  });
  const { rerender } = await render(<Listener name="first" />);
  await rerender(<Listener name="second" />);
  expect(heard).toEqual(['second']);
});
