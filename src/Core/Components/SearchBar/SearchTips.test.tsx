/*
 * Checks the rotation of tips and their loading from the server, with simulated time and host
 * events. The first test renders the tips component alone and follows the visible tip and the
 * reports. The second renders a whole bar as a button and counts the requests, then checks what a
 * tap passes on.
 */
import { act, fireEvent, hostViews, pass, render, screen } from 'tests/screenTest';
import SearchBar from './SearchBar';
import { DEFAULT_SEARCH_TIPS } from './SearchTips';
import SearchTipsComponent from './SearchTipsComponent';

const words = (...list: string[]) => list.map((word) => ({ word }));

/** Waits for the next tip and the end of its animation. */
const nextTip = async () => {
  // The tip changes after 5000 ms but is reported only after the fade of 300 ms, so both waits are
  // needed.
  await pass(5000);
  await pass(300);
};
const expose = (rnAppId: number, isExposed: boolean) =>
  act(async () => {
    phone.emit({ subevent: 'ExposedPage', rnAppId, isExposed });
    await jest.advanceTimersByTimeAsync(0);
  });

/** The visible tip, as reported to the host. */
const shown = () => hostViews((props) => props.externalData?.placeholder)[0]?.props.externalData.placeholder;

test('tips rotate while their own screen is visible, and restart with a new list', async () => {
  const onTipsChange = jest.fn();
  const reported = () => onTipsChange.mock.calls.map(([{ word }]) => word).join('');
  const tips = (list: { word: string }[]) => (
    <SearchTipsComponent rnAppId={3} tips={list} onTipsChange={onTipsChange} />
  );
  const { rerenderAsync } = await render(tips(words('甲', '乙', '丙')));
  expect([shown(), reported()]).toEqual(['甲', '']);
  await nextTip();
  expect([shown(), reported()]).toEqual(['乙', '乙']);

  // Screen 4 is not the component's own, so hiding it does not stop the rotation. Hiding screen 3
  // does.
  await expose(4, false);
  await pass(5000);
  expect(shown()).toBe('丙');
  await expose(3, false);
  await pass(20_000);
  expect(shown()).toBe('丙');
  await expose(3, true);
  // Showing the screen starts a full interval again: 丙 is still there after 4999 ms, 甲 follows at
  // 5000 and 乙 at 10000.
  await pass(4999);
  expect(shown()).toBe('丙');
  await pass(1 + 5000);
  expect(shown()).toBe('乙');

  // The fade to 乙 has only just begun here. Its end must not be reported once the list has been
  // replaced, and the single new tip does not rotate.
  const before = reported();
  await rerenderAsync(tips(words('丁')));
  await pass(20_000);
  expect(screen.getByText('丁')).toBeTruthy();
  expect(reported()).toBe(before);
});

test('tips are requested whenever a page is shown, until there are some; a tap passes on the visible tip', async () => {
  // Taken in this order: a failure, an empty list, and a list whose null entry has to be dropped.
  const answers: unknown[] = [
    Promise.reject(new Error('away')),
    { results: [{ tips: [] }] },
    { results: [{ tips: [...words('甲', '乙'), null] }] },
  ];
  const requests = jest.fn(() => answers.shift());
  phone.serve('/store/searchtips', requests);
  const tapped = jest.fn();
  await render(<SearchBar rnAppId={3} useServerTips textFieldAction={tapped} />);
  const tap = () => fireEvent.press(screen.getByTestId('ViewID_GlobalSearchBar'));
  await pass(0);
  await tap();
  expect(tapped).toHaveBeenLastCalledWith(DEFAULT_SEARCH_TIPS);
  await expose(3, false);
  expect(requests).toHaveBeenCalledTimes(1);
  // Page 9 is not the bar's own, but any shown page repeats the request. Three events add only two
  // requests, because the second of them brings the tips.
  await expose(9, true);
  await expose(9, true);
  await expose(9, true);
  expect(requests).toHaveBeenCalledTimes(3);

  await tap();
  expect(tapped).toHaveBeenLastCalledWith({ word: '甲' });
  await nextTip();
  await tap();
  expect(tapped).toHaveBeenLastCalledWith({ word: '乙' });
});
