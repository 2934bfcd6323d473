import type { program, StoreListData } from 'src/Core/RecommendListSections/records';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';

/** The list with the welfare record laid over its first welfare section; the same list when it has none. */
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
