// Colours of the search bar above the explore feed, for both themes: screens choose by their dark mode, and
// the host gets the whole table for its own header. These values do not change with the theme.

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

// Colours after the page has been scrolled.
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

const backgrounds = [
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
 * Data of the event "UpdateWaterfallHeaderAppearanceInfo" for the host. Each list has four colours: the bar
 * above the feed in white and dark, then the normal bar in white and dark.
 */
export const NativeWaterfallHeaderAppearanceInfo = {
  searchBarBackgroundColors: backgrounds,
  searchBarBackgroundColorsActive: backgrounds,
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
