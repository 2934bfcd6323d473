import { useEffect, useState } from 'react';
import LKStorage from 'src/Common/LKStorage';
import { logFailure } from 'src/Core/utils/async';
import { trackPlayerRecommendRedPoint } from '../../hooks/useRelatedRecommendTemplate';

/**
 * Whether to show the red point. It disappears for good once the listener has seen the recommend page of any
 * album.
 */
export function useRedPoint(isRecommendShown: boolean): boolean {
  const [wasSeen, setWasSeen] = useState(true);
  const [isSeen, setIsSeen] = useState(false);

  useEffect(() => {
    const read = LKStorage.getObject<boolean>(trackPlayerRecommendRedPoint);
    logFailure(
      read.then((seen) => setWasSeen(Boolean(seen))),
      '[TrackPlayer] read red point failed',
    );
  }, []);

  useEffect(() => {
    if (isRecommendShown) {
      setIsSeen(true);
      logFailure(
        LKStorage.setObject(trackPlayerRecommendRedPoint, true),
        '[TrackPlayer] keep red point failed',
      );
    }
  }, [isRecommendShown]);

  return !wasSeen && !isSeen;
}
