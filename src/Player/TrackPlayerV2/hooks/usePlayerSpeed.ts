import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { logFailure, useLatestRequest } from 'src/Core/utils/async';

const tag = '[usePlayerSpeed]:';

const withOneDecimal = (speed: number) => Math.round(speed * 10) / 10;

/**
 * Playback speed of the play list. For a new play list, the last one's speed stays until the new one is
 * known.
 */
export function usePlayerSpeed(playListId?: string, _rnAppId?: Id): [speed: number] {
  const [speed, setSpeed] = useState(1);
  const requests = useLatestRequest();

  useEffect(() => {
    const isLatest = requests.begin();
    if (!playListId) {
      return;
    }
    const read = BridgeManager.getPlayListSpeed({ playListId }).then((answer) => {
      console.log(tag, 'command speed is: ', answer?.speed);
      if (answer?.speed && isLatest()) {
        setSpeed(withOneDecimal(answer.speed));
      }
    });
    logFailure(read, tag);
  }, [playListId, requests]);

  useHostEvent('PlayListSpeedToRN', (event) => {
    if (!event.speed || event.playListId !== playListId) {
      return;
    }
    // A pending answer is older than this event, so it is ignored.
    requests.cancel();
    setSpeed(withOneDecimal(event.speed));
    console.log(tag, 'callback speed is: ', event.speed);
  });

  useEffect(() => console.log(tag, 'speed status changed: ', speed), [speed]);

  return [speed];
}
