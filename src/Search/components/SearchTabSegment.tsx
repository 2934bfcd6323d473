import { useMemo } from 'react';
import { type Animated, StyleSheet } from 'react-native';
import SimpleTabControl from 'src/Common/components/BaseUIKit/SimpleTabControl';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { SearchScopeTab } from '../domain/records';

interface Props {
  tabs: SearchScopeTab[];
  width: number;
  tabIndex: number;
  scrollPage: Animated.Value;
  handleTabClick: (index: number) => void;
}

/** The tab bar of the results, below the search field. */
export default function SearchTabSegment({ tabs, width, tabIndex, scrollPage, handleTabClick }: Props) {
  const names = useMemo(() => tabs.map(({ name }) => name ?? ''), [tabs]);
  return (
    <SimpleTabControl
      style={[styles.strip, { marginHorizontal: calcPaddingHorizontal20(width) }]}
      tabs={names}
      selectedIndex={tabIndex}
      scrollTabValue={scrollPage}
      onChange={handleTabClick}
    />
  );
}

const styles = StyleSheet.create({ strip: { height: 34, marginTop: 16, marginBottom: 8 } });
