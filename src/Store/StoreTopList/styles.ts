import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';

/** What the pages of the top list have in common. */
export default EStyleSheet.create({
  fill: { flex: 1 },
  /** The opaque ground of the rank lists, and of the bar over them. */
  rankBackground: {
    backgroundColor: () =>
      EStyleSheet.value('$theme') === 'dark' ? '#1C1C1C' : themeColors('white', Colour.card),
  },
  footer: { height: 64, justifyContent: 'center' },
  footerText: { fontSize: 14, lineHeight: 64, textAlign: 'center', color: BaseColorsFunc(Colour.text) },
});
