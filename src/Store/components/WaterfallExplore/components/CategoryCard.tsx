/*
 * Draws the top of a chart on a coloured gradient, with touch areas nested inside one another. The
 * innermost area under the finger handles the tap: an album row opens the player, a heading opens
 * its own link, and the rest of the card opens the chart. These paths share one click report, sent
 * after the navigation call. Without entries, a failure notice is shown whose tap also opens the
 * chart.
 */
import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { parseQueryString } from 'src/Common/URLUtil';
import { FontWeightBold } from 'src/Core/Constant';
import { jumpToPlayer } from 'src/Core/Constant/Scheme';
import { OvExploreAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { AlbumEntry, ExploreCardProps, LinkedText } from '../interface';
import AlbumRow from './AlbumRow';
import CardCover from './CardCover';
import CardFrame, { checkedLink, joinAlbumIds, openWithUtm, useCardReport } from './CardFrame';
import { DIAGONAL, rankColours } from './cardRules';
import LoadFailed from './LoadFailed';

/**
 * Applies to the content and the failure notice alike.
 */
const MIN_HEIGHT = 240;
/** Dark enough for small grey text, even on the lightest of the card's colours. */
const DARK_ROW = 'rgba(0, 0, 0, 0.6)';

/** The first three albums of a chart. The card, its titles and each album have links of their own. */
export default function CategoryCard(card: ExploreCardProps) {
  const { item } = card;
  const { title, subTitle } = item;
  const isDark = useTheme() === 'dark';
  // Drops null entries but keeps those whose album is missing, so the later rows do not move up a
  // rank. `joinAlbumIds` skips such entries in the report.
  const entries = withoutNulls(item.albumList);
  const report = useCardReport(card, { albumIds: joinAlbumIds(entries.map(({ albumInfo }) => albumInfo)) });

  // The same action is sent for the card, a heading and an album, so the report does not tell
  // which of them was tapped.
  const reportClick = () => {
    report(OvExploreAction.click);
    card.onClickCard?.(item.itemId);
  };
  const openChart = () => {
    const link = checkedLink(item);
    if (link) {
      openWithUtm(link, item);
      reportClick();
    }
  };
  // Uses the entry's own `utm` and not the item's, unlike the chart link.
  const openAlbum = (entry: AlbumEntry) => {
    jumpToPlayer(entry, parseQueryString(entry.utm));
    reportClick();
  };
  // A heading without a link also catches the tap, so that it does not open the chart.
  const heading = (line: LinkedText | null | undefined, style: StyleProp<TextStyle>) => (
    <CustomTouchable
      style={styles.heading}
      activeOpacity={1}
      onPress={() => {
        // The link is opened as it is, without the item's `utm` parameters. A heading without a
        // link sends no click report either.
        if (line?.scheme) {
          BridgeManager.navigateToURL(line.scheme);
          reportClick();
        }
      }}
    >
      <LKText numberOfLines={2} style={style}>
        {line?.text}
      </LKText>
    </CustomTouchable>
  );

  if (entries.length === 0) {
    console.log('数据加载失败 CategoryCard', item);
  }
  // The heavy weight of the title font is requested on iOS only; other platforms get the bold one.
  const fontFamily = Platform.OS === 'ios' ? 'SourceHanSerifCN-Heavy' : 'SourceHanSerifCN-Bold';
  // The outer touchable has `accessible={false}` because an accessible parent is read as one
  // element and would hide the headings and rows from a screen reader. With five entries the first
  // three are drawn, and with two there are just two rows.
  return (
    <CardFrame card={card} onExposure={() => report(OvExploreAction.exposure)}>
      {entries.length === 0 ? (
        <LoadFailed minHeight={MIN_HEIGHT} onPress={openChart} />
      ) : (
        <LinearGradient {...DIAGONAL} colors={rankColours(item.rankType, title?.text)}>
          <CustomTouchable accessible={false} style={styles.content} activeOpacity={1} onPress={openChart}>
            {heading(title, [styles.title, { fontFamily }])}
            {subTitle?.text ? heading(subTitle, styles.subTitle) : null}
            {entries.slice(0, 3).map((entry, index) => (
              <CustomTouchable
                // biome-ignore lint/suspicious/noArrayIndexKey: a row is a rank, and its album may be missing
                key={index}
                activeOpacity={1}
                accessibilityRole="button"
                onPress={() => openAlbum(entry)}
              >
                <AlbumRow
                  cover={<CardCover album={entry.albumInfo} size={40} hideShadow />}
                  name={entry.albumInfo?.name}
                  nameLines={1}
                  listenCount={entry.albumInfoExtra?.totalListenCnt}
                  style={[styles.row, { backgroundColor: isDark ? DARK_ROW : 'white' }]}
                />
              </CustomTouchable>
            ))}
          </CustomTouchable>
        </LinearGradient>
      )}
    </CardFrame>
  );
}

/**
 * Plain `StyleSheet` values suffice here: the title's font and the row's background are chosen
 * during render.
 */
const styles = StyleSheet.create({
  content: { minHeight: MIN_HEIGHT, padding: 8 },
  heading: { alignSelf: 'flex-start', marginHorizontal: 4 },
  title: { marginTop: 4, fontSize: 18, lineHeight: 26, color: 'white' },
  subTitle: { marginBottom: 2, fontSize: 10, lineHeight: 14, fontWeight: FontWeightBold, color: 'white' },
  row: { borderRadius: 6 },
});
