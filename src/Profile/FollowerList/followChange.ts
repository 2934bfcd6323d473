import type { HostEvent } from 'src/Common/hostEvents';
import type { Id } from 'src/Common/hostRecords';
import { sameId } from 'src/Core/utils/ids';
import { type FriendListKey, FriendListType } from './constants';

const FOLLOW = 1;
const UNFOLLOW = 2;

interface FollowChange {
  /** 1 for a follow, -1 for an unfollow. */
  step: 1 | -1;
  /** The users to add to or remove from the list. */
  vids: string[];
}

/**
 * How a follow or unfollow by the viewer changes one of the user's lists. Undefined if the list stays the
 * same.
 */
export function followChange(
  event: Extract<HostEvent, { subevent: 'NativeModelUpdate' }>,
  list: FriendListKey,
  userVid: string,
  selfVid: Id,
): FollowChange | undefined {
  const { type, action, operType, localId } = event;
  if (type !== 'user' || action !== 'follow' || !selfVid || (operType !== FOLLOW && operType !== UNFOLLOW)) {
    return undefined;
  }
  const step = operType === FOLLOW ? 1 : -1;
  const vids = (localId ?? []).map(String);
  if (list === FriendListType.following && sameId(userVid, selfVid)) {
    return { step, vids };
  }
  return list === FriendListType.follower && vids.includes(userVid)
    ? { step, vids: [String(selfVid)] }
    : undefined;
}
