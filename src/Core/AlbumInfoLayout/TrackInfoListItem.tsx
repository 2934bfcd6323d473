/*
 * Renders one tappable row for a track: a cover, a title of up to two lines and a second line, or
 * only a one-line title in the simple style. A tap hands the item's track and album records, with
 * its hints and utm, back to the parent. An item that lacks either record still gets a row, but
 * its tap does nothing. The row height comes from calcHeight, which is re-exported so that callers
 * can size their lists with the same function.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo, TrackInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { calcPaddingHorizontal } from './utils/SizeCalcHelper';
import { calcHeight } from './utils/trackListMetrics';

export { calcHeight } from './utils/trackListMetrics';

export type TrackPress = (trackInfo: TrackInfo, albumInfo: AlbumInfo, hints?: string, utm?: string) => void;

interface TrackInfoListItemProps {
  track: recommendItem;
  darkMode?: boolean;
  /** Shows only the title, without cover and second line. */
  isSimpleStyle?: boolean;
  onClick?: TrackPress;
  useAlbumNameAsSecondLine?: boolean;
  /**
   * Applied after the row's own styles and the calculated height, so it can override both. A
   * height set here no longer matches what calcHeight returns to callers.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * Goes into the cover data as well as the cover's style, so both change together.
 */
const COVER_SIZE = 60;

/**
 * The album name wins only if it is requested and not empty. Otherwise the user's formatted name
 * is used, and an item without userInfo yields an empty string. With the flag set and an album
 * name of '', the user's name is shown.
 */
function secondLine({ albumInfo, userInfo }: recommendItem, useAlbumName?: boolean): string {
  return (useAlbumName && albumInfo?.name) || (userInfo ? BusinessUtils.formatUserInfoName(userInfo) : '');
}

/** One track of a store section. */
export default function TrackInfoListItem({
  track,
  darkMode,
  isSimpleStyle = false,
  onClick,
  useAlbumNameAsSecondLine,
  style,
}: TrackInfoListItemProps) {
  const { trackInfo, albumInfo, hints, utm } = track;
  const press = () => {
    if (trackInfo && albumInfo) {
      onClick?.(trackInfo, albumInfo, hints, utm);
    }
  };
  return (
    <CustomTouchable
      onPress={press}
      activeBackgroundColor={styles.pressed.backgroundColor}
      accessibilityRole="button"
    >
      <View style={[styles.row, { height: calcHeight(isSimpleStyle) }, style]}>
        {isSimpleStyle ? null : (
          <AlbumCover
            style={styles.cover}
            darkMode={darkMode}
            coverData={{
              albumId: albumInfo?.albumId ?? '',
              coverUrl: albumInfo?.cover ?? '',
              coverType: 'small',
              coverSize: COVER_SIZE,
              coverBoxInfo: albumInfo?.coverBoxInfo,
              payType: albumInfo?.payType,
            }}
          />
        )}
        <View style={styles.texts}>
          <LKText numberOfLines={isSimpleStyle ? 1 : 2} style={styles.title}>
            {trackInfo?.title ?? ''}
          </LKText>
          {isSimpleStyle ? null : (
            <LKText numberOfLines={1} style={styles.secondLine}>
              {secondLine(track, useAlbumNameAsSecondLine)}
            </LKText>
          )}
        </View>
      </View>
    </CustomTouchable>
  );
}

const styles = EStyleSheet.create({
  pressed: { backgroundColor: BaseColorsFunc(Colour.pressedRow) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Derived from the container width in the style sheet, because this component gets no width of
    // its own.
    paddingHorizontal: () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth')),
  },
  cover: { width: COVER_SIZE, height: COVER_SIZE, flexShrink: 0, marginRight: 12 },
  texts: { flex: 1 },
  title: { fontSize: 14, lineHeight: 19, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  secondLine: { marginTop: 4, fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.description) },
});
