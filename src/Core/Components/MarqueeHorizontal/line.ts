import type { Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { MarqueeDirection } from './course';

export interface MarqueeHandle {
  start: () => Promise<void>;
  /** The texts stay where they are. */
  stop: () => void;
  /** The texts go back to where they began. */
  reset: () => void;
}

/** What the line of either kind is drawn from. Sizes in points, times in ms. */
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

/** New texts are measured before they move. */
export const START_AFTER = 100;
