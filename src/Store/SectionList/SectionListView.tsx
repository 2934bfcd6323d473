import { type ReactNode, type Ref, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { LayoutProvider } from 'recyclerlistview';
import LKRecyclerListView, { type RecyclerListHandle } from 'src/Common/components/LKRecyclerListView';
import { kSectionListItemStyleConfig } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import PullToRefresh from 'src/Core/Components/PullToRefresh';
import { useDataProvider } from 'src/Core/hooks/useDataProvider';
import type { Refresh } from 'src/Core/hooks/usePullRefresh';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';
import { dismissKeyboardOnDrag } from 'src/Core/utils/keyboard';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { RowContext, RowKind } from './rowContext';

interface SectionListViewProps<Context extends RowContext> {
  sections: StoreListSection[];
  context: Context;
  /** Returns undefined for a section that is not shown. Pass the same function on every render. */
  kindOf: (section: StoreListSection, context: Context) => RowKind<Context> | undefined;
  /** Rendered in the first row, above its section. Must be memoised: a new object renders all rows again. */
  header?: { node: ReactNode; height: number };
  /** Additional space after the last row, in points, for something that covers the end of the list. */
  extraSpaceAfter?: number;
  refresh: Refresh;
  /** Distance in points from the first row up to the start of the iOS spinner. */
  spinnerLift: number;
  onScroll: (event: ScrollEvent) => void;
  listRef?: Ref<RecyclerListHandle>;
}

const { itemSpace } = kSectionListItemStyleConfig;
const fill = { flex: 1 };

/** Unique row ids, even if the server repeats a section's id or leaves it out. */
function stableIdsOf(rows: StoreListSection[]): string[] {
  const ids = rows.map(({ itemViewType, id }) => `${itemViewType}_${id}`);
  return ids.map((id, index) => (ids.indexOf(id) === index ? id : `${id}_${index}`));
}

/** A recycling list of store sections with pull-to-refresh. */
export default function SectionListView<Context extends RowContext>(props: SectionListViewProps<Context>) {
  const { sections, context, kindOf, header, refresh, spinnerLift, onScroll, listRef } = props;
  const { rnAppId, moduleName, viewport } = context;
  const { width, height, insetTop, insetBottom } = viewport;

  const rows = useMemo(
    () => sections.filter((section) => kindOf(section, context)),
    [sections, kindOf, context],
  );
  const ids = useMemo(() => stableIdsOf(rows), [rows]);
  const dataProvider = useDataProvider(
    rows,
    (one, other) => one !== other,
    (index) => ids[index],
    true,
  );

  // The layout provider reads the current values from a ref. A new provider for each change would render
  // every row again and lose the measured heights.
  const current = useRef({ dataProvider, context, header });
  current.current = { dataProvider, context, header };
  const layoutProvider = useMemo(() => {
    const rowAt = (index: number) => {
      const section: StoreListSection | undefined = current.current.dataProvider.getDataForIndex(index);
      return { section, kind: section && kindOf(section, current.current.context) };
    };
    const layout = new LayoutProvider(
      (index) => rowAt(index).kind?.name ?? 'none',
      (_type, size, index) => {
        const { section, kind } = rowAt(index);
        const above = index === 0 ? (current.current.header?.height ?? 0) : 0;
        size.width = width;
        size.height = section && kind ? above + kind.height(section, current.current.context) + itemSpace : 0;
      },
    );
    layout.shouldRefreshWithAnchoring = false;
    return layout;
  }, [width, kindOf]);

  const externalData = useMemo(
    () => ({ rnAppId, moduleName, scrollAnimator: { triggerDistance: 0 } }),
    [rnAppId, moduleName],
  );

  const renderRow = (_type: unknown, section: StoreListSection, index: number) => {
    const kind = kindOf(section, context);
    return (
      kind && (
        <View testID={`section ${section.id ?? kind.name}`} style={{ width, paddingBottom: itemSpace }}>
          {index === 0 && header?.node}
          {kind.render(section, context)}
        </View>
      )
    );
  };

  return (
    <PullToRefresh refresh={refresh} insetTop={insetTop} spinnerLift={spinnerLift}>
      {(refreshControl) => (
        <LKRecyclerListView<StoreListSection>
          ref={listRef}
          style={fill}
          layoutSize={{ width, height }}
          dataProvider={dataProvider}
          layoutProvider={layoutProvider}
          rowRenderer={renderRow}
          extendedState={{ context, header }}
          forceNonDeterministicRendering
          optimizeForInsertDeleteAnimations
          spaceBefore={insetTop}
          spaceAfter={insetBottom + (props.extraSpaceAfter ?? 0)}
          showsVerticalScrollIndicator={false}
          externalData={externalData}
          scrollViewProps={{ refreshControl, ...dismissKeyboardOnDrag() }}
          onScroll={onScroll}
        />
      )}
    </PullToRefresh>
  );
}
