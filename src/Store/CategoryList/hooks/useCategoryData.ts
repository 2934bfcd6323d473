import { useCategoryData as useCatalogue } from 'src/Store/ClassificaitonHomePage/hooks/useCategoryData';

/** `embedded`: the list stands under the header of another screen. */
export function useCategoryData(embedded: boolean) {
  return useCatalogue(embedded ? 'search' : 'category', embedded ? '1' : '0');
}
