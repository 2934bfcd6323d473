/*
 * Draws the search bar over the store list and blends its colours between two appearances as
 * `scrolled` moves from 0 to 1. The caller owns `scrolled` and changes it; this component just
 * derives colours from it.
 */
import { memo } from 'react';
import type { Animated } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { hairline } from 'src/Common/kit/device';
import SearchBar from 'src/Core/Components/SearchBar/SearchBar';
import { openSearchWithTip } from 'src/Store/common/hostMessages';
import {
  type SearchBarAppearance,
  useDiscoverSearchBarAppearance,
} from 'src/Store/DiscoverList/hooks/useDiscoverSearchBarAppearance';

interface HomeSearchBarProps {
  rnAppId: Id;
  darkMode: boolean;
  width: number;
  height: number;
  /** 0 at the top of the list, otherwise 1. */
  scrolled: Animated.Value;
}

/** The search bar above the store list when no other screen embeds the list. */
function HomeSearchBar({ scrolled, ...bar }: HomeSearchBarProps) {
  // The order matters: the first appearance belongs to `scrolled` 0 and the second to 1. Both
  // hooks run on each render, as the rules of hooks demand.
  const appearances = [
    useDiscoverSearchBarAppearance(bar.darkMode, false, true),
    useDiscoverSearchBarAppearance(bar.darkMode, true, true),
  ];
  // The result is an animated value, so a colour follows `scrolled` without a new render of this
  // component.
  const colour = (name: keyof SearchBarAppearance) =>
    scrolled.interpolate({
      inputRange: [0, 1],
      outputRange: appearances.map((appearance) => appearance[name]),
    });
  return (
    <SearchBar
      {...bar}
      useServerTips
      showBackButton={false}
      style={{
        borderBottomWidth: hairline(),
        borderBottomColor: colour('searchBarBorderBottomColor'),
        backgroundColor: colour('searchBarBackgroundColor'),
      }}
      textFieldStyle={{ backgroundColor: colour('searchBarTextFieldBackgroundColor') }}
      textFieldAction={openSearchWithTip}
    />
  );
}

export default memo(HomeSearchBar);
