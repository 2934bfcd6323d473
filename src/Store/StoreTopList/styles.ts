import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';

/** Styles that the pages of the top list share. */
export default EStyleSheet.create({
  fill: { flex: 1 },
  /** The opaque background of the rank lists and of the bar above them. */
  rankBackground: {
    backgroundColor: () =>
      EStyleSheet.value('$theme') === 'dark' ? '#1C1C1C' : themeColors('white', Colour.card),
  },
  footer: { height: 64, justifyContent: 'center' },
  footerText: { fontSize: 14, lineHeight: 64, textAlign: 'center', color: BaseColorsFunc(Colour.text) },
});
