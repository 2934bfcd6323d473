/*
 * Shows up to four albums in a grid of two columns under a title, as a single button. Null entries
 * and entries without an album are dropped first, and what remains feeds both the grid and the
 * report's album ids. If nothing remains, a failure notice takes the place of the button, inside
 * the same frame.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvExploreAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ExploreCardProps } from '../interface';
import { cardWidthFor } from '../styles';
import CardCover from './CardCover';
import CardFrame, { checkedLink, joinAlbumIds, openWithUtm, useCardReport } from './CardFrame';
import LoadFailed from './LoadFailed';

/**
 * Shared by the content and the failure notice, so neither state is lower than this.
 */
const MIN_HEIGHT = 140;
const PADDING = 12;
const COVER_GAP = 11;

/** Four albums with the same tag. A tap anywhere on the card opens the tag's list. */
export default function AlbumListCard(card: ExploreCardProps) {
  const { item } = card;
  const styles = useEStyleSheetFix(sheet);
  // Two covers, the gap and both paddings fill the card exactly: a card of 175 points gives (175 -
  // 24 - 11) / 2 = 70. `space-between` in the grid turns the remainder into the gap.
  const size = (cardWidthFor(useDimensionInfo().width) - 2 * PADDING - COVER_GAP) / 2;
  // The grid reads `albumId` and `coverBoxInfo` without a null check and relies on this filter.
  const albums = withoutNulls(item.albumList)
    .map(({ albumInfo }) => albumInfo)
    .filter((album) => album != null);
  // Contains the ids of the whole list, also of albums after the fourth, which are not drawn.
  const report = useCardReport(card, { albumIds: joinAlbumIds(albums) });

  // A tap without a link is logged by `checkedLink` and is not counted as a click.
  const open = () => {
    const link = checkedLink(item);
    if (link) {
      openWithUtm(link, item);
      report(OvExploreAction.click);
      card.onClickCard?.(item.itemId);
    }
  };

  // The card still reports its exposure in this state, but it cannot be tapped.
  if (albums.length === 0) {
    console.log('数据加载失败 AlbumListCard', item);
  }
  return (
    <CardFrame card={card} onExposure={() => report(OvExploreAction.exposure)}>
      {albums.length === 0 ? (
        <LoadFailed minHeight={MIN_HEIGHT} />
      ) : (
        <CustomTouchable style={styles.content} accessibilityRole="button" onPress={open}>
          <LKText style={styles.title}>{item.title?.text}</LKText>
          {item.subTitle?.text ? <LKText style={styles.subTitle}>{item.subTitle.text}</LKText> : null}
          <View style={styles.grid}>
            {albums.slice(0, 4).map((album) => (
              <View key={album.albumId} style={[styles.album, { width: size }]}>
                <CardCover album={album} size={size} coverBoxInfo={album.coverBoxInfo ?? {}} hideShadow />
                <LKText numberOfLines={1} style={styles.name}>
                  {album.name}
                </LKText>
              </View>
            ))}
          </View>
        </CustomTouchable>
      )}
    </CardFrame>
  );
}

/**
 * `PADDING` also enters the cover size, so the two must change together. The bottom needs only 1
 * point because the albums bring a bottom margin of 12.
 */
const sheet = EStyleSheet.create({
  content: { minHeight: MIN_HEIGHT, padding: PADDING, paddingBottom: 1 },
  title: {
    fontFamily: 'SourceHanSerifCN-Bold',
    fontSize: 18,
    lineHeight: 26,
    color: BaseColorsFunc(Colour.text),
  },
  subTitle: { marginTop: 3, fontSize: 10, lineHeight: 14, color: BaseColorsFunc(Colour.subtitle) },
  grid: { marginTop: 13, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  album: { marginBottom: 12 },
  name: {
    marginTop: 8,
    fontSize: 10,
    lineHeight: 14,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
});
