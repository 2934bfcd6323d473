// The cells of an album card.

import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AlbumInfoGridItem, { styleConfig } from 'src/Core/AlbumInfoLayout/AlbumInfoGridItem';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { ExploreAlbum } from '../interface';

/**
 * Shared by both kinds of cell, so that a benefit can stand among albums at the same size.
 */
interface CellProps {
  /** Side length of the cover, in points. */
  size: number;
  /**
   * The cover keeps its size either way; only the line below it comes or goes. Give all cells of a
   * row the same value, or their heights differ.
   */
  showsName: boolean;
}

interface AlbumCellProps extends CellProps {
  album: ExploreAlbum;
  hasUpdate: boolean;
  darkMode: boolean;
  /**
   * Receives the album, so one function can serve all cells without a closure for each.
   */
  onPress: (album: ExploreAlbum) => void;
}

/**
 * The outer view exists to place the badge over the album. The badge ignores touches, so a tap on
 * it still reaches the album underneath.
 */
export function AlbumCell({ album, size, showsName, hasUpdate, darkMode, onPress }: AlbumCellProps) {
  return (
    <View>
      <AlbumInfoGridItem
        albumData={album}
        albumWidth={size}
        albumHeight={size}
        hideTitle={!showsName}
        hideAlbumShadow
        darkMode={darkMode}
        clickAlbum={onPress}
      />
      {hasUpdate && (
        <View style={sheet.badgePlace} pointerEvents="none" testID="ViewID_ExploreUpdateBadge">
          <LKImage
            source={require('assets/icon_explore_update.png')}
            imageKey="updateIcon"
            style={sheet.badge}
          />
        </View>
      )}
    </View>
  );
}

/** The benefit for new listeners, as a cell among the albums. */
export function BenefitCell({ size, showsName, onPress }: CellProps & { onPress: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  // The label names the button even when the visible name is hidden. The name borrows the first
  // line's style from the album grid, to match the titles beside it.
  return (
    <CustomTouchable accessibilityRole="button" accessibilityLabel="新手福利" onPress={onPress}>
      <LKImage
        source={require('assets/icon_novicebenefits.png')}
        imageKey="noviceIcon"
        style={{ width: size, height: size }}
      />
      {showsName && (
        <LKText numberOfLines={1} style={[styles.name, styleConfig.calcLine1(false)]}>
          新手福利
        </LKText>
      )}
    </CustomTouchable>
  );
}

/**
 * The badge is placed absolutely and takes no space in the layout: in a cell 80 points wide it
 * covers the strip from 48 to 80 at the top.
 */
const sheet = EStyleSheet.create({
  badgePlace: { position: 'absolute', top: 0, right: 0 },
  badge: { width: 32, height: 18 },
  name: { fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
});
