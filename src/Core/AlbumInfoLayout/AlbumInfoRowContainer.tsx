/*
 * Shows a section's albums as a horizontally scrolling, recycled list inside the common section
 * frame, and passes taps and exposures to the shared log helpers. Props first go through
 * getDerivedStateFromProps, which turns the album list into rows of alternating albums and gaps,
 * and the width into cell sizes; the list and its row renderer then read these from state. The row
 * builder and the layout provider rely on the same even and odd order, so they must change
 * together. Albums in the row report under their own scope, while the section reports through the
 * frame.
 */
import { PureComponent, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { DataProvider, type Dimension, LayoutProvider } from 'recyclerlistview';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { OssReport_Time_Interval } from 'src/Core/Constant';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { throttle } from 'src/Core/utils/throttle';
import AlbumInfoGridItem from './AlbumInfoGridItem';
import { ItemExposure } from './exposure';
import SectionFrame from './SectionFrame';
import {
  type AlbumRowData,
  CalcContainerHeight,
  HEADER_PADDING_BOTTOM,
  InnerContentHeight,
  Layout,
} from './utils/albumRowMetrics';
import { calcPaddingHorizontal } from './utils/SizeCalcHelper';
import {
  type AlbumTap,
  clickAlbum,
  clickMore,
  reportItem,
  reportSeenSection,
  type SectionLogData,
} from './utils/sectionLog';

export type { AlbumRowData } from './utils/albumRowMetrics';

interface AlbumInfoRowContainerProps extends AlbumTap {
  albumData: AlbumRowData;
  /** Window width in points. */
  width: number;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
  isHeaderClickable?: boolean;
  /** Called on a tap on the link to all albums, when the section has no `scheme`. */
  onClickMore?: (albumData: AlbumRowData) => void;
  animationStyle?: number;
}

enum ViewTypes {
  /**
   * The list recycles views within one type, so the view of a gap is not reused for an album.
   */
  SEPARATOR = 0,
  ITEM = 1,
}

/** An album, or the gap before it. */
interface Row {
  /**
   * True for a gap, which carries no `data`.
   */
  isSep: boolean;
  index: number;
  data?: recommendItem;
}

interface State {
  /**
   * The list that the current rows were built from, kept so that the next props can be compared
   * with it by reference.
   */
  albumList?: recommendItem[] | null;
  itemSize: number;
  height: number;
  dataProvider: DataProvider;
  layoutProvider: LayoutProvider;
}

/**
 * The shared starting point of all instances. cloneWithRows returns a new provider with the same
 * comparison, so this one stays empty. Two gaps compare as equal because neither has data; two
 * albums are equal only if they are the same object.
 */
const noRows = new DataProvider(
  (one: Row, other: Row) => one.isSep !== other.isSep || one.data !== other.data,
);

/**
 * Three albums give five rows: album 0, gap, album 1, gap, album 2. Album i is therefore at row
 * 2i, with no gap before the first album or after the last. A null or missing list gives no rows.
 */
const itemsOf = (albumList?: recommendItem[] | null): Row[] =>
  (albumList ?? []).flatMap((data, index) => {
    const album = { isSep: false, index, data };
    return index > 0 ? [{ isSep: true, index }, album] : [album];
  });

/** Layout of the horizontal list: albums at even indexes, gaps at odd ones. */
function layoutFor(width: number, height: number): LayoutProvider {
  const { itemSize, columnSpace } = Layout(width);
  const provider = new LayoutProvider(
    (index) => (index % 2 === 1 ? ViewTypes.SEPARATOR : ViewTypes.ITEM),
    (type, size: Dimension) => {
      size.width = type === ViewTypes.SEPARATOR ? columnSpace : itemSize;
      size.height = height;
    },
  );
  // When a new provider replaces this one after a size change, the list refreshes without
  // anchoring to the first visible item.
  provider.shouldRefreshWithAnchoring = false;
  return provider;
}

/** A store section that shows its albums in a row that scrolls horizontally. */
export default class AlbumInfoRowContainer extends PureComponent<AlbumInfoRowContainerProps, State> {
  static Layout = Layout;
  static InnerContentHeight = InnerContentHeight;
  static CalcContainerHeight = CalcContainerHeight;

  /**
   * Keeps the providers while albums and sizes are unchanged. New providers on every render would render all
   * albums again.
   */
  static getDerivedStateFromProps(
    { albumData, width }: AlbumInfoRowContainerProps,
    previous: State,
  ): Partial<State> {
    const layout = Layout(width);
    const { itemSize } = layout;
    // This runs before render can return null for missing albumData, so it has to cope with that
    // case itself.
    const height = InnerContentHeight(albumData ?? {}, layout);
    // Compared by reference below: an array that was changed in place keeps its old rows, so new
    // albums need a new array.
    const albumList = albumData?.albumList;
    // On the first call the previous sizes are the zeros of the initial state, so a nonzero size
    // replaces the initial layout provider.
    const isSameSize = itemSize === previous.itemSize && height === previous.height;
    return {
      albumList,
      itemSize,
      height,
      dataProvider:
        albumList === previous.albumList
          ? previous.dataProvider
          : previous.dataProvider.cloneWithRows(itemsOf(albumList)),
      layoutProvider: isSameSize ? previous.layoutProvider : layoutFor(width, height),
    };
  }

  state: State = { itemSize: 0, height: 0, dataProvider: noRows, layoutProvider: layoutFor(0, 0) };

  /**
   * The row has its own exposure scope, because the screen's scope is not notified of horizontal scrolling.
   */
  get rowScope(): string {
    const { logScope } = this.props.logConfig ?? {};
    return logScope ? `${logScope}-AlbumInfoRowContainer` : '';
  }

  /**
   * The throttled function is created once per instance, but it reads rowScope at each emission
   * and so follows a changed logConfig.
   */
  _onScroll = throttle(() => LogReportWrapper.emitEvent(this.rowScope), OssReport_Time_Interval);

  _handleExposureAlbum = (scope: string, item: recommendItem, visible: boolean): void => {
    const { logConfig } = this.props;
    // Skips albums that leave the view and events of other scopes. _rowRenderer gives ItemExposure
    // the same rowScope, so both places have to keep using this getter.
    if (logConfig && visible && scope === this.rowScope) {
      const albumId = item.albumInfo?.albumId;
      reportItem(logConfig, CommAction.comm_action_exposure, ItemType.album, albumId, item);
    }
  };

  _handleExposureSection = (scope: string, logData: SectionLogData | undefined, visible: boolean): void =>
    reportSeenSection(this.props.logConfig, ItemType.album, scope, logData, visible);

  _onClickAlbum = (item: recommendItem): void => clickAlbum(item, this.props);

  _onClickMore = (): void => {
    const { albumData, logConfig, animationStyle, onClickMore } = this.props;
    clickMore({ logConfig, animationStyle, onClickMore, scheme: albumData.scheme, data: albumData });
  };

  _rowRenderer = (type: string | number, { data }: Row): ReactNode => {
    // A gap draws nothing, because its width comes from the layout provider alone.
    if (type === ViewTypes.SEPARATOR || !data) {
      return null;
    }
    const { albumData, darkMode, logConfig } = this.props;
    // The same size that layoutFor gives an album cell, so the square item fills the width of its
    // cell.
    const { itemSize } = this.state;
    return (
      <ItemExposure
        logConfig={logConfig}
        logKey={data.albumInfo?.albumId}
        logScope={this.rowScope}
        item={data}
        onExposure={this._handleExposureAlbum}
      >
        <AlbumInfoGridItem
          darkMode={darkMode}
          albumWidth={itemSize}
          albumHeight={itemSize}
          albumData={data}
          isLine1MultipleLines={albumData.isItemLine1MultipleLines}
          secondLineType={albumData.hideSecondLine ? undefined : albumData.secondLineType}
          clickAlbum={this._onClickAlbum}
        />
      </ItemExposure>
    );
  };

  /**
   * The list spans the full width, and the side padding goes in as space before and after the
   * albums. _rowRenderer stays the same function for the component's lifetime, so the display
   * options it reads from props are also passed as extendedState, which lets rows notice a change.
   */
  _renderList(): ReactNode {
    const { albumData, width, darkMode, logConfig, sectionId } = this.props;
    const { dataProvider, layoutProvider, height } = this.state;
    const { isItemLine1MultipleLines, hideSecondLine, secondLineType } = albumData;
    const padding = calcPaddingHorizontal(width);
    return (
      <LKRecyclerListView<Row>
        // A new section starts at its first album.
        key={sectionId}
        isHorizontal
        style={{ width: '100%', height }}
        layoutSize={{ width, height }}
        spaceBefore={padding}
        spaceAfter={padding}
        dataProvider={dataProvider}
        layoutProvider={layoutProvider}
        rowRenderer={this._rowRenderer}
        extendedState={{ darkMode, logConfig, isItemLine1MultipleLines, hideSecondLine, secondLineType }}
        onScroll={this._onScroll}
      />
    );
  }

  render(): ReactNode {
    const { albumData, width, style, isHeaderClickable, logConfig } = this.props;
    // Has to come before _renderList, which reads fields of albumData without a check.
    if (!albumData) {
      console.log('Rendering MarketProgramItem without albumData');
      return null;
    }
    // hideFooter also removes the link in the header of very wide screens, because SectionFrame
    // decides both places from hasMore.
    const { title, titleType, subTitle, buttonText, hideFooter } = albumData;
    return (
      <SectionFrame
        width={width}
        style={style}
        titles={title ? { titleText: title, titleType, subTitleText: subTitle } : undefined}
        headerPaddingBottom={HEADER_PADDING_BOTTOM}
        isHeaderClickable={isHeaderClickable}
        hasMore={!hideFooter}
        moreText={buttonText}
        onClickMore={this._onClickMore}
        logConfig={logConfig}
        onExposure={this._handleExposureSection}
      >
        {this._renderList()}
      </SectionFrame>
    );
  }
}
