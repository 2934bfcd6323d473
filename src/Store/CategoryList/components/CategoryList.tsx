/*
 * Shows the store's catalogue, either as a screen of its own or embedded in another one.
 * `useCategoryData` supplies the sections, and `CatalogueList` lays them out and calls
 * `renderSection` for each one it draws. That callback picks the swiped or the tiled view by the
 * section's type and gives it the viewport and the data for its reports.
 */
import { type ReactElement, useCallback, useMemo } from 'react';
import { type ListRenderItemInfo, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { type HostProps, readLength } from 'src/Common/hostProps';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvRecomScene } from 'src/Core/protos/reports';
import { dismissKeyboardOnDrag } from 'src/Core/utils/keyboard';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import CatalogueList from 'src/Store/ClassificaitonHomePage/components/CatalogueList';
import { hasTiles, sectionTypeOf } from 'src/Store/ClassificaitonHomePage/tiles';
import InlineSearchBar from 'src/Store/common/InlineSearchBar';
import { useScreen, useViewport } from 'src/Store/common/useScreen';
import { type CategoryListSection, SubCategoryType } from '../api';
import { CategoryListOssLotScope } from '../constants';
import { useCategoryData } from '../hooks/useCategoryData';
import { topAlbumsOf } from '../swipePages';
import CategorySection from './CategorySection';
import SwipeSection from './SwipeSection';

interface CategoryListProps extends HostProps {
  /**
   * Overrides the bottom inset of the viewport if it can be read as a length.
   */
  insetBottom?: number | string;
  /** Replaces the search bar when another screen embeds the list. */
  headerComponent?: ReactElement;
  /**
   * If this is set, the list leaves the top bar alone and the caller gets the scroll events.
   */
  onStoreListScroll?: (event: ScrollEvent) => void;
  /** Renders no section until `shouldRender` is true. */
  delayRender?: boolean;
  shouldRender?: boolean;
}

/**
 * Passed on as the maximum for a collapsed section; only sections whose id contains 分类排行 collapse.
 */
const COLLAPSED_TILES = 8;

/** The catalogue with a search bar: rankings to swipe through, and category tiles. */
export default function CategoryList(props: CategoryListProps) {
  const { headerComponent, onStoreListScroll } = props;
  const { rnAppId, vid, appVersion, darkMode, dimensionInfo } = useScreen(props);
  const styles = useEStyleSheetFix(sheet);
  const bars = useViewport(dimensionInfo);
  // `??` rather than `||`, so that an inset of 0 from the caller is kept.
  const insetBottom = readLength(props.insetBottom) ?? bars.insetBottom;
  // Memoized because `renderSection` depends on it: a new object on each render would give the
  // list a new callback each time.
  const viewport = useMemo(() => ({ ...bars, insetBottom }), [bars, insetBottom]);
  // A header from the caller is the sign of embedding. It also changes the data request and the
  // scene in the reports.
  const isEmbedded = Boolean(headerComponent);
  // Holds back the sections only; the header is passed to the list regardless. `renderSection`
  // depends on this value, so it changes once `shouldRender` turns true.
  const isDelayed = Boolean(props.delayRender) && !props.shouldRender;
  const data = useCategoryData(isEmbedded);

  const renderSection = useCallback(
    ({ item: section }: ListRenderItemInfo<CategoryListSection>) => {
      const type = sectionTypeOf(section);
      const isSwiped = type === SubCategoryType.SubCategoryType_Hot;
      // Only rankings and category tiles have a view here. Sections of other types are skipped.
      if (isDelayed || (!isSwiped && type !== SubCategoryType.SubCategoryType_Category)) {
        return null;
      }
      // Checked before the heading is built, so that no title stands above an empty section.
      if (isSwiped ? topAlbumsOf(section).length === 0 : !hasTiles(section)) {
        return null;
      }
      const { id, title } = section;
      // The popular ranking is recognised by its title when it is swiped, but by its id when it is
      // a tile section.
      const isHot = isSwiped ? title === '热听榜' : id === '0_热听榜';
      // The id serves as both key and section id. The scene tells reports of the embedded list
      // from those of the separate screen.
      const logConfig = {
        vid,
        appVersion,
        sectionKey: id,
        scene: isEmbedded ? OvRecomScene.recom_scenesearch : OvRecomScene.recom_sceneexplore,
        sectionId: id,
        sectionType: `NewCategoryList_${title ?? ''}`,
        sectionUtm: section.utm,
        sectionHints: section.hints,
      };
      // Depends on the width, so the heading's margin follows a change of the viewport.
      const marginHorizontal = calcPaddingHorizontal20(viewport.width);
      return (
        <View>
          {title ? (
            <LKText numberOfLines={1} style={[styles.heading, isHot && styles.hot, { marginHorizontal }]}>
              {title}
            </LKText>
          ) : null}
          {isSwiped ? (
            <SwipeSection {...viewport} section={section} darkMode={darkMode} logConfig={logConfig} />
          ) : (
            <CategorySection
              {...viewport}
              subCategories={withoutNulls(section.subCategoryList)}
              collapse={Boolean(id?.includes('分类排行'))}
              collapseMaxCount={COLLAPSED_TILES}
              darkMode={darkMode}
              logConfig={logConfig}
            />
          )}
        </View>
      );
    },
    [isDelayed, isEmbedded, vid, appVersion, viewport, styles, darkMode],
  );

  return (
    <CatalogueList
      {...dismissKeyboardOnDrag()}
      data={data}
      rnAppId={rnAppId}
      moduleName={ModuleName.storeCategoryList}
      logScope={CategoryListOssLotScope}
      insetTop={viewport.insetTop}
      insetBottom={insetBottom}
      renderSection={renderSection}
      header={
        headerComponent ?? (
          <InlineSearchBar from="StoreCategoryList" width={viewport.width} darkMode={darkMode} />
        )
      }
      onScroll={onStoreListScroll}
      movesTopBar={!onStoreListScroll}
    />
  );
}

/**
 * Declared below the component that uses it, which works because the component reads it only when
 * it renders, after the module has loaded.
 */
const sheet = EStyleSheet.create({
  heading: {
    marginTop: 16,
    fontFamily: 'SourceHanSerifCN-Bold',
    fontSize: 20,
    lineHeight: 24,
    color: BaseColorsFunc(Colour.title),
  },
  hot: { color: 'rgb(255, 125, 0)' },
});
