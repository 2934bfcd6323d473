import { initialTexts, readOptions } from './options';

const typed = (text: string) =>
  readOptions(
    Object.fromEntries(Object.keys(initialTexts).map((name) => [name, text])) as typeof initialTexts,
  );

test.each([
  [
    'as the fields stand at first',
    readOptions(initialTexts),
    {
      animationType: 'slideUp',
      inputAction: -2,
      mask: true,
      canSwipeBack: true,
      swipeMoveDirection: 'topToBottom',
      zIndex: 1,
    },
  ],
  [
    'empty',
    typed(''),
    {
      animationType: 'none',
      inputAction: -1,
      mask: true,
      canSwipeBack: true,
      swipeMoveDirection: 'topToBottom',
      zIndex: 1,
    },
  ],
  ['" 12px"', typed(' 12px'), { inputAction: 12, mask: true, canSwipeBack: true, zIndex: 12 }],
  ['"0"', typed('0'), { inputAction: 0, mask: false, canSwipeBack: false, zIndex: 0 }],
  [
    'without digits',
    typed('fade'),
    { animationType: 'fade', inputAction: Number.NaN, mask: false, canSwipeBack: false, zIndex: Number.NaN },
  ],
])('options %s', (_, options, expected) => {
  expect(options).toMatchObject(expected);
});
