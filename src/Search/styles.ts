/*
 * Defines the styles of the search page, its empty view and the report footer, which is pinned to
 * the bottom edge. Colours come from the theme by role, except for the footer's background.
 */
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';

export default EStyleSheet.create({
  pageContainer: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  searchEmptyView: { flex: 1 },
  searchEmptyViewFirstLine: {
    fontSize: 14,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.description),
  },
  reportFooter: {
    position: 'absolute',
    bottom: -1,
    left: 0,
    right: 0,
    // A function, so the width is not computed while this module loads.
    borderTopWidth: () => hairline(),
    borderTopColor: BaseColorsFunc(Colour.barLine),
    // Reads the theme when called. Any theme other than 'dark' gets the light background.
    backgroundColor: () =>
      EStyleSheet.value('$theme') === 'dark' ? 'rgba(40, 40, 40, 1)' : 'rgba(252, 252, 252, 1)',
  },
  reportFooterText: {
    paddingVertical: 15,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.accent),
  },
});
