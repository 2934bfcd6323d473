import { renderHook } from 'tests/screenTest';
import { useDiscoverExposedTools } from './useDiscoverExposed';

test('quiet refreshes run only more than the whole seconds after the mount and after one another', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(100_900);
  const { result } = await renderHook(() => useDiscoverExposedTools('page'));
  const ran = [110_999, 111_000, 116_000, 122_000].map((time) => {
    const refresh = jest.fn();
    now.mockReturnValue(time);
    result.current.throttleCallFunction(refresh);
    return refresh.mock.calls.length;
  });
  now.mockRestore();
  expect(ran).toEqual([0, 1, 0, 1]);
});
