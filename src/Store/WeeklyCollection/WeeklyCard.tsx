/*
 * Draws one album card of the weekly selection: cover, name, one line with rating or author,
 * listen count, and the reason if there is one. The card keeps no state and leaves the press to
 * its parent. Small choices on the entry's optional fields decide which parts appear, so an entry
 * with little data still gives a valid card.
 */
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import BookRating from 'src/Core/Components/BookRating';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { TopListAlbumEntry } from 'src/Store/RankingCategory/topList';

interface WeeklyCardProps {
  entry: TopListAlbumEntry;
  darkMode: boolean;
  onPress: () => void;
}

/**
 * The size must match the 80 by 80 of the `cover` style. Being a module constant, it is the same
 * object on every render.
 */
const coverData = { coverSize: 80, coverType: 'middle' } as const;

/** Leaves space for the quotation mark at the start of the text. */
const INDENT = '\u3000  ';

/**
 * Counts below 10000 are shown in full, and larger ones in units of 万 with one decimal. So 9999
 * gives "9999次收听", 10000 gives "1.0万次收听" and 12300 gives "1.2万次收听".
 */
const listenText = (count: number) => `${count < 10000 ? count : `${(count / 10000).toFixed(1)}万`}次收听`;

/** An album of the weekly selection, with the editors' reason for choosing it. */
export default function WeeklyCard({ entry, darkMode, onPress }: WeeklyCardProps) {
  const styles = useEStyleSheetFix(sheet);
  const { album, albumInfoExtra, listenCount } = entry;
  // The extra info may be absent, and then both fields are undefined and the card has neither
  // rating nor reason.
  const { newRating, reason } = albumInfoExtra ?? {};
  // The rating is in tenths of a percent: 875 / 10 gives 87.5%. A rating of 0 counts as none, so
  // the author is shown instead. If that is empty too, the whole row is left out.
  const line = newRating ? `Lektra推荐值：${newRating / 10}%` : BusinessUtils.albumAuthorString(album);
  return (
    <CustomTouchable
      testID="ViewID_WeeklyCard"
      style={styles.card}
      accessibilityRole="button"
      onPress={onPress}
    >
      <View style={styles.row}>
        <AlbumCover style={styles.cover} darkMode={darkMode} albumInfo={album} coverData={coverData} />
        <View style={styles.texts}>
          <LKText numberOfLines={2} style={styles.name}>
            {album?.name}
          </LKText>
          {line ? (
            <View style={styles.ratingRow}>
              <LKText numberOfLines={1} style={[styles.figures, styles.line]}>
                {line}
              </LKText>
              {newRating ? <BookRating newRating={newRating} height={16} /> : null}
            </View>
          ) : null}
          <LKText style={styles.figures}>{listenText(listenCount ?? 0)}</LKText>
        </View>
      </View>
      {reason ? (
        <View style={styles.reasonBlock}>
          <LKText style={styles.reason}>{INDENT + reason}</LKText>
          <LKImage
            source={
              darkMode
                ? require('assets/icon_symbol_3x_dark.png')
                : require('assets/icon_symbol_3x_white.png')
            }
            imageKey="IconSymbol"
            style={styles.symbol}
          />
        </View>
      ) : null}
    </CustomTouchable>
  );
}

/**
 * `line` is applied after `figures`, so its font size of 12 replaces 11, and it may shrink to
 * leave room for the rating beside it. `symbol` is positioned absolutely at the start of the
 * reason block and takes no space in the layout, so the text is kept clear of it only by `INDENT`.
 * A change of its width or of the reason's font size means checking that indent.
 */
const sheet = EStyleSheet.create({
  card: { padding: 16, borderRadius: 12, backgroundColor: BaseColorsFunc(Colour.card) },
  row: { flexDirection: 'row', alignItems: 'center' },
  ratingRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginVertical: 6, rowGap: 4 },
  cover: { width: 80, height: 80, marginRight: 16 },
  texts: { flex: 1 },
  name: {
    fontFamily: 'PingFang SC',
    fontSize: 16,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  figures: {
    fontFamily: 'DIN',
    fontSize: 11,
    lineHeight: 16,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.subtitle),
  },
  line: { flexShrink: 1, marginRight: 6, fontSize: 12 },
  reasonBlock: { marginTop: 12 },
  reason: { fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
  symbol: { position: 'absolute', top: 4, left: 0, width: 14, height: 11, opacity: 0.3 },
});
