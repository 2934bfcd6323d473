import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import userApi, { type RecentUsersKind } from 'src/Core/Network/userApi';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

const MOST = 5;

/** Each write reads what the one before has stored, or quick picks would overwrite one another. */
let lastWrite: Promise<void> = Promise.resolve();

/** Puts the users first among the viewer's recent picks. After a failed read nothing is written. */
export function rememberPicks(vid: Id, kind: RecentUsersKind, users: readonly User[]): void {
  lastWrite = lastWrite
    .then(async () => {
      const all = [...users, ...withoutNulls(await userApi.loadRecentUsers(vid, kind))];
      const picks = all.filter((user, at) => all.findIndex((other) => sameId(other.vid, user.vid)) === at);
      await userApi.saveRecentUsers(vid, kind, picks.slice(0, MOST));
    })
    .catch((error) => console.log('saveRecentUsers error', error));
}
