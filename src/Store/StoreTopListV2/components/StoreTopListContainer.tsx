/*
 * Shows a top list as a collapsing header above one page of cards per tab. The container loads the
 * list first and shows a placeholder until it has one; only then does it mount the content, whose
 * hooks can rely on a title, tabs and colours. The pager and the header are coupled both ways: the
 * pager's progress and scroll position move the header and its tabs, and a tap on a tab selects a
 * page. Tab switches and tabs that come into view are reported.
 */
import { useEffect, useMemo } from 'react';
import { DeviceEventEmitter, Platform, View } from 'react-native';
import { SimpleTabControlUpdateItemPosition } from 'src/Common/components/BaseUIKit/SimpleTabControl';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import GradientListHeader from 'src/Core/Components/GradientListHeader';
import PageSpinner from 'src/Core/Components/PageSpinner';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { whenSeen } from 'src/Core/OssLog/listReports';
import { OvCatogoryActionReport } from 'src/Core/protos/category/OssReportCategoryAction';
import { OvCategoryAction, OvCategoryItemtype, OvCategoryScene } from 'src/Core/protos/reports';
import { sameId } from 'src/Core/utils/ids';
import { useAlignedPager } from 'src/Store/common/useAlignedPager';
import { StoreTopListContainerScope } from '../constants';
import { gradientOf, headerMetrics } from '../header';
import { type CardList, type StoreTopListData, useStoreTopListData } from '../hooks/useStoreTopListData';
import ListPlaceholder from './ListPlaceholder';
import StoreTopListSubpage from './StoreTopListSubpage';

/** Milliseconds until the tab bar has measured its tabs. */
const TABS_MEASURED = 200;

type ContentProps = { id: Id; list: CardList } & Pick<StoreTopListData, 'tabObjects' | 'tabTexts'>;

function Content({ id, list, tabObjects, tabTexts }: ContentProps) {
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, rnAppId, darkMode, width, height, presentMode, presentStyle, ...bars } =
    useNativeProps();
  // The page starts below both bars, and the header gets the same inset.
  const insetTop = bars.statusBarHeight + bars.navigationBarHeight;
  const title = list.title ?? '';
  const hasTabs = tabTexts.length > 0;
  // The function is passed to `useMemo` with no dependencies, so the metrics are calculated once
  // and the header receives the same object on each render.
  const styleConfig = useMemo(headerMetrics, []);
  const animConfig = GradientListHeader.animConfig(presentMode, presentStyle, styleConfig);
  // The difference between the two heights is the distance that the pager uses for the collapse.
  // Both must come from the same `animConfig` as the header's, or the cards and the header would
  // move by different amounts. The tabs are part of the calculation.
  const [expanded, collapsed] = GradientListHeader.animHeightRange('', tabTexts, animConfig);

  // Unique, because two of these screens can be open at the same time.
  const emitterKey = `StoreTopContainerEmitterKey_${rnAppId}`;
  // The tab bar is reached through a global event, so the key in the payload has to equal the
  // header's `simpleTabEmitterKey`. The width tells it within which space to centre the tab.
  const centreTab = (currentIndex: number) =>
    DeviceEventEmitter.emit(SimpleTabControlUpdateItemPosition, {
      emitterKey,
      currentIndex,
      controlWidth: width,
    });
  // The tab is identified by its text, not by its id, and `module` is an empty text if the list
  // has no title.
  const reportTab = (action: OvCategoryAction, index: number) =>
    OvCatogoryActionReport(
      { vid, appVersion },
      {
        scene: OvCategoryScene.ov_subcategory_list,
        action,
        itemtype: OvCategoryItemtype.ov_category_tab,
        module: title,
        itemid: tabTexts[index],
        indexOfPage: index,
      },
    );

  // A page without a binding shows a spinner instead of its cards, so its list is not requested
  // yet. The initial tab is the one whose id equals the link's id, as a text or a number;
  // `findIndex` gives -1 if no tab has it.
  const pager = useAlignedPager(
    tabObjects,
    (tag, binding) =>
      binding ? (
        <StoreTopListSubpage {...binding} id={tag.id ?? ''} tabTitle={tag.tagName ?? ''} />
      ) : (
        <PageSpinner paddingBottom={Platform.OS === 'ios' ? 126 : 60} />
      ),
    {
      distance: expanded - collapsed,
      // Tag ids can be numbers or texts, while page keys are texts.
      getPageKey: (tag) => String(tag.id),
      defaultTabIndex: tabObjects.findIndex((tag) => sameId(tag.id, id)),
      // The tab bar does not centre the new tab by itself here, so each switch sends it the event
      // as well as the report.
      onSwitchTab(index) {
        centreTab(index);
        reportTab(OvCategoryAction.ov_category_click_item, index);
      },
    },
  );

  // The initial tab may be outside the visible part of the tab bar.
  const centreShownTab = useLatestRef(() => centreTab(pager.tabIndex));
  // Depends only on whether there are tabs, so a refreshed list that still has some does not start
  // the timer again. The ref gives the timer the latest function: if the viewer switches tabs
  // within the 200 milliseconds, the tab then open is centred, not the initial one.
  useEffect(() => {
    const timer = hasTabs ? setTimeout(() => centreShownTab.current(), TABS_MEASURED) : undefined;
    // Stops the event from being sent after the screen has closed. Without tabs the timer is
    // undefined, which `clearTimeout` ignores.
    return () => clearTimeout(timer);
  }, [hasTabs]);

  // The header comes after the pages so that it is drawn over them where they overlap. A list
  // without a pager node shows a single page with the link's own id, bound to the same header
  // through `singleBinding`.
  return (
    <View style={[styles.page, { paddingTop: insetTop }]}>
      {pager.viewPagerNode ?? <StoreTopListSubpage {...pager.singleBinding} id={id} />}
      <GradientListHeader
        styleConfig={styleConfig}
        animConfig={animConfig}
        animateValue={pager.progress}
        style={styles.header}
        darkMode={darkMode}
        insetTop={insetTop}
        statusBarHeight={bars.statusBarHeight}
        navigationBarHeight={bars.navigationBarHeight}
        presentMode={presentMode}
        presentStyle={presentStyle}
        contentWidth={width}
        showBackButton
        backButtonTintColor={styles.title.color}
        title={title}
        titleStyle={styles.title}
        gradientColors={gradientOf(list, darkMode)}
        gradientDirection={1}
        tabs={tabTexts}
        tabBarStyle={hasTabs ? 2 : 0}
        simpleTabEmitterKey={emitterKey}
        initialIndex={pager.tabIndex}
        scrollTabValue={pager.scrollPage}
        followsPager
        onChange={pager.onSelectTab}
        logConfig={{
          logKey: 'StoreTopListContainerKey',
          logScope: StoreTopListContainerScope,
          logConfig: { width, height, insetTop: 0, insetBottom: 0 },
          handleExposureReport: whenSeen(StoreTopListContainerScope, (index: number) =>
            reportTab(OvCategoryAction.ov_category_exposure_item, index),
          ),
        }}
      />
    </View>
  );
}

/** Loads the list for the title, tabs and colours of the header. Each page loads its own cards. */
export default function StoreTopListContainer({ id = '' }: { id?: Id }) {
  const data = useStoreTopListData(id, useNativeProps().rnAppId);
  // Because `Content` mounts only once there is a list, its initial tab is chosen from the loaded
  // tabs and not from an empty array. Until then the placeholder shows the loading, failure or
  // empty state and offers the retry.
  return data.storeTopList ? (
    <Content id={id} list={data.storeTopList} tabObjects={data.tabObjects} tabTexts={data.tabTexts} />
  ) : (
    <ListPlaceholder data={data} />
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  header: { backgroundColor: BaseColorsFunc(Colour.page) },
  title: { color: BaseColorsFunc(Colour.text) },
});
