/*
 * Pairs an async function with a single loading state. `run` starts the fetcher and hands its
 * promise to the caller, while the hook itself keeps only the state, not the answer.
 */
import { useCallback, useState } from 'react';
import { ignoreUnhandled } from 'src/Common/hostCall';
import { useLatestRequest } from 'src/Core/utils/async';

export enum DataLoadingState {
  Loading = 'Loading',
  Finished = 'Finished',
  Failed = 'Failed',
}

/**
 * Wraps a request and returns the loading state of its latest call. Each call resolves with its own answer.
 */
export function useNetworkData<Arguments extends unknown[], Answer>(
  fetcher: (...args: Arguments) => Promise<Answer>,
): [run: (...args: Arguments) => Promise<Answer>, state: DataLoadingState] {
  const [state, setState] = useState(DataLoadingState.Loading);
  const requests = useLatestRequest();
  const run = useCallback(
    (...args: Arguments) => {
      // Taken before the fetcher starts, so that an earlier call that settles after a newer one
      // has begun leaves the state alone.
      const isLatest = requests.begin();
      const settle = (end: DataLoadingState) => isLatest() && setState(end);
      const request = async () => {
        try {
          const answer = await fetcher(...args);
          settle(DataLoadingState.Finished);
          return answer;
        } catch (error) {
          settle(DataLoadingState.Failed);
          // Rethrown because the state says only that the call failed; the reason reaches the
          // caller through the rejected promise.
          throw error;
        }
      };
      setState(DataLoadingState.Loading);
      return ignoreUnhandled(request());
    },
    [fetcher, requests],
  );
  return [run, state];
}
