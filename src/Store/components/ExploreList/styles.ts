// Styles that several cards of the feed share.

import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold } from 'src/Core/Constant';

/** Space below a card, in points. */
export const ExploreTrackItemSpace = 12;
/** Height of a track card or record card, in points. */
export const ExploreTrackItemHeight = 172;
export const ExploreCardPaddingHorizontal = 16;
/** Minimum width of the button that changes the batch of an album card, in points. */
export const ChangeRecommendButtonWidth = 46;

export const pageSide = (): number => calcPaddingHorizontal20(EStyleSheet.value('$containerWidth'));

export default EStyleSheet.create({
  itemCommStyle: {
    marginHorizontal: pageSide,
    marginBottom: ExploreTrackItemSpace,
    paddingHorizontal: ExploreCardPaddingHorizontal,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingTop: 15 },
  headerLeft: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', marginRight: 10 },
  headerTitle: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontWeight: FontWeightBold, color: '#45AAF3' },
  redTitle: { color: BaseColorsFunc(Colour.accent) },
});
