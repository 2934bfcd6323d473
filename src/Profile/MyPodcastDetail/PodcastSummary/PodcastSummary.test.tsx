/*
 * Mounts the statistics screen and holds back its dashboard replies, to check which of them close
 * an open tooltip.
 */
import { fireEvent, holdRequests, hostViews, mountScreen, screen, tap } from 'tests/screenTest';
import { componentContainer } from '.';

const isTooltipShown = () => screen.queryByTestId('ViewID_ChartTooltip') !== null;

/**
 * Finds the day's dot by its radius of 1, which the chart sets for its dots. The tap goes to the
 * view that covers the chart, with the dot's own coordinates.
 */
async function tapDay(index: number) {
  const { cx, cy } = hostViews(({ r }) => Number(r) === 1)[index].props;
  const nativeEvent = { locationX: Number(cx), locationY: Number(cy) };
  await fireEvent(screen.getByTestId('ViewID_SummaryChart'), 'responderRelease', { nativeEvent });
}

test('the tooltip of a day disappears with its series, but not if the same series arrives again', async () => {
  await mountScreen(componentContainer);
  const requests = holdRequests('/mine/dashboard');
  for (const range of ['近30天', '近7天', '近30天']) {
    await tap(range);
  }
  await tapDay(3);
  expect(isTooltipShown()).toBe(true);
  await requests[0].answer();
  expect(isTooltipShown()).toBe(false);
  await tapDay(3);
  // This reply brings the series that is already shown, so the tooltip has to survive it.
  await requests[1].answer();
  expect(isTooltipShown()).toBe(true);
});
