/*
 * Sets the measures of a feed with two columns. The cell margins and `cardWidthFor` use the same
 * half gap, so a change to it reaches both.
 */
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';

/** Half the gap between the columns, in points. */
export const WaterfallListSpace = 6;

/**
 * A feed of 375 points gives 187.5 - 6 = 181.5, less the padding.
 */
export const cardWidthFor = (feedWidth: number): number =>
  feedWidth / 2 - WaterfallListSpace - calcPaddingHorizontal20(feedWidth);

/** Points by which each footer extends over its column's inner edge. This centres the spinner. */
const FOOTER_OVERLAP = 22;

/**
 * The left footer ends 22 points past the middle. Its padding of 6 puts the spinner's right edge
 * at 16, half the spinner's width of 32, so the spinner is centred.
 */
export const feedStyles = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  columns: { flex: 1, flexDirection: 'row', backgroundColor: BaseColorsFunc(Colour.page) },
  column: { flex: 1 },
  hiddenColumn: { opacity: 0.99 },
  list: { flex: 1, overflow: 'visible' },
  leftCell: { marginRight: WaterfallListSpace },
  rightCell: { marginLeft: WaterfallListSpace },
  card: {
    marginBottom: 12,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  footer: { height: 64, justifyContent: 'center', paddingHorizontal: WaterfallListSpace },
  leftFooter: { marginRight: -FOOTER_OVERLAP, alignItems: 'flex-end' },
  rightFooter: { marginLeft: -FOOTER_OVERLAP, alignItems: 'flex-start', opacity: 0 },
  spinner: { width: 32, height: 20 },
  transparent: { opacity: 0 },
});
