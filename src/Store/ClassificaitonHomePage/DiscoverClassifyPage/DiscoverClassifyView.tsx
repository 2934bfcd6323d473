/*
 * Connects the catalogue data to the discover tab and lets `CatalogueList` draw it. Events for
 * this page, identified by `pageKey`, trigger a fetch or scroll the list through a shared ref.
 * Sections of the category type become `DiscoverCategorySection`, fed with the viewport and
 * telemetry values of the host.
 */
import { useCallback, useRef } from 'react';
import type { FlatList, ListRenderItemInfo } from 'react-native';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { useViewport } from 'src/Store/common/useScreen';
import type { DiscoverPageProps } from 'src/Store/DiscoverList/api/interface';
import {
  useDiscoverExposedReceive,
  useDiscoverExposedTools,
} from 'src/Store/DiscoverList/hooks/useDiscoverExposed';
import { useDiscoverSecondSelectedReceive } from 'src/Store/DiscoverList/hooks/useDiscoverSecondSelected';
import { type CategoryListSection, SubCategoryType } from '../api';
import { DiscoverClassifyPageScope } from '../api/constant';
import CatalogueList from '../components/CatalogueList';
import { useCategoryData } from '../hooks/useCategoryData';
import { sectionTypeOf } from '../tiles';
import DiscoverCategorySection from './DiscoverCategorySection';

/** The page of categories in the discover tab. */
export default function DiscoverClassifyView({ insetTop, pageKey, onPageScroll }: DiscoverPageProps) {
  const { rnAppId, vid, appVersion, darkMode, dimensionInfo } = useNativeProps();
  const viewport = useViewport(dimensionInfo);
  const data = useCategoryData('exploreTab');
  const list = useRef<FlatList<CategoryListSection>>(null);

  const { throttleCallFunction } = useDiscoverExposedTools(pageKey);
  // Becoming exposed refreshes the data, but through the throttling function, so that switching
  // back and forth does not have to mean a fetch each time.
  useDiscoverExposedReceive(pageKey, ({ isExposed }) => isExposed && throttleCallFunction(data.fetchData));
  // Before the list is mounted the ref is null and the event has no effect.
  useDiscoverSecondSelectedReceive(pageKey, () =>
    list.current?.scrollToOffset({ offset: 0, animated: true }),
  );

  // Sections of other types render nothing. `collapseMaxCount` has no effect here, because
  // `collapse` is false and the section then shows its whole list.
  const renderSection = useCallback(
    ({ item: section }: ListRenderItemInfo<CategoryListSection>) =>
      sectionTypeOf(section) === SubCategoryType.SubCategoryType_Category ? (
        <DiscoverCategorySection
          {...viewport}
          sectionTitle={section.title}
          subCategories={withoutNulls(section.subCategoryList)}
          darkMode={darkMode}
          collapse={false}
          collapseMaxCount={0}
          logConfig={{ vid, appVersion, sectionkey: section.id }}
        />
      ) : null,
    [viewport, darkMode, vid, appVersion],
  );

  return (
    <CatalogueList
      data={data}
      rnAppId={rnAppId}
      moduleName={ModuleName.classificationHomePage}
      logScope={DiscoverClassifyPageScope}
      insetTop={insetTop}
      insetBottom={viewport.insetBottom}
      renderSection={renderSection}
      listRef={list}
      onScroll={onPageScroll}
    />
  );
}
