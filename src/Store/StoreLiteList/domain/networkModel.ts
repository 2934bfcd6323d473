import type { StoreListData } from 'src/Core/RecommendListSections/records';
import type { CategoryListAnswer } from 'src/Store/CategoryList/api';

/** Names a channel, such as "podcast". */
export interface ListId {
  id?: string;
}

export interface LiteListData extends StoreListData {
  title?: string;
}

/** Only the first section is drawn, as the channel's pills. */
export type ChannelCategories = CategoryListAnswer;

export const modelHelper = {
  isListIdValid: (listId: ListId): boolean => Boolean(listId.id),
};
