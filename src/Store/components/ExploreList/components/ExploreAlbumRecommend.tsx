// A card with a row of covers that flip to the next batch. Each of the two album cards is a variant of it.

import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import RollingOverListItem, { RollingOverDirection } from 'src/Core/AlbumInfoLayout/RollingOverListItem';
import { writeItemOssLog } from 'src/Core/BusinessUtils/reports';
import { FontWeightBold, Scheme } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { CommAction, ItemType, OvExploreAction, OvRecomScene } from 'src/Core/protos/reports';
import useDataPagination from 'src/Core/useDataPagination';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { albumSizeOf, albumSpaceOf } from '../albumCards';
import type { AlbumsAnswer } from '../api';
import { useUpdateBadges } from '../hooks/useUpdateBadges';
import type { ExploreAlbum, ExploreCardProps } from '../interface';
import feedStyles, { ChangeRecommendButtonWidth } from '../styles';
import { reportCard } from '../utils';
import { AlbumCell, BenefitCell } from './AlbumCells';
import ExposureView from './ExposureView';

export interface AlbumCardProps extends ExploreCardProps {
  rnAppId: Id;
  /** The feed's width in points. */
  fullWidth: number;
  /** Called when an album is opened. `itemId` is the card's id. */
  onClickAlbum: (itemId?: string, albumId?: string) => void;
}

/**
 * Everything in which the album cards differ; the component itself never asks which card it is.
 * Pages count from 0, so `slots` and `button` get 0 for the albums that came with the item.
 */
export interface AlbumCardVariant {
  /**
   * Albums on a full page. It also sets the size of a request, and the header's button appears
   * only when more albums than this are loaded.
   */
  pageSize: number;
  /** Number of covers that fill the card's width. `cells` is the number of covers on the page. */
  slots(page: number, cells: number): number;
  /**
   * Applies to the album cells and to the benefit cell alike.
   */
  showsNames: boolean;
  showsUpdateBadges: boolean;
  /**
   * May reject or resolve to null. A rejection is logged and replaced by an answer without albums.
   */
  fetchAlbums(count: number): Promise<AlbumsAnswer | null>;
  /** Console text for a failed request. */
  fetchFailure: string;
  /** The row id to report when the batch is changed. */
  changeBatchRowId: string;
  /** The header's button on this page. It calls `open` if given, and otherwise changes the batch. */
  button(page: number): { isSeeMore: boolean; open?: () => void };
  /**
   * Without it the title is shown but cannot be pressed.
   */
  onPressTitle?: () => void;
  /** Replaces the last album of the first page. */
  benefit?: { logKey: string; onExposure(): void; onPress(): void };
}

const ROW_ID = 'NewExploreAlbumRec';
/**
 * With a page size of 3, for example, one request asks for 4 * 3 = 12 albums, enough for four
 * changes of batch.
 */
const PAGES_PER_FETCH = 4;

/** Reports the card like a store section or, with `album`, one of its albums. */
export function reportAlbumRow(
  card: ExploreCardProps,
  action: CommAction,
  rowId = ROW_ID,
  album?: ExploreAlbum,
): void {
  const { vid, appVersion, item } = card;
  // The two values come from the same source: with an album, its own are used even if they are
  // undefined, and the card's are no fallback.
  const { hints, utm } = album ?? item;
  writeItemOssLog(
    { vid, appVersion },
    action,
    album?.albumInfo?.albumId ?? '',
    ItemType.album,
    String(item.reasonType ?? ''),
    rowId,
    OvRecomScene.recom_sceneexplore,
    hints,
    utm,
  );
}

/**
 * Puts the item's albums into the pager and tells it when a page change is over. The pager learns
 * that through `handlePageFinished`, which is called either by the effect below, if nothing can
 * flip, or by the last flipping cell through `onCellFlipped`.
 */
function useAlbumPages({ item, rnAppId, fullWidth }: AlbumCardProps, variant: AlbumCardVariant) {
  const albumList = withoutNulls(item.albumList);
  const pager = useDataPagination<ExploreAlbum, AlbumsAnswer | null>({
    rnAppId,
    initialList: albumList,
    countOfPage: variant.pageSize,
    autoResetWhenDimensionChanged: true,
    pageWidth: fullWidth,
    // The rejection is caught here so that the pager still gets an answer; `{}` then passes
    // through `onFetchSucceed` like any other answer, just without an album list.
    onFetchMore: () =>
      variant.fetchAlbums(PAGES_PER_FETCH * variant.pageSize).catch((error) => {
        console.log(variant.fetchFailure, error);
        return {};
      }),
    onFetchSucceed: (answer) => withoutNulls(answer?.albumList),
  });
  const { currentPage, currentDataList, handlePageReset, handlePageFinished } = pager;
  useEffect(() => handlePageReset(albumList), [handlePageReset, albumList]);

  // New cells do not flip, so the page change ends with the last cell that was there before.
  const cells = useRef({ page: currentPage, now: currentDataList.length, before: 0 }).current;
  // Runs after the render, when `cells` still describes the previous one. That is how the old
  // page's number of cells can be saved before it is overwritten.
  useEffect(() => {
    // More albums on the same page must not count as a page change, so `before` is left alone in
    // that case.
    if (cells.page !== currentPage) {
      cells.before = cells.now;
    }
    // Has to follow the check above; done earlier, it would hide the page change and lose the old
    // count.
    Object.assign(cells, { page: currentPage, now: currentDataList.length });
    // The old page was empty, or this is the first run. No flip will report its end, so the change
    // is finished at once.
    if (cells.before === 0) {
      handlePageFinished();
    }
  }, [cells, currentPage, currentDataList.length, handlePageFinished]);
  // Picks the last cell that both pages have. From 4 covers to 3, min(4, 3) - 1 = 2, so the third
  // cell ends the change; from 3 to 4 it is again index 2, because the fourth cell is new.
  const onCellFlipped = (index: number) => {
    if (index === Math.min(cells.before, cells.now) - 1) {
      handlePageFinished();
    }
  };

  return {
    page: currentPage,
    albums: currentDataList,
    allAlbums: pager.totalDataList,
    showNextPage: pager.handlePageTurn,
    onCellFlipped,
  };
}

export default function ExploreAlbumRecommend({
  variant,
  ...card
}: AlbumCardProps & { variant: AlbumCardVariant }) {
  const shared = useEStyleSheetFix(feedStyles);
  const styles = useEStyleSheetFix(sheet);
  const { item, rnAppId, fullWidth, darkMode, logConfig } = card;
  const { pageSize, showsNames, onPressTitle } = variant;
  const { page, albums, allAlbums, showNextPage, onCellFlipped } = useAlbumPages(card, variant);
  const hasUpdate = useUpdateBadges(rnAppId, allAlbums, variant.showsUpdateBadges);
  // Depends on the page and on the number of its covers, so the covers may change size when the
  // batch changes.
  const size = albumSizeOf(fullWidth, variant.slots(page, albums.length));
  // An album without an id yields an empty array, which `flatMap` removes: "a", none and "b" give
  // "a;b". The string is also part of the card's `logKey`, so another batch gives the card another
  // key.
  const albumIds = albums.flatMap(({ albumInfo }) => albumInfo?.albumId || []).join(';');

  // Sends one row report and one feed report for the card, then one report for each album on the
  // current page. An item without an id is not reported at all.
  const reportExposure = () => {
    if (!item.itemId) {
      return;
    }
    reportAlbumRow(card, CommAction.comm_action_rowexposure);
    reportCard(card, OvExploreAction.exposure, { albumIds });
    for (const album of albums) {
      reportAlbumRow(card, CommAction.comm_action_exposure, ROW_ID, album);
    }
  };
  // Used only if the variant's button brings no `open` of its own. The row report carries the
  // variant's row id instead of ROW_ID.
  const changeBatch = () => {
    showNextPage();
    reportAlbumRow(card, CommAction.comm_action_rowclick, variant.changeBatchRowId);
    reportCard(card, OvExploreAction.click);
  };
  // Starts the player with the album's own `utm` parameters, then tells the feed which card and
  // album were opened, so that it can ask for related cards later. The two reports go last and
  // carry the album's values, not the card's.
  const openAlbum = (album: ExploreAlbum) => {
    const { albumInfo, hints, utm } = album;
    Scheme.jumpToPlayer({ albumInfo }, parseQueryString(utm));
    card.onClickAlbum(item.itemId, albumInfo?.albumId);
    reportCard(card, OvExploreAction.click, { hints, utm });
    reportAlbumRow(card, CommAction.comm_action_click, ROW_ID, album);
  };

  // The key is the position, not the album. The cell thus stays mounted when the page changes and
  // can flip from the old album to the new one; a key made from the album would replace it without
  // a flip.
  const renderCell = (album: ExploreAlbum, index: number) => {
    // With a page size of 3 this is index 2 of page 0. If the first page has fewer albums than
    // that, no cell has the index and the benefit does not appear.
    const benefit = page === 0 && index === pageSize - 1 ? variant.benefit : undefined;
    return (
      <View key={index} style={{ width: size }}>
        <RollingOverListItem
          index={index}
          pageIndex={page}
          rowCount={1}
          columnCount={pageSize}
          direction={RollingOverDirection.Horizontal}
          onItemFinish={onCellFlipped}
        >
          {benefit ? (
            <BenefitCell size={size} showsName={showsNames} onPress={benefit.onPress} />
          ) : (
            <AlbumCell
              album={album}
              size={size}
              showsName={showsNames}
              hasUpdate={hasUpdate(album)}
              darkMode={darkMode}
              onPress={openAlbum}
            />
          )}
        </RollingOverListItem>
        {/* Outside the flipping cell, which renders its content more than once. */}
        {benefit && (
          <ExposureView
            style={styles.fill}
            pointerEvents="none"
            logKey={benefit.logKey}
            logConfig={logConfig}
            onExposure={benefit.onExposure}
          />
        )}
      </View>
    );
  };

  // The label and the arrow depend on `isSeeMore` alone, and the action on `open` alone, so a
  // variant has to keep the two in step.
  const { isSeeMore, open } = variant.button(page);
  return (
    <ExposureView
      testID="ViewID_ExploreAlbumCard"
      style={[shared.itemCommStyle, styles.card]}
      logKey={`${item.itemId}_${albumIds}`}
      logConfig={logConfig}
      onExposure={reportExposure}
    >
      <View style={shared.header}>
        <CustomTouchable
          style={shared.headerLeft}
          hitSlop={{ top: 10 }}
          disabled={!onPressTitle}
          onPress={onPressTitle}
        >
          <LKText numberOfLines={1} style={shared.headerTitle}>
            {item.title || '为你推荐'}
          </LKText>
        </CustomTouchable>
        {allAlbums.length > pageSize && (
          <CustomTouchable
            style={styles.button}
            hitSlop={{ top: 20, bottom: 20, left: 10, right: 10 }}
            accessibilityRole="button"
            onPress={open ?? changeBatch}
          >
            <LKText style={styles.buttonText}>{isSeeMore ? '查看更多' : '换一批'}</LKText>
            {isSeeMore && (
              <LKImage
                source={require('assets/icon_top_arrow.png')}
                imageKey="TopArrowIcon"
                style={styles.arrow}
              />
            )}
          </CustomTouchable>
        )}
      </View>
      {albums.length > 0 && (
        <View style={[styles.cells, { columnGap: albumSpaceOf(fullWidth) }]}>{albums.map(renderCell)}</View>
      )}
    </ExposureView>
  );
}

/**
 * `fill` stretches the benefit's exposure view over the whole cell. That view takes no touches, so
 * presses still reach the cell below it.
 */
const sheet = EStyleSheet.create({
  card: { paddingBottom: 16 },
  button: {
    minWidth: ChangeRecommendButtonWidth,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  buttonText: { fontSize: 11, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.description) },
  arrow: { width: 4, height: 7, marginLeft: 3, tintColor: BaseColorsFunc(Colour.subtitle) },
  cells: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 16 },
  fill: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
});
