/*
 * Shows the first album of the item's list with its cover and name, or LoadFailed without a tap
 * handler if that entry has no album. There are two ways out of the card: a tap on the card opens
 * the player, and a tap on the reason opens the reason's own link. Both go through one helper that
 * navigates, reports the click and tells the feed.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvExploreAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ExploreCardProps } from '../interface';
import CardCover from './CardCover';
import CardFrame, { joinAlbumIds, useCardReport } from './CardFrame';
import LoadFailed from './LoadFailed';

const MIN_HEIGHT = 140;

/** An album that the listener may also like. If it was inserted after a tap, it also shows the reason. */
export default function RelatedRecommendCard(card: ExploreCardProps) {
  const { itemId, isRelated, title, albumList } = card.item;
  const styles = useEStyleSheetFix(sheet);
  const { width } = useDimensionInfo();
  // Only the first entry is drawn, but the reports carry the ids of all entries. If the first has
  // no albumInfo, the reports get an empty string, even if later entries have albums.
  const entries = withoutNulls(albumList);
  const album = entries[0]?.albumInfo;
  const report = useCardReport(card, {
    albumIds: album ? joinAlbumIds(entries.map(({ albumInfo }) => albumInfo)) : '',
  });

  const open = (link: string, params?: object) => {
    BridgeManager.navigateToURL(link, params);
    report(OvExploreAction.click);
    card.onClickCard?.(itemId);
  };
  const openAlbum = () => {
    // The whole album record is handed over before navigation starts, since the link itself
    // carries only the album's id.
    BridgeManager.saveModels('albumInfo', [{ albumInfo: album }]);
    open(SchemeAction.player, { albumId: album?.albumId });
  };
  // A constant of its own keeps the check for undefined valid inside the arrow function below;
  // TypeScript would not keep it for title.scheme.
  const reasonLink = title?.scheme;

  // Up to a width of 540 the cover is 118 points. Above that it is a quarter of the width, at most
  // 200: 600 gives 150, and 800 or more gives 200. A reason without a link gets no handler, so a
  // tap on it counts as a tap on the card.
  return (
    <CardFrame card={card} logKey={itemId} onExposure={() => report(OvExploreAction.exposure)}>
      {album ? (
        <CustomTouchable style={styles.content} accessibilityRole="button" onPress={openAlbum}>
          <CardCover album={album} size={width > 540 ? Math.min(200, width / 4) : 118} />
          <LKText numberOfLines={3} style={styles.name}>
            {album.name}
          </LKText>
          {isRelated && title?.text ? (
            <LKText
              numberOfLines={2}
              style={styles.reason}
              onPress={reasonLink ? () => open(reasonLink) : undefined}
            >
              {title.text}
            </LKText>
          ) : null}
        </CustomTouchable>
      ) : (
        <LoadFailed minHeight={MIN_HEIGHT} />
      )}
    </CardFrame>
  );
}

const sheet = EStyleSheet.create({
  content: { minHeight: MIN_HEIGHT, alignItems: 'center', paddingHorizontal: 12, paddingVertical: 16 },
  name: {
    marginTop: 11,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.text),
  },
  reason: {
    marginTop: 6,
    fontSize: 10,
    lineHeight: 14,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.subtitle),
  },
});
