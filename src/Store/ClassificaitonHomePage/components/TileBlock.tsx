// Tiles in two columns for the classification page and the category list.

import { useState } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { Viewport } from 'src/Store/common/useScreen';
import type { SubCategory } from '../api';
import { coverAlbumOf, type TileAction, tileWidthOf } from '../tiles';

/**
 * The viewport goes to the exposure wrappers as their log config. Its width alone also decides the
 * side margins, the width of a tile and the size of cover and title.
 */
export interface TileSectionProps extends Viewport {
  subCategories: SubCategory[];
  darkMode?: boolean;
  /** Shows only the first `collapseMaxCount` tiles at first. */
  collapse: boolean;
  /**
   * Counts categories, not drawn tiles. With 6, and one of the first six lacking an album, a
   * collapsed block shows five tiles.
   */
  collapseMaxCount: number;
}

/** The differences between the two screens. */
interface TileVariant {
  logScope: string;
  /**
   * Reaches the wrappers of the single tiles only; the wrapper around the whole block is not given
   * it.
   */
  useMeasureInWindow: boolean;
  marginTop: number;
  /** Gives each tile its title as accessibility label, and a test id. */
  isLabelled: boolean;
  /**
   * An exposure is reported only for a visible tile with a `categoryId`, a click only for a tile
   * with a `scheme`. `index` is the position in `subCategories`, so categories that draw no tile
   * are counted too.
   */
  reportTile(action: TileAction, subCategory: SubCategory, index: number): void;
  /** Reports for the whole block. Without them a collapsed block has no button to show all tiles. */
  block?: { logKey?: string; reportExposure(): void; reportReveal(): void };
}

const digits = { fontFamily: 'DIN-Regular' };

/**
 * Keeps only the collapsed state and derives the rest from the props at each render: it cuts the
 * list if collapsed, turns each category into a tile, and wraps the row in an exposure wrapper if
 * the variant has a `block`.
 */
export default function TileBlock(props: TileSectionProps & { variant: TileVariant }) {
  const { subCategories, darkMode, collapseMaxCount, width, height, insetTop, insetBottom, variant } = props;
  const styles = useEStyleSheetFix(sheet);
  // `collapse` is read at mount only. Changing the prop later neither opens nor closes the block.
  const [isCollapsed, setIsCollapsed] = useState(props.collapse);
  // Setting the component's own state while rendering makes React render again before it draws the
  // children, so no needless button appears. The condition is false the second time, which ends
  // the loop. The block then stays open: with a maximum of 6, a list of 5 opens it, and all 9
  // tiles show if the list grows to 9.
  if (isCollapsed && subCategories.length <= collapseMaxCount) {
    setIsCollapsed(false);
  }
  // Picks the four viewport fields by hand to keep the other props out of the log config.
  const viewport = { width, height, insetTop, insetBottom };
  // The limit is inclusive: a width of 320 gives a cover of 42 and a font size of 13, a width of
  // 321 gives 48 and 15.
  const [coverSize, fontSize] = width <= 320 ? [42, 13] : [48, 15];
  const { block, logScope } = variant;

  const renderTile = (subCategory: SubCategory, index: number) => {
    const { categoryId, title, subTitle, scheme, utm } = subCategory;
    // Without a cover album the result below is undefined, for which React draws nothing, not even
    // an empty cell.
    const album = coverAlbumOf(subCategory);
    const open = () => {
      // A tile without a link stays pressable, but the press neither navigates nor counts as a
      // click.
      if (!scheme) {
        return;
      }
      BridgeManager.navigateToURL(scheme, parseQueryString(utm));
      variant.reportTile('click', subCategory, index);
    };
    return (
      album && (
        <LogReportWrapper
          key={`${categoryId}_${index}`}
          style={styles.tileMargin}
          logKey={categoryId}
          logScope={logScope}
          logData={subCategory}
          logConfig={viewport}
          useMeasureInWindow={variant.useMeasureInWindow}
          handleExposureReport={(_scope, _data, visible) =>
            visible && categoryId && variant.reportTile('exposure', subCategory, index)
          }
        >
          <CustomTouchable
            style={[styles.tile, { width: tileWidthOf(width) }]}
            accessibilityRole="button"
            {...(variant.isLabelled && { accessibilityLabel: title, testID: 'ViewID_CategorySectionItem' })}
            onPress={open}
          >
            <AlbumCover
              style={{ width: coverSize, height: coverSize }}
              darkMode={darkMode}
              albumInfo={album}
              coverData={{ coverType: 'small', coverSize }}
            />
            <View style={styles.texts}>
              <LKText numberOfLines={1} style={[styles.title, { fontSize }]}>
                {title}
              </LKText>
              {subTitle ? (
                <LKText numberOfLines={1} style={styles.subTitle}>
                  {BusinessUtils.formatTextWithNumber(subTitle, digits)}
                </LKText>
              ) : null}
            </View>
          </CustomTouchable>
        </LogReportWrapper>
      )
    );
  };

  // The cut starts at 0, so a tile has the same index, and with it the same key and reported
  // position, before and after the block is opened.
  const tiles = (isCollapsed ? subCategories.slice(0, collapseMaxCount) : subCategories).map(renderTile);
  return (
    <View style={{ marginTop: variant.marginTop, marginHorizontal: calcPaddingHorizontal20(width) }}>
      {block ? (
        <LogReportWrapper
          style={styles.tiles}
          logKey={block.logKey}
          logScope={logScope}
          logConfig={viewport}
          handleExposureReport={(_scope, _data, visible) => visible && block.reportExposure()}
        >
          {tiles}
        </LogReportWrapper>
      ) : (
        <View style={styles.tiles}>{tiles}</View>
      )}
      {isCollapsed && block && (
        <CustomTouchable
          style={styles.reveal}
          accessibilityRole="button"
          onPress={() => {
            // Nothing sets this back to true, so an opened block stays open until it is unmounted.
            setIsCollapsed(false);
            block.reportReveal();
          }}
        >
          <LKText style={styles.revealText}>
            {BusinessUtils.formatTextWithNumber(`查看全部 ${subCategories.length} 个分类`)}
          </LKText>
        </CustomTouchable>
      )}
    </View>
  );
}

/**
 * `space-between` makes the gap between the columns from the width that `tileWidthOf` leaves over,
 * and puts a single last tile on the left. Below the last row the margins add up to 11 + 9 = 20
 * points.
 */
const sheet = EStyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginBottom: 9 },
  tileMargin: { marginBottom: 11 },
  tile: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: 10,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  texts: { flex: 1, marginLeft: 8 },
  title: { lineHeight: 20, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  subTitle: { marginTop: 2, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.hint) },
  reveal: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 20,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  revealText: {
    fontSize: 14,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
});
