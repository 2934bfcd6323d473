// Colours of the search field.

import { Colour } from 'src/Common/utils/ThemeManager';

/**
 * Entries of `Colour`, still to be resolved for a theme; the field backgrounds below are already
 * final colour strings.
 */
export const SearchBarTextBC = Colour.hint;
export const SearchBarTextInputBC = Colour.subtitle;
export const SearchBarMagnifierBC = Colour.arrow;

export const SearchBarTextFieldBackgroundColorWhite = 'rgba(204, 204, 204, 0.25)';
export const SearchBarTextFieldBackgroundColorDark = 'rgba(255, 255, 255, 0.05)';
