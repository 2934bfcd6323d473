/*
 * Shows the first tracks of a section as a vertical list inside the common section frame, with a
 * special header and separators when the tracks share one author. Data flows from `itemData`
 * through the metric helpers, which decide how many rows, and whether a header and a footer, are
 * shown. Heights are calculated by those same helpers, so a layout change here has to be matched
 * there. Taps and exposures go through the log helpers with the item type for tracks, and the
 * component keeps no state of its own.
 */
import { Fragment, PureComponent, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import AlbumBlockHeader from './AlbumBlockHeader';
import { ItemExposure } from './exposure';
import SectionFrame, { type SectionTitles } from './SectionFrame';
import TrackInfoListItem, { type TrackPress } from './TrackInfoListItem';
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
  AUTHOR_COVER_SIZE,
  AUTHOR_HEADER_PADDING,
  CalcContainerHeight,
  CalcContentHeight,
  FOOTER_MARGIN_TOP,
  HEADER_PADDING_BOTTOM,
  hasFooter,
  hasHeader,
  resolveShowCount,
  type TrackListData,
} from './utils/trackListMetrics';
import { getRecommendTracksCount } from './utils/trackPage';
import { clickTrack } from './utils/trackTap';

export type { TrackListData } from './utils/trackListMetrics';

interface TrackInfoListContainerProps {
  itemData: TrackListData;
  /** Window width in points. */
  width: number;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
  logConfig?: SectionLogConfig | null;
  isHeaderClickable?: boolean;
  /** Called on a tap on the link to more tracks, when the section has no `scheme`. */
  onClickMore?: (itemData: TrackListData) => void;
  sectionClickNotification?: SectionClickNotification;
}

/** A store section that shows its first tracks. */
export default class TrackInfoListContainer extends PureComponent<TrackInfoListContainerProps> {
  static getRecommendTracksCount = getRecommendTracksCount;
  static resolveShowCount = resolveShowCount;
  static CalcContentHeight = CalcContentHeight;
  static CalcContainerHeight = CalcContainerHeight;

  /**
   * Handlers are arrow fields, so they keep their identity between renders and read the current
   * props when called.
   */
  _handleExposureAlbum = (scope: string, item: recommendItem, visible: boolean): void =>
    reportSeenItem(this.props.logConfig, ItemType.track, scope, item, visible);

  _handleExposureSection = (scope: string, logData: SectionLogData | undefined, visible: boolean): void =>
    reportSeenSection(this.props.logConfig, ItemType.track, scope, logData, visible);

  /**
   * Turns the positional arguments of a row's tap into the one object that clickTrack takes;
   * navigation and logging settings come from the props.
   */
  _onClickTrack: TrackPress = ({ trackId }, albumInfo, hints, utm) =>
    clickTrack({ trackId, albumInfo, hints, utm }, this.props);

  /**
   * Reached from the footer, the header link, and the author header as a whole. The click is
   * reported before anything opens. A `scheme` takes precedence over `onClickMore`, and the
   * section's utm is parsed into parameters for the URL.
   */
  _onClickMore = (): void => {
    const { itemData, logConfig, onClickMore } = this.props;
    if (logConfig) {
      const scene = OvRecomScene.recom_sceneplayer;
      reportSection(logConfig, CommAction.comm_action_rowclick, ItemType.track, { scene });
    }
    if (itemData.scheme) {
      BridgeManager.navigateToURL(itemData.scheme, parseQueryString(logConfig?.logData?.sectionUtm));
    } else if (onClickMore) {
      onClickMore(itemData);
    } else {
      console.error('error click');
    }
  };

  /** The header of tracks by one podcaster: the first album's cover beside the titles. */
  _renderHeader = (titles: SectionTitles): ReactNode => {
    // SectionFrame adds a "more" link as tailComponent on very wide screens. The touchable then
    // drops its button role, since the header already contains a control of its own; a tap beside
    // the link still works. The frame's bottom padding does not reach this header, which brings
    // its own.
    const { itemData, width, darkMode } = this.props;
    return (
      <CustomTouchable
        style={[layout.authorHeader, { paddingHorizontal: calcPaddingHorizontal(width) }]}
        onPress={this._onClickMore}
        accessibilityRole={titles.tailComponent ? undefined : 'button'}
      >
        <AlbumCover
          style={layout.authorCover}
          darkMode={darkMode}
          albumInfo={itemData.trackList?.[0]?.albumInfo}
          coverData={{ coverType: 'small', coverSize: AUTHOR_COVER_SIZE }}
        />
        <AlbumBlockHeader {...titles} style={layout.authorTitles} />
      </CustomTouchable>
    );
  };

  /** The separator overlaps the row above it, because lists only reserve the heights of the rows. */
  _renderSeparator = (): ReactNode => {
    // The negative margin cancels the height: a line of 0.5 points with a margin of -0.5 adds 0 to
    // the total, so the rows stay where the height calculation expects them.
    const height = hairline();
    return <View style={[styles.separator, { height, marginTop: -height }]} />;
  };

  /**
   * The track id serves as the log key, while the whole item goes to the exposure handler.
   */
  _renderItem = (item: recommendItem): ReactNode => {
    const { itemData, darkMode, logConfig } = this.props;
    return (
      <ItemExposure
        logConfig={logConfig}
        logKey={item.trackInfo?.trackId}
        item={item}
        onExposure={this._handleExposureAlbum}
      >
        <TrackInfoListItem
          darkMode={darkMode}
          track={item}
          onClick={this._onClickTrack}
          isSimpleStyle={itemData.isSameAuthorStyle}
          useAlbumNameAsSecondLine={itemData.useAlbumNameAsSecondLine}
        />
      </ItemExposure>
    );
  };

  _renderContent({ trackList, isSameAuthorStyle }: TrackListData): ReactNode {
    // A list shorter than the limit is shown in full, and a null list gives an empty View.
    // Separators come before each row but the first, so 3 tracks get 2 of them.
    const tracks = (trackList ?? []).slice(0, resolveShowCount(isSameAuthorStyle));
    return (
      <View>
        {tracks.map((track, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows are identified by position.
          <Fragment key={index}>
            {isSameAuthorStyle && index > 0 ? this._renderSeparator() : null}
            {this._renderItem(track)}
          </Fragment>
        ))}
      </View>
    );
  }

  render(): ReactNode {
    const { itemData, width, style, isHeaderClickable, logConfig } = this.props;
    const { title, subTitle, titleType, buttonText, isSameAuthorStyle, trackList } = itemData;
    // The author header needs the first track's album for its cover. Without one, the frame falls
    // back to the standard header.
    const hasAuthorHeader = isSameAuthorStyle && trackList?.[0]?.albumInfo;
    // On very wide screens hasMore is true whatever hasFooter says, because the link then sits in
    // the header and takes no row below the tracks. On other screens hasFooter decides, so that
    // the footer matches the calculated height.
    return (
      <SectionFrame
        width={width}
        style={style}
        titles={
          hasHeader(itemData, width) ? { titleText: title, titleType, subTitleText: subTitle } : undefined
        }
        headerPaddingBottom={HEADER_PADDING_BOTTOM}
        renderHeader={hasAuthorHeader ? this._renderHeader : undefined}
        isHeaderClickable={isHeaderClickable}
        hasMore={isSuperBigScreen(width) || hasFooter(itemData, width)}
        moreText={buttonText}
        onClickMore={this._onClickMore}
        footerMarginTop={FOOTER_MARGIN_TOP}
        logConfig={logConfig}
        onExposure={this._handleExposureSection}
      >
        {this._renderContent(itemData)}
      </SectionFrame>
    );
  }
}

const layout = StyleSheet.create({
  authorHeader: { flexDirection: 'row', alignItems: 'center', paddingVertical: AUTHOR_HEADER_PADDING },
  authorCover: { width: AUTHOR_COVER_SIZE, height: AUTHOR_COVER_SIZE, marginRight: 12 },
  authorTitles: { flex: 1 },
});

const styles = EStyleSheet.create({
  separator: {
    // A function, so the container width is read when the style is evaluated and not when this
    // module loads. The same helper pads the author header, which lines the separator up with it
    // when both get the same width.
    marginHorizontal: () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth')),
    backgroundColor: BaseColorsFunc(Colour.text, 0.08),
  },
});
