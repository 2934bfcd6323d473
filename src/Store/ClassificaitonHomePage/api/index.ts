// The catalogue of categories, from the server and as each screen last stored it.

import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import type { recommendItem } from 'src/Core/RecommendListSections/records';

/** The type of a section's first sub-category decides how the whole section is drawn. */
export enum SubCategoryType {
  SubCategoryType_Category = 'category',
  SubCategoryType_Hot = 'hot',
  SubCategoryType_Recommend = 'recommend',
}

/** Tiles get plain album records; swiped ranks and album lists get entries with an `albumInfo`. */
type TopAlbum = AlbumInfo & recommendItem;

export interface SubCategory {
  categoryId?: string;
  title?: string;
  subTitle?: string;
  type?: SubCategoryType;
  scheme?: string;
  /** A query text whose parameters go with the link. */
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
  // Nothing reads the bare key; emptying it frees what an older version of the app may have stored there.
  LKStorage.setObject(STORAGE_KEY, []);
  LKStorage.setObject(`${STORAGE_KEY}_${key}`, list);
}

export const loadLocalCategoryList = (key: string) =>
  LKStorage.getAnswer(`${STORAGE_KEY}_${key}`, (list: CategoryListSection[]) =>
    Array.isArray(list) && list.length > 0 ? list : null,
  );
