import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';

/** Common styles of the cards and rows on the creator home. Spread them into a style of a themed sheet. */
export const panel = {
  marginHorizontal: () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth')),
  paddingHorizontal: 16,
  backgroundColor: BaseColorsFunc(Colour.card),
};
