/*
 * Holds the styles shared by the header's parts: the card with the avatar ring, the tags, the row
 * of statistics and the buttons. The vertical layout hangs on HeaderCoverSize, from which the
 * ring's size and the paddings around it are derived. Values that differ between the two header
 * designs, such as bottom padding, button height and side margins, are not here; the components
 * add them inline after these styles.
 */
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';

/** Diameter in points of the ring around the avatar. */
export const HeaderCoverSize = 84;

/**
 * Spread into several styles below. "as const" keeps values such as 'row' as literal types; as
 * plain strings they wouldn't fit the style types.
 */
const centredRow = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The header's top padding of 84 / 2 = 42 puts the card's upper edge at the middle of the ring.
 * The card's own padding of 42 + 6 = 48 then clears the ring's lower half and leaves 6 points
 * above the name. The avatar of 68 leaves (84 - 68) / 2 = 8 points of ring on each side, in the
 * card's colour. A tag's radius of 9 is half its height, which makes the ends round.
 * subLineOnAccent takes its colour from the 'white' theme directly, so it stays the same in dark
 * mode.
 */
export default EStyleSheet.create({
  header: { paddingTop: HeaderCoverSize / 2, alignItems: 'center' },
  ring: {
    position: 'absolute',
    top: 0,
    width: HeaderCoverSize,
    height: HeaderCoverSize,
    borderRadius: HeaderCoverSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  avatar: { width: 68, height: 68 },
  card: {
    alignSelf: 'stretch',
    paddingTop: HeaderCoverSize / 2 + 6,
    borderRadius: 10,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  panel: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  nameLine: { ...centredRow, alignSelf: 'center', maxWidth: '100%', paddingHorizontal: 16 },
  name: { flexShrink: 1, fontSize: 20, lineHeight: 30, color: BaseColorsFunc(Colour.text) },
  retry: { fontSize: 14, lineHeight: 30, color: BaseColorsFunc(Colour.description) },
  nameArrow: { width: 8, height: 12, marginLeft: 4, tintColor: BaseColorsFunc(Colour.arrow) },
  intro: {
    marginTop: 12,
    marginHorizontal: 16,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.description),
  },

  tags: { ...centredRow, flexWrap: 'wrap', gap: 8, marginTop: 12, marginHorizontal: 8 },
  tag: {
    ...centredRow,
    maxWidth: '100%',
    height: 18,
    paddingHorizontal: 10,
    borderRadius: 9,
    borderWidth: hairline,
    borderColor: BaseColorsFunc(Colour.text, 0.12),
  },
  podcasterTag: { paddingHorizontal: 8 },
  tagIcon: { width: 10, height: 10, marginRight: 2, tintColor: BaseColorsFunc(Colour.subtitle) },
  tagText: {
    flexShrink: 1,
    fontSize: 10,
    lineHeight: 14,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.subtitle),
  },

  statistics: { flexDirection: 'row', marginTop: 8, marginHorizontal: 8, paddingVertical: 12 },
  statistic: { flex: 1, alignItems: 'center' },
  // On a narrow phone, four digits of hours are wider than the column. They extend into the columns beside
  // it.
  time: { marginHorizontal: -8, flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end' },
  number: { fontFamily: 'DIN-Medium', fontSize: 18, lineHeight: 24, color: BaseColorsFunc(Colour.figure) },
  unit: {
    marginHorizontal: 1,
    fontSize: 9,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.figure),
  },
  captionLine: { ...centredRow, marginTop: 2 },
  caption: { fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  captionArrow: { width: 4, height: 7, marginLeft: 2, tintColor: BaseColorsFunc(Colour.arrow) },

  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  button: {
    flex: 1.875,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonLine: { ...centredRow, maxWidth: '100%' },
  buttonIcon: { width: 16, height: 16 },
  buttonLabel: { flexShrink: 1, lineHeight: 18, fontWeight: FontWeightBold },
  subLine: { fontSize: 9, lineHeight: 13, color: BaseColorsFunc(Colour.subtitle) },
  subLineOnAccent: { color: themeColors('white', Colour.textOnColour, 0.75) },
  disabled: { opacity: 0.5 },
});
