// Sizes and colours of the collapsing header.

import { Platform } from 'react-native';
import { parseColour, writeColour } from 'src/Common/utils/colour';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { type HeaderStyleConfig, styleConfigDefault } from 'src/Core/Components/GradientListHeader/metrics';
import { getColorByKey } from 'src/Core/contexts/MainColorContext';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { CardList } from './hooks/useStoreTopListData';

/**
 * A function, so the page colour is looked up at each call. The defaults are spread first, and the
 * fields after them override them.
 */
export const headerMetrics = (): HeaderStyleConfig => ({
  ...styleConfigDefault,
  titleMarginTop: 8,
  titleFontSize: 24,
  titleFontWeight: Platform.OS === 'android' ? 'bold' : '900',
  titleLineHeightTop: 34,
  colorBg: BaseColorsFunc(Colour.page),
  radiusHeight: 0,
  tabPaddingHorizontal: 0,
  tabMarginTop: 0,
});

/**
 * Used if the chosen colour text is missing or cannot be parsed.
 */
const GREY = { r: 204, g: 204, b: 204 };

/** A gradient that fades out downwards, in the list's own colour or else in a colour of its first cover. */
export function gradientOf({ coverColor, items }: CardList, darkMode: boolean): string[] {
  // Trimmed, so that a blank colour counts as missing.
  const [light, dark] = [coverColor?.lightColor, coverColor?.darkColor].map((colour) =>
    toText(colour).trim(),
  );
  // Reads the first item unchecked, so the list must not be empty.
  const colors = withoutNulls(items[0].albumInfo?.coverBoxInfo?.colors).filter(({ hex }) => hex);
  // The list's own colours count only as a pair. With a light colour but no dark one, the cover's
  // colour is used in both modes.
  const text = light && dark ? (darkMode ? dark : light) : getColorByKey({ colors, key: '6/8' });
  const tint = parseColour(text ?? '') ?? GREY;
  // Two stops of the same tint, at 40% opacity and then fully transparent.
  return [0.4, 0].map((alpha) => writeColour({ ...tint, alpha }));
}
