import { useCategoryData as useCatalogue } from 'src/Store/ClassificaitonHomePage/hooks/useCategoryData';

/** `embedded` is true if the list is part of another screen. */
export function useCategoryData(embedded: boolean) {
  return useCatalogue(embedded ? 'search' : 'category', embedded ? '1' : '0');
}
