import BridgeManager from 'src/Common/BridgeManager';
import SearchBar from 'src/Core/Components/SearchBar/SearchBar';
import { SchemeAction } from 'src/Core/Constant';

interface InlineSearchBarProps {
  /** Tells the search screen where it was opened. */
  from: string;
  width: number;
  darkMode: boolean;
  marginBottom?: number;
}

const HEIGHT = 48;
const MARGIN_TOP = 6;

/** Its height in points, without the bottom margin. */
export const InlineSearchBarHeight = MARGIN_TOP + HEIGHT;

/** A search field that scrolls with its list and opens the search screen. */
export default function InlineSearchBar({ from, width, darkMode, marginBottom = 0 }: InlineSearchBarProps) {
  return (
    <SearchBar
      asChildren
      width={width}
      height={HEIGHT}
      darkMode={darkMode}
      showBackButton={false}
      // The field is 40 high; its default margin would push it out of the bar.
      inputMarginBottom={8}
      style={{ marginTop: MARGIN_TOP, marginBottom }}
      textFieldAction={() => BridgeManager.navigateToURL(SchemeAction.search, { from })}
    />
  );
}
