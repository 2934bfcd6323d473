/*
 * Sets up the shared search bar as the header of the discover tab, without a back button and with
 * an action that opens the search. Height and colours are decided by the caller, while the app id,
 * dark mode and width come from the native props.
 */
import type { ReactNode } from 'react';
import { hairline } from 'src/Common/kit/device';
import SearchBar from 'src/Core/Components/SearchBar/SearchBar';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { openSearchWithTip } from 'src/Store/common/hostMessages';
import type { SearchBarAppearance } from '../hooks/useDiscoverSearchBarAppearance';

interface DiscoverSearchBarProps {
  /** Height of the whole header in points, including the status bar and the tabs. */
  searchBarHeight: number;
  searchStyle: SearchBarAppearance;
  /** Rendered below the search field. */
  children?: ReactNode;
}

export default function DiscoverSearchBar({
  children,
  searchBarHeight,
  searchStyle,
}: DiscoverSearchBarProps) {
  const { rnAppId, darkMode, width } = useNativeProps();
  // The border keeps its width at all times and only its colour changes, so the header's layout
  // does not shift when the page starts to scroll.
  return (
    <SearchBar
      rnAppId={rnAppId}
      darkMode={darkMode}
      width={width}
      height={searchBarHeight}
      useServerTips
      showBackButton={false}
      inputMarginBottom={11}
      style={{
        borderBottomWidth: hairline(),
        borderBottomColor: searchStyle.searchBarBorderBottomColor,
        backgroundColor: searchStyle.searchBarBackgroundColor,
      }}
      textFieldStyle={{ backgroundColor: searchStyle.searchBarTextFieldBackgroundColor }}
      textFieldAction={openSearchWithTip}
    >
      {children}
    </SearchBar>
  );
}
