// The grid's geometry rests on these, in points.

export const ContentPaddingHorizontal = 24;
export const SideBarWidth = 100;
export const SectionHeaderHeight = 52;
export const CategoryItemHeight = 40;
export const CategoryItemMarginBottom = 16;
