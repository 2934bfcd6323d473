// Calculates the sizes and positions in the grid of sub-categories, so that nothing has to be measured.

import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { TagOption } from './api/api';
import {
  CategoryItemHeight,
  CategoryItemMarginBottom,
  ContentPaddingHorizontal,
  SectionHeaderHeight,
  SideBarWidth,
} from './styles';

/** Event that scrolls the grid to a section. Its payload is `{ index }`. */
export const ScrollToIndexEvent = 'TagSelectedListScrollToIndex';

const GAP = 16;

export const keyOf = ({ category }: TagOption, index: number) => `${category}_${index}`;

export function chipGeometry(fullWidth: number) {
  const available = fullWidth - SideBarWidth - 2 * ContentPaddingHorizontal;
  const base = fullWidth >= 390 ? 105 : Math.floor((available - GAP) / 2);
  const columns = Math.max(1, Math.floor((available + GAP) / (base + GAP)));
  return {
    columns,
    chipWidth: Math.floor((available - GAP * (columns - 1)) / columns),
    fontSize: fullWidth >= 390 ? 14 : fullWidth >= 375 ? 13 : 12,
  };
}

export interface TagSection extends TagOption {
  chips: string[];
  /** Number of empty cells that fill the last row. */
  spacers: number;
  offset: number;
  length: number;
}

export function sectionsOf(options: readonly TagOption[], columns: number): TagSection[] {
  let end = 0;
  return options.map((option) => {
    const chips = withoutNulls(option.sub_categories);
    const rows = Math.ceil(chips.length / columns);
    const length =
      option.spacer === 1 ? 0 : SectionHeaderHeight + rows * (CategoryItemHeight + CategoryItemMarginBottom);
    const offset = end;
    end += length;
    return { ...option, chips, spacers: rows * columns - chips.length, offset, length };
  });
}
