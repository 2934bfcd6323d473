/*
 * Tests the range and duration of a run as plain numbers, then the rendered line over simulated
 * time. Layout does not happen by itself here, so a scrolling test must call `measure` before it
 * lets time pass.
 */
import { StyleSheet } from 'react-native';
import { fireEvent, hostViews, pass, render, screen } from 'tests/screenTest';
import MarqueeHorizontal, { type MarqueeHorizontalProps } from './index';
import { scrollRun } from './motion';

// The time is distance divided by speed: 600 / 60 is 10 s, and (300 + 600) / 60 is 15 s if the
// text enters from outside the line. A speed of 0 falls back to `duration`.
test.each([
  [{}, { from: 0, to: -600, time: 10_000 }],
  [{ direction: 'right' }, { from: -600, to: 0, time: 10_000 }],
  [{ isEndToEnd: false }, { from: 300, to: -600, time: 15_000 }],
  [
    { isEndToEnd: false, direction: 'right' },
    { from: -600, to: 300, time: 15_000 },
  ],
  [{ speed: 0 }, { from: 0, to: -600, time: 4000 }],
] as const)('range and duration with %j', (change, run) => {
  const usual = {
    width: 300,
    viewWidth: 600,
    direction: 'left',
    isEndToEnd: true,
    speed: 60,
    duration: 4000,
  } as const;
  expect(scrollRun({ ...usual, ...change })).toEqual(run);
});

const line = (texts: string[], props?: MarqueeHorizontalProps) => (
  <MarqueeHorizontal dataList={texts} width={300} useNativeDriver={false} {...props} />
);

/** Reports the measured width of the texts. */
async function measure(width: number) {
  // The hidden copy of the texts is the view that listens for its layout.
  const [measurer] = hostViews((props) => props.onLayout);
  await fireEvent(measurer, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width, height: 0 } } });
}

/** Distance that the texts have moved, or undefined if they do not scroll. */
function offset(): number | undefined {
  // A line that fits is drawn without a transform, hence the undefined result.
  const [row] = hostViews((props) => StyleSheet.flatten(props.style)?.transform);
  return row && (StyleSheet.flatten(row.props.style).transform as { translateX: number }[])[0].translateX;
}

describe('a title', () => {
  test('that fits does not scroll', async () => {
    await render(line(['红楼梦'], { speed: 60 }));
    await measure(280);
    await pass(5000);
    expect(offset()).toBeUndefined();
  });

  test('that is too long scrolls endlessly, after a single delay', async () => {
    await render(line(['长长的书名'], { speed: 60, delay: 1000 }));
    await measure(580);
    await pass(1090);
    expect(offset()).toBeCloseTo(0);
    await pass(5010);
    // The total of 6100 ms is 1100 ms of waiting and 5000 ms at 60 points per second. A precision
    // of -1 allows a difference of under 5 points.
    expect(offset()).toBeCloseTo(-300, -1);
    await pass(10_000);
    // One loop takes 10 s, so the position repeats. A delay in each round would shift it.
    expect(offset()).toBeCloseTo(-300, -1);
  });

  test('starts at its beginning, even if it is as wide as the one before', async () => {
    const { rerenderAsync } = await render(line(['第一本长长的书'], { speed: 60 }));
    await measure(580);
    await pass(5000);
    // The measured width stays at 580, so only the new list of texts can cause the restart.
    await rerenderAsync(line(['第二本长长的书'], { speed: 60 }));
    expect(offset()).toBe(0);
    await pass(1100);
    expect(offset()).toBeCloseTo(-60, -1);
  });
});

test('a swiper shows one text after another, and goes on with new ones', async () => {
  const swiper = (texts: string[]) =>
    line(texts, { type: 'Swiper', autoPlay: true, delay: 500, duration: 500 });
  const { rerenderAsync } = await render(swiper(['甲', '乙', '丙']));
  const pairs: string[] = [];
  const note = () =>
    pairs.push(
      screen
        .getAllByText(/./)
        .map(({ children }) => children[0])
        .join(''),
    );
  note();
  await pass(100);
  for (let slide = 0; slide < 3; slide++) {
    // A slide takes 500 ms of delay and 500 ms of movement. The extra 50 ms lets the next pair
    // render.
    await pass(1050);
    note();
  }
  // The swiper keeps its position: the next index was 1, so the new list begins with its second
  // text.
  await rerenderAsync(swiper(['子', '丑']));
  note();
  await rerenderAsync(swiper(['寅']));
  note();
  expect(pairs).toEqual(['甲乙', '乙丙', '丙甲', '甲乙', '丑子', '寅']);
});
