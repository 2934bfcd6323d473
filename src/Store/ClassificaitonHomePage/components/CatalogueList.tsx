/*
 * Shows the catalogue's sections in a scrolling list, or a status view with a retry while there
 * are none. The calling screen owns the data and supplies the section renderer; this component
 * adds the navigation title, the insets and the scroll handling. Each scroll event goes to the
 * exposure recheck first, then to the top bar unless the caller has turned that off, and last to
 * the caller's own handler.
 */
import { type ReactElement, type Ref, useEffect } from 'react';
import { FlatList, type FlatListProps, type ListRenderItem, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import StatusView from 'src/Core/Components/StatusView';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { CategoryListSection } from '../api';
import type { CategoryData } from '../hooks/useCategoryData';

type ListProps = FlatListProps<CategoryListSection>;

interface CatalogueListProps extends Pick<ListProps, 'keyboardDismissMode' | 'onScrollEndDrag'> {
  data: CategoryData;
  rnAppId: Id;
  moduleName: string;
  logScope: string;
  /** Space before the first section, in points. `insetBottom` is the space after the last one. */
  insetTop: number;
  insetBottom: number;
  renderSection: ListRenderItem<CategoryListSection>;
  header?: ReactElement;
  listRef?: Ref<FlatList<CategoryListSection>>;
  onScroll?: (event: ScrollEvent) => void;
  /** False if the surrounding screen controls the host's navigation bar itself. */
  movesTopBar?: boolean;
}

/**
 * The index keeps keys distinct if two sections share an id: `a` at positions 0 and 3 gives `a_0`
 * and `a_3`. A section that moves therefore gets a new key and is mounted again.
 */
const keyOf = ({ id }: CategoryListSection, index: number) => `${id}_${index}`;

/** The list of the catalogue's sections, shared by the three category screens. */
export default function CatalogueList(props: CatalogueListProps) {
  const { data, rnAppId, moduleName, insetTop, insetBottom, onScroll, movesTopBar = true } = props;
  // An empty list does not tell loading from failure, so the status view gets `mainLoadingStatus`
  // as well. While there are sections the status is not shown.
  const { categoryList, fetchData, mainLoadingStatus } = data;
  const styles = useEStyleSheetFix(sheet);
  // Called even if `movesTopBar` is false, because hooks must run on each render; the flag only
  // keeps the scroll offsets from being passed in.
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, moduleName, 0);
  const recheckExposure = useExposureRecheck(props.logScope);

  // Does not depend on the data, so the title is also set while the status view is showing.
  useEffect(() => {
    BridgeManager.setNavigationProps({ rnAppId, moduleName, title: { text: '分类' } });
  }, [rnAppId, moduleName]);

  return (
    <View style={styles.page}>
      {categoryList.length === 0 ? (
        <StatusView status={mainLoadingStatus} onRetry={fetchData} />
      ) : (
        <FlatList
          ref={props.listRef}
          data={categoryList}
          keyExtractor={keyOf}
          renderItem={props.renderSection}
          ListHeaderComponent={props.header}
          initialNumToRender={3}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: insetTop, paddingBottom: insetBottom }}
          externalData={externalData}
          keyboardDismissMode={props.keyboardDismissMode}
          onScrollEndDrag={props.onScrollEndDrag}
          scrollEventThrottle={16}
          onScroll={(event) => {
            recheckExposure();
            if (movesTopBar) {
              onScrollOffset(event.nativeEvent.contentOffset.y);
            }
            onScroll?.(event);
          }}
        />
      )}
    </View>
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
});
