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
  /** Asks the host again how far the track has been heard. */
  refresh(): void;
}

interface Props {
  item: FlowItem;
  /** The player holds the card's track. */
  isPlaying: boolean;
  ref: Ref<ProgressLineHandle>;
}

type Heard = { trackId: string; history?: ListenHistory };

export default function ProgressLine({ item, isPlaying, ref }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const trackId = item.albumInfoExtra?.rawTrackId ?? '';
  const [heard, setHeard] = useState<Heard>({ trackId });
  const latest = useRef(heard);
  const requests = useLatestRequest();

  const refresh = useCallback(async () => {
    const isLatest = requests.begin();
    try {
      const history = (await BridgeManager.getTracksListenHistory([trackId]))?.[trackId];
      const before = latest.current;
      // Scrolling asks again and again; the same answer must not render anything.
      const isSame =
        before.history?.progress === history?.progress && before.history?.isFinish === history?.isFinish;
      if (isLatest() && !(isSame && before.trackId === trackId)) {
        latest.current = { trackId, history };
        setHeard(latest.current);
      }
    } catch (error) {
      console.log('[ListenList] listen history failed', error);
    }
  }, [trackId, requests]);

  useEffect(() => {
    refresh();
  }, [refresh]);
  useImperativeHandle(ref, () => ({ refresh }), [refresh]);

  const [words, figures] = progressLine(
    item,
    heard.trackId === trackId ? heard.history : undefined,
    isPlaying,
  );
  return (
    <LKText numberOfLines={1} style={styles.line}>
      {words}
      <LKText style={styles.figures}>{figures}</LKText>
    </LKText>
  );
}

const sheet = EStyleSheet.create({
  line: { fontFamily: 'PingFang SC', fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  figures: { fontFamily: 'DIN' },
});
