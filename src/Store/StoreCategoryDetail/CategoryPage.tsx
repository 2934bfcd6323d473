/*
 * Shows one category as a vertical list under a header that shrinks as the list scrolls. The data
 * become rows, a data provider holds them, and a layout provider built from that provider's rows
 * gives each its height before it is rendered. Heights and rendered rows come from the same
 * helpers and the same width, so a change to one side needs the same change on the other.
 * Scrolling feeds the header's animation and a recheck of exposure for the log.
 */
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { LayoutProvider } from 'recyclerlistview';
import BridgeManager from 'src/Common/BridgeManager';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import { kDefaultIntersectPercent } from 'src/Common/components/LogReportWrapper';
import { sendMountEvent } from 'src/Common/screens';
import { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import { AlbumInfoItemSecondLineType } from 'src/Core/AlbumInfoLayout/AlbumInfoGridItem';
import AlbumInfoRowContainer from 'src/Core/AlbumInfoLayout/AlbumInfoRowContainer';
import { calcPaddingHorizontal, kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { SectionLogConfig, SectionLogData } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { resolveColorInfo } from 'src/Core/BusinessUtils/colors';
import CategoryGridContainer from 'src/Core/Components/Category/CategoryGridContainer';
import GradientListHeader from 'src/Core/Components/GradientListHeader';
import { ModuleName } from 'src/Core/Constant';
import { useCollapseProgress } from 'src/Core/hooks/useCollapseProgress';
import { useDataProvider } from 'src/Core/hooks/useDataProvider';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { OvRecomScene } from 'src/Core/protos/reports';
import { type Screen, useViewport } from 'src/Store/common/useScreen';
import type { CategoryDetailData, CategoryProgram } from './domain/networkModel';
import { createSections, type DetailRow, ItemViewTypes } from './domain/sections';

const moduleName = ModuleName.storeCategoryDetail;
/**
 * One array for both the height range and the header, so that the two reckon with the same absence
 * of tabs.
 */
const NO_TABS: string[] = [];
const fill = { flex: 1 };

const contentWidthOf = (width: number) => width - 2 * calcPaddingHorizontal(width);

/**
 * Both the height calculation and the rendered row use this mapping. With two mappings, a row
 * could need more or less height than the list reserves for it.
 */
const albumDataOf = ({ type, name, desc, scheme, buttonText, recommendAlbumList }: CategoryProgram) => ({
  type,
  title: name,
  subTitle: desc,
  scheme,
  buttonText: buttonText || '查看完整榜单',
  albumList: recommendAlbumList,
  secondLineType: AlbumInfoItemSecondLineType.Author,
});

/**
 * Must match renderRow, where the grid also gets the content width and the middle title. With a
 * padding of 20, for example, a width of 375 leaves 335 for the grid.
 */
const heightOf = (row: DetailRow, width: number): number =>
  row.viewType === ItemViewTypes.ProgramRow
    ? AlbumInfoRowContainer.CalcContainerHeight(albumDataOf(row.program), width)
    : CategoryGridContainer.ItemHeight(contentWidthOf(width), row.categoryList, TitleType.Middle);

/** Calculates the exact height of each row, so the list need not measure them. */
function layoutOf(rows: DetailRow[], width: number): LayoutProvider {
  // An index past the end of the rows gets an empty type and height 0 instead of an exception.
  const layout = new LayoutProvider(
    (index) => rows[index]?.viewType ?? '',
    (_type, size, index) =>
      Object.assign(size, { width, height: rows[index] ? heightOf(rows[index], width) : 0 }),
  );
  // Otherwise recyclerlistview would anchor the list to its first visible row whenever a new
  // layout provider arrives, which happens here with new data or a new width.
  layout.shouldRefreshWithAnchoring = false;
  return layout;
}

/** The albums of a category and a list of further categories, below a header in the category's colours. */
export default function CategoryPage({ screen, data }: { screen: Screen; data: CategoryDetailData }) {
  const { rnAppId, vid, appVersion, darkMode, dimensionInfo } = screen;
  const { width, height, presentMode, presentStyle } = dimensionInfo;
  const viewport = useViewport(dimensionInfo, dimensionInfo.insetTop);
  // The recheck on scrolling and the log configs of the rows share this scope, and rnAppId sets it
  // apart from that of another screen.
  const logScope = `${moduleName}_${rnAppId}`;
  const recheckExposure = useExposureRecheck(logScope);

  useEffect(() => {
    BridgeManager.setNavigationProps({
      rnAppId,
      backgroundImage: '',
      barBackgroundColor: '#00000000',
      statusBarLightStyle: true,
    });
    sendMountEvent(rnAppId, moduleName);
  }, [rnAppId]);

  const animConfig = useMemo(
    () => GradientListHeader.animConfig(presentMode, presentStyle),
    [presentMode, presentStyle],
  );
  // The difference of the two is how far the header can shrink: 200 expanded and 90 collapsed, for
  // example, leave 110.
  const [expanded, collapsed] = GradientListHeader.animHeightRange(data.subTitle, NO_TABS, animConfig);
  const { offset, progress } = useCollapseProgress(expanded - collapsed);

  const rows = useMemo(() => createSections(data), [data]);
  // Rows are compared by identity. createSections builds new row objects, so new data mark the
  // rows as changed even where their content is equal.
  const dataProvider = useDataProvider(rows, (one, other) => one !== other);
  // Uses the provider's rows instead of `rows`, because the provider gets new rows one render later.
  const layoutProvider = useMemo(() => layoutOf(dataProvider.getAllData(), width), [dataProvider, width]);

  const logConfigOf = (logKey: string, logData: SectionLogData): SectionLogConfig => ({
    logKey,
    logScope,
    logData,
    logBaseInfo: { vid, appVersion, logScene: OvRecomScene.recom_scenecategory },
    itemLogConfig: viewport,
    sectionLogConfig: { ...viewport, intersectPercent: kDefaultIntersectPercent },
  });

  const renderRow = (_type: unknown, row: DetailRow) => {
    if (row.viewType === ItemViewTypes.CategoryList) {
      return (
        <CategoryGridContainer
          width={contentWidthOf(width)}
          darkMode={darkMode}
          titleText="更多"
          titleType={TitleType.Middle}
          categories={row.categoryList}
          style={{ width, paddingHorizontal: calcPaddingHorizontal(width) }}
          logConfig={logConfigOf('Category', {})}
        />
      );
    }
    const { id, type, hints, utm } = row.program;
    return (
      <AlbumInfoRowContainer
        width={width}
        darkMode={darkMode}
        style={{ width }}
        sectionId={id}
        albumData={albumDataOf(row.program)}
        logConfig={logConfigOf(`${moduleName}_${id}_${rnAppId}`, {
          sectionType: type,
          sectionId: id,
          sectionHints: hints,
          sectionUtm: utm,
        })}
      />
    );
  };

  // extendedState has to name the viewport and darkMode: renderRow uses them, but a change of them
  // leaves the row objects the same, so the list would not render its rows again.
  return (
    <View style={fill}>
      <LKRecyclerListView<DetailRow>
        style={fill}
        layoutSize={{ width, height }}
        dataProvider={dataProvider}
        layoutProvider={layoutProvider}
        rowRenderer={renderRow}
        extendedState={{ viewport, darkMode }}
        spaceBefore={expanded + viewport.insetTop}
        spaceAfter={kListPaddingBottom + viewport.insetBottom}
        showsVerticalScrollIndicator={false}
        onScroll={(event) => {
          // The header follows this offset through progress, so no state is set here for each
          // scroll event.
          offset.setValue(event.nativeEvent.contentOffset.y);
          recheckExposure();
        }}
      />
      <GradientListHeader
        animConfig={animConfig}
        animateValue={progress}
        statusBarHeight={dimensionInfo.statusBarHeight}
        navigationBarHeight={dimensionInfo.navigationBarHeight}
        insetTop={viewport.insetTop}
        presentMode={presentMode}
        presentStyle={presentStyle}
        contentWidth={width}
        gradientColors={resolveColorInfo(data.coverInfo).colors}
        title={data.title}
        subTitle={data.subTitle}
        tabs={NO_TABS}
      />
    </View>
  );
}
