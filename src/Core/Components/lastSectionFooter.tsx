import { useState } from 'react';
import { View } from 'react-native';

/** One point high, and two as soon as it has been laid out: so the list grows while its last cell is mounted. */
function ListEnd() {
  const [height, setHeight] = useState(1);
  return <View style={{ height }} onLayout={() => setHeight(2)} />;
}

/**
 * The `renderSectionFooter` of every `SectionList` that has an `onEndReached`.
 *
 * A list looks for its end when it scrolls or grows, and only once its last cell is mounted. That cell is the last
 * section's footer, and it may mount late, after the scrolling has stopped. Unless the list grew then, the next page would
 * never be asked for.
 */
export const lastSectionFooter =
  (sections: readonly object[]) =>
  ({ section }: { section: object }) =>
    section === sections.at(-1) ? <ListEnd /> : null;
