/*
 * Shows album cards in a vertical list under a header that shrinks as the list scrolls.
 * `WeeklyCollection` loads the data and shows a status page until there is something to list;
 * `WeeklyList` then takes the loaded entries and titles. Scroll events write the list's position
 * to `offset`, and the `progress` that comes with it goes to the header. The header's metrics tie
 * the two together: the collapse distance feeds the hook, and the expanded height sets where the
 * first card starts.
 */
import { useCallback, useMemo } from 'react';
import { FlatList, type ListRenderItemInfo, Platform, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { ModuleName, SchemeAction } from 'src/Core/Constant';
import { useCollapseProgress } from 'src/Core/hooks/useCollapseProgress';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { OvCommRecommendOssLog } from 'src/Core/OssLog/OvCommRecommendOssLog';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import { sendScrollEvent } from 'src/Core/utils/sendScrollEvent';
import StatusPage from 'src/Store/common/StatusPage';
import { type Screen, useScreen, useViewport } from 'src/Store/common/useScreen';
import type { TopListAlbumEntry } from 'src/Store/RankingCategory/topList';
import { useWeeklyData } from './hooks';
import WeeklyCard from './WeeklyCard';
import { WeeklyHeader, weeklyHeaderMetrics } from './WeeklyHeader';

export const moduleName = ModuleName.weeklyCollection;

/**
 * The wrapper of each card and the recheck after a scroll both use this scope, so the two must
 * keep naming the same one.
 */
const LOG_SCOPE = 'WeeklyCollectionUpdateListScope';
/**
 * Space at the sides, and between the expanded header and the first card.
 */
const LIST_PADDING = 16;
/**
 * Added to the bottom inset: with an inset of 34 points, the content gets 98 points of padding
 * below the last card.
 */
const LIST_PADDING_BOTTOM = 64;

/**
 * The index keeps keys unique when an album is repeated or absent: two entries without an album at
 * 0 and 3 get `undefined_0` and `undefined_3`. In return, an entry that moves to another position
 * gets a new key and is mounted again.
 */
const keyOf = ({ album }: TopListAlbumEntry, index: number) => `${album?.albumId}_${index}`;

interface WeeklyListProps {
  screen: Screen;
  weekly: TopListAlbumEntry[];
  title: string;
  subTitle: string;
}

function WeeklyList({ screen, weekly, title, subTitle }: WeeklyListProps) {
  const { rnAppId, vid, appVersion, darkMode, dimensionInfo } = screen;
  const { presentMode, presentStyle } = dimensionInfo;
  const styles = useEStyleSheetFix(sheet);
  const viewport = useViewport(dimensionInfo);
  // Depends on the presentation alone, so a new render with the same mode and style keeps the same
  // object and the same collapse distance.
  const metrics = useMemo(() => weeklyHeaderMetrics(presentMode, presentStyle), [presentMode, presentStyle]);
  const { offset, progress } = useCollapseProgress(metrics.distance);
  const recheckExposure = useExposureRecheck(LOG_SCOPE);

  // Kept stable because a new `renderItem` makes the list render its rows again. Any further value
  // of the component that the callback reads must join the dependencies, or the cards would go on
  // using an old one.
  const renderCard = useCallback(
    ({ item: entry, index }: ListRenderItemInfo<TopListAlbumEntry>) => {
      // An entry without an id is still drawn, but a tap on it does nothing.
      const albumId = entry.album?.albumId ?? '';
      // Clicks and exposures send the same record and differ only in `action`, so that both can be
      // matched to one card. The position counts from 0.
      const report = (action: CommAction) =>
        OvCommRecommendOssLog(
          { vid, appVersion },
          {
            action,
            itemid: albumId,
            itemtype: ItemType.album,
            row: 'weekselection',
            rowid: 'week_selection',
            scene: OvRecomScene.recom_weekselection,
            indexOfPage: index,
            utm: `utm_campaign=本周精选卡片&utm_term=${albumId}`,
          },
        );
      const open = () => {
        // Returns before the report too, so no click is logged for a tap that opens nothing.
        if (!albumId) {
          return;
        }
        report(CommAction.comm_action_click);
        BridgeManager.navigateToURL(SchemeAction.player, { albumId, ps: 0 });
      };
      return (
        <LogReportWrapper
          style={sheet.card}
          logKey={albumId}
          logScope={LOG_SCOPE}
          logData={entry}
          logConfig={viewport}
          handleExposureReport={(_scope, _entry, visible) =>
            visible && report(CommAction.comm_action_exposure)
          }
        >
          <WeeklyCard entry={entry} darkMode={darkMode} onPress={open} />
        </LogReportWrapper>
      );
    },
    [vid, appVersion, viewport, darkMode],
  );

  return (
    <View style={[styles.page, { paddingTop: viewport.insetTop }]}>
      <FlatList
        data={weekly}
        keyExtractor={keyOf}
        renderItem={renderCard}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          paddingHorizontal: LIST_PADDING,
          paddingTop: metrics.expanded + LIST_PADDING,
          paddingBottom: viewport.insetBottom + LIST_PADDING_BOTTOM,
        }}
        scrollEventThrottle={16}
        onScroll={(event) => {
          // The raw offset is passed on, which may be negative while iOS bounces at the top.
          offset.setValue(event.nativeEvent.contentOffset.y);
          // Runs for scroll events on every platform, unlike the host event below.
          recheckExposure();
          // The host expects the top list's module name for this event.
          if (Platform.OS === 'ios') {
            sendScrollEvent(rnAppId, ModuleName.storeTopList, event);
          }
        }}
      />
      <WeeklyHeader
        title={title}
        subTitle={subTitle}
        darkMode={darkMode}
        dimensions={dimensionInfo}
        metrics={metrics}
        progress={progress}
      />
    </View>
  );
}

function WeeklyCollection(props: HostProps & { id?: string | number }) {
  const screen = useScreen(props);
  // A numeric id is turned into text, so 7 and '7' load the same collection. What remains in
  // `content` is passed on as the list's props.
  const { loadData, emptyViewIsEmpty, emptyViewLoadingStatus, ...content } = useWeeklyData(
    String(props.id ?? ''),
  );
  // An idle load without entries also gets the status page. Any status other than `idle` unmounts
  // the list, so it starts again at the top when it comes back.
  return emptyViewLoadingStatus !== 'idle' || emptyViewIsEmpty ? (
    <StatusPage dimensions={screen.dimensionInfo} status={emptyViewLoadingStatus} onRetry={loadData} />
  ) : (
    <WeeklyList screen={screen} {...content} />
  );
}

export const componentContainer = registerScreen(moduleName, WeeklyCollection);

const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  card: { marginBottom: 12 },
});
