/*
 * Renders the classification page and registers it under its module name when the module is
 * loaded. The host's props are turned into settings and a viewport, `useCategoryData` supplies the
 * sections, and `CatalogueList` draws them through `renderSection`. A section of another type or
 * without a single tile stays in the list but renders nothing.
 */
import { useCallback } from 'react';
import { type ListRenderItemInfo, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { useScreen, useViewport } from 'src/Store/common/useScreen';
import { type CategoryListSection, SubCategoryType } from './api';
import { ClassificationHomePageScope } from './api/constant';
import CatalogueList from './components/CatalogueList';
import CategorySection from './components/CategorySection';
import { useCategoryData } from './hooks/useCategoryData';
import { hasTiles, sectionTypeOf } from './tiles';

export const moduleName = ModuleName.classificationHomePage;

/** All categories as tiles, in sections with a heading. */
export function ClassificationHomePage(props: HostProps) {
  const { rnAppId, vid, appVersion, darkMode, dimensionInfo } = useScreen(props);
  const styles = useEStyleSheetFix(sheet);
  const viewport = useViewport(dimensionInfo);
  // With one argument, the same text names the screen in the request and serves as the storage
  // key.
  const data = useCategoryData('categoryPure');

  // Memoised so that the list gets the same function until something it reads has changed. Each
  // value used from the component must be among the dependencies, or sections would keep, for
  // example, the old dark mode or width. `collapseMaxCount` can be 0 because `collapse` is false:
  // the block starts open and never cuts its list.
  const renderSection = useCallback(
    ({ item: section }: ListRenderItemInfo<CategoryListSection>) =>
      sectionTypeOf(section) === SubCategoryType.SubCategoryType_Category && hasTiles(section) ? (
        <View>
          {section.title ? (
            <LKText
              numberOfLines={1}
              style={[styles.heading, { marginHorizontal: calcPaddingHorizontal20(viewport.width) }]}
            >
              {section.title}
            </LKText>
          ) : null}
          <CategorySection
            {...viewport}
            sectionTitle={section.title}
            subCategories={withoutNulls(section.subCategoryList)}
            darkMode={darkMode}
            collapse={false}
            collapseMaxCount={0}
            logConfig={{ vid, appVersion, sectionkey: section.id }}
          />
        </View>
      ) : null,
    [styles, viewport, darkMode, vid, appVersion],
  );

  return (
    <CatalogueList
      data={data}
      rnAppId={rnAppId}
      moduleName={moduleName}
      logScope={ClassificationHomePageScope}
      insetTop={viewport.insetTop}
      insetBottom={viewport.insetBottom}
      renderSection={renderSection}
    />
  );
}

// Runs before `sheet` below has its value. That works because the component reads `sheet` only
// when it renders.
registerScreen(moduleName, ClassificationHomePage);

const sheet = EStyleSheet.create({
  heading: {
    marginTop: 12,
    fontFamily: 'PingFang SC',
    fontSize: 20,
    lineHeight: 28,
    fontWeight: '600',
    color: BaseColorsFunc(Colour.title),
  },
});
