/*
 * Shows a collection of albums as two rows of covers that move by themselves under a title and a
 * subtitle. marqueeRows splits the albums into the rows and sets the time of one cycle for each;
 * AutoScrollingRow gets that time, and Covers draws the row's content. The covers do not react to
 * touches, so the card has a single tap target, which opens the item's link. Title and subtitle
 * have fixed texts to fall back on when the server sends none.
 */
import { memo, useDeferredValue, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { OvExploreAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ExploreCardProps } from '../interface';
import AutoScrollingRow from './AutoScrollingRow';
import CardCover from './CardCover';
import CardFrame, { openWithUtm, useCardReport } from './CardFrame';
import { marqueeRows } from './cardRules';

const COVER = 84;
/**
 * Moves the lower row to the left, so that its covers do not stand exactly below those of the
 * upper row.
 */
const LOWER_ROW_SHIFT = 24;
/** Number of covers in the first render, enough for a phone. The others follow directly after it. */
const FIRST_COVERS = 3;

/**
 * The keys are the values of useTheme, which indexes this table directly. A further theme would
 * need an entry here.
 */
const themeStyles = {
  white: {
    background: '#FFFFFF',
    title: '#745829',
    subTitle: 'rgba(116, 88, 41, 0.8)',
    badge: require('assets/icon_card_selected.png'),
  },
  dark: {
    background: 'rgba(255, 255, 255, 0.1)',
    title: '#FFE6BE',
    subTitle: 'rgba(255, 230, 190, 0.8)',
    badge: require('assets/icon_card_selected_dark.png'),
  },
};

/**
 * memo helps only while the albums array stays the same object, which the useMemo in the card
 * provides.
 */
const Covers = memo(function Covers({ albums }: { albums: AlbumInfo[] }) {
  // The first render draws three covers at most; React then renders again at low priority with the
  // full number. For 12 albums a row holds 6 × 3 = 18 covers, so 15 of them wait. A row with fewer
  // covers is no problem, as slice stops at its end.
  const count = useDeferredValue(albums.length, FIRST_COVERS);
  return (
    <View style={styles.covers}>
      {albums.slice(0, count).map((album, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: each album is in the row three times
        <CardCover key={`${album.albumId}_${index}`} album={album} size={COVER} style={styles.cover} />
      ))}
    </View>
  );
});

/** The albums of the week in two rows that scroll by themselves. */
export default function WeeklyCollectionCard(card: ExploreCardProps) {
  // The content comes from a prop of the card, not from item.cardContent as in
  // RankingCategoryCard.
  const { item, cardContent } = card;
  const themeStyle = themeStyles[useTheme()];
  const report = useCardReport(card);
  // Albums at odd positions go to the upper row and those at even positions to the lower, each
  // repeated three times. Five albums give 6 covers above, with 36,000 × 6 = 216,000 ms, and 9
  // below, with 400 × (90 × 9 − 45) = 306,000 ms. A single album leaves the upper row empty.
  const { upper, lower } = useMemo(() => marqueeRows(withoutNulls(cardContent?.albumList)), [cardContent]);

  const open = () => {
    if (item.itemScheme) {
      report(OvExploreAction.click);
      card.onClickCard?.(item.itemId);
      openWithUtm(item.itemScheme, item);
    }
  };

  return (
    <CardFrame
      card={card}
      logKey={item.itemId}
      onExposure={() => report(OvExploreAction.exposure, { cardStyle: 1 })}
    >
      <CustomTouchable
        style={[styles.content, { backgroundColor: themeStyle.background }]}
        accessibilityRole="button"
        onPress={open}
      >
        <LKImage imageKey="IconSelected" source={themeStyle.badge} style={styles.badge} />
        <LKText numberOfLines={2} style={[styles.title, { color: themeStyle.title }]}>
          #{cardContent?.title || '本周精选'}
        </LKText>
        <LKText numberOfLines={2} style={[styles.subTitle, { color: themeStyle.subTitle }]}>
          {cardContent?.subTitle || '近一周热度最高'}
        </LKText>
        <AutoScrollingRow style={styles.upperRow} duration={upper.duration}>
          <Covers albums={upper.albums} />
        </AutoScrollingRow>
        <AutoScrollingRow style={styles.lowerRow} duration={lower.duration}>
          <Covers albums={lower.albums} />
        </AutoScrollingRow>
      </CustomTouchable>
    </CardFrame>
  );
}

/**
 * Both rows switch off pointer events, so that a tap on a moving cover reaches the card's
 * touchable. COVER sets the height of the rows as well as the size of the covers, and the two must
 * stay equal or covers would be cut off or leave a gap.
 */
const styles = StyleSheet.create({
  content: { paddingVertical: 16 },
  badge: { position: 'absolute', top: 0, right: 0, width: 58, height: 58 },
  title: { marginLeft: 12, marginRight: 32, fontSize: 18, lineHeight: 26, fontWeight: 'bold' },
  subTitle: { marginTop: 2, marginHorizontal: 12, fontSize: 11, lineHeight: 16 },
  upperRow: { height: COVER, marginTop: 14, pointerEvents: 'none' },
  lowerRow: {
    height: COVER,
    marginTop: 8,
    // Makes up for the shift, so that the row still reaches the card's right edge.
    marginRight: -LOWER_ROW_SHIFT,
    transform: [{ translateX: -LOWER_ROW_SHIFT }],
    pointerEvents: 'none',
  },
  covers: { flexDirection: 'row' },
  cover: { marginLeft: 8 },
});
