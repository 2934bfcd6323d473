/*
 * Shows a few albums as rows and flips them in place to the next page on request. `dailyPagesOf`
 * cuts the list into pages, `usePageIndex` holds the current one, and each row's
 * `RollingOverListItem` receives the new page index. A `FlipLock` is closed when a flip starts and
 * opened when a row reports its end, so flips don't overlap. Exposure is logged both when the
 * section becomes visible and when the page's albums change.
 */
import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AlbumBlockFooter from 'src/Core/AlbumInfoLayout/AlbumBlockFooter';
import AlbumBlockHeader, {
  CalcSubTitleStyle,
  CalcTitleStyle,
  DefaultAlbumBlockHeaderTailComponent,
  TitleType,
} from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import RollingOverListItem from 'src/Core/AlbumInfoLayout/RollingOverListItem';
import { FlipLock } from 'src/Core/AlbumInfoLayout/utils/flipping';
import {
  calcPaddingHorizontal,
  isSuperBigScreen,
  kSectionListItemStyleConfig,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import {
  clickAlbum,
  reportItem,
  reportSection,
  type SectionLogConfig,
} from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { DAILY_ROWS, dailyPagesOf } from '../batchPages';
import { usePageIndex } from '../hooks/usePageIndex';

interface DailySelectionProps {
  section: StoreListSection;
  /** Window width in points. */
  width: number;
  darkMode: boolean;
  /** Its `logData` identifies the section. */
  logConfig: SectionLogConfig;
}

/**
 * Sets the height of a rendered row and also feeds the estimate below, which assumes a full page
 * and one point per divider: 3 × 108 + 2 + 4 + 16 = 346 points, plus the top padding, the title
 * and, if present, the description.
 */
const ROW_HEIGHT = 108;
const ROWS_MARGIN_TOP = 4;
const PADDING_BOTTOM = 16;
const { itemPaddingTop } = kSectionListItemStyleConfig;
/**
 * The cover style reads `coverSize` from here too, so the requested size and the drawn size agree.
 * `as const` keeps the type of `coverType` as the literal "large".
 */
const coverData = { coverType: 'large', coverSize: 84 } as const;

/** Estimated height in points, without the button below the rows. */
export const CalcDailySelectionItemHeight = (hasDesc: boolean): number =>
  itemPaddingTop +
  CalcTitleStyle(TitleType.Middle, true).lineHeight +
  (hasDesc ? CalcSubTitleStyle(true).lineHeight : 0) +
  ROWS_MARGIN_TOP +
  DAILY_ROWS * ROW_HEIGHT +
  (DAILY_ROWS - 1) +
  PADDING_BOTTOM;

/**
 * Draws one album's row. The second text is the intro, or the author's name if the intro is
 * missing or blank after trimming.
 */
function DailyAlbum({
  item,
  darkMode,
  onPress,
}: {
  item: recommendItem;
  darkMode: boolean;
  onPress: () => void;
}) {
  const styles = useEStyleSheetFix(sheet);
  const { albumInfo, albumInfoExtra } = item;
  return (
    <CustomTouchable style={styles.album} accessibilityRole="button" onPress={onPress}>
      <AlbumCover style={styles.cover} darkMode={darkMode} albumInfo={albumInfo} coverData={coverData} />
      <View style={styles.texts}>
        <LKText numberOfLines={2} style={styles.name}>
          {albumInfo?.name}
        </LKText>
        <LKText numberOfLines={1} style={styles.intro}>
          {toText(albumInfoExtra?.intro).trim() || toText(albumInfo?.authorName).trim()}
        </LKText>
      </View>
    </CustomTouchable>
  );
}

/** Three albums as rows. A button flips them to the next three. */
export default function StoreListDailySelectionItemList({
  section,
  width,
  darkMode,
  logConfig,
}: DailySelectionProps) {
  const styles = useEStyleSheetFix(sheet);
  const { recommendAlbumList } = section;
  // More than three albums are tripled before the cut, so four albums become twelve entries and
  // four full pages. Three or fewer stay on a single page, which leaves no button. The memo
  // rebuilds the pages when the section's list changes.
  const pages = useMemo(() => dailyPagesOf(withoutNulls(recommendAlbumList)), [recommendAlbumList]);
  const [pageIndex, showNextPage] = usePageIndex(pages.length);
  // An empty list has no page at the index, so the fallback gives zero rows instead of failing.
  const albums = pages[pageIndex] ?? [];
  // One lock for the life of the component. Besides a row's `onPageFinish`, the cleanup of the
  // effect below opens it when the number of pages changes, since a flip that was cut short may
  // not report its end.
  const [lock] = useState(() => new FlipLock());
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list may have no cell to open the lock.
  useEffect(() => lock.open, [lock, pages.length]);

  // Kept in a ref so that both callers, the effect below and the exposure handler, log the albums
  // of the current page and not those of an earlier render. The effect runs after mount and
  // whenever the number of albums or the first album's id changes.
  const reportAlbums = useLatestRef(() => {
    for (const item of albums) {
      reportItem(logConfig, CommAction.comm_action_exposure, ItemType.album, item.albumInfo?.albumId, item);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: these two change with each page.
  useEffect(() => reportAlbums.current(), [albums.length, albums[0]?.albumInfo?.albumId]);

  // Serves both places of the button, in the header and below the rows.
  const changeBatch = () => {
    // A tap during a flip is dropped entirely: it neither skips a page nor logs a click.
    if (lock.isClosed) {
      return;
    }
    // Closed before the page changes, so that the end of this flip is what opens it again.
    lock.close();
    showNextPage();
    reportSection(logConfig, CommAction.comm_action_rowclick, ItemType.album);
  };

  const hasSeveralPages = pages.length > 1;
  // Decides where the button goes: in the header on a super big screen, otherwise below the rows.
  // The two conditions exclude each other, so it appears at most once.
  const hasTail = isSuperBigScreen(width);
  return (
    <View style={{ paddingHorizontal: calcPaddingHorizontal(width), paddingBottom: PADDING_BOTTOM }}>
      <AlbumBlockHeader
        titleText={section.name}
        titleType={TitleType.Middle}
        subTitleText={section.desc}
        tailComponent={
          hasSeveralPages && hasTail ? (
            <DefaultAlbumBlockHeaderTailComponent text="换一批" handleClick={changeBatch} />
          ) : undefined
        }
        darkMode={darkMode}
        style={styles.header}
      />
      <LogReportWrapper
        style={styles.rows}
        logKey={logConfig.logKey}
        logScope={logConfig.logScope}
        logConfig={logConfig.sectionLogConfig}
        handleExposureReport={(_scope, _data, visible) => {
          // The handler is also called when the section goes out of view, and that is not an
          // exposure.
          if (!visible) {
            return;
          }
          // Logs the section first and then each album on the current page, so coming back into
          // view logs the albums again even if the page is unchanged.
          reportSection(logConfig, CommAction.comm_action_rowexposure, ItemType.album);
          reportAlbums.current();
        }}
      >
        {albums.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell stays in place and flips to another album.
          <View key={index} style={index > 0 && [styles.divided, { borderTopWidth: hairline() }]}>
            <RollingOverListItem
              index={index}
              rowCount={DAILY_ROWS}
              columnCount={1}
              pageIndex={pageIndex}
              onPageFinish={lock.open}
            >
              <DailyAlbum item={item} darkMode={darkMode} onPress={() => clickAlbum(item, { logConfig })} />
            </RollingOverListItem>
          </View>
        ))}
        {hasSeveralPages && !hasTail && (
          <AlbumBlockFooter buttonText="换一批" buttonAction={changeBatch} style={styles.footer} />
        )}
      </LogReportWrapper>
    </View>
  );
}

/**
 * The components above can use `sheet` before this line because they read it when they render,
 * after the module has loaded. Row height and top margin come from the constants that the height
 * estimate uses.
 */
const sheet = EStyleSheet.create({
  header: { paddingTop: itemPaddingTop },
  rows: { marginTop: ROWS_MARGIN_TOP },
  divided: { borderTopColor: BaseColorsFunc(Colour.text, 0.1) },
  album: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  cover: { width: coverData.coverSize, height: coverData.coverSize },
  texts: { flex: 1, marginLeft: 16 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  intro: { marginTop: 6, fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.description) },
  footer: { marginTop: 10, marginBottom: 12 },
});
