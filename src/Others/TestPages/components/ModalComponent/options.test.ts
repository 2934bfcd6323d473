/*
 * Checks how `readOptions` converts the initial texts, empty texts, and texts with or without
 * digits.
 */
import { initialTexts, readOptions } from './options';

/**
 * Gives all options the same text, so one call shows how each kind of option reads it.
 */
const typed = (text: string) =>
  readOptions(
    Object.fromEntries(Object.keys(initialTexts).map((name) => [name, text])) as typeof initialTexts,
  );

test.each([
  [
    'with their initial texts',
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
    'with empty texts',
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
  ['with the text " 12px"', typed(' 12px'), { inputAction: 12, mask: true, canSwipeBack: true, zIndex: 12 }],
  ['with the text "0"', typed('0'), { inputAction: 0, mask: false, canSwipeBack: false, zIndex: 0 }],
  [
    'with a text without digits',
    typed('fade'),
    { animationType: 'fade', inputAction: Number.NaN, mask: false, canSwipeBack: false, zIndex: Number.NaN },
  ],
])('options %s', (_, options, expected) => {
  // Compares just the listed keys, so rows can leave out options for which the text makes no
  // sense. `NaN` matches `NaN` here.
  expect(options).toMatchObject(expected);
});
