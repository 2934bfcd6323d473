import type { program, StoreListData } from 'src/Core/RecommendListSections/records';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';

/** Merges the welfare record into the list's welfare section, if there is one. */
export function withWelfare(data: StoreListData, record: program): StoreListData {
  const welfare = modelHelper.pickNewUserItemFromList(data);
  if (!welfare) {
    return data;
  }
  return {
    ...data,
    program: data.program?.map((section, index) =>
      index === welfare.index ? { ...section, ...record } : section,
    ),
  };
}
