/*
 * Chooses the colours of the discover header from the theme, the scroll state and whether the page
 * has chips. Both backgrounds come as a pair from a table, and the border colour is worked out
 * separately.
 */
import { useMemo } from 'react';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { getTheme } from 'src/Core/BusinessUtils/colors';
import * as Colors from 'src/Core/Components/SearchBar/SearchBarColors';

export interface SearchBarAppearance {
  searchBarBackgroundColor: string;
  searchBarTextFieldBackgroundColor: string;
  searchBarBorderBottomColor: string;
}

/** Background colours of the bar and of its text field. */
const backgrounds = {
  white: {
    resting: [
      Colors.WaterfallSearchBarBackgroundColorWhite,
      Colors.WaterfallSearchBarTextFieldBackgroundColorWhite,
    ],
    active: [
      Colors.WaterfallSearchBarBackgroundColorActiveWhite,
      Colors.WaterfallSearchBarTextFieldBackgroundColorActiveWhite,
    ],
  },
  dark: {
    resting: [
      Colors.WaterfallSearchBarBackgroundColorDark,
      Colors.WaterfallSearchBarTextFieldBackgroundColorDark,
    ],
    active: [
      Colors.WaterfallSearchBarBackgroundColorActiveDark,
      Colors.WaterfallSearchBarTextFieldBackgroundColorActiveDark,
    ],
  },
};

/** `active` is true if the page is scrolled. Pages with a row of chips have no border above it. */
export function useDiscoverSearchBarAppearance(
  darkMode: boolean,
  active: boolean,
  hasNoRankList: boolean,
): SearchBarAppearance {
  // Returns the same object until one of the three inputs changes.
  return useMemo(() => {
    const theme = getTheme(darkMode);
    // A scrolled page in the dark theme reads `backgrounds.dark.active`; the order in each pair is
    // bar, then text field.
    const [bar, field] = backgrounds[theme][active ? 'active' : 'resting'];
    // The line shows only if the page is scrolled and has no chips. A scrolled page with chips
    // passes 0 and gets none, like a page at rest.
    return {
      searchBarBackgroundColor: bar,
      searchBarTextFieldBackgroundColor: field,
      searchBarBorderBottomColor: themeColors(theme, Colour.barLine, active && hasNoRankList ? undefined : 0),
    };
  }, [darkMode, active, hasNoRankList]);
}
