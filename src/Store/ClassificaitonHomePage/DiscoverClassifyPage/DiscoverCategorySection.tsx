/*
 * Draws the categories of a discover section as coloured tiles. `splitHead` separates the three
 * fixed categories from the rest; `headTile` and `plainTile` build the content for each kind, and
 * both hand it to `tile`, which adds the press handling and exposure logging. A tile's index runs
 * through head and rest, and it identifies the tile's position in click and exposure reports
 * alike.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { parseQueryString } from 'src/Common/URLUtil';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { SchemeAction } from 'src/Core/Constant';
import type { SubCategory } from '../api';
import { DiscoverClassifyPageScope } from '../api/constant';
import type { TileSectionProps } from '../components/TileBlock';
import {
  coverAlbumOf,
  reportTile,
  splitHead,
  TILE_GAP,
  type TileLogConfig,
  tileColourOf,
  tileWidthOf,
} from '../tiles';

interface DiscoverCategorySectionProps extends TileSectionProps {
  sectionTitle?: string;
  logConfig: TileLogConfig;
}

/** Pictures of the three head tiles, by position. */
const HEAD_PICTURES = [
  {
    key: 'iconNew',
    icon: require('assets/icon_new.png'),
    background: require('assets/img_classify_new.png'),
  },
  {
    key: 'iconMember',
    icon: require('assets/icon_member.png'),
    background: require('assets/img_classify_member.png'),
  },
  {
    key: 'iconHot',
    icon: require('assets/icon_hot.png'),
    background: require('assets/img_classify_hot.png'),
  },
];

/**
 * The two small tiles are stacked beside the large one and add up to 132, which is 12 less than
 * its height.
 */
const LARGE_HEIGHT = 144;
const SMALL_HEIGHT = 66;
const COVER_SIZE = 68;
const coverData = { coverType: 'small', coverSize: COVER_SIZE, payType: 1 } as const;
const digits = { fontFamily: 'DIN-Regular' };

/** Coloured tiles in two columns. The three fixed categories, if present, have larger tiles at the top. */
export default function DiscoverCategorySection(props: DiscoverCategorySectionProps) {
  const { subCategories, darkMode = false, collapse, collapseMaxCount, logConfig } = props;
  const { width, height, insetTop, insetBottom } = props;
  // The head is empty unless all three fixed categories are present. The layout below relies on
  // this, as it reads positions 0 to 2 once the head has any entry.
  const { head, rest } = splitHead(subCategories);
  const tileWidth = tileWidthOf(width);

  const open = (subCategory: SubCategory, index: number) => {
    // All tiles open the same screen, so only the query of the link is used.
    const query = /\?(.+)$/.exec(subCategory.scheme ?? '')?.[1];
    if (!query) {
      return;
    }
    // Later spreads win: a `utm` of `id=other&x=1` replaces the `id` from the link, and neither
    // source can override `hideNavigationBar`.
    BridgeManager.navigateToURL(SchemeAction.storeTopListV2, {
      ...parseQueryString(query),
      ...parseQueryString(subCategory.utm),
      hideNavigationBar: true,
    });
    reportTile(logConfig, 'click', subCategory, index);
  };

  // The index in the key keeps tiles apart if a category id occurs twice or is missing. Exposure
  // is reported only for a visible tile with an id, whereas a click is reported without that
  // condition.
  const tile = (subCategory: SubCategory, index: number, style: StyleProp<ViewStyle>, content: ReactNode) => (
    <LogReportWrapper
      key={`${subCategory.categoryId}_${index}`}
      style={styles.tileMargin}
      logKey={subCategory.categoryId}
      logScope={DiscoverClassifyPageScope}
      logData={subCategory}
      logConfig={{ width, height, insetTop, insetBottom }}
      useMeasureInWindow={false}
      handleExposureReport={(_scope, _data, visible) =>
        visible && subCategory.categoryId && reportTile(logConfig, 'exposure', subCategory, index)
      }
    >
      <CustomTouchable
        style={[styles.tile, { width: tileWidth }, style]}
        accessibilityRole="button"
        accessibilityLabel={subCategory.title}
        testID="ViewID_CategorySectionItem"
        onPress={() => open(subCategory, index)}
      >
        {content}
      </CustomTouchable>
    </LogReportWrapper>
  );

  // The cover is rotated and placed partly outside the tile's lower right corner. The tile's
  // `overflow: 'hidden'` cuts off what sticks out.
  const cover = (subCategory: SubCategory) => (
    <View style={styles.tilted}>
      <AlbumCover
        style={styles.cover}
        darkMode={darkMode}
        albumInfo={coverAlbumOf(subCategory)}
        coverData={coverData}
      />
    </View>
  );
  const title = (subCategory: SubCategory) => (
    <LKText numberOfLines={1} style={styles.title}>
      {subCategory.title}
    </LKText>
  );

  // `index` selects both the category and its pictures, so the order of `HEAD_PICTURES` must match
  // the order of `head`.
  const headTile = (index: number) => {
    const subCategory = head[index];
    const { key, icon, background } = HEAD_PICTURES[index];
    const isLarge = index === 0;
    // The background is positioned absolutely and stretched, so it needs the tile's exact size. A
    // change to a tile height has to go through the constants to reach both.
    const size = { width: tileWidth, height: isLarge ? LARGE_HEIGHT : SMALL_HEIGHT };
    // The background comes first, so that the cover, texts and icon are drawn over it. Of the head
    // tiles only the large one shows an album cover.
    return tile(
      subCategory,
      index,
      isLarge ? styles.large : styles.small,
      <>
        <LKImage
          source={background}
          imageKey={`${key}Ground`}
          resizeMode="stretch"
          style={[styles.background, size]}
        />
        {isLarge && cover(subCategory)}
        <View style={styles.texts}>
          {title(subCategory)}
          <LKText numberOfLines={1} style={styles.subTitle}>
            {BusinessUtils.formatTextWithNumber(subCategory.subTitle ?? '', digits)}
          </LKText>
        </View>
        <LKImage source={icon} imageKey={key} style={styles.icon} />
      </>,
    );
  };

  // A category without a cover album is not drawn but still takes up an index. With three head
  // tiles and a rest of `[bare, b]`, where `bare` has no album, `b` is reported at 3 + 1 = 4.
  const plainTile = (subCategory: SubCategory, index: number) =>
    coverAlbumOf(subCategory) &&
    tile(
      subCategory,
      head.length + index,
      [styles.plain, { backgroundColor: tileColourOf(subCategory, darkMode) }],
      <>
        {cover(subCategory)}
        {title(subCategory)}
      </>,
    );

  // The rest is cut before tiles without a cover are dropped, so a collapsed section can show
  // fewer than `collapseMaxCount` tiles.
  return (
    <View style={[styles.section, { marginHorizontal: calcPaddingHorizontal20(width) }]}>
      {head.length > 0 && (
        <View style={styles.row}>
          {headTile(0)}
          <View>
            {headTile(1)}
            {headTile(2)}
          </View>
        </View>
      )}
      <View style={styles.row}>{(collapse ? rest.slice(0, collapseMaxCount) : rest).map(plainTile)}</View>
    </View>
  );
}

/**
 * Plain tiles wrap into rows, and `space-between` pushes the two of a row to the edges. Texts are
 * white in light and dark mode because they stand on a coloured tile or picture.
 */
const styles = StyleSheet.create({
  section: { marginBottom: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  tileMargin: { marginBottom: TILE_GAP },
  tile: { paddingHorizontal: 12, borderRadius: 8, overflow: 'hidden' },
  large: { height: LARGE_HEIGHT, paddingVertical: 16 },
  small: { height: SMALL_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  plain: { height: 92, paddingTop: 11 },
  background: { position: 'absolute', top: 0, left: 0 },
  tilted: { position: 'absolute', right: -11, bottom: -3, transform: [{ rotate: '25deg' }] },
  cover: { width: COVER_SIZE, height: COVER_SIZE },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 20, fontWeight: '700', color: '#fff' },
  subTitle: { marginTop: 4, fontSize: 12, lineHeight: 14, color: 'rgba(255, 255, 255, 0.6)' },
  icon: { width: 40, height: 40, tintColor: 'rgba(255, 255, 255, 0.9)' },
});
