/*
 * Shows one page of tracks in one or more columns and controls when the reader may ask for the
 * next page. Layout turns the window width into columns and cell size, and the first tracks of the
 * list fill the cells row by row. A tap on the link to more tracks closes a lock before it calls
 * the parent, which answers with new itemData. The changed page index extends the lock while the
 * cells flip, and the cell that flips last opens it again. Another section or unmounting opens it
 * at once.
 */
import { Fragment, PureComponent, type ReactElement, type ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { hairline } from 'src/Common/kit/device';
import type { AlbumInfo, TrackInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { logFailure } from 'src/Core/utils/async';
import { ItemExposure } from './exposure';
import RollingOverListItem from './RollingOverListItem';
import SectionFrame from './SectionFrame';
import TaggedTrack from './TaggedTrack';
import { FlipLock, flipOrder } from './utils/flipping';
import { programTitleText } from './utils/programTitleStyle';
import { calcPaddingHorizontal, isSuperBigScreen } from './utils/SizeCalcHelper';
import {
  reportSection,
  reportSeenItem,
  reportSeenSection,
  type SectionClickNotification,
  type SectionLogConfig,
  type SectionLogData,
} from './utils/sectionLog';
import {
  BOTTOM_WITHOUT_FOOTER,
  CalcTagListHeight,
  CELL_PADDING,
  calcPageCount,
  hasTagListFooter,
  Layout,
  ROWS,
} from './utils/tagListMetrics';
import { FOOTER_MARGIN_TOP, type TrackListData } from './utils/trackListMetrics';
import { getRecommendTracksCount } from './utils/trackPage';
import { clickTrack } from './utils/trackTap';

export interface TrackInfoTagListProps {
  itemData: TrackListData;
  /** Window width in points. */
  width: number;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * If null or missing, the cells get no exposure wrapper and a tap on the link to more tracks is
   * not reported.
   */
  logConfig?: SectionLogConfig | null;
  isHeaderClickable?: boolean;
  /** Rendered at the right edge of the header instead of the link to more tracks. */
  tailComponent?: ReactElement;
  /** Called on a tap on the link to more tracks. It takes precedence over the section's `scheme`. */
  onClickMore?: (itemData: TrackListData) => void;
  /**
   * Not read in this class; it reaches clickTrack because the whole props object is passed there.
   */
  sectionClickNotification?: SectionClickNotification;
}

/**
 * Has to match the check in _renderItem: an item that fails it gets no flipping cell and so never
 * reports the end of a flip.
 */
const isComplete = ({ trackInfo, albumInfo }: recommendItem): boolean => Boolean(trackInfo && albumInfo);

/**
 * A store section that shows one page of tracks with their tags. The cells flip over when the page changes.
 */
export default class TrackInfoTagList extends PureComponent<TrackInfoTagListProps> {
  static getRecommendTracksCount = getRecommendTracksCount;
  static Layout = Layout;
  /** The exact height of the rendered section. */
  static CalcContainerHeight = CalcTagListHeight;

  /**
   * A lock in an instance field, not React state: closing or opening it does not render the
   * section again.
   */
  isLoadingMore = new FlipLock();

  /** Number of tracks on a full page. */
  get calcPageAlbumCount(): number {
    return calcPageCount(this.props.width);
  }

  componentDidUpdate({ itemData }: TrackInfoTagListProps): void {
    const { section, currentPageIndex } = this.props.itemData;
    // The section is compared first, because a recycled component may get another section and
    // another page index in one update. Its cells are then remounted and do not flip, so there is
    // nothing to wait for. Two missing ids count as the same section.
    if (itemData.section?.id !== section?.id) {
      this.isLoadingMore.open();
    } else if (itemData.currentPageIndex !== currentPageIndex) {
      // The parent has answered the tap, but the cells still have to flip. The lock stays closed
      // for that time, so that a second tap cannot replace the page halfway.
      this.isLoadingMore.extend();
    }
  }

  componentWillUnmount(): void {
    // Once unmounted, no cell can report the end of its flip any more.
    this.isLoadingMore.open();
  }

  /**
   * Takes the page from the start of the list and does not use the page index, so trackList must
   * already begin at the current page. With three tracks to a page, page 2 expects a list that
   * starts with the seventh track. A missing list gives an empty page.
   */
  shownTracks(): recommendItem[] {
    return (this.props.itemData.trackList ?? []).slice(0, this.calcPageAlbumCount);
  }

  /**
   * The exposure callbacks are fields, so they stay the same functions from one render to the
   * next.
   */
  _handleExposureAlbum = (scope: string, item: recommendItem, visible: boolean): void =>
    reportSeenItem(this.props.logConfig, ItemType.track, scope, item, visible);

  _handleExposureSection = (scope: string, logData: SectionLogData | undefined, visible: boolean): void =>
    reportSeenSection(this.props.logConfig, ItemType.track, scope, logData, visible);

  /**
   * Returns the press handler for one track. The records are saved only if both ids are present,
   * whereas clickTrack runs in any case. Neither save is awaited, so the tap does not wait for the
   * host.
   */
  onClickTrack = (trackInfo: TrackInfo, albumInfo: AlbumInfo, hints?: string, utm?: string) => () => {
    const { trackId } = trackInfo;
    const { albumId } = albumInfo;
    if (trackId && albumId) {
      logFailure(BridgeManager.saveModels('albumInfo', [{ albumInfo }]), 'saveModels albumInfos error =');
      logFailure(BridgeManager.saveModels('trackInfo', [{ trackInfo }]), 'saveModels trackInfos error =');
    }
    // Only a profileOrder of exactly 0 turns autoplay off; a missing value leaves it on.
    clickTrack({ trackId, albumInfo, hints, utm, autoPlay: albumInfo.profileOrder !== 0 }, this.props);
  };

  /**
   * Unlocks the button once the last track has flipped. On a page that is not full, that is not the last
   * cell.
   */
  _onRollingAnimationFinish = (index: number): void => {
    const { column } = Layout(this.props.width);
    // Incomplete items count as -1, so they can never be the last to flip. With two columns the
    // left one flips before the right: of three tracks, cells 0 and 2 are on the left and cell 1
    // on the right, so cell 1 is the one that opens the lock.
    const orders = this.shownTracks().map((track, index) =>
      isComplete(track) ? flipOrder(index, column, ROWS) : -1,
    );
    if (flipOrder(index, column, ROWS) === Math.max(...orders)) {
      this.isLoadingMore.open();
    }
  };

  _onClickMore = (): void => {
    // Checked before the report, so an ignored tap is not counted as a click.
    if (this.isLoadingMore.isClosed) {
      return;
    }
    const { itemData, logConfig, onClickMore } = this.props;
    if (logConfig) {
      reportSection(logConfig, CommAction.comm_action_rowclick, ItemType.track);
    }
    if (onClickMore) {
      // Closed before the callback runs, since the parent may update the section synchronously.
      // The branch for the scheme leaves the lock alone, because it opens another screen and no
      // flip will follow.
      this.isLoadingMore.close();
      onClickMore(itemData);
    } else if (itemData.scheme) {
      BridgeManager.navigateToURL(itemData.scheme, parseQueryString(logConfig?.logData?.sectionUtm));
    } else {
      console.error('error click');
    }
  };

  _renderItem = (item: recommendItem, index: number): ReactNode => {
    const { itemData, width, darkMode, logConfig } = this.props;
    const { column } = Layout(width);
    const { trackInfo, albumInfo, hints, utm } = item;
    if (!trackInfo || !albumInfo) {
      // The surrounding cell keeps its width, so the next track stays in its own column.
      return <View />;
    }
    return (
      <ItemExposure
        logConfig={logConfig}
        logKey={trackInfo.trackId}
        item={item}
        onExposure={this._handleExposureAlbum}
      >
        <RollingOverListItem
          darkMode={darkMode}
          index={index}
          style={layout.cell}
          rowCount={ROWS}
          columnCount={column}
          pageIndex={itemData.currentPageIndex ?? 0}
          onItemFinish={this._onRollingAnimationFinish}
        >
          <TaggedTrack
            track={item}
            darkMode={darkMode}
            onPress={this.onClickTrack(trackInfo, albumInfo, hints, utm)}
          />
        </RollingOverListItem>
      </ItemExposure>
    );
  };

  /**
   * With several columns two separate lines are drawn, which leaves the gap between the cells
   * free. Both appear even if the row below holds a single track.
   */
  renderSeparator(cellWidth: DimensionValue, column: number): ReactNode {
    const line = [styles.line, { height: hairline(), width: cellWidth }];
    return (
      <View style={layout.row}>
        <View style={line} />
        {column > 1 ? <View style={line} /> : null}
      </View>
    );
  }

  _renderContent(): ReactNode {
    const { width } = this.props;
    const { column, itemSize } = Layout(width);
    const cellWidth: DimensionValue = column > 1 ? itemSize : '100%';
    const tracks = this.shownTracks();
    // Cuts the page into rows: five tracks in two columns give [0, 1], [2, 3] and [4]. Keys by
    // position keep each cell mounted when its track changes, and without that it could not flip
    // from the old track to the new one.
    const rows = Array.from({ length: Math.ceil(tracks.length / column) }, (_, row) =>
      tracks.slice(row * column, (row + 1) * column),
    );
    return (
      <View style={{ paddingHorizontal: calcPaddingHorizontal(width) }}>
        {rows.map((cells, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows are identified by position.
          <Fragment key={row}>
            {row > 0 ? this.renderSeparator(cellWidth, column) : null}
            <View style={layout.row}>
              {cells.map((item, i) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: cells too, whichever track they show.
                <View key={i} style={{ width: cellWidth }}>
                  {this._renderItem(item, row * column + i)}
                </View>
              ))}
            </View>
          </Fragment>
        ))}
      </View>
    );
  }

  render(): ReactNode {
    const { itemData, width, style, isHeaderClickable, tailComponent, logConfig } = this.props;
    const { title, subTitle, titleType, recType, buttonText, section } = itemData;
    // Decides both the bottom padding and whether there is a link to more tracks; a super big
    // screen has that link even without a footer. The content key holds the column count too, so a
    // new column count remounts the cells, while a new page index does not.
    const hasFooter = hasTagListFooter(itemData, width);
    return (
      <SectionFrame
        width={width}
        style={style}
        paddingBottom={hasFooter ? undefined : BOTTOM_WITHOUT_FOOTER}
        titles={{
          titleText: title ? programTitleText(title, recType) : undefined,
          titleType,
          subTitleText: subTitle,
          tailComponent,
        }}
        isHeaderClickable={isHeaderClickable}
        hasMore={isSuperBigScreen(width) || hasFooter}
        moreText={buttonText}
        onClickMore={this._onClickMore}
        footerMarginTop={FOOTER_MARGIN_TOP}
        logConfig={logConfig}
        onExposure={this._handleExposureSection}
        // Remounts the cells when a recycled row gets another section, so that they do not flip.
        contentKey={`column_${Layout(width).column}_${section?.id}`}
      >
        {this._renderContent()}
      </SectionFrame>
    );
  }
}

const layout = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  cell: { paddingVertical: CELL_PADDING },
});

const styles = EStyleSheet.create({
  line: { backgroundColor: BaseColorsFunc(Colour.text, 0.1) },
});
