import { View } from 'react-native';

/**
 * The `renderSectionFooter` of every `SectionList` that has an `onEndReached`.
 *
 * A list looks for its end when it scrolls or grows, and only once its last cell is mounted. That cell is the last
 * section's footer, and it may mount late, after the scrolling has stopped. If it were empty the list would not grow,
 * and the next page would never be asked for. So it is one point high.
 */
export const lastSectionFooter =
  (sections: readonly object[]) =>
  ({ section }: { section: object }) =>
    section === sections.at(-1) ? <View style={{ height: 1 }} /> : null;
