import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';

/** What the home's cards and rows have in common, to be spread into a style of a themed sheet. */
export const panel = {
  marginHorizontal: () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth')),
  paddingHorizontal: 16,
  backgroundColor: BaseColorsFunc(Colour.card),
};
