// The styles of the share pictures. They are the same in both themes, and made for a width of 375 points.

import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { FontWeightBold } from 'src/Core/Constant';

/**
 * The width left inside the card: 375 minus twice the frame's padding of 28 and twice the body's
 * padding of 24 gives 271. A change to either padding needs a change here, or the cover no longer
 * fits the column exactly.
 */
export const AlbumSize = 271;
export const SmallAlbumSize = 58;
/**
 * Side of the code itself, without the white rim around it.
 */
export const QrCodeSize = 40;
/**
 * Rim on each side of the code. The box is 40 + 2 * 2 = 44 points high, the same as the play
 * button beside it in the footer.
 */
export const QrCodePadding = 2;

const serif = { fontFamily: 'SourceHanSerifCN-Bold', color: '#000000' };
/**
 * React Native draws a border inside the given width and height, so the avatar stays 32 points
 * wide with it.
 */
const thinBorder = { borderWidth: hairline, borderColor: 'rgba(0, 0, 0, 0.1)' };

/**
 * The nested `flex: 1` of `frame`, `card`, `body` and `fill` belongs together: each passes the
 * full height on to the next. `passage` has none, so it grows with its text. There `quote` is at
 * least 3 lines high (3 * 36 = 108) and at most 800 points, which is 22 whole lines (792) and a
 * strip of the next; the rest is clipped.
 */
export default EStyleSheet.create({
  frame: { flex: 1, padding: 28 },
  sharer: { flexDirection: 'row', alignItems: 'center', marginBottom: 16 },
  avatar: { ...thinBorder, width: 32, height: 32, marginRight: 10, borderRadius: 16 },
  sharerLine: { flex: 1, fontSize: 15, fontWeight: FontWeightBold, color: '#FFFFFF' },
  card: { flex: 1, overflow: 'hidden', borderRadius: 12, backgroundColor: '#FFFFFF' },
  body: { flex: 1, padding: 24 },
  fill: { flex: 1 },

  // The host's cover view draws the shadow.
  largeCover: { ...thinBorder, width: AlbumSize, height: AlbumSize, borderRadius: 8 },
  largeName: { ...serif, marginTop: 20, fontSize: 24, lineHeight: 32 },
  smallAlbum: { flexDirection: 'row', alignItems: 'center' },
  smallCover: { width: SmallAlbumSize, height: SmallAlbumSize, marginRight: 12 },
  smallName: { ...serif, fontSize: 16, lineHeight: 23 },
  authorLine: { flexDirection: 'row', marginTop: 6 },
  author: { fontSize: 12, lineHeight: 17, fontWeight: FontWeightBold, color: '#888888' },
  shrinkable: { flexShrink: 1 },

  strip: { paddingHorizontal: 24, paddingVertical: 20, backgroundColor: '#f5f5f5' },
  trackTitle: { ...serif, fontSize: 22, lineHeight: 32 },
  quoteMark: { width: 27, height: 20, marginTop: 16, marginBottom: 8, tintColor: '#DDDDDD' },
  intro: { fontSize: 15, lineHeight: 26, color: '#888888' },

  passage: { backgroundColor: '#FFFFFF' },
  passageHead: { paddingTop: 32, paddingHorizontal: 32 },
  withSeparator: {
    marginBottom: 24,
    paddingBottom: 24,
    borderBottomWidth: hairline,
    borderBottomColor: '#0000001f',
  },
  passageBody: { paddingHorizontal: 32, paddingBottom: 32 },
  quote: {
    minHeight: 108,
    maxHeight: 800,
    marginBottom: 48,
    overflow: 'hidden',
    fontSize: 18,
    lineHeight: 36,
    fontFamily: 'SourceHanSerifCN-Medium',
    color: '#333333',
  },

  footer: { flexDirection: 'row', alignItems: 'flex-end' },
  play: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    marginRight: 16,
    borderRadius: 12,
    backgroundColor: 'rgb(255, 60, 90)',
  },
  playIcon: { width: 12, height: 16, marginRight: 8 },
  playText: { fontSize: 14, fontWeight: FontWeightBold, color: '#FFFFFF' },
  qrBox: {
    ...thinBorder,
    alignItems: 'center',
    justifyContent: 'center',
    width: QrCodeSize + 2 * QrCodePadding,
    height: QrCodeSize + 2 * QrCodePadding,
    backgroundColor: '#FFFFFF',
  },
  qrFile: { width: QrCodeSize, height: QrCodeSize },
  product: { fontSize: 13, fontWeight: FontWeightBold, color: '#aaaaaa' },
});
