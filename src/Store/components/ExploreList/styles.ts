// What the cards of the feed share. Each card keeps the rest of its styles beside its code.

import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold } from 'src/Core/Constant';

/** Below every card, in points. */
export const ExploreTrackItemSpace = 12;
/** Of a track card and a record card. */
export const ExploreTrackItemHeight = 172;
export const ExploreCardPaddingHorizontal = 16;
/** The least width of the button that changes an album card's batch. */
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
