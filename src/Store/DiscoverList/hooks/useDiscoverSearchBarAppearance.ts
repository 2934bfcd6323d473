import { useMemo } from 'react';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { getTheme } from 'src/Core/BusinessUtils/colors';
import * as Colors from 'src/Core/Components/SearchBar/SearchBarColors';

export interface SearchBarAppearance {
  searchBarBackgroundColor: string;
  searchBarTextFieldBackgroundColor: string;
  searchBarBorderBottomColor: string;
}

/** The bar's and the field's background. */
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

/** `active`: the page is scrolled. A page with a row of chips right under the bar gets no rule line. */
export function useDiscoverSearchBarAppearance(
  darkMode: boolean,
  active: boolean,
  hasNoRankList: boolean,
): SearchBarAppearance {
  return useMemo(() => {
    const theme = getTheme(darkMode);
    const [bar, field] = backgrounds[theme][active ? 'active' : 'resting'];
    return {
      searchBarBackgroundColor: bar,
      searchBarTextFieldBackgroundColor: field,
      searchBarBorderBottomColor: themeColors(theme, Colour.barLine, active && hasNoRankList ? undefined : 0),
    };
  }, [darkMode, active, hasNoRankList]);
}
