/*
 * Gathers the data of the weekly card in one state object, which the loaders change through a
 * shared `update` function as soon as a piece arrives. Stored values are read first. Only then do
 * the album and the user branch start, side by side, so a late read from the storage cannot
 * replace a newer answer. Each branch sets its own ready flag at its end, after its picture, and
 * the screen waits for both flags.
 */
import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { FormatCoverUrl } from 'src/Common/components/AlbumCover/coverUrl';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { AlbumInfo, User } from 'src/Common/NativeModelManager/records';
import { KVKey } from 'src/Core/Constant';
import { KVKey as HistoryKey } from 'src/Core/PlayHistory/api';
import { fetchTimeWalletInfo, KeyOfUserInfo } from 'src/Core/TimeWallet/api';
import type { TimeWalletInfo } from 'src/Core/TimeWallet/records';
import { orUndefined } from 'src/Core/utils/async';

interface WeekReport {
  succ?: number | boolean;
  longestAlbum?: AlbumInfo | null;
  hints?: string;
}

export interface WeeklyInfo {
  user: User;
  wallet?: TimeWalletInfo;
  longestAlbum?: AlbumInfo;
  localAvatar?: string;
  localCover?: string;
  hints: string;
  isUserReady?: boolean;
  isAlbumReady?: boolean;
}

type Update = (change: Partial<WeeklyInfo>) => void;

const fetchLongestListenAlbumInfo = () => BridgeManager.getCGI<WeekReport | null>('/week/report');

/** Reads the stored listening data. The listening history stores the same data under another key. */
const readWallet = async () =>
  (await LKStorage.getAnswer<TimeWalletInfo>(KVKey.timeWallet)) ??
  (await LKStorage.getAnswer<TimeWalletInfo>(HistoryKey.timeWallet));

async function readStored(update: Update): Promise<void> {
  const [user, wallet, album] = await Promise.all([
    orUndefined(LKStorage.getAnswer<User>(KeyOfUserInfo), 'loadUserInfoError'),
    orUndefined(readWallet(), 'loadTimeWalletError'),
    orUndefined(LKStorage.getAnswer<AlbumInfo>(KVKey.longestListenAlbum), 'loadLongestListenAlbumError'),
  ]);
  // Spreading a falsy value adds no key, so a missing stored part leaves the present one, such as
  // the host's user, in place.
  update({
    ...(user && { user }),
    ...(wallet && { wallet }),
    ...(album?.albumId && { longestAlbum: album }),
  });
}

async function loadAlbum(update: Update): Promise<void> {
  const report = await fetchLongestListenAlbumInfo();
  // Thrown before anything is written, so the stored album survives an empty report.
  if (!report) {
    throw new Error('The week report is empty.');
  }
  const { succ, hints, longestAlbum } = report;
  if (hints) {
    update({ hints });
  }
  // The state is left alone here, so an album read from the storage stays on the card.
  if (!succ || !longestAlbum) {
    LKStorage.setObject(KVKey.longestListenAlbum, longestAlbum);
    return;
  }
  update({ longestAlbum });
  if (longestAlbum.albumId && longestAlbum.cover) {
    const localCover = await BridgeManager.loadImage(FormatCoverUrl(longestAlbum.cover, 'small'));
    if (localCover) {
      update({ localCover });
    }
  }
}

async function loadWallet(update: Update): Promise<void> {
  const wallet = await fetchTimeWalletInfo();
  if (wallet) {
    update({ wallet });
  }
  // An empty answer is stored as well, while the state keeps the wallet it already has.
  LKStorage.setObject(KVKey.timeWallet, wallet);
}

async function loadUser(update: Update, avatar: string | undefined): Promise<void> {
  // The wallet has its own `orUndefined`, apart from the one around this whole function, so its
  // failure does not cost the avatar.
  await orUndefined(loadWallet(update), 'fetchTimeWalletInfo error');
  const localAvatar = avatar && (await BridgeManager.loadImage(avatar));
  if (localAvatar) {
    update({ localAvatar });
  }
}

/** Loads the card's data and pictures: first from the storage, then from the server. */
export function useWeeklyInfo(rnAppId: Id, userInfo: User | null | undefined): WeeklyInfo {
  const [info, setInfo] = useState<WeeklyInfo>({
    user: userInfo ?? {},
    localAvatar: userInfo?.avatar,
    hints: '',
  });
  // Taken from the state and not from `userInfo`, because the stored user replaces the host's.
  const { avatar } = info.user;

  // If the stored user has another avatar, everything is loaded again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `rnAppId` also loads everything again.
  useEffect(() => {
    // Merges into the latest state. The branches finish in either order, and a copy of `info` from
    // this render would undo the other's changes.
    const update: Update = (change) => setInfo((previous) => ({ ...previous, ...change }));
    readStored(update).then(() => {
      orUndefined(loadAlbum(update), 'failed share ready').then(() => update({ isAlbumReady: true }));
      orUndefined(loadUser(update, avatar), 'loadImage avatar error').then(() =>
        update({ isUserReady: true }),
      );
    });
  }, [avatar, rnAppId]);

  return info;
}
