import BridgeManager from 'src/Common/BridgeManager';
import SearchBar from 'src/Core/Components/SearchBar/SearchBar';
import { SchemeAction } from 'src/Core/Constant';

interface InlineSearchBarProps {
  /** Name of the screen, sent to the search screen. */
  from: string;
  width: number;
  darkMode: boolean;
  marginBottom?: number;
}

const HEIGHT = 48;
const MARGIN_TOP = 6;

/** Height in points, without the bottom margin. */
export const InlineSearchBarHeight = MARGIN_TOP + HEIGHT;

/** A search field that scrolls with the list. A tap opens the search screen. */
export default function InlineSearchBar({ from, width, darkMode, marginBottom = 0 }: InlineSearchBarProps) {
  return (
    <SearchBar
      asChildren
      width={width}
      height={HEIGHT}
      darkMode={darkMode}
      showBackButton={false}
      // With the default margin the field, 40 points high, would not fit into the bar.
      inputMarginBottom={8}
      style={{ marginTop: MARGIN_TOP, marginBottom }}
      textFieldAction={() => BridgeManager.navigateToURL(SchemeAction.search, { from })}
    />
  );
}
