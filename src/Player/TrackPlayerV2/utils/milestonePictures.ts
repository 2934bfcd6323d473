/*
 * Picks the bundled picture for a milestone. The type selects a table, and the value reached is
 * looked up in it by exact match, so a value between two marks has no entry. What happens then
 * depends on the type: track counts have a general picture, hours and percentages give an empty
 * text.
 */
import type { ImageSourcePropType } from 'react-native';
import { type Milestone, MilestoneType } from './milestones';

/**
 * `Partial` makes a lookup possibly undefined, so the compiler accepts the fallbacks after `??` as
 * meaningful.
 */
type Pictures = Partial<Record<number, ImageSourcePropType>>;

/**
 * The bundler resolves `require` only for literal paths, so they can't be built from the number. A
 * new mark needs both an asset and an entry here.
 */
const counts: Pictures = {
  50: require('assets/img_collection_50.png'),
  100: require('assets/img_collection_100.png'),
  200: require('assets/img_collection_200.png'),
  300: require('assets/img_collection_300.png'),
  400: require('assets/img_collection_400.png'),
  500: require('assets/img_collection_500.png'),
  600: require('assets/img_collection_600.png'),
  700: require('assets/img_collection_700.png'),
  800: require('assets/img_collection_800.png'),
  900: require('assets/img_collection_900.png'),
  1000: require('assets/img_collection_1000.png'),
};

const hours: Pictures = {
  10: require('assets/img_hour_10.png'),
  50: require('assets/img_hour_50.png'),
  100: require('assets/img_hour_100.png'),
  200: require('assets/img_hour_200.png'),
  300: require('assets/img_hour_300.png'),
  400: require('assets/img_hour_400.png'),
  500: require('assets/img_hour_500.png'),
  600: require('assets/img_hour_600.png'),
  700: require('assets/img_hour_700.png'),
  800: require('assets/img_hour_800.png'),
  900: require('assets/img_hour_900.png'),
  1000: require('assets/img_hour_1000.png'),
};

const percents: Pictures = {
  50: require('assets/img_percentage_50.png'),
  80: require('assets/img_percentage_80.png'),
  100: require('assets/img_percentage_100.png'),
};

/** The pictures have one colour, so that the card can tint them. Returns an empty text if there is none. */
export function getMilestoneImage({
  type,
  trackCount = 0,
  duration = 0,
  progress = 0,
}: Milestone): ImageSourcePropType | '' {
  switch (type) {
    case MilestoneType.TrackCount:
      // A count of 150, or a missing one that defaults to 0, gets the "finish" picture.
      return counts[trackCount] ?? require('assets/img_collection_finish.png');
    case MilestoneType.Duration:
      // No rounding down to a lower mark: 60 hours gives an empty text, not the picture for 50.
      return hours[duration] ?? '';
    case MilestoneType.Progress:
      return percents[progress] ?? '';
    case MilestoneType.Reflow:
      return require('assets/img_member.png');
    default:
      return '';
  }
}
