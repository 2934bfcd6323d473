import { useCallback, useMemo, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from 'src/Common/kit/device';

const WAIT = 100;
const TURN = 600;

/** Rotation values: at 0 a side faces the listener, and after half a turn either way its back does. */
const FACING = 0;
const AWAY = 0.5;

export interface CoverSide {
  turned: Animated.Value;
  style: object;
}

function sideAt(position: number): CoverSide {
  const turned = new Animated.Value(position);
  const rotateY = turned.interpolate({ inputRange: [-AWAY, AWAY], outputRange: ['-180deg', '180deg'] });
  return { turned, style: { transform: [{ perspective: 1200 }, { rotateY }] } };
}

export interface CoverTurn {
  cover: CoverSide;
  milestone: CoverSide;
  /** The milestone faces the listener, or is about to. */
  isTurned: boolean;
}

/** The cover has a milestone on its back. `turn` shows the milestone or, with false, the cover again. */
export function useCoverTurn(): [coverTurn: CoverTurn, turn: (toMilestone: boolean) => void] {
  const [cover] = useState(() => sideAt(FACING));
  const [milestone] = useState(() => sideAt(AWAY));
  const [isTurned, setTurned] = useState(false);
  const turn = useCallback(
    (toMilestone: boolean) => {
      const go = ({ turned }: CoverSide, toValue: number) =>
        Animated.timing(turned, { toValue, delay: WAIT, duration: TURN, useNativeDriver: nativeDriver() });
      setTurned(toMilestone);
      Animated.parallel([
        go(cover, toMilestone ? -AWAY : FACING),
        go(milestone, toMilestone ? FACING : AWAY),
      ]).start();
    },
    [cover, milestone],
  );
  const coverTurn = useMemo(() => ({ cover, milestone, isTurned }), [cover, milestone, isTurned]);
  return [coverTurn, turn];
}
