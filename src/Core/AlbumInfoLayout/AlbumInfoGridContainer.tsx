/*
 * Draws a titled section whose albums stand in a grid sized for the window width. render works out
 * the grid shape once and hands it to the rows and cells, so the link to all albums, the row count
 * and the cell size agree. Taps and exposures go the other way, from the cells and the frame
 * through the handler fields to the shared functions in sectionLog. The component holds no state,
 * and as a PureComponent it does not redraw for an album list changed in place.
 */
import { PureComponent, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import AlbumInfoGridItem from './AlbumInfoGridItem';
import { ItemExposure } from './exposure';
import SectionFrame from './SectionFrame';
import {
  type AlbumGridData,
  CalcContainerHeight,
  CalcItemHeight,
  CalcRowsCount,
  calcGridShape,
  type GridShape,
  HEADER_PADDING_BOTTOM,
  Layout,
} from './utils/albumGridMetrics';
import { programTitleText } from './utils/programTitleStyle';
import { calcPaddingHorizontal, isBigScreen, kItemSeparatorHeight } from './utils/SizeCalcHelper';
import {
  type AlbumTap,
  clickAlbum,
  clickMore,
  reportSeenItem,
  reportSeenSection,
  type SectionLogData,
} from './utils/sectionLog';

export type { AlbumGridData } from './utils/albumGridMetrics';

export interface AlbumInfoGridContainerProps extends AlbumTap {
  albumData: AlbumGridData;
  /** Window width in points. */
  width: number;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Called on a tap on the link to all albums, when the section has no `scheme`. */
  onClickMore?: (albumData: AlbumGridData) => void;
  /**
   * Sent as `ps` by the link to all albums when there is no section log data; 0 is sent if this is
   * missing too.
   */
  animationStyle?: number;
  /**
   * Makes a tap on the title act like the link to all albums.
   */
  isHeaderClickable?: boolean;
}

/** A store section that shows its albums in one or two rows. */
export default class AlbumInfoGridContainer extends PureComponent<AlbumInfoGridContainerProps> {
  static Layout = Layout;
  static CalcRowsCount = CalcRowsCount;
  static CalcItemHeight = CalcItemHeight;
  static CalcContainerHeight = CalcContainerHeight;

  /**
   * The handlers are arrow fields, so they keep one identity across renders and need no binding.
   * They read props when called and thus use the current logConfig.
   */
  _handleExposureAlbum = (scope: string, item: recommendItem, visible: boolean): void =>
    reportSeenItem(this.props.logConfig, ItemType.album, scope, item, visible);

  _handleExposureSection = (scope: string, logData: SectionLogData | undefined, visible: boolean): void =>
    reportSeenSection(this.props.logConfig, ItemType.album, scope, logData, visible);

  /**
   * The props extend AlbumTap, so they are passed whole as the settings of the tap. If they hold
   * onClickAlbum, the tap just hands over the album, with no navigation or report.
   */
  _onClickAlbum = (item: recommendItem): void => clickAlbum(item, this.props);

  _onClickMore = (): void => {
    const { albumData, logConfig, animationStyle, onClickMore } = this.props;
    clickMore({ logConfig, animationStyle, onClickMore, scheme: albumData.scheme, data: albumData });
  };

  renderCell(item: recommendItem | null | undefined, index: number, { layout }: GridShape): ReactNode {
    const { albumData, width, darkMode, logConfig } = this.props;
    const { itemSize } = layout;
    // Past the end of the list. The row uses space-between, so without blanks three albums in five
    // columns would stand at the left, middle and right instead of side by side.
    if (item === undefined) {
      return <View key={index} style={{ width: itemSize, height: itemSize }} />;
    }
    // A null entry in the list keeps its column but adds no height of its own; the row's minHeight
    // still holds.
    if (item === null) {
      return <View key={index} style={{ width: itemSize, height: 1 }} />;
    }
    // Cells are keyed by position, while exposure is tracked by album id. With hideSecondLine the
    // type becomes undefined, which makes the item leave out its second line.
    return (
      <ItemExposure
        key={index}
        logConfig={logConfig}
        logKey={item.albumInfo?.albumId}
        item={item}
        onExposure={this._handleExposureAlbum}
      >
        <AlbumInfoGridItem
          albumData={item}
          albumWidth={itemSize}
          albumHeight={itemSize}
          isLine1MultipleLines={albumData.isItemLine1MultipleLines}
          secondLineType={albumData.hideSecondLine ? undefined : albumData.secondLineType}
          bigScreenMode={isBigScreen(width)}
          clickAlbum={this._onClickAlbum}
          darkMode={darkMode}
        />
      </ItemExposure>
    );
  }

  renderGrid(shape: GridShape): ReactNode {
    const { albumData, width } = this.props;
    const { albumList } = albumData;
    const { column } = shape.layout;
    // A missing or empty list gives no grid, but the frame with its title is still drawn.
    if (!albumList?.length) {
      return null;
    }
    // Rows with short titles are as high as those with long ones, so the content below never moves.
    const minHeight = CalcItemHeight(albumData, isBigScreen(width), shape.layout, false);
    const rows = Array.from({ length: shape.rows }, (_, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: rows are identified by position.
      <View key={row} style={[styles.row, row > 0 && styles.laterRow, { minHeight }]}>
        {Array.from({ length: column }, (_, i) => {
          // Albums fill the grid row by row: with two columns, row 1 and i 0 give index 2, the
          // third album. An index beyond the list yields undefined, which renderCell turns into a
          // blank.
          const index = row * column + i;
          return this.renderCell(albumList[index], index, shape);
        })}
      </View>
    ));
    return <View style={{ paddingHorizontal: calcPaddingHorizontal(width) }}>{rows}</View>;
  }

  render(): ReactNode {
    const { albumData, width, style, isHeaderClickable, logConfig } = this.props;
    const { title, subTitle, titleType, recType, buttonText } = albumData;
    const shape = calcGridShape(albumData, width);
    return (
      <SectionFrame
        width={width}
        style={style}
        titles={
          title
            ? { titleText: programTitleText(title, recType), titleType, subTitleText: subTitle }
            : undefined
        }
        headerPaddingBottom={HEADER_PADDING_BOTTOM}
        isHeaderClickable={isHeaderClickable}
        hasMore={shape.hasLinkToAll}
        moreText={buttonText}
        onClickMore={this._onClickMore}
        logConfig={logConfig}
        onExposure={this._handleExposureSection}
        contentKey={shape.layout.column}
      >
        {this.renderGrid(shape)}
      </SectionFrame>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  laterRow: { marginTop: kItemSeparatorHeight },
});
