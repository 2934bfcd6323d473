/*
 * Draws the category overview as one vertical list. The answer's `categoryList` supplies the rows,
 * and the search bar with the tag chips scrolls along as the list header. The type of a section's
 * first sub-category decides between a swipeable block and a short album list; other types draw
 * nothing. The page builds one log configuration for the chips and the sections, and its scroll
 * handler feeds both the exposure check and the top bar's background.
 */
import { memo, useCallback, useMemo } from 'react';
import { FlatList, type ListRenderItemInfo, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { OvRecomScene } from 'src/Core/protos/reports';
import { dismissKeyboardOnDrag } from 'src/Core/utils/keyboard';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type CategoryListSection, SubCategoryType } from 'src/Store/CategoryList/api';
import SwipeSection from 'src/Store/CategoryList/components/SwipeSection';
import { topAlbumsOf } from 'src/Store/CategoryList/swipePages';
import InlineSearchBar from 'src/Store/common/InlineSearchBar';
import { usePageLogConfig } from '../common/usePageLogConfig';
import { OssLogStoreTopList1Scope } from '../constants';
import type { TopListPageProps } from '../domain/pageProps';
import type { StoreTopListResponse } from '../domain/records';
import StoreTopListRecommendAlbums from './StoreTopListRecommendAlbums';
import StoreTopListRecommendTags from './StoreTopListRecommendTags';

const { SubCategoryType_Category, SubCategoryType_Hot, SubCategoryType_Recommend } = SubCategoryType;

const Section = memo(function Section(props: { section: CategoryListSection; logConfig: SectionLogConfig }) {
  const { section, logConfig } = props;
  const styles = useEStyleSheetFix(sheet);
  // `bars` keeps the remaining native props; only its two bar heights are read, and their sum is
  // the top inset of the swipeable block.
  const { vid, appVersion, darkMode, width, height, insetBottom, ...bars } = useNativeProps();
  const first = section.subCategoryList?.[0];
  const isSwiped = first?.type === SubCategoryType_Category || first?.type === SubCategoryType_Hot;
  const albums = topAlbumsOf(section);
  // The hooks above must run before this return, because React needs the same hook order on every
  // render. An empty `subCategoryList` leaves `first` undefined and ends here too, as does a known
  // type without albums.
  if ((!isSwiped && first?.type !== SubCategoryType_Recommend) || albums.length === 0) {
    return null;
  }
  // If the id does not match, this is `false`, which React Native ignores in a style array, so the
  // title keeps its themed colour.
  const tint = isSwiped
    ? section.id === '0_热听榜' && styles.hotTitle
    : section.id === '0_为你精选' && styles.pickedTitle;
  return (
    <View>
      <LKText
        numberOfLines={1}
        style={[styles.title, { marginHorizontal: calcPaddingHorizontal20(width) }, tint]}
      >
        {section.title}
      </LKText>
      {isSwiped ? (
        <SwipeSection
          section={section}
          darkMode={darkMode}
          width={width}
          height={height}
          insetTop={bars.statusBarHeight + bars.navigationBarHeight}
          insetBottom={insetBottom}
          logConfig={{
            vid,
            appVersion,
            sectionKey: section.id,
            scene: OvRecomScene.recom_scenecategory,
            sectionId: section.id,
            sectionType: `NewStoreTopList1_${section.title ?? ''}`,
            sectionUtm: section.utm,
            sectionHints: section.hints,
          }}
        />
      ) : (
        <StoreTopListRecommendAlbums albums={albums} darkMode={darkMode} logConfig={logConfig} />
      )}
    </View>
  );
});

/** The overview of a category: search bar, tags and sections. */
export default function StoreTopList1(props: TopListPageProps & { data: StoreTopListResponse }) {
  const { data, width, darkMode, rnAppId } = props;
  const tags = withoutNulls(data.recommendTags);
  // The title "Jazz" gives `NewStoreTopList1_Jazz`; a missing title leaves just the prefix.
  const row = `NewStoreTopList1_${data.title ?? ''}`;
  const logConfig = usePageLogConfig(props, OssLogStoreTopList1Scope, data.categoryId, row);
  const recheckExposure = useExposureRecheck(OssLogStoreTopList1Scope);
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, ModuleName.storeTopList, 0);

  // Passed to the list as an element rather than as an inline component, whose new identity on
  // each render would remount the search bar and lose its state.
  const header = useMemo(
    () => (
      <View>
        <InlineSearchBar from="StoreTopList" width={width} darkMode={darkMode} />
        {tags.length > 0 && (
          <StoreTopListRecommendTags
            width={width}
            recommendTags={tags}
            categoryId={data.categoryId}
            logConfig={logConfig}
          />
        )}
      </View>
    ),
    [width, darkMode, tags, data.categoryId, logConfig],
  );
  // The callback changes only with `logConfig`. As `Section` is memoized, a row with the same
  // section object and `logConfig` is not rendered again by its parent.
  const renderSection = useCallback(
    ({ item }: ListRenderItemInfo<CategoryListSection>) => <Section section={item} logConfig={logConfig} />,
    [logConfig],
  );

  // The padding lets the content start below the bars yet scroll beneath them. Keys include the
  // position, so two sections with id 7 at positions 0 and 2 become `7_0` and `7_2` instead of
  // clashing.
  return (
    <FlatList
      style={sheet.list}
      contentContainerStyle={{
        paddingTop: props.statusBarHeight + props.navigationBarHeight,
        paddingBottom: props.insetBottom,
      }}
      externalData={externalData}
      data={withoutNulls(data.categoryList)}
      keyExtractor={({ id }, index) => `${id}_${index}`}
      renderItem={renderSection}
      ListHeaderComponent={header}
      initialNumToRender={3}
      showsVerticalScrollIndicator={false}
      {...dismissKeyboardOnDrag()}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        recheckExposure();
        onScrollOffset(nativeEvent.contentOffset.y);
      }}
    />
  );
}

/**
 * The two fixed colours override the one in `title` because the tint comes last in the style
 * array.
 */
const sheet = EStyleSheet.create({
  list: { flex: 1 },
  title: {
    marginTop: 16,
    fontFamily: 'SourceHanSerifCN-Bold',
    fontSize: 20,
    lineHeight: 24,
    color: BaseColorsFunc(Colour.title),
  },
  hotTitle: { color: 'rgb(255, 125, 0)' },
  pickedTitle: { color: '#FF3C5A' },
});
