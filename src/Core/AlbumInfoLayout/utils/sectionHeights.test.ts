/*
 * Checks the heights that the layout helpers reserve for sections of albums, tracks and tiles, and
 * some of the cells, widths and grid shapes behind them. The expected values are literal points
 * for given window widths, so a changed padding, row height or page size shows up here. The system
 * font scale is fixed at 1 before each test, and a test that needs another scale sets it again
 * before it calculates.
 */
import { PixelRatio } from 'react-native';
import * as batches from './albumBatchMetrics';
import * as rows from './albumRowMetrics';
import { TitleType } from './blockMetrics';
import * as tiles from './liteGridMetrics';
import { CalcTagListHeight } from './tagListMetrics';
import * as tracks from './trackListMetrics';

/**
 * Empty objects are enough where a calculation depends on the number of entries and not on their
 * content.
 */
const items = (count: number) => Array.from({ length: count }, () => ({}));
/**
 * A second call in the same test replaces the value, because Jest returns the existing spy for a
 * method that is already spied on.
 */
const scaleFont = (scale: number) => jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(scale);

beforeEach(() => scaleFont(1));
// Also removes the pixel ratio that the test of tagged tracks sets.
afterEach(() => jest.restoreAllMocks());

test.each([
  [375, 24, 465],
  [375, 12, 465],
  // One page: no button.
  [375, 6, 383],
  [375, 5, 227],
  [375, 0, 0],
  // One row, and the button in the header.
  [1024, 24, 308],
])('albums with several pages, in a window of %d points, %d of them: %d', (width, count, height) => {
  // Five albums fill one row of three, so 227 is 383 less the 156 points from one row to the next.
  // From 12 albums on there is a second page, and the button adds 82 points to the 383 of a single
  // page.
  const section = { desc: '换一批', recommendAlbumList: items(count) };
  expect(batches.CalcSectionHeight(section, width, undefined, false, true)).toBe(height);
});

// A page holds six albums, so page 2 and its neighbours cover the indexes 6 to 23.
test('the current page and those before and after it are rendered at the same positions', () => {
  const section = { recommendAlbumList: items(30), currentPageIndex: 2 };
  const cells = batches.cellsToRender(section, batches.calcBatchShape(section, 375, false, true));
  expect(cells.map(({ index }) => index)).toEqual(Array.from({ length: 18 }, (_, i) => 6 + i));
  // Two rows of three positions. The three pages share them, so their cells lie on top of each
  // other.
  const page = [0, 156].flatMap((top) => [0, 119, 238].map((left) => ({ left, top })));
  expect(cells.map(({ left, top }) => ({ left, top }))).toEqual([...page, ...page, ...page]);
});

test('inside another section only full rows of albums are rendered', () => {
  const section = { recommendAlbumList: items(12), currentPageIndex: 1 };
  const cells = batches.cellsToRender(section, batches.calcBatchShape(section, 414, true));
  // Four albums fit in a row here. The last two of each page of six would start an incomplete row
  // and are left out.
  expect(cells.map(({ index }) => index)).toEqual([0, 1, 2, 3, 6, 7, 8, 9]);
  expect(new Set(cells.map(({ top }) => top))).toEqual(new Set([0]));
});

const author = { isSameAuthorStyle: true };
/**
 * Seven tracks with a cover, of which five are shown: 5 * 52 for the rows, 56 for the button and
 * its margin, 28 below, and 48 + 2 * 12 for the header make 416.
 */
const withAlbum = [{ albumInfo: {} }, ...items(6)];
test.each([
  [375, { trackList: items(4) }, 388],
  [375, { trackList: items(3) }, 332],
  [1024, { trackList: items(4) }, 332],
  [375, { trackList: withAlbum, ...author }, 416],
  // The cover beside the title is higher than the title alone.
  [375, { trackList: withAlbum, subTitle: '', ...author }, 416],
  [375, { title: '', subTitle: '' }, 28],
  // Without a title the header still holds the subtitle, and on a very wide screen the link.
  [375, { title: '' }, 64],
  [1024, { title: '', subTitle: '' }, 68],
])('tracks in a window of %d points, %j: %d', (width, data, height) => {
  const titles = { title: '通勤路上', subTitle: '听到站', titleType: TitleType.Middle };
  expect(tracks.CalcContainerHeight({ ...titles, ...data }, width)).toBe(height);
});

test.each([
  [375, 5, 420, 2],
  [375, 3, 350, 2],
  [900, 7, 420, 2],
  [900, 4, 258, 1],
])('tracks with tags, in a window of %d points, %d of them', (width, count, height, lines) => {
  // At a pixel ratio of 2 a separator is half a point high, which is why `lines / 2` is added
  // below.
  jest.spyOn(PixelRatio, 'get').mockReturnValue(2);
  scaleFont(1.3);
  const data = { title: '做饭的时候', subTitle: '锅里正热', trackList: items(count) };
  expect(CalcTagListHeight(data, width)).toBe(height + lines / 2);
});

test.each([
  [375, 1, { hideSecondLine: true }, 321],
  [375, 1.2, { hideSecondLine: true }, 333.4],
  [375, 1, {}, 341],
  [375, 1, { hideFooter: true }, 277],
  [375, 1, { title: '' }, 265],
  [1024, 1, { hideSecondLine: true }, 296],
])('albums in a row, in a window of %d points, font %d, %j: %d', (width, scale, data, height) => {
  scaleFont(scale);
  const albumData = { title: '新上架', subTitle: '这一周来的', ...data };
  // The scaled heights are fractions, so an exact comparison could fail on rounding.
  expect(rows.CalcContainerHeight(albumData, width)).toBeCloseTo(height);
});

test.each([
  [320, 222],
  [375, 129],
  [414, 149],
  [768, 150],
  [1024, 168],
])('in a window of %d points an album in a row is %d wide', (width, itemSize) => {
  // A wider window does not have to give wider albums: 222 points at 320, but 129 at 375.
  expect(rows.Layout(width).itemSize).toBe(itemSize);
});

const titled = { showTitle: true, showSubTitle: true, titleType: TitleType.Middle };
test.each([
  [{ width: 375, albumCount: 2, ...titled }, 144],
  [{ width: 375, albumCount: 3, ...titled }, 208],
  [{ width: 375, albumCount: 9 }, 165],
  [{ width: 1024, albumCount: 9, ...titled }, 144],
  // A narrower content width or the card for new listeners can add a row.
  [{ width: 1024, albumCount: 9, contentWidth: 960, ...titled }, 208],
  [{ width: 375, albumCount: 2, contentWidth: 339, showNewUserCard: true, ...titled }, 208],
])('the tiles of %j are %d high', (section, height) => {
  // With titles the head takes 80 points and each row 52 + 12, so two rows give 80 + 128 = 208.
  expect(tiles.CalcContainerHeight(section)).toBe(height);
});

test.each([
  // [content width, albums, card for new listeners] [visible albums, blanks, rows]
  [339, 6, false, [4, 0, 2]],
  [339, 5, true, [3, 0, 2]],
  [339, 2, true, [2, 1, 2]],
  [339, 1, true, [1, 0, 1]],
  [564, 3, false, [3, 1, 1]],
  [1302, 9, false, [7, 0, 1]],
])('tiles on %d points, %d albums, card for new listeners: %s', (width, count, hasCard, shape) => {
  // With two columns there are four cells. Five albums and the card leave room for min(5, 4 - 1) =
  // 3 albums, which fill two rows without a blank.
  const { albums, blanks, rows: drawn } = tiles.calcLiteGrid(width, count, hasCard);
  expect([albums, blanks, drawn]).toEqual(shape);
});
