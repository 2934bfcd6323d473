/*
 * Puts the shared topic card into the feed's frame and connects its taps and exposures to the
 * feed's reports, both with cardStyle 1.
 */
import { OvExploreAction } from 'src/Core/protos/reports';
import TopicCard from 'src/Core/TopicCard';
import { coverAlbums } from 'src/Core/TopicCard/coverAlbums';
import type { ExploreCardProps } from '../interface';
import CardFrame, { useCardReport } from './CardFrame';

/** Wraps the shared topic card and adds the feed's reports. */
export default function WrapTopicCard(card: ExploreCardProps) {
  const { item, cardWidth = 0 } = card;
  const report = useCardReport(card, { cardStyle: 1 });
  // An item without cover albums draws nothing, not even the frame, so it sends no exposure
  // report. This return has to stay below useCardReport, because hooks must run in every render.
  if (coverAlbums(item).length === 0) {
    return null;
  }
  return (
    <CardFrame card={card} onExposure={() => report(OvExploreAction.exposure)}>
      <TopicCard
        item={item}
        cardWidth={cardWidth}
        onClickCard={() => {
          report(OvExploreAction.click);
          card.onClickCard?.(item.itemId);
        }}
      />
    </CardFrame>
  );
}
