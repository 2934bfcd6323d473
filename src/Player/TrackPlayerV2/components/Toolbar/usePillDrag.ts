import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { PlayStatus } from 'src/Common/Interface/iPlayer';
import { useLatestRef } from 'src/Common/useLatestRef';
import { draggedTime, dropTime, type Line, type PillDrag } from './progress';

export interface PillDragOptions {
  line: Line;
  /** Seconds. */
  elapse: number;
  /** True from a seek until the host has reached the new position. */
  seeking: boolean;
  trackId?: string;
  isCurrentTrack: boolean;
  playStatus: PlayStatus;
  /** Whether the track can be played. If not, a dropped pill returns at once. */
  canPlay: boolean;
  onDragging(isDragging: boolean): void;
  /** Both in seconds. */
  onDrop(time: number, from: number): void;
}

/**
 * Time at which the pill is shown. It follows the finger, and then stays at the new time until the host has
 * reached it.
 */
export function usePillDrag(options: PillDragOptions) {
  const { line, elapse, seeking, trackId, isCurrentTrack, playStatus, canPlay, onDragging, onDrop } = options;
  const [drag, setDrag] = useState<PillDrag>();
  const [isDragging, setDragging] = useState(false);
  const activeDrag = useRef<PillDrag>(undefined);
  const time = drag ? draggedTime(drag, line) : elapse;

  const reportDragging = (next: boolean) => {
    onDragging(next);
    setDragging(next);
  };
  const release = () => {
    if (!activeDrag.current) {
      setDrag(undefined);
    }
  };
  // In a layout effect, because the pill would otherwise jump back and forth for one frame.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `release` changes on every render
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

  const cancel = () => {
    activeDrag.current = undefined;
    setDrag(undefined);
    reportDragging(false);
  };
  // The next track can begin during a drag, and must not start at the time that was meant for this one. The
  // toolbar can also unmount, for example when the track has been deleted.
  const latestCancel = useLatestRef(cancel);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a drag belongs to one track
  useEffect(
    () => () => {
      if (activeDrag.current) {
        latestCancel.current();
      }
    },
    [trackId],
  );

  return {
    time,
    isDragging,
    handleTouchStart() {
      activeDrag.current = { from: time, dx: 0 };
      setDrag(activeDrag.current);
      reportDragging(true);
    },
    handleTouchMove(dx: number) {
      if (activeDrag.current) {
        activeDrag.current = { ...activeDrag.current, dx };
        setDrag(activeDrag.current);
      }
    },
    handleTouchEnd(dx: number) {
      if (!activeDrag.current) {
        return;
      }
      const dropped = { ...activeDrag.current, dx };
      activeDrag.current = undefined;
      const isKnown = line.duration > 0;
      setDrag(isKnown && canPlay ? dropped : undefined);
      if (isKnown) {
        onDrop(dropTime(dropped, line), dropped.from);
      }
      reportDragging(false);
    },
    handleTouchTerminate: cancel,
  };
}
