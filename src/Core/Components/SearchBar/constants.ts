// Colours of the search field, by number where they follow the theme.

export const SearchBarTextBC = 10;
export const SearchBarTextInputBC = 9;
export const SearchBarMagnifierBC = 11;

export const SearchBarTextFieldBackgroundColorWhite = 'rgba(204, 204, 204, 0.25)';
export const SearchBarTextFieldBackgroundColorDark = 'rgba(255, 255, 255, 0.05)';
