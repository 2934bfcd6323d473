// The search bar over the explore feed, in both themes at once: a screen picks by its dark mode, and the host gets the
// whole table for its own header. Nothing here follows the theme.

import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import {
  SearchBarMagnifierBC,
  SearchBarTextBC,
  SearchBarTextFieldBackgroundColorDark,
  SearchBarTextFieldBackgroundColorWhite,
  SearchBarTextInputBC,
} from './constants';

export const WaterfallSearchBarBackgroundColorWhite = themeColors('white', Colour.page);
export const WaterfallSearchBarBackgroundColorDark = themeColors('dark', Colour.page);
export const WaterfallSearchBarTextFieldBackgroundColorWhite = 'rgba(255, 255, 255, 1)';
export const WaterfallSearchBarTextFieldBackgroundColorDark = 'rgba(255, 255, 255, 0.05)';

// The background once the page has scrolled.
export const WaterfallSearchBarBackgroundColorActiveWhite = WaterfallSearchBarBackgroundColorWhite;
export const WaterfallSearchBarBackgroundColorActiveDark = WaterfallSearchBarBackgroundColorDark;
export const WaterfallSearchBarTextFieldBackgroundColorActiveWhite =
  WaterfallSearchBarTextFieldBackgroundColorWhite;
export const WaterfallSearchBarTextFieldBackgroundColorActiveDark =
  WaterfallSearchBarTextFieldBackgroundColorDark;

const inBothThemes = (colour: Colour): string[] => [
  themeColors('white', colour),
  themeColors('dark', colour),
];

const grounds = [
  WaterfallSearchBarBackgroundColorWhite,
  WaterfallSearchBarBackgroundColorDark,
  ...inBothThemes(Colour.bar),
];
const texts = [...inBothThemes(SearchBarTextBC), ...inBothThemes(SearchBarTextInputBC)];
const fields = [
  WaterfallSearchBarTextFieldBackgroundColorWhite,
  WaterfallSearchBarTextFieldBackgroundColorDark,
  SearchBarTextFieldBackgroundColorWhite,
  SearchBarTextFieldBackgroundColorDark,
];

/**
 * What the event "UpdateWaterfallHeaderAppearanceInfo" tells the host. Each list holds the bar over the feed in white
 * and dark, then the ordinary bar in white and dark.
 */
export const NativeWaterfallHeaderAppearanceInfo = {
  searchBarBackgroundColors: grounds,
  searchBarBackgroundColorsActive: grounds,
  searchBarTextFieldTextColors: texts,
  searchBarTextFieldTextColorsActive: texts,
  searchBarTextFieldBackgroundColors: fields,
  searchBarTextFieldBackgroundColorsActive: fields,
  searchBarTextFieldMagnifierColors: [
    ...inBothThemes(SearchBarMagnifierBC),
    ...inBothThemes(SearchBarMagnifierBC),
  ],
  headerGradientColors: [themeColors('white', Colour.page), themeColors('white', Colour.page)],
  headerGradientHeight: 200,
};
