import { useState } from 'react';
import { useHostEvent } from 'src/Common/useHostEvent';
import { logFailure } from 'src/Core/utils/async';

type Request<Answer> = () => Promise<Answer>;

/**
 * For requests whose answers hold users. One that was sent before the viewer followed or unfollowed somebody may answer
 * with the old state, which the host then stores. So it is sent again, until nothing has changed meanwhile.
 */
export function useFollowSafeRequests() {
  const [requests] = useState(() => {
    let follows = 0;

    /** Resolves with the last answer. When a repeat fails, that is the one before it. */
    async function requestFresh<Answer>(request: Request<Answer>): Promise<Answer> {
      const before = follows;
      const answer = await request();
      return follows === before ? answer : requestFresh(request).catch(() => answer);
    }

    /** Resolves with the first answer, for lists: only that one says who is new. The repeats are for the host's store. */
    async function requestOnce<Answer>(request: Request<Answer>): Promise<Answer> {
      const before = follows;
      const answer = await request();
      if (follows !== before) {
        logFailure(requestFresh(request), 'asking again after a follow failed');
      }
      return answer;
    }

    const countFollow = () => {
      follows += 1;
    };
    return { askNewest: requestFresh, askFirst: requestOnce, countFollow };
  });

  useHostEvent('NativeModelUpdate', ({ type, action }) => {
    if (type === 'user' && action === 'follow') {
      requests.countFollow();
    }
  });
  return requests;
}
