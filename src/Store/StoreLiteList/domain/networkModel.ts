import type { StoreListData } from 'src/Core/RecommendListSections/records';
import type { CategoryListAnswer } from 'src/Store/CategoryList/api';

/** A channel's id, such as "podcast". */
export interface ListId {
  id?: string;
}

export interface LiteListData extends StoreListData {
  title?: string;
}

/** Only the first section is shown, as the channel's pills. */
export type ChannelCategories = CategoryListAnswer;

export const modelHelper = {
  isListIdValid: (listId: ListId): boolean => Boolean(listId.id),
};
