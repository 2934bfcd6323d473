// Sizes in points, from which `grid.ts` calculates the layout.

export const ContentPaddingHorizontal = 24;
export const SideBarWidth = 100;
export const SectionHeaderHeight = 52;
export const CategoryItemHeight = 40;
export const CategoryItemMarginBottom = 16;
