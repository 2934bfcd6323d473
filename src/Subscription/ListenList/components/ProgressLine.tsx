/*
 * Shows how far the viewer has listened to a card's track, or what `progressLine` gives instead.
 * `refresh` asks the host for the history and runs on mount, for a new track and whenever the
 * parent calls it through the ref. Each stored answer carries its track id, so the history of one
 * track is not shown for another.
 */
import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { ListenHistory } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useLatestRequest } from 'src/Core/utils/async';
import type { FlowItem } from '../api';
import { progressLine } from '../domain/progressLine';

export interface ProgressLineHandle {
  /** Reads the track's progress from the host again. */
  refresh(): void;
}

interface Props {
  item: FlowItem;
  /** Whether the card's track is in the player. */
  isPlaying: boolean;
  ref: Ref<ProgressLineHandle>;
}

/**
 * `history` is undefined before the first answer and when the host has none for the track.
 */
type TrackHistory = { trackId: string; history?: ListenHistory };

export default function ProgressLine({ item, isPlaying, ref }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const trackId = item.albumInfoExtra?.rawTrackId ?? '';
  const [shown, setShown] = useState<TrackHistory>({ trackId });
  // The last stored answer, readable without making `refresh` depend on the state. With that
  // dependency each new answer would create a new `refresh`, and the effect would ask the host
  // again.
  const latest = useRef(shown);
  const requests = useLatestRequest();

  const refresh = useCallback(async () => {
    const isLatest = requests.begin();
    try {
      const history = (await BridgeManager.getTracksListenHistory([trackId]))?.[trackId];
      const previous = latest.current;
      // `refresh` is often called during a scroll. The same answer must not cause a render.
      const isSame =
        previous.history?.progress === history?.progress && previous.history?.isFinish === history?.isFinish;
      // An unchanged answer is still stored when the track is new, because the render below
      // accepts a history only under the current track id.
      if (isLatest() && !(isSame && previous.trackId === trackId)) {
        latest.current = { trackId, history };
        setShown(latest.current);
      }
    } catch (error) {
      // A failed read keeps the last answer on screen.
      console.log('[ListenList] listen history failed', error);
    }
  }, [trackId, requests]);

  useEffect(() => {
    refresh();
  }, [refresh]);
  useImperativeHandle(ref, () => ({ refresh }), [refresh]);

  // Until the answer for a new track arrives, the line is built from the item alone.
  const [text, numbers] = progressLine(
    item,
    shown.trackId === trackId ? shown.history : undefined,
    isPlaying,
  );
  return (
    <LKText numberOfLines={1} style={styles.line}>
      {text}
      <LKText style={styles.numbers}>{numbers}</LKText>
    </LKText>
  );
}

const sheet = EStyleSheet.create({
  line: { fontFamily: 'PingFang SC', fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  numbers: { fontFamily: 'DIN' },
});
