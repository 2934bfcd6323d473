/*
 * Shows what surrounds a search: the history of keywords, the empty result, the loading view and
 * the footer of a list. Only the history has state; the other views are static and take no theme
 * flag.
 */
import { useState } from 'react';
import { View } from 'react-native';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import SearchEmptyView from 'src/Core/Components/SearchEmptyView';
import SearchHorizontalHistoryKeywords from 'src/Core/Components/SearchHorizontalHistoryKeywords';
import SearchLoadingView from 'src/Core/Components/SearchLoadingView';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';

const searched = ['睡前听点慢的', '雾港来信', '从前有座山山里有座庙庙里住着一个小和尚', '鲁迅', '下雨天'];

function History({ darkMode }: { darkMode: boolean }) {
  const { width } = useDimensionInfo();
  // A click moves the keyword to the front, and the filter drops its old place so that it does not
  // appear twice. From a, b, c a click on c gives c, a, b. Clearing leaves an empty array.
  const [keywords, setKeywords] = useState(searched);
  return (
    <SearchHorizontalHistoryKeywords
      darkMode={darkMode}
      contentWidth={width}
      historyKeywords={keywords}
      onClickHistoryKeyword={(keyword) =>
        setKeywords([keyword, ...keywords.filter((one) => one !== keyword)])
      }
      onClearHistoryKeyword={() => setKeywords([])}
    />
  );
}

/** The text is placed at a third of the screen's height. */
function NothingFound() {
  // The box ends 60 below that third, which leaves room for the text: a height of 900 gives 360.
  const { height } = useDimensionInfo();
  return (
    <View style={{ height: height / 3 + 60 }}>
      <SearchEmptyView />
    </View>
  );
}

export const samples = [
  { title: 'Search history', render: (darkMode: boolean) => <History darkMode={darkMode} /> },
  { title: 'Nothing found', render: () => <NothingFound /> },
  {
    title: 'Searching',
    render: () => (
      <View style={{ height: 360 }}>
        <SearchLoadingView />
      </View>
    ),
  },
  { title: 'Loading the next page', render: () => <LoadMoreFooterView /> },
];
