// Stores the first page of each relation list between visits.

import LKStorage from 'src/Common/LKStorage';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { FriendListKey } from '../constants';
import type { RecommendInfo } from './index';

/** Keys are user ids. */
export type RecommendInfos = Readonly<Record<string, RecommendInfo | undefined>>;

export interface FirstPage {
  ids: readonly string[];
  infos: RecommendInfos;
  maxIdx: number;
}

const keyOf = (name: string, type: FriendListKey, userVid: string) => `friendList/${name}/${type}/${userVid}`;

/** Never rejects. If the storage cannot be read, the page is empty. */
export async function loadFirstPage(type: FriendListKey, userVid: string): Promise<FirstPage> {
  try {
    const [ids, infos, maxIdx] = await Promise.all([
      LKStorage.getAnswer<string[]>(keyOf('listData', type, userVid)),
      LKStorage.getAnswer<RecommendInfos>(keyOf('recommendInfo', type, userVid)),
      LKStorage.getAnswer<number>(keyOf('maxIdx', type, userVid)),
    ]);
    return { ids: withoutNulls(ids), infos: infos ?? {}, maxIdx: maxIdx ?? 0 };
  } catch (error) {
    console.log('[FollowerList] get local data failed', error);
    return { ids: [], infos: {}, maxIdx: 0 };
  }
}

export function saveFirstPage(type: FriendListKey, userVid: string, { ids, infos, maxIdx }: FirstPage): void {
  LKStorage.setObject(keyOf('recommendInfo', type, userVid), infos);
  LKStorage.setObject(keyOf('listData', type, userVid), ids);
  LKStorage.setObject(keyOf('maxIdx', type, userVid), maxIdx);
}
