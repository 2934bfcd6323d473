/*
 * Draws one recommended album with its cover, name, author, counts and a button. It keeps no state
 * of its own: the pick supplies the content, `isFree` chooses the wording, and presses go to the
 * parent through two callbacks. Once the pick's `isSub` is set, a plain label takes the place of
 * the button, so `onPressButton` can no longer be called.
 */
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { Pick } from '../api';

interface Props {
  /**
   * Either record of the pick may be missing. The row is still drawn, with counts of 0.
   */
  pick: Pick;
  /** True: the button receives the album for free. False: it subscribes to the album. */
  isFree: boolean;
  /**
   * Called for a press anywhere on the row except on the button, which handles its own touches.
   * The label of an album already taken is not touchable, so a press there lands here.
   */
  onPress: () => void;
  onPressButton: () => void;
}

const COVER = 72;
/**
 * Sets the width of the button and also how far the info line reaches to the right. Both must
 * change together.
 */
const BUTTON_WIDTH = 68;

/**
 * A missing count is formatted as 0, so the info line keeps both of its parts.
 */
const countText = (count: number | undefined) =>
  BusinessUtils.formatCountNumber(count ?? 0, undefined, false);

export default function PickRow({
  pick: { albumInfo, albumInfoExtra },
  isFree,
  onPress,
  onPressButton,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const author = BusinessUtils.albumAuthorString(albumInfo, { albumInfoExtra });
  const info = `${countText(albumInfo?.trackCount)}集 · ${countText(albumInfoExtra?.totalListenCount)}次收听`;
  // With an author the texts are 21 + 21 + 20 = 62 high. Centred beside the 72 high cover, the
  // info line starts at 5 + 21 + 21 + 4 = 51, just below the button, which ends at 49. Without an
  // author the info line moves up beside the button, so it must not get the wider style.
  return (
    <CustomTouchable style={styles.row} accessible={false} onPress={onPress}>
      <AlbumCover
        style={styles.cover}
        albumInfo={albumInfo}
        darkMode={darkMode}
        coverData={{ coverType: 'middle', coverSize: COVER, hideShadow: true }}
      />
      <View style={styles.texts}>
        <LKText numberOfLines={1} style={styles.name}>
          {albumInfo?.name}
        </LKText>
        {author ? (
          <LKText numberOfLines={1} style={styles.author}>
            {author}
          </LKText>
        ) : null}
        <View style={author !== '' && styles.wideInfo}>
          <LKText numberOfLines={1} style={styles.info}>
            {BusinessUtils.formatTextWithNumber(info, { fontFamily: 'DIN-Regular' })}
          </LKText>
        </View>
      </View>
      {albumInfoExtra?.isSub ? (
        <View style={[styles.button, styles.taken]}>
          <LKText style={[styles.label, styles.takenLabel]}>{isFree ? '已领取' : '已订阅'}</LKText>
        </View>
      ) : (
        <CustomTouchable style={styles.button} hitSlop={6} accessibilityRole="button" onPress={onPressButton}>
          <LKText style={styles.label}>{isFree ? '免费领取' : '订 阅'}</LKText>
        </CustomTouchable>
      )}
    </CustomTouchable>
  );
}

/**
 * The button's radius is half its height, which makes the ends round. Its `hitSlop` of 6 raises
 * the touch height from 26 to 38.
 */
const sheet = EStyleSheet.create({
  row: { marginTop: 16, flexDirection: 'row', alignItems: 'center' },
  cover: { width: COVER, height: COVER },
  texts: { flex: 1, marginLeft: 12, marginRight: 8 },
  name: { fontSize: 15, lineHeight: 21, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  author: { marginTop: 4, fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.author) },
  info: { marginTop: 4, fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  // The third line is below the button, so it can use the full width.
  wideInfo: { marginRight: -BUTTON_WIDTH },
  button: {
    width: BUTTON_WIDTH,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.accent, 0.08),
  },
  taken: { backgroundColor: BaseColorsFunc(Colour.text, 0.04) },
  label: { fontSize: 12, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
  takenLabel: { color: BaseColorsFunc(Colour.subtitle) },
});
