/*
 * Registers a sample screen that shows store sections of different kinds in one recycled list.
 * `StorePages` loads the sections and passes them to the component's state, accepting only rows
 * for which `kindOf` finds a kind. That kind then supplies both the height for the layout provider
 * and the drawing for the row renderer, so the two have to agree. The handlers in `turns` go back
 * to the store to change the albums or tracks of a section.
 */
import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { type Dimension, LayoutProvider } from 'recyclerlistview';
import BridgeManager from 'src/Common/BridgeManager';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import { kDefaultIntersectPercent, onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc } from 'src/Common/utils/ThemeManager';
import { kSectionListItemStyleConfig } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { NativePropsProvider, useNativeProps } from 'src/Core/context/NativePropsContext';
import { useDataProvider } from 'src/Core/hooks/useDataProvider';
import { OvRecomScene } from 'src/Core/protos/reports';
import type { StoreListSection } from 'src/Core/RecommendListSections/StoreListSections';
import { forget } from 'src/Core/utils/async';
import Radios from './storePage/Radios';
import { StorePages } from './storePage/StorePages';
import { kindOf } from './storePage/sections';

const moduleName = 'RNSampleStorePage';

/** Rows are as high as their sections say, so none is measured and none moves. */
function layoutFor(store: StorePages, width: number): LayoutProvider {
  // Rows with the same view type and style share a layout type, so the list may reuse the view of
  // one for another. An index without a row gives a type of its own instead of failing.
  return new LayoutProvider(
    (index) => `${store.rows[index]?.itemViewType} ${store.rows[index]?.style}`,
    (_type, size: Dimension, index) => {
      // Read from the store at the time of the call, so the provider stays valid when rows change.
      // An index has to mean the same row here and in the data provider.
      const row = store.rows[index];
      size.width = width;
      // A section of height 300 takes 300 plus the item space. A row of unknown kind takes the
      // item space alone, and a missing row takes 0.
      size.height = row ? (kindOf(row)?.height(row, width) ?? 0) + kSectionListItemStyleConfig.itemSpace : 0;
    },
  );
}

/**
 * Key and data describe the section, while the rest is the same for all rows of the screen. A
 * missing `recType` is logged as empty text, and a number such as 3 as "3".
 */
function logConfigOf(
  { id, recType, hints, utm }: StoreListSection,
  { rnAppId, vid, appVersion, width, height, insetTop, insetBottom }: ReturnType<typeof useNativeProps>,
): SectionLogConfig {
  const viewport = { width, height, insetTop, insetBottom };
  return {
    logKey: id,
    logScope: `${moduleName}_${rnAppId}`,
    logData: { sectionId: id, sectionType: String(recType ?? ''), sectionHints: hints, sectionUtm: utm },
    logBaseInfo: { vid, appVersion, logScene: OvRecomScene.recom_sceneexplore },
    itemLogConfig: viewport,
    sectionLogConfig: { ...viewport, intersectPercent: kDefaultIntersectPercent },
  };
}

/** The store as a listener will see it: every kind of section in one list, from one answer. */
function StorePage() {
  const screen = useNativeProps();
  const { rnAppId, darkMode = false, width, height, insetTop, insetBottom } = screen;
  const [rows, setRows] = useState<StoreListSection[]>([]);
  // Created by a state initializer, so one store lasts as long as the screen. A store built anew
  // in each render would lose the rows it had loaded.
  const [store] = useState(() => new StorePages((row) => kindOf(row) !== undefined, setRows));
  useEffect(() => forget(store.load(), 'no store page:'), [store]);
  useEffect(
    () => BridgeManager.setNavigationProps({ rnAppId, moduleName, title: { text: 'Store' } }),
    [rnAppId],
  );
  // A row counts as changed only if it is another object, so an altered section has to arrive as a
  // new object to be drawn again.
  const dataProvider = useDataProvider(rows, (one, other) => one !== other);
  // Heights depend on the width, so a new width needs a new provider. New rows do not.
  const layoutProvider = useMemo(() => layoutFor(store, width), [store, width]);
  const turns = {
    changeAlbums: (section: StoreListSection) =>
      forget(store.changeAlbums(section, width), 'no further albums:'),
    changeTracks: (section: StoreListSection) =>
      forget(store.changeTracks(section, width), 'no further tracks:'),
  };
  // The page pads its top by the inset, so the list is that much shorter than the window.
  // `extendedState` holds the values besides the data that rows are drawn with; without it,
  // visible rows would keep their old theme after a switch. The footer waits for the first rows.
  return (
    <View style={[styles.page, { paddingTop: insetTop }]}>
      <LKRecyclerListView<StoreListSection>
        style={styles.list}
        layoutSize={{ width, height: height - insetTop }}
        dataProvider={dataProvider}
        layoutProvider={layoutProvider}
        extendedState={{ width, darkMode }}
        rowRenderer={(_type, row) => {
          const frame = { width, darkMode, logConfig: logConfigOf(row, screen) };
          return <View testID={`section ${row.id}`}>{kindOf(row)?.draw(row, frame, turns)}</View>;
        }}
        renderFooter={() => rows.length > 0 && <Radios />}
        spaceAfter={insetBottom}
        onScroll={() => onThrottleScroll(`${moduleName}_${rnAppId}`)}
      />
    </View>
  );
}

registerScreen(moduleName, (props: HostProps) => (
  <NativePropsProvider nativeProps={props}>
    <StorePage />
  </NativePropsProvider>
));

const styles = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(103) },
  list: { flex: 1 },
});
