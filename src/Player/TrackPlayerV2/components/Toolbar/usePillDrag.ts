import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { PlayStatus } from 'src/Common/Interface/iPlayer';
import { useLatestRef } from 'src/Common/useLatestRef';
import { draggedTime, dropTime, type Line, type PillDrag } from './progress';

export interface PillDragOptions {
  line: Line;
  /** Seconds. */
  elapse: number;
  /** The host has not reached the position of the last seek yet. */
  seeking: boolean;
  trackId?: string;
  isCurrentTrack: boolean;
  playStatus: PlayStatus;
  /** Whether the track can be played. Only then does the pill wait where it was dropped. */
  canPlay: boolean;
  onDragging(isDragging: boolean): void;
  /** Both in seconds. */
  onDrop(time: number, from: number): void;
}

/** The pill follows the finger, and stays where it was dropped until the host has come there. */
export function usePillDrag(options: PillDragOptions) {
  const { line, elapse, seeking, trackId, isCurrentTrack, playStatus, canPlay, onDragging, onDrop } = options;
  const [drag, setDrag] = useState<PillDrag>();
  const [isDragging, setDragging] = useState(false);
  const finger = useRef<PillDrag>(undefined);
  const time = drag ? draggedTime(drag, line) : elapse;

  const reportDragging = (next: boolean) => {
    onDragging(next);
    setDragging(next);
  };
  const release = () => {
    if (!finger.current) {
      setDrag(undefined);
    }
  };
  // Before the next picture, or the pill would be seen to go back and come again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the moment counts, not the function
  useLayoutEffect(() => {
    if (!seeking) {
      release();
    }
  }, [seeking, trackId]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useLayoutEffect(() => {
    if (isCurrentTrack && playStatus === PlayStatus.PlayStatus_Playing) {
      release();
    }
  }, [isCurrentTrack, playStatus]);

  // The toolbar may unmount during a drag, when the track turns out to be deleted.
  const latest = useLatestRef(onDragging);
  useEffect(
    () => () => {
      if (finger.current) {
        latest.current(false);
      }
    },
    [],
  );

  return {
    time,
    isDragging,
    handleTouchStart() {
      finger.current = { from: time, dx: 0 };
      setDrag(finger.current);
      reportDragging(true);
    },
    handleTouchMove(dx: number) {
      if (finger.current) {
        finger.current = { ...finger.current, dx };
        setDrag(finger.current);
      }
    },
    handleTouchEnd(dx: number) {
      if (!finger.current) {
        return;
      }
      const dropped = { ...finger.current, dx };
      finger.current = undefined;
      const isKnown = line.duration > 0;
      setDrag(isKnown && canPlay ? dropped : undefined);
      if (isKnown) {
        onDrop(dropTime(dropped, line), dropped.from);
      }
      reportDragging(false);
    },
    handleTouchTerminate() {
      finger.current = undefined;
      setDrag(undefined);
      reportDragging(false);
    },
  };
}
