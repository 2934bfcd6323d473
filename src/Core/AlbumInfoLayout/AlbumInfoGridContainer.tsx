import { PureComponent, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import AlbumBlockFooter from './AlbumBlockFooter';
import AlbumBlockHeader, { DefaultAlbumBlockHeaderTailComponent, TitleType } from './AlbumBlockHeader';
import AlbumInfoGridItem from './AlbumInfoGridItem';
import { ItemExposure, SectionExposure } from './exposure';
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
import {
  calcPaddingHorizontal,
  isBigScreen,
  isSuperBigScreen,
  kItemSeparatorHeight,
  kSectionListItemStyleConfig,
} from './utils/SizeCalcHelper';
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
  animationStyle?: number;
  isHeaderClickable?: boolean;
}

/** A store section that shows its albums in one or two rows. */
export default class AlbumInfoGridContainer extends PureComponent<AlbumInfoGridContainerProps> {
  static Layout = Layout;
  static CalcRowsCount = CalcRowsCount;
  static CalcItemHeight = CalcItemHeight;
  static CalcContainerHeight = CalcContainerHeight;

  _handleExposureAlbum = (scope: string, item: recommendItem, visible: boolean): void =>
    reportSeenItem(this.props.logConfig, ItemType.album, scope, item, visible);

  _handleExposureSection = (scope: string, logData: SectionLogData | undefined, visible: boolean): void =>
    reportSeenSection(this.props.logConfig, ItemType.album, scope, logData, visible);

  _onClickAlbum = (item: recommendItem): void => clickAlbum(item, this.props);

  _onClickMore = (): void => {
    const { albumData, logConfig, animationStyle, onClickMore } = this.props;
    clickMore({ logConfig, animationStyle, onClickMore, scheme: albumData.scheme, data: albumData });
  };

  renderHeader(hasTail: boolean): ReactNode {
    const { albumData, width, darkMode, isHeaderClickable } = this.props;
    const { title, subTitle, titleType = TitleType.Middle, recType, buttonText } = albumData;
    if (!title) {
      return null;
    }
    return (
      <AlbumBlockHeader
        titleText={programTitleText(title, recType)}
        titleType={titleType}
        subTitleText={subTitle}
        tailComponent={
          hasTail ? (
            <DefaultAlbumBlockHeaderTailComponent text={buttonText} handleClick={this._onClickMore} />
          ) : undefined
        }
        handleClickTitle={isHeaderClickable ? this._onClickMore : undefined}
        darkMode={darkMode}
        style={[styles.header, { paddingHorizontal: calcPaddingHorizontal(width) }]}
      />
    );
  }

  renderCell(item: recommendItem | null | undefined, place: number, { layout }: GridShape): ReactNode {
    const { albumData, width, darkMode, logConfig } = this.props;
    const { itemSize } = layout;
    if (item === undefined) {
      return <View key={place} style={{ width: itemSize, height: itemSize }} />;
    }
    if (item === null) {
      return <View key={place} style={{ width: itemSize, height: 1 }} />;
    }
    return (
      <ItemExposure
        key={place}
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
    const { albumData, width, logConfig } = this.props;
    const { albumList } = albumData;
    const { column } = shape.layout;
    if (!albumList?.length) {
      return null;
    }
    // Short titles take the height of long ones, so the content below never moves.
    const minHeight = CalcItemHeight(albumData, isBigScreen(width), shape.layout, false);
    const rows = Array.from({ length: shape.rows }, (_, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place.
      <View key={row} style={[styles.row, row > 0 && styles.laterRow, { minHeight }]}>
        {Array.from({ length: column }, (_, i) => {
          const place = row * column + i;
          return this.renderCell(albumList[place], place, shape);
        })}
      </View>
    ));
    return (
      <SectionExposure key={column} logConfig={logConfig} onExposure={this._handleExposureSection}>
        <View style={{ paddingHorizontal: calcPaddingHorizontal(width) }}>{rows}</View>
      </SectionExposure>
    );
  }

  render(): ReactNode {
    const { albumData, width, darkMode, style } = this.props;
    const shape = calcGridShape(albumData, width);
    const hasTail = shape.hasLinkToAll && isSuperBigScreen(width);
    return (
      <View style={[styles.section, style]}>
        {this.renderHeader(hasTail)}
        {this.renderGrid(shape)}
        {shape.hasLinkToAll && !hasTail ? (
          <AlbumBlockFooter
            buttonText={albumData.buttonText}
            buttonAction={this._onClickMore}
            darkMode={darkMode}
            style={[styles.footer, { paddingHorizontal: calcPaddingHorizontal(width) }]}
          />
        ) : null}
      </View>
    );
  }
}

const { itemPaddingTop, itemPaddingBottom, itemFooterMarginTop } = kSectionListItemStyleConfig;

const styles = StyleSheet.create({
  section: { paddingBottom: itemPaddingBottom },
  header: { paddingTop: itemPaddingTop, paddingBottom: HEADER_PADDING_BOTTOM },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  laterRow: { marginTop: kItemSeparatorHeight },
  footer: { marginTop: itemFooterMarginTop },
});
