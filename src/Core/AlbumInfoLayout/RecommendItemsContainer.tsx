/*
 * Draws a section's albums as a paged grid and coordinates the change to the next page with its
 * animation and its reports. A tap on the button closes a lock and asks the parent for the next
 * page; the new page index comes back through props, the cells animate, and their finish callback
 * opens the lock and reports the albums now shown. Page geometry is calculated from the current
 * props by one method, which both rendering and reporting use, so they agree on which cells belong
 * to the page. Exposure of the section is observed around the grid itself, not by the frame.
 */
import { PureComponent, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';
import type { TitleType } from './AlbumBlockHeader';
import AlbumInfoAnimatedItem from './AlbumInfoAnimatedItem';
import { UNKNOWN } from './exposure';
import SectionFrame from './SectionFrame';
import {
  type BatchShape,
  CalcSectionContentHeight,
  CalcSectionHeight,
  type CellPosition,
  calcBatchShape,
  cellsToRender,
  HEADER_PADDING_BOTTOM,
  Layout,
} from './utils/albumBatchMetrics';
import { CalcRowsCount } from './utils/albumGridMetrics';
import { FlipLock } from './utils/flipping';
import {
  calcPaddingHorizontal,
  isBigScreen,
  isSuperBigScreen,
  itemCountInGridSection,
} from './utils/SizeCalcHelper';
import {
  clickAlbum,
  isSeenIn,
  reportItem,
  reportSection,
  type SectionClickNotification,
  type SectionLogConfig,
} from './utils/sectionLog';

interface RecommendItemsContainerProps {
  section: StoreListSection;
  /** Width of the list in points. */
  width: number;
  darkMode?: boolean;
  titleType?: TitleType;
  /** For use inside another section: no side padding and no button at the bottom. */
  asChildren?: boolean;
  hideHeader?: boolean;
  isItemLine1MultipleLines?: boolean;
  imageTitleComp?: ReactNode;
  /**
   * Shows the next page by increasing the section's `currentPageIndex`, at once or after more albums have
   * loaded.
   */
  changeRecommend?: (itemsPerPage: number, section: StoreListSection) => void;
  sectionClickNotification?: SectionClickNotification;
  logConfig?: SectionLogConfig | null;
  style?: StyleProp<ViewStyle>;
}

/**
 * One shared object, so a cell without an album gets the same `albumData` reference on each
 * render.
 */
const NO_ALBUM: recommendItem = {};

/** A store section that shows one page of albums, and a button for the next page. */
export default class RecommendItemsContainer extends PureComponent<RecommendItemsContainerProps> {
  /**
   * As statics, these let callers work out sizes without a mounted instance.
   */
  static Layout = Layout;
  static CalcRowsCount = CalcRowsCount;
  static CalcSectionContentHeight = CalcSectionContentHeight;
  static CalcSectionHeight = CalcSectionHeight;

  /**
   * Closed from the tap on the button until the cells report that they have finished. It is a
   * plain field and not state, so changing it does not render.
   */
  isShuffling = new FlipLock();

  componentDidUpdate({ section }: RecommendItemsContainerProps): void {
    // The old and new index can differ only if the parent passes a new section object. A section
    // changed in place would be compared with itself, and PureComponent would not update for it
    // either.
    if (section.currentPageIndex !== this.props.section.currentPageIndex) {
      this.isShuffling.extend();
    }
  }

  componentWillUnmount(): void {
    this.isShuffling.open();
  }

  /** The log config with this section's own id, type, hints and utm. */
  log(): SectionLogConfig | undefined {
    const { section, logConfig } = this.props;
    // Replaces the caller's logData in a copy, so the `logConfig` prop stays unchanged. A recType
    // of 0 becomes '0', because ?? replaces only null and undefined.
    const logData = {
      sectionId: section.id,
      sectionType: String(section.recType ?? ''),
      sectionHints: section.hints,
      sectionUtm: section.utm,
    };
    return logConfig ? { ...logConfig, logData } : undefined;
  }

  shuffleRecommend = (): void => {
    // Drops a tap while a page change is still running, so quick taps do not skip pages or report
    // extra clicks.
    if (this.isShuffling.isClosed) {
      console.warn('Recommendation isShuffling');
      return;
    }
    const { section, width, changeRecommend } = this.props;
    // Closed before the parent is called, so that a finish callback triggered by the change finds
    // the lock already closed and can open it.
    this.isShuffling.close();
    changeRecommend?.(itemCountInGridSection(width), section);
    this.handleClickSection();
  };

  shuffleRecommendationFinished = (): void => {
    this.isShuffling.open();
    // Later pages appear without a new exposure of the section, so their albums are reported here.
    // Page 0 is left to onExposureSection.
    if (this.shape().pageIndex > 0) {
      this.reportShownAlbums();
    }
  };

  onExposureSection = (logScope: string, _section: StoreListSection, visible: boolean): void => {
    const log = this.log();
    // The section argument is not needed, because log() and reportShownAlbums() read the current
    // props. The section is reported first, then its albums.
    if (isSeenIn(log, logScope, visible)) {
      reportSection(log, CommAction.comm_action_rowexposure, ItemType.album);
      this.reportShownAlbums();
    }
  };

  onExposureAlbum = (album: recommendItem | null | undefined): void => {
    const log = this.log();
    // Accepts a missing album, so reportShownAlbums can pass the result of a lookup beyond the end
    // of the list.
    if (log && album) {
      reportItem(log, CommAction.comm_action_exposure, ItemType.album, album.albumInfo?.albumId, album);
    }
  };

  reportShownAlbums(): void {
    const { section } = this.props;
    const shape = this.shape();
    for (const { index } of cellsToRender(section, shape)) {
      // The cells to render can include other pages, and only the current one counts as shown.
      // With 6 items per page and pageIndex 1, indexes 6 to 11 pass, while 5 gives page 0 and 12
      // gives page 2.
      if (Math.floor(index / shape.itemsPerPage) === shape.pageIndex) {
        this.onExposureAlbum(section.recommendAlbumList?.[index]);
      }
    }
  }

  handleClickSection = (): void => {
    const log = this.log();
    if (log) {
      // The click report goes out with the hints cleared but keeps the section's id, type and utm.
      // The spread makes a copy.
      const logData = { ...log.logData, sectionHints: '' };
      reportSection({ ...log, logData }, CommAction.comm_action_rowclick, ItemType.album);
    }
  };

  handleClickAlbum = (album: recommendItem): void => {
    const { section, sectionClickNotification } = this.props;
    clickAlbum(album, { logConfig: this.log(), sectionId: section.id, sectionClickNotification });
  };

  /**
   * Calculated again at each call, so callbacks that run after an update see the current page and
   * width.
   */
  shape(): BatchShape {
    const { section, width, asChildren, isItemLine1MultipleLines } = this.props;
    return calcBatchShape(section, width, asChildren, isItemLine1MultipleLines);
  }

  /**
   * `index` counts through the whole album list, not within the page. It is also the React key, so
   * a cell keeps its state for as long as its index stays among the rendered cells.
   */
  renderCell(
    { index, left, top }: CellPosition,
    isLastOnPage: boolean,
    { layout, itemsPerPage, pageIndex }: BatchShape,
  ) {
    const { section, width, darkMode, isItemLine1MultipleLines } = this.props;
    return (
      <AlbumInfoAnimatedItem
        key={index}
        index={index}
        itemsPerPage={itemsPerPage}
        currentPageIndex={pageIndex}
        isLastOnPage={isLastOnPage}
        left={left}
        top={top}
        albumWidth={layout.itemSize}
        albumHeight={layout.itemSize}
        albumData={section.recommendAlbumList?.[index] ?? NO_ALBUM}
        clickAlbum={this.handleClickAlbum}
        isLine1MultipleLines={isItemLine1MultipleLines}
        bigScreenMode={isBigScreen(width)}
        darkMode={darkMode}
        sectionId={section.id}
        shuffleRecommendationFinished={this.shuffleRecommendationFinished}
      />
    );
  }

  renderGrid(shape: BatchShape): ReactNode {
    const { section, logConfig } = this.props;
    const cells = cellsToRender(section, shape);
    // A cell is the last on its page if the next cell has another page or does not exist. With 6
    // items per page and cells 0 to 11, cell 5 (page 0, then 1) and cell 11 (page 1, then
    // undefined) are marked. This needs cells in ascending order of index.
    const pageOf = (cell?: CellPosition) => cell && Math.floor(cell.index / shape.itemsPerPage);
    const elements = cells.map((cell, i) =>
      this.renderCell(cell, pageOf(cell) !== pageOf(cells[i + 1]), shape),
    );
    const box = { height: shape.contentHeight };
    // The two branches have different element types, so the cells remount if `logConfig` appears
    // or disappears.
    return logConfig ? (
      <LogReportWrapper<StoreListSection>
        style={box}
        logKey={logConfig.logKey ?? UNKNOWN}
        logScope={logConfig.logScope ?? UNKNOWN}
        logData={section}
        logConfig={logConfig.sectionLogConfig}
        handleExposureReport={this.onExposureSection}
      >
        {elements}
      </LogReportWrapper>
    ) : (
      <View style={box}>{elements}</View>
    );
  }

  /**
   * The outer style sets the side padding for header, grid and footer together, so the frame gets
   * 0; otherwise header and footer would be indented twice. Inside another section the button is
   * kept only on very wide screens, where the frame puts it in the header instead of at the
   * bottom.
   */
  render(): ReactNode {
    const { section, width, titleType, style, asChildren, hideHeader, imageTitleComp } = this.props;
    if (!section.recommendAlbumList?.length) {
      return null;
    }
    const shape = this.shape();
    const { name, desc, buttonText } = section;
    return (
      <SectionFrame
        width={width}
        style={[{ paddingHorizontal: asChildren ? 0 : calcPaddingHorizontal(width) }, style]}
        paddingHorizontal={0}
        titles={
          hideHeader
            ? undefined
            : { titleText: name, titleType, subTitleText: desc, imageTitleComponent: imageTitleComp }
        }
        headerPaddingBottom={HEADER_PADDING_BOTTOM}
        hasMore={shape.hasBatches && (isSuperBigScreen(width) || !asChildren)}
        moreText={buttonText}
        onClickMore={this.shuffleRecommend}
      >
        {this.renderGrid(shape)}
      </SectionFrame>
    );
  }
}
