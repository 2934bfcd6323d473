import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { PlayStatus } from 'src/Common/Interface/iPlayer';
import { useLatestRef } from 'src/Common/useLatestRef';
import { dropTime, type Held, heldTime, type Line } from './progress';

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
  const [held, setHeld] = useState<Held>();
  const [isDragging, setDragging] = useState(false);
  const finger = useRef<Held>(undefined);
  const time = held ? heldTime(held, line) : elapse;

  const tell = (next: boolean) => {
    onDragging(next);
    setDragging(next);
  };
  const letGo = () => {
    if (!finger.current) {
      setHeld(undefined);
    }
  };
  // Before the next picture, or the pill would be seen to go back and come again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the moment counts, not the function
  useLayoutEffect(() => {
    if (!seeking) {
      letGo();
    }
  }, [seeking, trackId]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useLayoutEffect(() => {
    if (isCurrentTrack && playStatus === PlayStatus.PlayStatus_Playing) {
      letGo();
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
      setHeld(finger.current);
      tell(true);
    },
    handleTouchMove(dx: number) {
      if (finger.current) {
        finger.current = { ...finger.current, dx };
        setHeld(finger.current);
      }
    },
    handleTouchEnd(dx: number) {
      if (!finger.current) {
        return;
      }
      const dropped = { ...finger.current, dx };
      finger.current = undefined;
      const isKnown = line.duration > 0;
      setHeld(isKnown && canPlay ? dropped : undefined);
      if (isKnown) {
        onDrop(dropTime(dropped, line), dropped.from);
      }
      tell(false);
    },
    handleTouchTerminate() {
      finger.current = undefined;
      setHeld(undefined);
      tell(false);
    },
  };
}
