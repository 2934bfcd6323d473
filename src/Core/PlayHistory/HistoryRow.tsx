/*
 * Draws one played album with its cover, title, last track and author. In edit mode the content
 * slides right and uncovers a tick box, both driven by the progress value that the list shares
 * among its rows, so they move in step. The row keeps no state: a press hands the item back to the
 * list, which decides whether to select it or open the player.
 */
import { memo, useMemo } from 'react';
import { Animated, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { PlayHistoryItem } from './api';
import { BorderRadius, ItemCoverSize, ItemHeightForAlbumRow } from './rows';
import TickBox from './TickBox';

interface Props {
  item: PlayHistoryItem;
  /** True for the last row, which has the card's rounded bottom corners. */
  closesCard: boolean;
  /**
   * Used twice, as the card's margin and as the padding inside it.
   */
  side: number;
  titleColour: Colour;
  editing: boolean;
  isSelected: boolean;
  /** Animated from 0 to 1 when the edit mode begins. */
  editProgress: Animated.Value;
  onPress: (item: PlayHistoryItem) => void;
}

/**
 * Distance in points that the content moves. It is narrowed by the same amount, so its right edge
 * ends where it was.
 */
const TICK_WIDTH = 32;
/** `resourceType` of a topic. Its tracks have different authors. */
const TOPIC = 1;

function HistoryRow({
  item,
  closesCard,
  side,
  titleColour,
  editing,
  isSelected,
  editProgress,
  onPress,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  const { albumInfo, trackInfo } = item;
  // An entry may lack its album. The row is then drawn with an empty title.
  const name = albumInfo?.name ?? '';
  const isTopic = albumInfo?.resourceType === TOPIC;
  // A topic shows the author of the track played last. If that name is missing, and for other
  // albums, the album's own author text is used.
  const author = (isTopic && trackInfo?.authorName) || BusinessUtils.albumAuthorString(albumInfo);
  // At progress 0.5 the content stands 16 points to the right. The memo keeps one animated node
  // for as long as the progress value stays the same, instead of making a new one at each render.
  const slide = useMemo(
    () => ({ transform: [{ translateX: Animated.multiply(editProgress, TICK_WIDTH) }] }),
    [editProgress],
  );
  // The selected state is announced only in edit mode. A topic's title gets a leading # on screen,
  // while the accessibility label keeps the plain name. Empty track or author lines are left out
  // altogether, and the remaining ones are centred beside the cover.
  return (
    <View style={[styles.card, { marginHorizontal: side }, closesCard && styles.lastCard]}>
      <CustomTouchable
        style={[styles.row, { paddingHorizontal: side }]}
        accessibilityRole="button"
        accessibilityLabel={name}
        accessibilityHint={`当前收听到：${trackInfo?.title ?? ''}，作者：${author}`}
        aria-selected={editing ? isSelected : undefined}
        testID="ViewID_PlayHistoryItem"
        onPress={() => onPress(item)}
      >
        <Animated.View style={[styles.tick, { opacity: editProgress }]}>
          <TickBox isTicked={editing && isSelected} />
        </Animated.View>
        <Animated.View style={[styles.content, editing && styles.narrowed, slide]}>
          <AlbumCover
            style={styles.cover}
            albumInfo={albumInfo}
            darkMode={theme === 'dark'}
            coverData={{ coverType: 'middle', coverSize: ItemCoverSize, hideShadow: true, cornerRadius: 6 }}
          />
          <View style={styles.texts}>
            <LKText numberOfLines={1} style={[styles.title, { color: themeColors(theme, titleColour) }]}>
              {isTopic ? `#${name}` : name}
            </LKText>
            {trackInfo?.title ? (
              <LKText numberOfLines={1} style={styles.track}>
                {trackInfo.title}
              </LKText>
            ) : null}
            {author ? (
              <LKText numberOfLines={1} style={styles.author}>
                {author}
              </LKText>
            ) : null}
          </View>
        </Animated.View>
      </CustomTouchable>
    </View>
  );
}

/**
 * Selecting one album changes isSelected for its own row only, so the memo spares the others. This
 * depends on the list passing the same item objects and the same onPress.
 */
export default memo(HistoryRow);

/**
 * The tick box is 18 points high, so its top of (96 - 18) / 2 = 39 centres it in the row. The
 * narrowing is a plain layout change that applies at once, while the slide is animated.
 */
const sheet = EStyleSheet.create({
  card: { height: ItemHeightForAlbumRow, backgroundColor: BaseColorsFunc(Colour.card) },
  lastCard: { borderBottomLeftRadius: BorderRadius, borderBottomRightRadius: BorderRadius },
  row: { flex: 1, justifyContent: 'center' },
  tick: { position: 'absolute', left: 16, top: (ItemHeightForAlbumRow - 18) / 2 },
  content: { flexDirection: 'row', alignItems: 'center' },
  narrowed: { marginRight: TICK_WIDTH },
  cover: { width: ItemCoverSize, height: ItemCoverSize, marginRight: 16 },
  texts: { flex: 1, marginTop: 2 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: FontWeightBold },
  track: { marginTop: 7, fontSize: 13, lineHeight: 17, color: BaseColorsFunc(Colour.author) },
  author: { marginTop: 7, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.subtitle) },
});
