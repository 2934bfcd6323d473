// Converts the texts of the fields to props of `OVModalView`.

import type { OVModalViewProps } from 'src/Common/components/OVModalView';

/**
 * Limits the page to these props: the fields, their texts and the result of `readOptions` all use
 * this union.
 */
type OptionName = 'animationType' | 'inputAction' | 'mask' | 'canSwipeBack' | 'swipeMoveDirection' | 'zIndex';

/**
 * The page shows one field for each entry, in this order.
 */
export const fields: { name: OptionName; placeholder: string; initial: string }[] = [
  { name: 'animationType', placeholder: 'animationType: none, slideUp, fade', initial: 'slideUp' },
  { name: 'inputAction', placeholder: 'inputAction: number', initial: '-2' },
  { name: 'mask', placeholder: 'mask: 0 / 1', initial: '1' },
  { name: 'canSwipeBack', placeholder: 'canSwipeBack: 0 / 1', initial: '1' },
  {
    name: 'swipeMoveDirection',
    placeholder: 'swipeMoveDirection: topToBottom, leftToRight',
    initial: 'topToBottom',
  },
  { name: 'zIndex', placeholder: 'zIndex: number', initial: '1' },
];

type OptionTexts = Record<OptionName, string>;

/**
 * `fromEntries` loses the key names, hence the cast. It holds as long as `fields` has an entry for
 * each `OptionName`.
 */
export const initialTexts = Object.fromEntries(
  fields.map(({ name, initial }) => [name, initial]),
) as OptionTexts;

/**
 * `parseInt` skips leading spaces and stops at the first character that is no digit: " 12px" gives
 * 12, "fade" gives `NaN`. A single space is not empty, so it gives `NaN` too.
 */
const number = (text: string, whenEmpty: number) => (text === '' ? whenEmpty : Number.parseInt(text, 10));

/** An empty text counts as true, a text without digits as false. */
const flag = (text: string) => {
  const value = number(text, 1);
  // `NaN !== 0` is true, so `NaN` needs its own check.
  return !Number.isNaN(value) && value !== 0;
};

/** Unknown values are passed on unchanged. */
export function readOptions(texts: OptionTexts): Pick<OVModalViewProps, OptionName> {
  // These defaults differ from the initial texts: a cleared `inputAction` gives -1, not -2.
  return {
    animationType: (texts.animationType || 'none') as OVModalViewProps['animationType'],
    inputAction: number(texts.inputAction, -1),
    mask: flag(texts.mask),
    canSwipeBack: flag(texts.canSwipeBack),
    swipeMoveDirection: (texts.swipeMoveDirection || 'topToBottom') as OVModalViewProps['swipeMoveDirection'],
    zIndex: number(texts.zIndex, 1),
  };
}
