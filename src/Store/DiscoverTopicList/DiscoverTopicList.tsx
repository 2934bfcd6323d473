/*
 * Renders the topics of one pool as a paged list whose items are rows of one or two cards. The
 * data hook supplies the server's model and a flat topic list made from it. That list is cut into
 * rows for the current column count, and each row also gets the whole model's albums and tracks,
 * where its cards look up their covers. Exposure events for `pageKey` start retries and quiet
 * refreshes, and also decide whether visible rows are reported.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { type FlatList, type ListRenderItemInfo, View } from 'react-native';
import LogReportWrapper, { onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { averageAssignFixLength } from 'src/Core/BusinessUtils/layout';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import StatusView from 'src/Core/Components/StatusView';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { CommAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { DiscoverPageProps } from 'src/Store/DiscoverList/api/interface';
import {
  DiscoverExposedFrom,
  useDiscoverExposedReceive,
  useDiscoverExposedTools,
} from 'src/Store/DiscoverList/hooks/useDiscoverExposed';
import { useDiscoverSecondSelectedReceive } from 'src/Store/DiscoverList/hooks/useDiscoverSecondSelected';
import { DiscoverTopicListExposedScope } from './constants';
import DiscoverTopicListItem3 from './DiscoverTopicListItem3';
import { type ListedTopic, topicColumns } from './topics';
import { useDiscoverTopicListData } from './useDiscoverTopicListData';
import { useTopicReport } from './useTopicReport';

const QUIET_REFRESH_SECONDS = 3600;

/**
 * A row has no id of its own, and its topics change when the column count does, so its position is
 * the key.
 */
const keyOf = (_row: ListedTopic[], index: number) => String(index);

/** The page of topics in the discover tab: today's topics, followed by older ones. */
export default function DiscoverTopicList({
  dataId,
  dataTitle,
  insetTop,
  pageKey,
  onPageScroll,
}: DiscoverPageProps) {
  const styles = useEStyleSheetFix(sheet);
  const { width, height, insetBottom } = useDimensionInfo();
  const data = useDiscoverTopicListData(dataId);
  const { topicModel, topicList } = data;
  const list = useRef<FlatList<ListedTopic[]>>(null);
  // Starts as true, so rows that are visible before the first exposure event are reported too.
  const [isExposed, setIsExposed] = useState(true);
  const report = useTopicReport(dataId, dataTitle);

  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0, animated: true });
  const { throttleCallFunction } = useDiscoverExposedTools(pageKey, QUIET_REFRESH_SECONDS);
  useDiscoverSecondSelectedReceive(pageKey, scrollToTop);
  useDiscoverExposedReceive(pageKey, (event) => {
    setIsExposed(event.isExposed);
    // A failed load is repeated on any exposure, whatever its source and without throttling. The
    // quiet refresh is in the `else` branch, so one event never starts both.
    if (event.isExposed && data.hasFailed) {
      data.loadAndSyncData();
    } else if (event.isExposed && event.exposedFrom === DiscoverExposedFrom.triggerExposedEvent) {
      // Scrolling is inside the throttled call, so the list does not jump to the top when no
      // refresh follows.
      throttleCallFunction(() => {
        scrollToTop();
        data.quietSyncData();
      });
    }
  });

  const { columnCount, columnWidth } = topicColumns(width);
  // Kept between renders, so that a change of `isExposed` alone does not build new rows.
  const rows = useMemo(() => averageAssignFixLength(columnCount, topicList), [columnCount, topicList]);

  // `isExposed` is in the log key as well as in the dependencies, so hiding or showing the page
  // gives every row a new key and a handler with the current value. The key reads `item[0]`, so a
  // row must hold at least one topic.
  const renderRow = useCallback(
    ({ item }: ListRenderItemInfo<ListedTopic[]>) => (
      <LogReportWrapper<ListedTopic[]>
        logKey={`DiscoverTopicList_${item[0].topicId}_${isExposed}`}
        logScope={DiscoverTopicListExposedScope}
        logData={item}
        logConfig={{ width, height, insetTop, insetBottom, intersectPercent: 0.6 }}
        handleExposureReport={(_scope, topics, visible) => {
          // The wrapper covers a whole row, but each topic in it is reported separately. A row
          // that leaves the screen, or a hidden page, loops over an empty array.
          for (const topic of visible && isExposed ? topics : []) {
            report(topic, CommAction.comm_action_exposure);
          }
        }}
      >
        <DiscoverTopicListItem3
          topicInfoList={item}
          originAlbumList={withoutNulls(topicModel?.albumList)}
          originTrackList={withoutNulls(topicModel?.trackList)}
          columnWidth={columnWidth}
          columnCount={columnCount}
          tabId={dataId}
          tabTitle={dataTitle}
        />
      </LogReportWrapper>
    ),
    [
      isExposed,
      width,
      height,
      insetTop,
      insetBottom,
      report,
      topicModel,
      columnWidth,
      columnCount,
      dataId,
      dataTitle,
    ],
  );

  // The status view replaces the list, so `list.current` is null while it shows, and `scrollToTop`
  // then does nothing.
  return (
    <View style={styles.page}>
      {data.emptyViewStatus !== 'idle' || data.isEmpty ? (
        <StatusView status={data.emptyViewStatus} emptyTitle="暂无数据" onRetry={data.loadAndSyncData} />
      ) : (
        <PagedFlatList
          ref={list}
          testID="ViewID_DiscoverTopicList"
          data={rows}
          keyExtractor={keyOf}
          renderItem={renderRow}
          initialNumToRender={3}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: insetTop, paddingBottom: insetBottom }}
          ListFooterComponent={data.hasMore ? LoadMoreFooterView : null}
          onEndReached={data.localLoadMore}
          scrollEventThrottle={16}
          onScroll={(event) => {
            // The parent gets each scroll event first. The scope is the one that the rows pass as
            // `logScope`.
            onPageScroll?.(event);
            onThrottleScroll(DiscoverTopicListExposedScope);
          }}
        />
      )}
    </View>
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
});
