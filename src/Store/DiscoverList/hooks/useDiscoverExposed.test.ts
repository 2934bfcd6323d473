/*
 * Moves a mocked clock past the limit of the throttle for quiet refreshes.
 */
import { renderHook } from 'tests/screenTest';
import { useDiscoverExposedTools } from './useDiscoverExposed';

test('a quiet refresh runs only more than 10 full seconds after mounting and after the last one', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(100_900);
  const { result } = await renderHook(() => useDiscoverExposedTools('page'));
  // Mounting counts as second 100. Second 110 is only 10 later, 111 runs, 116 is 5 after that run,
  // and 122 is 11 after it.
  const ran = [110_999, 111_000, 116_000, 122_000].map((time) => {
    const refresh = jest.fn();
    now.mockReturnValue(time);
    result.current.throttleCallFunction(refresh);
    return refresh.mock.calls.length;
  });
  now.mockRestore();
  expect(ran).toEqual([0, 1, 0, 1]);
});
