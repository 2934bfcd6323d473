import { Platform } from 'react-native';

/** Keys of `LKStorage`, shared by several screens. */
export const KVKey = {
  timeWallet: 'RN_TimeWallet',
  timeWalletList: 'RN_TimeWalletList',
  longestListenAlbum: 'RN_LongestListenAlbum',
} as const;

/** Ids of buttons that screens add to the host's navigation bar. */
export const NavBarItemTag = {
  timeWallet: 'NavBarItemTag_TimeWallet',
  applyPodcast: 'NavBarItemTag_ApplyPodcast',
  timeline: 'NavBarItemTag_Timeline',
} as const;

export enum AppTab {
  explore = 0,
  timeline = 1,
  subscribe = 2,
  profile = 3,
}

export const Max_Grid_Album_Row = 2;

/** Milliseconds between two visibility checks of a scrolling list. */
export const OssReport_Time_Interval = 100;

export const FontWeightBold = Platform.OS === 'ios' ? '500' : 'bold';

/** Separates a number from its unit. Despite the name it is a thin space, not a hair space. */
export const LKHairSpace = '\u2009';
