/*
 * Places the shared radio player card in the feed's frame and translates its callbacks into feed
 * reports.
 */
import RadioCard from 'src/Core/Components/FMCard';
import { useFMCardData } from 'src/Core/Components/FMCard/useFMCardData';
import { OvExploreAction } from 'src/Core/protos/reports';
import type { ExploreCardProps } from '../interface';
import CardFrame, { useCardReport } from './CardFrame';

/** Wraps the shared radio card and adds the feed's reports. */
export default function FMCard(card: ExploreCardProps) {
  const radio = useFMCardData(card.item.cardContent);
  const report = useCardReport(card);
  const { albumInfo, trackInfo, trackListInfo } = radio;
  // Returns after the hooks, so their order stays the same when the data arrives later. Without
  // all three records no frame is drawn and no exposure is reported.
  if (!albumInfo || !trackInfo || !trackListInfo) {
    return null;
  }
  // Play and pause are reported but do not call the feed's click callback.
  return (
    <CardFrame card={card} onExposure={() => report(OvExploreAction.exposure, { cardStyle: 1 })}>
      <RadioCard
        {...radio}
        onClickCard={() => {
          report(OvExploreAction.click);
          card.onClickCard?.(card.item.itemId);
        }}
        onClickPlay={(plays) => report(plays ? OvExploreAction.click_play : OvExploreAction.click_pause)}
      />
    </CardFrame>
  );
}
