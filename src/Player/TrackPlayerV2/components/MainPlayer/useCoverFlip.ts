import { useCallback, useMemo, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from 'src/Common/kit/device';

const FLIP_DELAY = 100;
const FLIP_TIME = 600;

/**
 * Rotation of a side in full turns: at 0 it faces the listener, at half a turn in either direction it is
 * hidden.
 */
const FACING = 0;
const HIDDEN = 0.5;

export interface CoverSide {
  rotation: Animated.Value;
  style: object;
}

function sideAt(position: number): CoverSide {
  const rotation = new Animated.Value(position);
  const rotateY = rotation.interpolate({ inputRange: [-HIDDEN, HIDDEN], outputRange: ['-180deg', '180deg'] });
  return { rotation, style: { transform: [{ perspective: 1200 }, { rotateY }] } };
}

export interface CoverFlip {
  cover: CoverSide;
  milestone: CoverSide;
  /** True while the milestone is shown or the cover is turning to it. */
  isFlipped: boolean;
}

/**
 * Animates the cover and the milestone on its back. `flip(true)` shows the milestone, `flip(false)` the
 * cover.
 */
export function useCoverFlip(): [coverFlip: CoverFlip, flip: (toMilestone: boolean) => void] {
  const [cover] = useState(() => sideAt(FACING));
  const [milestone] = useState(() => sideAt(HIDDEN));
  const [isFlipped, setFlipped] = useState(false);
  const flip = useCallback(
    (toMilestone: boolean) => {
      const rotate = ({ rotation }: CoverSide, toValue: number) =>
        Animated.timing(rotation, {
          toValue,
          delay: FLIP_DELAY,
          duration: FLIP_TIME,
          useNativeDriver: nativeDriver(),
        });
      setFlipped(toMilestone);
      Animated.parallel([
        rotate(cover, toMilestone ? -HIDDEN : FACING),
        rotate(milestone, toMilestone ? FACING : HIDDEN),
      ]).start();
    },
    [cover, milestone],
  );
  const coverFlip = useMemo(() => ({ cover, milestone, isFlipped }), [cover, milestone, isFlipped]);
  return [coverFlip, flip];
}
