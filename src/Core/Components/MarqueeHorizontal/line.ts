import type { Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { MarqueeDirection } from './motion';

interface MarqueeHandle {
  start: () => Promise<void>;
  /** Stops the texts at their current position. */
  stop: () => void;
  /** Moves the texts back to their start. */
  reset: () => void;
}

/** Props of both types of line. Sizes are in points, times in ms. */
export interface LineProps {
  ref?: Ref<MarqueeHandle>;
  texts: readonly string[];
  width: number;
  textStyle?: StyleProp<TextStyle>;
  autoPlay: boolean;
  duration: number;
  speed: number;
  delay: number;
  iterations: number;
  separator: number;
  direction: MarqueeDirection;
  isEndToEnd: boolean;
  useNativeDriver: boolean;
}

/** Milliseconds before new texts start to move. This leaves time to measure them. */
export const START_DELAY = 100;
