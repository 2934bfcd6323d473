import { memo, useMemo } from 'react';
import { DeviceEventEmitter, Platform } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedSectionList from 'src/Core/Components/PagedSectionList';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { dismissKeyboardOnDrag } from 'src/Core/utils/keyboard';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { FooterContentHeight, Scope, SearchResultListContentSizeChanged } from '../constants';
import type { SearchResultRecord, SearchScopeState } from '../domain/records';
import type { ResultHandlers, RowContext } from '../domain/rowContext';
import { createResultDataList, hasBottomBorder, type SearchResultSection } from '../domain/searchModel';
import SearchResultRow from './SearchResultRow';
import { NothingFound, SearchFailed, TabLoading } from './SearchStates';

interface Props {
  tab: SearchScopeState;
  tabScope: number;
  /** Top of the results, below the search bar, in points from the top of the screen. */
  insetTop: number;
  searchBarHeight: number;
  handlers: ResultHandlers;
  loadMore: (tabScope: number) => void;
  onScroll: (tabScope: number, offset: number) => void;
  showReportModal: (type: 'EmptyView') => void;
}

function useRowContext({ tab: { keyword, segWords }, tabScope, insetTop, handlers }: Props): RowContext {
  const { vid, appVersion, darkMode, width, height, insetBottom } = useNativeProps();
  return useMemo(
    () => ({
      ...handlers,
      keyword,
      segWords,
      tabScope,
      darkMode,
      contentWidth: width,
      identity: { vid, appVersion },
      logConfig: {
        width,
        height,
        insetTop: Platform.OS === 'android' ? 0 : insetTop,
        insetBottom: insetBottom + FooterContentHeight,
        intersectPercent: 0.8,
      },
    }),
    [handlers, keyword, segWords, tabScope, darkMode, vid, appVersion, width, height, insetTop, insetBottom],
  );
}

type Section = Pick<SearchResultSection, 'data' | 'marginTop'> & { key: string; title: string };

/** The results of one tab. */
function SearchResultList(props: Props) {
  const { tab, tabScope, insetTop } = props;
  const { keyword, searchResult, isLoadingMore } = tab;
  const styles = useEStyleSheetFix(sheet);
  const { rnAppId, width, insetBottom } = useNativeProps();
  const list = useRowContext(props);
  const results = withoutNulls(searchResult?.results);
  const related = withoutNulls(searchResult?.relatedResults);
  const matches = withoutNulls(tab.searchSubscribeResult);
  const sections = useMemo(() => {
    const titles: Record<string, string> = {
      album: matches.length > 0 ? `更多“${keyword}”相关结果` : '',
      related: '推荐更多相似专辑',
    };
    return createResultDataList(results, matches, related, keyword, tabScope === Scope.all).map(
      (section): Section => ({
        ...section,
        key: section.type,
        title: titles[section.type] ?? section.getTitle(),
      }),
    );
  }, [results, matches, related, keyword, tabScope]);

  if (tab.searchStatus !== 'idle') {
    return tab.searchStatus === 'fail' ? (
      <SearchFailed insetTop={insetTop} />
    ) : (
      <TabLoading insetTop={insetTop} searchBarHeight={props.searchBarHeight} />
    );
  }
  if (sections.length === 0) {
    return <NothingFound insetTop={insetTop} onPress={() => props.showReportModal('EmptyView')} />;
  }

  const marginHorizontal = calcPaddingHorizontal20(width);
  const renderLine = (text: string, style: object) => (
    <LKText numberOfLines={1} ellipsizeMode="middle" style={[style, { marginHorizontal }]}>
      {text}
    </LKText>
  );
  const hasMore = searchResult?.hasMore === true;
  return (
    <PagedSectionList<SearchResultRecord, Section>
      {...dismissKeyboardOnDrag()}
      testID="ViewID_SearchResultList"
      contentContainerStyle={{ paddingBottom: insetBottom + 46 }}
      sections={sections}
      keyExtractor={(_item, index) => String(index)}
      renderItem={({ item, index, section }) => (
        <SearchResultRow
          item={item}
          list={list}
          albums={tab.albums}
          enableBottomBorder={hasBottomBorder(item, section.data[index + 1])}
        />
      )}
      renderSectionHeader={({ section: { title, marginTop } }) =>
        title ? renderLine(title, { ...styles.sectionTitle, marginTop }) : null
      }
      ListHeaderComponent={
        results.length === 0 && matches.length === 0
          ? renderLine(`没有“${keyword}”相关专辑`, styles.noAlbums)
          : null
      }
      ListFooterComponent={hasMore ? <LoadMoreFooterView isLoading={isLoadingMore} /> : null}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={20}
      windowSize={5}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => props.onScroll(tabScope, nativeEvent.contentOffset.y)}
      onContentSizeChange={(_width, contentHeight) =>
        DeviceEventEmitter.emit(SearchResultListContentSizeChanged, { rnAppId, tabScope, contentHeight })
      }
      onEndReached={() => hasMore && !isLoadingMore && props.loadMore(tabScope)}
    />
  );
}

export default memo(SearchResultList);

const sheet = EStyleSheet.create({
  sectionTitle: {
    fontSize: 16,
    lineHeight: 32,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.sectionTitle),
  },
  noAlbums: {
    marginVertical: 59,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.description),
  },
});
