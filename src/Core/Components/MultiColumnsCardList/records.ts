import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { TopicItem } from 'src/Core/TopicCard/coverAlbums';

/** An item of a card grid: an album, one of its tracks, or a topic. */
export interface CardItem extends recommendItem, TopicItem {}

/** Data of a card's exposure report. */
export interface CardExposureRecord {
  data: CardItem;
  /** Index of the card in the whole list. */
  index: number;
}

export interface CardLogConfig {
  /** When this changes, every card checks its visibility again. */
  key?: string;
  /** The screen's exposure scope. Without it nothing is reported. */
  scope?: string;
  /** Height in points that the screen's bars cover. */
  insetTop?: number;
  insetBottom?: number;
  /** The part of a card that must be visible, from 0 to 1. */
  intersectPercent?: number;
}

/** The callbacks that a grid passes to its cards. */
export interface CardHandlers {
  /** Called after the card has opened its page. */
  onClickCard?: (item: CardItem, index: number) => void;
  onExposureCard?: (scope: string, record: CardExposureRecord, visible: boolean) => void;
  /** Additional parameters for an album's link. They override the card's own. */
  additionalClickParams?: (item: CardItem) => object;
}
