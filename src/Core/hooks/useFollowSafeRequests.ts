import { useState } from 'react';
import { useHostEvent } from 'src/Common/useHostEvent';
import { logFailure } from 'src/Core/utils/async';

type Request<Answer> = () => Promise<Answer>;

/**
 * For requests whose answers contain users. If the viewer follows or unfollows somebody while a request is
 * running, its answer may hold the old state, which the host then stores. The request is therefore repeated
 * until no follow has happened while it ran.
 */
export function useFollowSafeRequests() {
  const [requests] = useState(() => {
    let follows = 0;

    /** Resolves with the last answer. If a repeat fails, resolves with the answer before it. */
    async function requestNewest<Answer>(request: Request<Answer>): Promise<Answer> {
      const before = follows;
      const answer = await request();
      return follows === before ? answer : requestNewest(request).catch(() => answer);
    }

    /**
     * Resolves with the first answer; the repeats only update the host's store. For lists, because only the
     * first answer tells which users are new.
     */
    async function requestFirst<Answer>(request: Request<Answer>): Promise<Answer> {
      const before = follows;
      const answer = await request();
      if (follows !== before) {
        logFailure(requestNewest(request), 'asking again after a follow failed');
      }
      return answer;
    }

    const countFollow = () => {
      follows += 1;
    };
    return { requestNewest, requestFirst, countFollow };
  });

  useHostEvent('NativeModelUpdate', ({ type, action }) => {
    if (type === 'user' && action === 'follow') {
      requests.countFollow();
    }
  });
  return requests;
}
