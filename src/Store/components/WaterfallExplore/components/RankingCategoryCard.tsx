/*
 * Shows up to three albums of a ranking as numbered rows on a gradient. The item's content
 * supplies title, subtitle, colours and albums; the theme decides whether the server's colours are
 * used at all. One tap handler serves the whole card, including the LoadFailed view that replaces
 * the rows when there are no albums. Clicks and exposures go through the same report function,
 * which carries the ids of the albums shown.
 */
import { StyleSheet, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { OvExploreAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { CardContent, ExploreCardProps } from '../interface';
import AlbumRow from './AlbumRow';
import CardCover from './CardCover';
import CardFrame, { checkedLink, joinAlbumIds, openWithUtm, useCardReport } from './CardFrame';
import { DIAGONAL, shortenedName } from './cardRules';
import LoadFailed from './LoadFailed';

/**
 * Shared by the loaded card and its LoadFailed view, so that both have the same least height.
 */
const MIN_HEIGHT = 240;

/**
 * In dark mode the colours from the server are ignored. The pairs of equal colours give a plain
 * area while still meeting the gradient's need for two colours.
 */
const DARK_STYLE = {
  background: ['rgb(38, 38, 38)', 'rgb(38, 38, 38)'],
  text: 'white',
  row: 'rgba(255, 255, 255, 0.1)',
  badge: ['rgba(255, 255, 255, 0.04)', 'rgba(255, 255, 255, 0.04)'],
  badgeOpacity: 1,
  rank: { color: 'rgba(255, 255, 255, 0.2)', opacity: 1 },
};

/**
 * Builds the light theme from the server's colours, in reverse order: ['#111', '#222'] becomes a
 * gradient from '#222' to '#111'. A single '#111' is used twice, and an empty list gives white on
 * both ends.
 */
function lightStyle(content: CardContent | null | undefined): typeof DARK_STYLE {
  // The spread makes a copy, because reverse() works in place and would otherwise risk turning
  // round the list inside the item, with a different result on every render.
  const given = [...withoutNulls(content?.colors)].reverse();
  // A gradient needs two colours.
  const background = given.length > 1 ? given : [given[0] ?? 'white', given[0] ?? 'white'];
  // An empty string also falls back to black here, which ?? would let through.
  const text = content?.titleColor || 'black';
  // The badge repeats the card's gradient at 0.4 opacity over the white row, and the rank number
  // takes the title's colour at 0.3, so both follow whatever colours the server sends.
  return {
    background,
    text,
    row: 'white',
    badge: background,
    badgeOpacity: 0.4,
    rank: { color: text, opacity: 0.3 },
  };
}

/** The first three albums of a ranking, in colours from the server. */
export default function RankingCategoryCard(card: ExploreCardProps) {
  const { item } = card;
  const content = item.cardContent;
  const themeStyle = useTheme() === 'dark' ? DARK_STYLE : lightStyle(content);
  // On narrow phones a large cover leaves too little space for the listen count beside it.
  const coverSize = useDimensionInfo().width < 375 ? 40 : 52;
  // Also the fallback for the row names: shortenedName uses it when an album has no name. A name
  // such as "A (1)|B" is shown as "A": the brackets go first, then everything from the bar on.
  const title = content?.title ?? '';
  // Nulls are removed before the cut, so they take no place in the ranking: [A, null, B, C] still
  // fills ranks 1 to 3 with A, B and C.
  const albums = withoutNulls(content?.albumList).slice(0, 3);
  const report = useCardReport(card, { albumIds: joinAlbumIds(albums) });

  // Does nothing at all without a link from checkedLink: no navigation, no report and no call to
  // the feed.
  const open = () => {
    const link = checkedLink(item);
    if (link) {
      openWithUtm(link, item);
      report(OvExploreAction.click);
      card.onClickCard?.(item.itemId);
    }
  };

  return (
    <CardFrame card={card} onExposure={() => report(OvExploreAction.exposure)}>
      {albums.length === 0 ? (
        <LoadFailed minHeight={MIN_HEIGHT} onPress={open} />
      ) : (
        <LinearGradient {...DIAGONAL} colors={themeStyle.background}>
          <CustomTouchable style={styles.content} accessibilityRole="button" onPress={open}>
            <LKText numberOfLines={2} style={[styles.title, { color: themeStyle.text }]}>
              {title}
            </LKText>
            {content?.subtitle ? (
              <LKText numberOfLines={2} style={[styles.subtitle, { color: themeStyle.text }]}>
                {content.subtitle}
              </LKText>
            ) : null}
            {albums.map((album, index) => (
              <AlbumRow
                // biome-ignore lint/suspicious/noArrayIndexKey: a row is a place in the ranking
                key={index}
                cover={
                  <CardCover
                    album={album}
                    size={coverSize}
                    hideShadow
                    cornerRadius={4}
                    payType={album.payType}
                  />
                }
                name={shortenedName(album.name, title)}
                nameLines={2}
                nameStyle={styles.name}
                listenCount={album.totalListenCnt ?? 0}
                style={[styles.row, { backgroundColor: themeStyle.row }]}
              >
                <View style={styles.badge}>
                  {/* iOS would apply a gradient's own opacity twice. */}
                  <View style={[StyleSheet.absoluteFill, { opacity: themeStyle.badgeOpacity }]}>
                    <LinearGradient {...DIAGONAL} colors={themeStyle.badge} style={styles.badgeBackground} />
                  </View>
                  <LKText style={[styles.rank, themeStyle.rank]}>{index + 1}</LKText>
                </View>
              </AlbumRow>
            ))}
          </CustomTouchable>
        </LinearGradient>
      )}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  content: { minHeight: MIN_HEIGHT, padding: 8 },
  title: { marginTop: 4, marginHorizontal: 4, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  subtitle: { marginBottom: 2, marginHorizontal: 4, fontSize: 11, lineHeight: 14, opacity: 0.8 },
  row: { borderRadius: 8 },
  // Together with the row's padding, 12 points from the right edge.
  name: { marginRight: 4 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgeBackground: { flex: 1, borderBottomLeftRadius: 8 },
  rank: { fontFamily: 'DIN-Medium', fontSize: 10 },
});
