import type { FriendListKey } from './constants';

const FEMALE = 2;

/** The pronoun for the user in the tabs' titles. */
export function sexIndicator(isOwnPage: boolean, sex: number | undefined): string {
  if (isOwnPage) {
    return '我';
  }
  if (!sex) {
    return 'TA';
  }
  return sex === FEMALE ? '她' : '他';
}

const LIMIT_NOTE = '最多展示 100 名关注用户';

interface ListTexts {
  tabName: string;
  emptyViewMessage: string;
  footerMessage?: string;
}

export const listTexts = (who: string): Record<FriendListKey, ListTexts> => ({
  following: { tabName: `${who}关注`, emptyViewMessage: `${who}还没有关注`, footerMessage: LIMIT_NOTE },
  follower: { tabName: `关注${who}`, emptyViewMessage: `还没有人关注${who}`, footerMessage: LIMIT_NOTE },
  mutual: { tabName: '共同朋友', emptyViewMessage: '你们还没有共同朋友', footerMessage: LIMIT_NOTE },
  mvFriend: { tabName: 'Mivo朋友', emptyViewMessage: `${who}还没有Mivo朋友` },
});

/** Text of the divider below the last new user, in the viewer's own lists. */
export const DIVIDER_TEXTS: Partial<Record<FriendListKey, string>> = {
  follower: '以下是更早关注你的听友',
  mvFriend: '以下是更早加入Orvia的朋友',
};
