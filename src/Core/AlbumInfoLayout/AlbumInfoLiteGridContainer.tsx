/*
 * Shows small album tiles in wrapping rows, under an optional title, with an extra gift tile for
 * new listeners. render removes null entries, then lets calcLiteGrid decide the tile width, the
 * number of albums and the number of blanks, and draws albums, gift tile and blanks in that order.
 * A tap on an album opens the player and is reported through logConfig. The gift tile has its own
 * data and newUserLogConfig, and its tap first waits for the guest alert.
 */
import { PureComponent, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold, Scheme } from 'src/Core/Constant';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { program, recommendItem } from 'src/Core/RecommendListSections/records';
import { logFailure } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { AlbumInfoLiteGridItemStyleConfig, CalcContainerHeight, calcLiteGrid } from './utils/liteGridMetrics';
import { isBigScreen } from './utils/SizeCalcHelper';
import { isSeenIn, reportItem, reportSection, type SectionLogConfig } from './utils/sectionLog';

export { AlbumInfoLiteGridItemStyleConfig } from './utils/liteGridMetrics';

export interface AlbumInfoLiteGridContainerProps {
  albumList?: recommendItem[] | null;
  titleText?: string;
  /** Width in points that the grid fills. */
  contentWidth: number;
  /**
   * Alone decides whether the gift tile is drawn, and calcLiteGrid is told of it too.
   * newUserSection supplies the numbers and the target of the tile.
   */
  showNewUserCard?: boolean;
  /** The offer of free albums for new listeners. */
  newUserSection?: program | null;
  onClickNewUser?: () => void;
  logConfig: SectionLogConfig;
  /**
   * Without it a tap on the gift tile still opens its scheme, but the click is not reported.
   */
  newUserLogConfig?: SectionLogConfig | null;
  darkMode?: boolean;
}

/**
 * With 8 points of margin on both sides the cover takes 52 points of a tile. The right padding
 * takes 16 more, so a tile 168 points wide leaves 100 for the name.
 */
const COVER_SIZE = 36;

/**
 * A component of its own because it uses an effect, and hooks cannot be called from the class
 * methods that draw the tiles.
 */
function AlbumTile({ albumInfo, darkMode }: { albumInfo?: AlbumInfo | null; darkMode?: boolean }) {
  useEffect(() => {
    // Incomplete data is just logged, once per new albumInfo; the tile is drawn all the same.
    if (!albumInfo?.name || !albumInfo.cover) {
      console.warn('ErrorAlbum', albumInfo?.albumId, albumInfo);
    }
  }, [albumInfo]);
  return (
    <AlbumCover
      style={layout.cover}
      darkMode={darkMode}
      albumInfo={albumInfo}
      coverData={{ coverType: 'middle', coverSize: COVER_SIZE, hideShadow: true }}
    />
  );
}

/** The small album tiles of "continue listening". For a new listener one tile offers free albums. */
export default class AlbumInfoLiteGridContainer extends PureComponent<AlbumInfoLiteGridContainerProps> {
  static CalcContainerHeight = CalcContainerHeight;

  /**
   * Looks at visibility alone and ignores the scope, unlike the handler of the gift tile below.
   */
  onExposureItem = (_scope: string, item: recommendItem, seen: boolean): void => {
    if (seen) {
      this.reportAlbum(CommAction.comm_action_exposure, item);
    }
  };

  onExposureNewUserSection = (scope: string, _data: object, seen: boolean): void => {
    const { newUserLogConfig, newUserSection } = this.props;
    // Besides checking scope and visibility, isSeenIn narrows newUserLogConfig to a present value,
    // which reportSection needs.
    if (newUserSection && isSeenIn(newUserLogConfig, scope, seen)) {
      reportSection(newUserLogConfig, CommAction.comm_action_rowexposure, ItemType.navigate);
    }
  };

  handleItemClick = (item: recommendItem): void => {
    // Returns before the jump, so a tile without album info neither opens the player nor reports a
    // click.
    if (!item.albumInfo) {
      console.error('error albumInfo');
      return;
    }
    // The item's utm becomes an object of parameters: "from=store" gives { from: 'store' }.
    Scheme.jumpToPlayer(item, parseQueryString(item.utm));
    this.reportAlbum(CommAction.comm_action_click, item);
  };

  handleNewUserClick = async (): Promise<void> => {
    // A true result ends the tap here: no callback, no navigation and no report.
    if (await BridgeManager.showGuestBonusAlert()) {
      return;
    }
    // Read after the await, so props that changed while the alert was open are used in their new
    // state.
    const { newUserSection, newUserLogConfig, onClickNewUser } = this.props;
    onClickNewUser?.();
    // onClickNewUser has run by now even if there is no scheme. Without a scheme there is nothing
    // to open, and the tap is not reported.
    if (newUserSection?.scheme) {
      BridgeManager.navigateToURL(newUserSection.scheme, parseQueryString(newUserSection.utm));
      if (newUserLogConfig) {
        reportSection(newUserLogConfig, CommAction.comm_action_rowclick, ItemType.navigate);
      }
    }
  };

  /**
   * albumInfo is optional here because exposures arrive unchecked; handleItemClick has already
   * ruled out a missing one.
   */
  reportAlbum(action: CommAction, item: recommendItem): void {
    reportItem(this.props.logConfig, action, ItemType.album, item.albumInfo?.albumId, item);
  }

  /**
   * Shared by album tiles and the gift tile so that their texts match. The width tested is that of
   * the grid, not of the window.
   */
  get fontSize(): number {
    return isBigScreen(this.props.contentWidth) ? 13 : 12;
  }

  /**
   * The log key joins the section's key and the album id, such as "list_a1", so equal albums in
   * different sections stay apart. An album without info still takes its cell, with an empty name.
   */
  renderAlbum(item: recommendItem, index: number, itemSize: number): ReactNode {
    const { logConfig, darkMode } = this.props;
    const { albumInfo } = item;
    return (
      <CustomTouchable
        key={index}
        style={{ width: itemSize }}
        activeOpacity={0.5}
        onPress={() => this.handleItemClick(item)}
        accessibilityRole="button"
      >
        <LogReportWrapper<recommendItem>
          logKey={`${logConfig.logKey}_${albumInfo?.albumId}`}
          logScope={logConfig.logScope}
          logData={item}
          logConfig={logConfig.itemLogConfig}
          handleExposureReport={this.onExposureItem}
        >
          <View style={styles.tile}>
            <AlbumTile albumInfo={albumInfo} darkMode={darkMode} />
            <LKText numberOfLines={2} style={[styles.name, { fontSize: this.fontSize }]}>
              {albumInfo?.name ?? ''}
            </LKText>
          </View>
        </LogReportWrapper>
      </CustomTouchable>
    );
  }

  renderNewUserCard(itemSize: number): ReactNode {
    const { newUserSection, newUserLogConfig, darkMode } = this.props;
    // The tile offers what is left: at most 5 albums with 2 received gives 3. Without a section
    // both counts are 0.
    const { maxCanRecvAlbumCount = 0, recvAlbumCount = 0 } = newUserSection ?? {};
    // onPress does not wait for the async handler, so logFailure takes its promise; otherwise a
    // failing alert would end as an unhandled rejection.
    return (
      <CustomTouchable
        key="NewUser"
        style={{ width: itemSize }}
        activeOpacity={0.5}
        onPress={() => logFailure(this.handleNewUserClick(), 'showGuestBonusAlert fail:')}
        accessibilityRole="button"
      >
        <LogReportWrapper<object>
          logKey={newUserLogConfig?.logKey ?? ''}
          logScope={newUserLogConfig?.logScope ?? ''}
          logData={{}}
          logConfig={newUserLogConfig?.itemLogConfig}
          handleExposureReport={this.onExposureNewUserSection}
        >
          <View style={styles.tile}>
            <LKImage
              source={require('assets/icon_new_user_gift.png')}
              imageKey="NewUser"
              style={layout.gift}
              darkMode={darkMode}
            />
            <LKText numberOfLines={2} style={[styles.name, styles.offer, { fontSize: this.fontSize }]}>
              免费领{maxCanRecvAlbumCount - recvAlbumCount}张专辑
            </LKText>
          </View>
        </LogReportWrapper>
      </CustomTouchable>
    );
  }

  render(): ReactNode {
    const { titleText, contentWidth, showNewUserCard } = this.props;
    // Null entries must go before counting, or they would take up places in the grid and shift the
    // blanks.
    const albumList = withoutNulls(this.props.albumList);
    const grid = calcLiteGrid(contentWidth, albumList.length, showNewUserCard);
    // Blanks are as wide as tiles and fill up the last row. Since the rows use space-between, two
    // tiles in a row of three would otherwise stand at opposite edges.
    return (
      <View style={layout.container}>
        {titleText ? (
          <View style={layout.header}>
            <LKText style={styles.title}>{titleText}</LKText>
          </View>
        ) : null}
        <View style={layout.tiles}>
          {albumList.slice(0, grid.albums).map((item, index) => this.renderAlbum(item, index, grid.itemSize))}
          {showNewUserCard ? this.renderNewUserCard(grid.itemSize) : null}
          {Array.from({ length: grid.blanks }, (_, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: empty cells are identified by position.
            <View key={`blank${i}`} style={{ width: grid.itemSize }} />
          ))}
        </View>
      </View>
    );
  }
}

/**
 * Tile height, top margin and line gap come from the shared config. The header height and the
 * margins around the tiles are plain numbers below, which CalcContainerHeight cannot read, so
 * check it when changing them.
 */
const { height, marginTop, lineSpace } = AlbumInfoLiteGridItemStyleConfig;

const layout = StyleSheet.create({
  container: { marginTop },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 32 },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 9,
    marginBottom: 12,
  },
  cover: { width: COVER_SIZE, height: COVER_SIZE, marginHorizontal: 8 },
  gift: { width: COVER_SIZE, height: COVER_SIZE, marginHorizontal: 8, borderRadius: 6 },
});

const styles = EStyleSheet.create({
  title: {
    fontFamily: 'SourceHanSerifCN-Bold',
    fontSize: 18,
    lineHeight: 20,
    color: BaseColorsFunc(Colour.sectionTitle),
  },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    height,
    marginBottom: lineSpace,
    paddingRight: 16,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.chip),
  },
  name: { flex: 1, lineHeight: 16, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  offer: { color: BaseColorsFunc(Colour.accent) },
});
