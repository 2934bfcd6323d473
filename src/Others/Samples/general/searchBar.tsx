/*
 * Shows the search bar as a button, with a text field, and over a scrolling list. Field wraps the
 * bar for most samples and prints the word it reports, so that a tap or a submit has a visible
 * result without a real search. OverStore is Field with other colours, while OverList drives its
 * bar through a ref.
 */
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import SearchBar, {
  SearchBarExtraHeight,
  type SearchBarHandle,
  type SearchBarProps,
  SearchRightButton,
} from 'src/Core/Components/SearchBar/SearchBar';
import * as Colours from 'src/Core/Components/SearchBar/SearchBarColors';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';

/**
 * Height of a bar before SearchBarExtraHeight is added to it.
 */
const BARS = 44;
const rows = Array.from({ length: 12 }, (_, index) => `第 ${index + 1} 夜`);

/**
 * Field needs darkMode itself, for the colour of the caption, besides passing it on to SearchBar.
 * Width and height may be left out, since Field has values for both.
 */
interface FieldProps extends SearchBarProps {
  darkMode: boolean;
}

/** Shows below the bar what the screen would search for. */
function Field(props: FieldProps) {
  const { width } = useDimensionInfo();
  const rnAppId = useRNAppId();
  // Written by textFieldAction and by onSubmitEditing. Submitting an empty field falls back to the
  // word of searchTips, and then to an empty string, for which the caption shows nothing. The
  // props are spread last on SearchBar, so a sample that passes either handler replaces the one
  // that writes here.
  const [keyword, setKeyword] = useState('');
  const { darkMode, searchTips } = props;
  return (
    <View>
      <SearchBar
        asChildren
        rnAppId={rnAppId}
        width={width}
        height={BARS + SearchBarExtraHeight}
        textFieldAction={({ word }) => setKeyword(word)}
        onSubmitEditing={({ nativeEvent }) => setKeyword(nativeEvent.text || searchTips?.word || '')}
        {...props}
      />
      <LKText
        style={{
          marginHorizontal: calcPaddingHorizontal(width),
          fontSize: 12,
          lineHeight: 16,
          color: themeColors(darkMode ? 'dark' : 'white', Colour.subtitle),
        }}
      >
        {keyword && `去找“${keyword}”`}
      </LKText>
    </View>
  );
}

/** A list that scrolls under the search bar. */
function OverList({ darkMode }: { darkMode: boolean }) {
  const { width } = useDimensionInfo();
  // Used in two ways: each scroll event reports the list's offset to the bar, and the cancel
  // button takes the focus from the text field.
  const bar = useRef<SearchBarHandle>(null);
  const theme = darkMode ? 'dark' : 'white';
  // Serves as the bar's height and as the list's top padding, so that the first row starts just
  // below the bar. The bar comes after the list in the tree and is therefore drawn over the rows
  // that scroll up.
  const height = BARS + SearchBarExtraHeight;
  return (
    <View style={{ height: 220, overflow: 'hidden', backgroundColor: themeColors(theme, Colour.bar) }}>
      <ScrollView
        nestedScrollEnabled
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          bar.current?.updateEffectVisibleWithOffset(nativeEvent.contentOffset.y)
        }
        contentContainerStyle={{ paddingTop: height, paddingHorizontal: calcPaddingHorizontal(width) }}
      >
        {rows.map((row) => (
          <LKText key={row} style={{ fontSize: 16, lineHeight: 48, color: themeColors(theme, Colour.title) }}>
            {row}
          </LKText>
        ))}
      </ScrollView>
      <SearchBar
        cRef={bar}
        searchType={1}
        width={width}
        height={height}
        darkMode={darkMode}
        placeholder="搜索朋友"
        rightButtonComponent={<SearchRightButton text="取消" action={() => bar.current?.blurTextField()} />}
      />
    </View>
  );
}

/** The search bar in the colours of the store page. */
function OverStore({ darkMode }: { darkMode: boolean }) {
  // The bar and its text field have a pair of colours each, and both must be picked by the same
  // flag.
  const background = darkMode
    ? Colours.WaterfallSearchBarBackgroundColorDark
    : Colours.WaterfallSearchBarBackgroundColorWhite;
  const field = darkMode
    ? Colours.WaterfallSearchBarTextFieldBackgroundColorDark
    : Colours.WaterfallSearchBarTextFieldBackgroundColorWhite;
  return (
    <Field
      darkMode={darkMode}
      useServerTips
      style={{ backgroundColor: background }}
      textFieldStyle={{ backgroundColor: field }}
    />
  );
}

export const samples = [
  {
    title: 'Search bar as a button, with suggestions from the server',
    render: (darkMode: boolean) => <OverStore darkMode={darkMode} />,
  },
  {
    title: 'Search bar as a button, in a list',
    // This height replaces the one Field computes, because the props are spread after it.
    render: (darkMode: boolean) => <Field darkMode={darkMode} height={48} />,
  },
  {
    title: 'Search bar with a text field, and a suggestion for an empty search',
    // Submitting without typing sets the keyword to the suggestion, so the caption becomes 去找“鲁迅”.
    render: (darkMode: boolean) => (
      <Field
        darkMode={darkMode}
        searchType={1}
        showBackButton
        ignoreMarkedTextChange
        searchTips={{ word: '鲁迅' }}
      />
    ),
  },
  {
    title: 'Search bar over a list',
    render: (darkMode: boolean) => <OverList darkMode={darkMode} />,
  },
];
