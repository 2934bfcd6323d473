import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { TopicItem } from 'src/Core/TopicCard/coverAlbums';

/** What a grid of cards shows: an album, one of its tracks, or a topic. */
export interface CardItem extends recommendItem, TopicItem {}

/** What a card's exposure is reported with. */
export interface CardExposureRecord {
  data: CardItem;
  /** The card's place in the whole list. */
  index: number;
}

export interface CardLogConfig {
  /** When it changes, every card checks its visibility again. */
  key?: string;
  /** The screen's exposure scope. Without it nothing is reported. */
  scope?: string;
  /** Points that the screen's bars cover. */
  insetTop?: number;
  insetBottom?: number;
  /** The share of a card that must be in view. */
  intersectPercent?: number;
}

/** The callbacks that a grid passes to its cards. */
export interface CardHandlers {
  /** Called after the card has opened its page. */
  onClickCard?: (item: CardItem, index: number) => void;
  onExposureCard?: (scope: string, record: CardExposureRecord, visible: boolean) => void;
  /** More parameters for an album's link; they win over the card's own. */
  additionalClickParams?: (item: CardItem) => object;
}
