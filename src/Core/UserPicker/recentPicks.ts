import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import userApi, { type RecentUsersKind } from 'src/Core/Network/userApi';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

const MAX_PICKS = 5;

/** Writes run one after another, because each adds to the list that the previous one has stored. */
let lastWrite: Promise<void> = Promise.resolve();

/** Adds the users to the front of the viewer's recent picks. If these cannot be read, nothing is written. */
export function rememberPicks(vid: Id, kind: RecentUsersKind, users: readonly User[]): void {
  lastWrite = lastWrite
    .then(async () => {
      const all = [...users, ...withoutNulls(await userApi.loadRecentUsers(vid, kind))];
      const picks = all.filter((user, at) => all.findIndex((other) => sameId(other.vid, user.vid)) === at);
      await userApi.saveRecentUsers(vid, kind, picks.slice(0, MAX_PICKS));
    })
    .catch((error) => console.log('saveRecentUsers error', error));
}
