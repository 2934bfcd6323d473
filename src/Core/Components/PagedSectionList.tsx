import { type Ref, useState } from 'react';
import { SectionList, type SectionListProps, View } from 'react-native';
import { NEAR_END } from 'src/Common/listEnd';
import { retryAtEnd } from './listEnd';

/** Grows from one to two points after its layout, so that the list grows while its last cell is mounted. */
function ListEnd() {
  const [height, setHeight] = useState(1);
  return <View style={{ height }} onLayout={() => setHeight(2)} />;
}

interface PagedSectionListProps<Item, Section> extends SectionListProps<Item, Section> {
  ref?: Ref<SectionList<Item, Section>>;
  /** Requests the next page. Must do nothing if there is none or one is already loading. */
  onEndReached: () => unknown;
  /** Use `PullToRefresh` instead: in a browser, a pull does not call this. */
  onRefresh?: never;
}

/**
 * A `SectionList` with further pages.
 *
 * A `SectionList` checks for its end when it scrolls or grows, but only if its last cell is mounted. That
 * cell is the footer of the last section, which may mount after scrolling has stopped. So the footer makes
 * the list grow.
 */
export default function PagedSectionList<Item, Section>(props: PagedSectionListProps<Item, Section>) {
  return (
    <SectionList
      onEndReachedThreshold={NEAR_END}
      {...props}
      onScrollEndDrag={retryAtEnd(props)}
      renderSectionFooter={({ section }) => (section === props.sections.at(-1) ? <ListEnd /> : null)}
    />
  );
}
