import { type Ref, useState } from 'react';
import { SectionList, type SectionListProps, View } from 'react-native';
import { NEAR_END, retryAtEnd } from './listEnd';

/** One point high, and two as soon as it has been laid out: so the list grows while its last cell is mounted. */
function ListEnd() {
  const [height, setHeight] = useState(1);
  return <View style={{ height }} onLayout={() => setHeight(2)} />;
}

interface PagedSectionListProps<Item, Section> extends SectionListProps<Item, Section> {
  ref?: Ref<SectionList<Item, Section>>;
  /** Requests the next page, if there is one and none is under way. */
  onEndReached: () => unknown;
}

/**
 * A `SectionList` with further pages.
 *
 * A `SectionList` looks for its end when it scrolls or grows, and only once its last cell is mounted. That cell is the last
 * section's footer, and it may mount late, after the scrolling has stopped. So that footer makes the list grow.
 */
export default function PagedSectionList<Item, Section>(props: PagedSectionListProps<Item, Section>) {
  return (
    <SectionList
      onEndReachedThreshold={NEAR_END}
      {...props}
      onScrollEndDrag={retryAtEnd(props.onEndReached, props.onScrollEndDrag)}
      renderSectionFooter={({ section }) => (section === props.sections.at(-1) ? <ListEnd /> : null)}
    />
  );
}
