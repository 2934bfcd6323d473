// The catalogue of categories: requests and storage.

import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import type { recommendItem } from 'src/Core/RecommendListSections/records';

/** The type of a section's first sub-category determines the layout of the whole section. */
export enum SubCategoryType {
  SubCategoryType_Category = 'category',
  SubCategoryType_Hot = 'hot',
  SubCategoryType_Recommend = 'recommend',
}

/** A plain album record for tiles, or an entry with an `albumInfo` for rankings and album lists. */
type TopAlbum = AlbumInfo & recommendItem;

export interface SubCategory {
  categoryId?: string;
  title?: string;
  subTitle?: string;
  type?: SubCategoryType;
  scheme?: string;
  /** A query string whose parameters are added to the link. */
  utm?: string;
  hints?: string;
  topAlbumInfos?: (TopAlbum | null)[] | null;
  coverColor?: { coverColorLight?: string; coverColorDark?: string } | null;
}

export interface CategoryListSection {
  id?: string;
  title?: string;
  utm?: string;
  hints?: string;
  subCategoryList?: (SubCategory | null)[] | null;
}

export interface CategoryListAnswer {
  synckey?: number;
  categoryList?: (CategoryListSection | null)[] | null;
}

const STORAGE_KEY = 'store/categorylist/v1';

export function fetchCategoryList(from?: string): Promise<CategoryListAnswer | null> {
  return BridgeManager.getCGI('/store/categoryList', {
    version: 3,
    utm_source: 'NewCategoryList',
    from: from || '',
  });
}

export function saveLocalCategoryList(list: CategoryListSection[], key: string): void {
  // Older versions of the app stored the list under the plain key. This frees the space.
  LKStorage.setObject(STORAGE_KEY, []);
  LKStorage.setObject(`${STORAGE_KEY}_${key}`, list);
}

export const loadLocalCategoryList = (key: string) =>
  LKStorage.getAnswer(`${STORAGE_KEY}_${key}`, (list: CategoryListSection[]) =>
    Array.isArray(list) && list.length > 0 ? list : null,
  );
