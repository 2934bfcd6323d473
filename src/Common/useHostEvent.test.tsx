/*
 * Checks which host events reach a component's handler: by kind, by screen id, and only while it
 * is mounted. Events are emitted as the host would send them, and the handlers record what
 * arrives.
 */
import { memo, useLayoutEffect } from 'react';
import { emit, render, renderHook } from 'tests/screenTest';
import { useHostEvent } from './useHostEvent';

test('the handler receives only its kinds of events, for any screen, until the component unmounts', async () => {
  const received: string[] = [];
  const { unmountAsync } = await renderHook(() =>
    useHostEvent(['Logout', 'ExposedPage'], ({ subevent }) => received.push(subevent)),
  );
  await emit({ subevent: 'Logout' });
  await emit({ subevent: 'DidBecomeActive' });
  await emit({ subevent: 'ExposedPage', rnAppId: 7 });
  await unmountAsync();
  await emit({ subevent: 'Logout' });
  expect(received).toEqual(['Logout', 'ExposedPage']);
});

// Ids match across number and string, and an absent id matches 0 but not 12.
test.each([
  [12, 12, 1],
  ['12', 12, 1],
  [12, 13, 0],
  [12, undefined, 0],
  [undefined, 12, 0],
  [0, undefined, 1],
])('screen %p receives an event for screen %p %p times', async (own, named, times) => {
  const handler = jest.fn();
  await renderHook(() => useHostEvent('ExposedPage', own, handler));
  await emit({ subevent: 'ExposedPage', rnAppId: named });
  // The id may match here, but the kind does not, so the count must stay the same.
  await emit({ subevent: 'ViewWillDisappear', rnAppId: named });
  expect(handler).toHaveBeenCalledTimes(times);
});

test("a memoised component's latest handler is in place before its children's effects run", async () => {
  const received: string[] = [];
  function Child({ name }: { name: string }) {
    // A child's layout effects run before its parent's. At "second" the listener is already
    // subscribed, so a handler updated in the parent's layout effect would still record "first".
    useLayoutEffect(() => {
      if (name === 'second') {
        phone.emit({ subevent: 'Logout' });
      }
    }, [name]);
    return null;
  }
  const Listener = memo(({ name }: { name: string }) => {
    useHostEvent('Logout', () => received.push(name));
    return <Child name={name} />;
  });
  const { rerenderAsync } = await render(<Listener name="first" />);
  await rerenderAsync(<Listener name="second" />);
  expect(received).toEqual(['second']);
});
