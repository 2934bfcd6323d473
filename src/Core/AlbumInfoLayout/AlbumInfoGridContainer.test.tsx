/*
 * Checks the album grid by rendering it with made-up albums and pressing or calling its handlers.
 * The bridge's navigateToURL and the report writer are replaced by mocks, so what a tap or an
 * exposure does is read from their recorded calls. The tests build on one set of constants and a
 * draw helper that overrides single props. They cover how many albums fit, where taps lead, what
 * the link to all albums sends and when exposures are reported.
 */
import { createRef } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { writeItemOssLog } from 'src/Core/BusinessUtils/reports';
import { AlbumRecType } from 'src/Core/Interface/iRecommendEntity';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import { expectError } from 'tests/expectError';
import { fireEvent, render, screen } from 'tests/screenTest';
import AlbumInfoGridContainer, { type AlbumInfoGridContainerProps } from './AlbumInfoGridContainer';

// Jest lifts this call above the imports, so the component under test gets the mocked writer too.
jest.mock('src/Core/BusinessUtils/reports', () => ({ writeItemOssLog: jest.fn() }));

let navigateToURL: jest.SpyInstance;

beforeEach(() => {
  navigateToURL = jest.spyOn(BridgeManager, 'navigateToURL').mockImplementation(() => {});
  // The mock lives as long as the module, and the tests compare its full call list or expect no
  // call, so calls from an earlier test must not remain.
  jest.mocked(writeItemOssLog).mockClear();
});
afterEach(() => jest.restoreAllMocks());

/**
 * Seven albums, a0 to a6, are more than either tested width shows (4 and 5). The digit in the name
 * lets one pattern count the drawn tiles.
 */
const albumList = Array.from({ length: 7 }, (_, i) => ({
  albumInfo: { albumId: `a${i}`, name: `第${i}本`, cover: 'https://img.example/s_1.jpg' },
  hints: 'h',
  utm: 'from=store',
}));
const albumData = { title: '睡前', recType: AlbumRecType.kTag, scheme: 'orvia://list?id=3', albumList };
const logData = { sectionId: 's1', sectionType: '5', sectionHints: 'sh', sectionUtm: 'ps=1&x=2' };
const logConfig = {
  logScope: 'RNStoreList_7',
  logData,
  logBaseInfo: { vid: 1001, appVersion: '5.2.0', logScene: OvRecomScene.recom_sceneexplore },
};
/**
 * The expected first argument of a report: logBaseInfo without its logScene.
 */
const identity = { vid: 1001, appVersion: '5.2.0' };

/**
 * Given props come last and so replace the defaults. The returned instance lets a test call
 * exposure handlers directly, without scrolling.
 */
async function draw(props: Partial<AlbumInfoGridContainerProps> = {}) {
  const ref = createRef<AlbumInfoGridContainer>();
  await render(<AlbumInfoGridContainer ref={ref} albumData={albumData} width={390} {...props} />);
  return ref.current as AlbumInfoGridContainer;
}

test.each([
  [390, 7, 4, true],
  [390, 3, 2, true],
  [390, 1, 1, false],
  [1024, 7, 5, true],
  [1024, 3, 3, false],
])('in a window of %d points, of %d albums %d show; a link to all: %s', async (width, given, shown, link) => {
  await draw({ width, albumData: { ...albumData, albumList: albumList.slice(0, given) } });
  expect(screen.queryAllByText(/第\d本/)).toHaveLength(shown);
  expect(screen.queryAllByText('查看全部')).toHaveLength(link ? 1 : 0);
  // For a section of type kTag the title is drawn with "# " in front.
  expect(screen.getByText('# 睡前')).toBeTruthy();
});

test('a tap on an album opens the player, calls sectionClickNotification and is reported', async () => {
  const sectionClickNotification = jest.fn();
  await draw({ logConfig, sectionId: 's1', sectionClickNotification });
  await fireEvent.press(screen.getByText('第1本'));
  expect(navigateToURL).toHaveBeenCalledWith(
    expect.stringMatching(/^orvia:\/\/audioPlayer\?ps=1&from=store&.*albumId=a1$/),
    {},
  );
  expect(sectionClickNotification).toHaveBeenCalledWith('s1', 'a1', '');
  // Comparing the whole list of calls also fails on a duplicate report.
  expect(jest.mocked(writeItemOssLog).mock.calls).toEqual([
    [identity, CommAction.comm_action_click, 'a1', ItemType.album, '5', 's1', 2, 'h', 'from=store'],
  ]);
});

test('with onClickAlbum a tap only passes the album on', async () => {
  const onClickAlbum = jest.fn();
  await draw({ onClickAlbum });
  await fireEvent.press(screen.getByText('第1本'));
  expect(onClickAlbum).toHaveBeenCalledWith(albumList[1].albumInfo);
  expect(navigateToURL).not.toHaveBeenCalled();
  expect(writeItemOssLog).not.toHaveBeenCalled();
});

// Parameters come from sectionUtm if there is log data ("ps=1&x=2" gives strings), else `ps` is
// the animationStyle, else 0.
test.each([
  [{ logConfig }, { ps: '1', x: '2' }],
  [{ logConfig: { ...logConfig, logData: undefined }, animationStyle: 3 }, { ps: 3 }],
  [{}, { ps: 0 }],
])('the link to all albums carries the parameters of the section', async (props, params) => {
  await draw(props);
  await fireEvent.press(screen.getByText('查看全部'));
  expect(navigateToURL).toHaveBeenCalledWith('orvia://list?id=3', params);
});

test('without a scheme the link to all albums calls onClickMore', async () => {
  expectError(/error click/);
  const own = { ...albumData, scheme: '' };
  const onClickMore = jest.fn();
  await draw({ albumData: own, onClickMore, isHeaderClickable: true });
  await fireEvent.press(screen.getByText('# 睡前'));
  expect(onClickMore).toHaveBeenCalledWith(own);
  await draw({ albumData: own });
  await fireEvent.press(screen.getAllByText('查看全部').at(-1) as never);
});

test('albums and sections are reported when they come into view in their own scope', async () => {
  const section = await draw({ logConfig });
  const [item] = albumList;
  // Right scope but not visible, then visible but in a foreign scope: neither may be reported.
  section._handleExposureAlbum('RNStoreList_7', item, false);
  section._handleExposureAlbum('unknown', item, true);
  expect(writeItemOssLog).not.toHaveBeenCalled();
  section._handleExposureAlbum('RNStoreList_7', item, true);
  section._handleExposureSection('RNStoreList_7', logData, true);
  expect(jest.mocked(writeItemOssLog).mock.calls).toEqual([
    [identity, CommAction.comm_action_exposure, 'a0', ItemType.album, '5', 's1', 2, 'h', 'from=store'],
    [identity, CommAction.comm_action_rowexposure, '', ItemType.album, '5', 's1', 2, 'sh', 'ps=1&x=2'],
  ]);
});
