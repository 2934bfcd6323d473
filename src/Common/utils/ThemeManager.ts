// Colours that follow the theme. Their names are in `palette.ts`.
//
// - In a style sheet: `color: BaseColorsFunc(Colour.title)`.
// - In a component: `themeColors(useTheme(), Colour.title)`.
// - Both take an alpha: one number, or a pair [white theme, dark theme].

import EStyleSheet from 'src/Common/styleSheet';
import { baseColorDark } from './baseColorDark';
import { baseColorWhite } from './baseColorWhite';
import { Colour } from './palette';

export { Colour };

type Alpha = number | readonly number[];

const FALLBACK_COLOUR = 'rgb(255, 255, 255)';

export const themeManager = {
  _themes: {
    white: { colors: baseColorWhite },
    dark: { colors: baseColorDark },
  },

  getThemeColor(theme: string | undefined, index: number): string {
    if (!theme) {
      console.log('themeColors unknown theme:', theme);
    }
    const { colors } = theme === 'dark' ? this._themes.dark : this._themes.white;
    return colors[index] ?? FALLBACK_COLOUR;
  },

  themeColors(theme: string | undefined, index: number, alpha?: Alpha): string {
    const color = this.getThemeColor(theme, index);
    if (alpha === undefined) {
      return color;
    }
    if (typeof alpha === 'number') {
      return this._newColorWithAlpha(color, alpha);
    }
    return this._newColorWithAlpha(color, alpha.length > 1 && theme === 'dark' ? alpha[1] : alpha[0]);
  },

  _newColorWithAlpha(color: string, alpha: number | undefined): string {
    if (alpha === undefined) {
      console.log('[ThemeManager]: Alpha is missing. Trying to apply alpha:', alpha, ' to color:', color);
      return color;
    }
    if (!color.startsWith('rgb')) {
      console.log(
        '[ThemeManager]: Color should be like rgb() or rgba(). Trying to apply alpha:',
        alpha,
        ' to color:',
        color,
      );
      return color;
    }
    const end = color.startsWith('rgba') ? color.lastIndexOf(',') : color.indexOf(')');
    return `rgba${color.slice(color.indexOf('('), end)}, ${alpha})`;
  },
};

export function themeColors(theme: string | undefined, colour: Colour, alpha?: Alpha): string {
  return themeManager.themeColors(theme, colour, alpha);
}

/** A colour for a style sheet, as an rgba() text in the current theme. */
export function BaseColorsFunc(colour: Colour, alpha: Alpha = 1): () => string {
  if (colour === undefined) {
    console.error('error baseColor', colour, alpha);
  }
  return () => themeColors(EStyleSheet.value('$theme'), colour, alpha);
}
