// The upper part of the card shows the covers and the lower part the texts. Each takes a fixed part of the
// height.

import { useMemo } from 'react';

export const TopicCardTopModuleHeightProportion = 0.63;
export const TopicCardBottomModuleHeightProportion = 0.37;
export const TopicCardTopModuleHeightPercent = '63%';
export const TopicCardBottomModuleHeightPercent = '37%';
export const TopicCardTopModuleVerticalPadding = 20;
export const TopicCardBottomModuleVerticalPadding = 18;
export const TopicCardHorizontalPadding = 20;
/** Width divided by height of the box that holds the covers. */
export const TopicCardAlbumCoverModuleAspectRatio = 1.4;

/** Overlap in points of the two covers behind the main one. */
export const SubCoverOverlap = 6;

export const TopicCardMinHeight = (windowWidth: number): number => (windowWidth > 500 ? 360 : 206);

interface TopicCardStyle {
  TopModuleHeight: number;
  BottomModuleHeight: number;
  AlbumCoverModuleWidth: number;
  AlbumCoverModuleHeight: number;
  MainAlbumCoverHeight: number;
  SubAlbumCoverHeight: number;
}

export function topicCardStyle(cardWidth: number, cardHeight: number): TopicCardStyle {
  const top = TopicCardTopModuleHeightProportion * cardHeight;
  const height = Math.min(
    top - 2 * TopicCardTopModuleVerticalPadding,
    (cardWidth - 2 * TopicCardHorizontalPadding) / TopicCardAlbumCoverModuleAspectRatio,
  );
  const width = height * TopicCardAlbumCoverModuleAspectRatio;
  return {
    TopModuleHeight: top,
    BottomModuleHeight: cardHeight - top,
    AlbumCoverModuleWidth: width,
    AlbumCoverModuleHeight: height,
    MainAlbumCoverHeight: height,
    SubAlbumCoverHeight: (width + SubCoverOverlap) / 2,
  };
}

export function useTopicCardStyle(cardWidth: number, cardHeight: number): TopicCardStyle {
  return useMemo(() => topicCardStyle(cardWidth, cardHeight), [cardWidth, cardHeight]);
}
