/*
 * Shows a ranking as horizontally swiped pages of `SwipeRow`, with a footer button that opens the
 * full list. `swipePagesOf` cuts the section into pages, and the scroll handler compares the
 * offset with the measured content width to see whether the viewer has pulled past the end. That
 * result lives in a ref, read when the drag ends, and in a state that changes the hint's text.
 * Button and gesture both end in `openFullList`, which navigates and reports.
 */
import { memo, useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, type ListRenderItemInfo, Platform, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AlbumBlockFooter from 'src/Core/AlbumInfoLayout/AlbumBlockFooter';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { CategoryListSection } from '../api';
import { CategoryListOssLotScope } from '../constants';
import { type CategoryLogConfig, reportCategorySection } from '../sectionReports';
import { isPulledToRelease, pageWidthOf, ROWS_ON_PAGE, type SwipePage, swipePagesOf } from '../swipePages';
import SwipeRow from './SwipeRow';

interface SwipeSectionProps {
  section: CategoryListSection;
  darkMode?: boolean;
  /** Size of the window in points. Together with the insets it is the visible area for exposure reports. */
  width: number;
  height: number;
  insetTop: number;
  insetBottom: number;
  logConfig: CategoryLogConfig;
  /** Called before the full list is opened. */
  continueSwipeToRightCallback?: () => void;
  /** Whether pulling beyond the last page opens the full list. Not supported on Android. */
  canContinueSwipeToRight?: boolean;
}

/**
 * A page is identified by its position, so new albums at the same position update the page instead
 * of remounting it.
 */
const keyOf = ({ index }: SwipePage) => String(index);

/**
 * The texts have a line break after each character to run vertically. They change from "swipe left
 * to enter the ranking" to "release to enter the ranking".
 */
function PullHint({ isRelease, darkMode }: { isRelease: boolean; darkMode?: boolean }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.hint}>
      <LKText style={styles.hintText}>
        {isRelease ? '松\n手\n进\n入\n榜\n单' : '左\n滑\n进\n入\n榜\n单'}
      </LKText>
      <LKImage
        source={require('assets/icon_arrow.png')}
        imageKey="entryListArrow"
        darkMode={darkMode}
        style={styles.hintArrow}
      />
    </View>
  );
}

/** The first albums of a ranking in pages of three, with a link to the full list. */
function SwipeSection(props: SwipeSectionProps) {
  const styles = useEStyleSheetFix(sheet);
  const { section, darkMode, width, height, insetTop, insetBottom, logConfig } = props;
  const { continueSwipeToRightCallback, canContinueSwipeToRight = true } = props;
  // Without the gesture the hint is not drawn either, and the footer button remains as the way to
  // the full list.
  const hasGesture = canContinueSwipeToRight && Platform.OS !== 'android';
  const side = calcPaddingHorizontal20(width);
  const pages = useMemo(() => swipePagesOf(section), [section]);
  // A stable object lets the memoised rows skip renders, for example when only `isRelease`
  // changes.
  const viewport = useMemo(
    () => ({ width, height, insetTop, insetBottom }),
    [width, height, insetTop, insetBottom],
  );
  const recheckExposure = useExposureRecheck(CategoryListOssLotScope);
  // Stays 0 until the list has been measured, and `isPulledToRelease` is false for 0. A ref is
  // enough, as nothing drawn depends on it.
  const contentWidth = useRef(0);
  // A ref besides the state, because the drag may end before the last scroll event has been rendered.
  const pulled = useRef(false);
  const [isRelease, setIsRelease] = useState(false);

  const openFullList = (byGesture: boolean) => {
    // Runs even if the section has no link and nothing is opened afterwards.
    continueSwipeToRightCallback?.();
    const { scheme, utm } = section.subCategoryList?.[0] ?? {};
    if (scheme) {
      BridgeManager.navigateToURL(scheme, parseQueryString(utm));
      // The gesture is marked in the utm: `a=1` becomes `a=1&utm_gesture=1`. Without a section utm
      // and gesture the result is an empty string, which does not trigger the default parameter of
      // `reportCategorySection`.
      const reportedUtm = `${logConfig.sectionUtm ?? ''}${byGesture ? '&utm_gesture=1' : ''}`;
      reportCategorySection(logConfig, CommAction.comm_action_rowclick, ItemType.album, reportedUtm);
    }
  };

  const onScroll = ({ nativeEvent }: ScrollEvent) => {
    recheckExposure();
    // With a content width of 1000 and a window of 375, scrolling normally ends at offset 625. An
    // offset of 675 is not yet enough, 676 is.
    pulled.current =
      hasGesture && isPulledToRelease(nativeEvent.contentOffset.x, contentWidth.current, width);
    // React skips the update while the value stays the same, so the frequent scroll events cause a
    // render only when the threshold is crossed.
    setIsRelease(pulled.current);
  };

  // Ranks continue across pages: the first row of the page with index 1 has rank 3 * 1 + 0 + 1 =
  // 4. The last page and its right margin together fill the window, for example 357 + 18 = 375.
  const renderPage = useCallback(
    ({ item: { list, index, isLast } }: ListRenderItemInfo<SwipePage>) => (
      <View style={{ width: pageWidthOf(width, isLast), marginRight: isLast ? side : 0 }}>
        {list.map((entry, row) => (
          <SwipeRow
            // biome-ignore lint/suspicious/noArrayIndexKey: a row belongs to a rank, not to an album.
            key={row}
            entry={entry}
            rank={ROWS_ON_PAGE * index + row + 1}
            darkMode={darkMode}
            viewport={viewport}
            logConfig={logConfig}
          />
        ))}
      </View>
    ),
    [width, side, darkMode, viewport, logConfig],
  );

  // This return has to stay below the hooks, which must run in the same order on each render.
  if (pages.length === 0) {
    return null;
  }
  // The snap interval is the width of a page that is not the last. Those pages have no margin, so
  // at a window width of 375 they start 335 points apart.
  return (
    <LogReportWrapper
      style={styles.section}
      logKey={logConfig.sectionKey}
      logScope={CategoryListOssLotScope}
      logConfig={viewport}
      handleExposureReport={(_scope, _data, visible) =>
        visible && reportCategorySection(logConfig, CommAction.comm_action_rowexposure, ItemType.album)
      }
    >
      <FlatList
        testID="ViewID_SwipeSection"
        {...HORIZONTAL_ROW}
        pagingEnabled
        snapToInterval={pageWidthOf(width, false)}
        decelerationRate="fast"
        contentContainerStyle={{ paddingLeft: side }}
        data={pages}
        keyExtractor={keyOf}
        renderItem={renderPage}
        ListFooterComponent={hasGesture ? <PullHint isRelease={isRelease} darkMode={darkMode} /> : null}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onContentSizeChange={(measured) => {
          // The measured width includes the left padding and the pull hint, so the pull distance
          // counts from the far side of the hint.
          contentWidth.current = measured;
        }}
        onScrollEndDrag={() => pulled.current && openFullList(true)}
      />
      <AlbumBlockFooter
        style={[styles.footer, { paddingHorizontal: side }]}
        buttonAction={() => openFullList(false)}
      />
    </LogReportWrapper>
  );
}

export default memo(SwipeSection);

const sheet = EStyleSheet.create({
  section: { marginTop: 8, marginBottom: 20 },
  footer: { marginTop: 10 },
  hint: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  hintText: { fontSize: 11, lineHeight: 15, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.hint) },
  hintArrow: { width: 8, height: 13, marginLeft: 2, tintColor: BaseColorsFunc(Colour.hint) },
});
