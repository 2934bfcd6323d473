/*
 * Shows one ranked list at a time as a grid of cards, with chips to choose among several. The
 * chosen id selects the data, keys the grid and resets the remembered scroll offset, so these
 * three change together. Exposure events refresh the list quietly while it is near its top, and
 * decide whether visible cards are reported. Card callbacks reach the report function through a
 * ref, so they can stay the same while the tab, list or exposure changes.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { type FlatList, View } from 'react-native';
import { onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import MultiColumnsBaseListView from 'src/Core/Components/MultiColumnsCardList/MultiColumnsBaseListView';
import type { CardExposureRecord, CardItem } from 'src/Core/Components/MultiColumnsCardList/records';
import StatusView from 'src/Core/Components/StatusView';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useCommonRecommendReport } from 'src/Core/OssLog/hooks/useCommonRecommendReport';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { DiscoverPageProps, RankChip } from 'src/Store/DiscoverList/api/interface';
import {
  useDiscoverExposedReceive,
  useDiscoverExposedTools,
} from 'src/Store/DiscoverList/hooks/useDiscoverExposed';
import { useDiscoverSecondSelectedReceive } from 'src/Store/DiscoverList/hooks/useDiscoverSecondSelected';
import { useRankingCategoryData } from '../api/useRankingCategoryData';
import { DiscoverRankingCategoryListScope } from '../constants';
import { albumsOf, hasMoreOf, type TopListAlbumEntry } from '../topList';
import RankChips from './RankChips';

/** Scroll offset in points beyond which a quiet refresh would remove the pages that the viewer reads. */
const NEAR_TOP = 200;

/**
 * The keys are weak, so a card can be freed once its entry is no longer used, and nothing has to
 * clear the map.
 */
const cards = new WeakMap<TopListAlbumEntry, CardItem>();

/** Returns the same object for the same entry, so that a further page does not render all cards again. */
function cardOf(entry: TopListAlbumEntry): CardItem {
  // `totalListenCnt` comes after the spread, so the entry's own count replaces one in
  // `albumInfoExtra`: 5 there and a `listenCount` of 9 give 9. Without a `listenCount` it is 0.
  const card = cards.get(entry) ?? {
    albumInfo: entry.album ?? {},
    albumInfoExtra: { ...entry.albumInfoExtra, totalListenCnt: entry.listenCount ?? 0 },
    hints: entry.hints ?? '',
    utm: entry.utm ?? '',
  };
  cards.set(entry, card);
  return card;
}

/** Id of the visible list: the tab's own or the first chip's, until the viewer taps a chip. */
function useChosenList(dataId: string | undefined, rankList: RankChip[]) {
  // Compared by value, because the server's tab list may equal the stored one and must then not undo a tap.
  const tab = JSON.stringify([dataId, rankList]);
  const firstChip = rankList[0]?.categoryId ?? '';
  // With neither an own id nor a chip the id is empty, and the data hook then requests nothing.
  const [listId, setListId] = useState(dataId || firstChip);
  const [chosenFor, setChosenFor] = useState(tab);
  // Setting state during rendering makes React render again before it shows anything, so the
  // previous tab's list does not flash up. `chosenFor` must be updated here, or the condition
  // would stay true and rendering would repeat without end.
  if (chosenFor !== tab) {
    setChosenFor(tab);
    // The tab's own id comes first, then the current choice. If the chips change from a, b to b, c
    // while b is open and the tab has no id, b stays open.
    setListId(dataId || listId || firstChip);
  }
  return [listId, setListId] as const;
}

/** The page of ranked albums in the discover tab, with chips if there are several rankings. */
export default function DiscoverRankingCategoryList(props: DiscoverPageProps) {
  const { dataId, dataTitle, rankList, insetTop, pageKey, onPageScroll } = props;
  const styles = useEStyleSheetFix(sheet);
  const { rnAppId, vid, width } = useNativeProps();
  const [listId, setListId] = useChosenList(dataId, rankList);
  const data = useRankingCategoryData(vid, listId);
  const { categoryData } = data;
  const dataList = useMemo(() => albumsOf(categoryData).map(cardOf), [categoryData]);
  const [isExposed, setIsExposed] = useState(true);
  const grid = useRef<FlatList>(null);
  // Each list has its own grid, which starts at the top.
  const scroll = useMemo(() => ({ listId, offset: 0 }), [listId]);

  const { throttleCallFunction } = useDiscoverExposedTools(pageKey);
  useDiscoverExposedReceive(pageKey, (event) => {
    // An offset of exactly 200 still allows the refresh, 201 does not.
    if (event.isExposed && scroll.offset <= NEAR_TOP) {
      throttleCallFunction(data.quietSyncData);
    }
    setIsExposed(event.isExposed);
  });
  useDiscoverSecondSelectedReceive(pageKey, () =>
    grid.current?.scrollToOffset({ offset: 0, animated: true }),
  );

  const onScroll = (event: ScrollEvent) => {
    // Changed in place and not as state, so scrolling does not render the page.
    scroll.offset = event.nativeEvent.contentOffset.y;
    onThrottleScroll(DiscoverRankingCategoryListScope);
    onPageScroll?.(event);
  };

  const { reportCommonRecommend } = useCommonRecommendReport();
  // Empty if the visible list is not among the chips, as in a tab that has only its own id.
  const listTitle = rankList.find(({ categoryId }) => categoryId === listId)?.title ?? '';
  const report = useLatestRef((action: CommAction, { albumInfo }: CardItem, indexOfPage: number) => {
    // Only exposures depend on the page being visible. Clicks are reported regardless.
    if (action === CommAction.comm_action_exposure && !isExposed) {
      return;
    }
    reportCommonRecommend({
      scene: OvRecomScene.recom_sceneexplore,
      row: 'explore_toplist',
      rowid: dataTitle,
      context: `toplistid=${listTitle}`,
      action,
      itemtype: ItemType.album,
      itemid: albumInfo?.albumId,
      indexOfPage,
    });
  });
  const onClickCard = useCallback(
    (item: CardItem, index: number) => report.current(CommAction.comm_action_click, item, index),
    [],
  );
  // Exposures from other scopes are ignored. The empty dependency list is possible because the
  // changing values are read through `report`.
  const onExposureCard = useCallback((scope: string, record: CardExposureRecord, visible: boolean) => {
    if (visible && scope === DiscoverRankingCategoryListScope) {
      report.current(CommAction.comm_action_exposure, record.data, record.index);
    }
  }, []);

  const side = calcPaddingHorizontal20(width);
  const hasChips = rankList.length > 0;
  // The chips take the top inset when they are present. Otherwise the grid does, so the inset is
  // applied just once.
  const gridTop = hasChips ? 0 : insetTop;
  // Changing `key` mounts a new grid for another list, which matches the new `scroll` object with
  // offset 0. `isExposed` is in the log key, so the key changes when the page is hidden or shown.
  return (
    <View style={styles.page}>
      {hasChips && (
        <RankChips chips={rankList} currentId={listId} insetTop={insetTop} side={side} onChoose={setListId} />
      )}
      {categoryData ? (
        <MultiColumnsBaseListView
          key={listId}
          data={{ dataList, hasMore: hasMoreOf(categoryData), loadMore: data.loadMoreData, onScroll }}
          rnAppId={rnAppId}
          flatListRef={grid}
          insetTop={gridTop}
          paddingHorizontal={side}
          logConfig={{ key: String(isExposed), scope: DiscoverRankingCategoryListScope, insetTop: gridTop }}
          onClickCard={onClickCard}
          onExposureCard={onExposureCard}
        />
      ) : (
        <StatusView status={data.emptyViewLoadingStatus} emptyTitle="暂无数据" onRetry={data.loadData} />
      )}
    </View>
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
});
