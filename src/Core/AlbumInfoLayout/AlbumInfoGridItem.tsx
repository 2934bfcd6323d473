/*
 * Draws one album as a pressable tile: the cover, then the name, then an optional line with the
 * track count or the author. Without album info it draws an empty box of the cover's size, which
 * cannot be pressed. Incomplete data is logged in an effect after rendering and does not stop the
 * drawing.
 */
import { memo, useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { AlbumInfoItemSecondLineType, styleConfig } from './utils/gridItemMetrics';

export { AlbumInfoItemSecondLineType, styleConfig } from './utils/gridItemMetrics';

interface AlbumInfoGridItemProps {
  albumData: recommendItem;
  albumWidth: number;
  /** Cover height in points. */
  albumHeight: number;
  bigScreenMode?: boolean;
  isLine1MultipleLines?: boolean;
  /** What the second line shows. Without it there is no second line. */
  secondLineType?: AlbumInfoItemSecondLineType;
  /**
   * Hides the second line as well, whatever secondLineType says. The name then becomes the
   * accessibility label of the button.
   */
  hideTitle?: boolean;
  hideAlbumShadow?: boolean;
  /**
   * Gets the whole item and not just its albumInfo, so the caller also has its utm and hints for
   * reports.
   */
  clickAlbum?: (albumData: recommendItem) => void;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Both limits are exclusive: 161 is large, 160 and 57 are middle, 56 is small.
 */
function coverTypeFor(width: number): 'large' | 'middle' | 'small' {
  return width > 160 ? 'large' : width > 56 ? 'middle' : 'small';
}

/**
 * Missing info is an error, as the tile stays blank; a missing cover or name is a warning, as the
 * tile is still drawn.
 */
function checkAlbum(albumInfo: AlbumInfo | null | undefined): void {
  if (!albumInfo) {
    console.error('no albumInfo');
  } else if (!albumInfo.cover || !albumInfo.name) {
    console.warn('ErrorDataLog AlbumInfoGridItem', albumInfo);
  }
}

/** One album of a store section: cover, title and an optional second line. */
function AlbumInfoGridItem({
  albumData,
  albumWidth,
  albumHeight,
  bigScreenMode = false,
  isLine1MultipleLines = false,
  secondLineType,
  hideTitle = false,
  hideAlbumShadow = false,
  clickAlbum,
  darkMode,
  style,
}: AlbumInfoGridItemProps) {
  const { albumInfo } = albumData;
  // Must stay above the early return, because hooks have to run in the same order in each render.
  // Keyed on albumInfo, it logs once per new object and not on each redraw.
  useEffect(() => checkAlbum(albumInfo), [albumInfo]);
  if (!albumInfo) {
    return <View style={[{ width: albumWidth, height: albumHeight }, style]} />;
  }
  const secondLine = [styles.secondLine, styleConfig.calcLine2(bigScreenMode)];
  // The second line is compared with undefined, not tested for truth, so a type with the value 0
  // would still show. A type other than TrackCount shows the author.
  return (
    <View style={[{ width: albumWidth }, style]}>
      <CustomTouchable
        onPress={() => clickAlbum?.(albumData)}
        accessibilityRole="button"
        accessibilityLabel={hideTitle ? albumInfo.name : undefined}
      >
        <AlbumCover
          style={{ width: albumWidth, height: albumHeight }}
          darkMode={darkMode}
          albumInfo={albumInfo}
          coverData={{
            coverType: coverTypeFor(albumWidth),
            coverSize: albumWidth,
            hideShadow: hideAlbumShadow,
          }}
        />
        {hideTitle ? null : (
          <LKText
            numberOfLines={isLine1MultipleLines ? 2 : 1}
            style={[styles.title, styleConfig.calcLine1(bigScreenMode)]}
          >
            {albumInfo.name}
          </LKText>
        )}
        {hideTitle || secondLineType === undefined
          ? null
          : secondLineType === AlbumInfoItemSecondLineType.TrackCount
            ? BusinessUtils.albumTrackCountComponent(albumInfo, secondLine)
            : BusinessUtils.albumAuthorComponent(albumInfo, secondLine)}
      </CustomTouchable>
    </View>
  );
}

/**
 * Skips redraws while the props are shallowly equal, so a caller that passes a new clickAlbum
 * function on each render loses this benefit.
 */
export default memo(AlbumInfoGridItem);

const styles = EStyleSheet.create({
  title: { fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  secondLine: { color: BaseColorsFunc(Colour.subtitle) },
});
