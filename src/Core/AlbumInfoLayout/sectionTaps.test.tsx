// What taps on the store's sections open and report.

import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { writeItemOssLog } from 'src/Core/BusinessUtils/reports';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { ItemViewTypes } from 'src/Core/RecommendListSections/sections';
import { fireEvent, hostViews, pass, render, screen, tap } from 'tests/screenTest';
import AlbumInfoLinearItem from './AlbumInfoLinearItem';
import AlbumInfoLiteGridContainer from './AlbumInfoLiteGridContainer';
import AlbumInfoRowContainer from './AlbumInfoRowContainer';
import TrackInfoListContainer from './TrackInfoListContainer';

jest.mock('src/Core/BusinessUtils/reports', () => ({ writeItemOssLog: jest.fn() }));

/** All calls to the host, to callbacks and to telemetry, in order. */
const calls: unknown[][] = [];
const record =
  (name: string) =>
  (...what: unknown[]) => {
    calls.push([name, ...what]);
  };
const saved = (type: string, models: object[]) => {
  calls.push(['save', type, models]);
  // The components handle the result of a save as a promise, so the mock has to return one.
  return Promise.resolve();
};

beforeEach(() => {
  // Emptied in place, because the recorders hold on to this very array.
  calls.length = 0;
  jest.spyOn(BridgeManager, 'navigateToURL').mockImplementation(record('open'));
  // Only the name of the event is kept, which is why a preload appears below as ['PreloadAlbums']
  // without its data.
  jest.spyOn(BridgeManager, 'onJSEvent').mockImplementation(({ eventName }) => record(eventName)());
  jest.spyOn(BridgeManager, 'saveModels').mockImplementation(saved as never);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Drops the identity, the first argument, so the expected reports start with the action.
  jest.mocked(writeItemOssLog).mockImplementation((_identity, ...report) => record('report')(...report));
});
afterEach(() => jest.restoreAllMocks());

const { comm_action_click, comm_action_rowclick } = CommAction;
const explore = OvRecomScene.recom_sceneexplore;
/**
 * Has no itemLogConfig; the scrolling test adds one to get a viewport for its exposures.
 */
const logConfig = {
  logKey: 'k',
  logScope: 'RNStoreList_7',
  logData: { sectionId: 's2', sectionType: '7', sectionHints: 'sh', sectionUtm: 'x=1' },
  logBaseInfo: { vid: 1001, appVersion: '5.2.0', logScene: explore },
};

const albumInfo = {
  albumId: 'a1',
  name: '夜行车',
  cover: 'https://img.example/s_1.jpg',
  majorCategoryType: 2,
  firstTrackId: 't1',
  trackCount: 20,
  bookAuthor: '宋临川',
};
const album: recommendItem = { albumInfo, hints: 'h', utm: 'from=store' };
/**
 * The utm names another track, t1, on purpose for the checks below: the player link must carry t8
 * from the record, while the report keeps the utm unchanged.
 */
const track: recommendItem = {
  trackInfo: { trackId: 't8', title: '末班地铁' },
  albumInfo,
  albumId: 'a1',
  userInfo: { name: '温迟' },
  hints: 'h',
  utm: 'trackId=t1&ps=3',
};

describe('a list of tracks', () => {
  const itemData = {
    title: '通勤路上',
    scheme: 'orvia://list?id=2',
    trackList: [track, track, track, track],
    section: { id: 's2', itemViewType: ItemViewTypes.TrackListBatch },
  };

  test('preloads the track, calls sectionClickNotification and opens the player', async () => {
    await render(
      <TrackInfoListContainer
        itemData={{ ...itemData, trackList: [track] }}
        width={375}
        logConfig={logConfig}
        sectionClickNotification={record('list')}
      />,
    );
    await tap('末班地铁');
    // The order matters as well: preload, notification, opening the player, and the report last.
    expect(calls).toEqual([
      ['PreloadAlbums'],
      ['list', 's2', 'a1', 't8'],
      ['open', 'orvia://audioPlayer?ps=3&trackId=t8&playerType=2&resourceType=0&albumId=a1', {}],
      ['report', comm_action_click, 't8', ItemType.track, '7', 's2', explore, 'h', track.utm],
    ]);
  });

  // Both cases pass onClickMore, and the section's scheme still wins; only an empty scheme leads
  // to the callback. In TrackInfoTagList the precedence is the other way round.
  test.each([
    ['opens the list of all', {}, ['open', 'orvia://list?id=2', { x: '1' }]],
    ['requests the next batch', { scheme: '' }, ['more', expect.objectContaining({ title: '通勤路上' })]],
  ])('%s after reporting the tap', async (_, change, next) => {
    await render(
      <TrackInfoListContainer
        itemData={{ ...itemData, ...change }}
        width={375}
        logConfig={logConfig}
        onClickMore={record('more')}
      />,
    );
    await tap('查看全部');
    // The click on the section is expected with this scene, although logConfig carries the explore
    // scene that the reports for single items use.
    const scene = OvRecomScene.recom_sceneplayer;
    expect(calls).toEqual([
      ['report', comm_action_rowclick, '', ItemType.track, '7', 's2', scene, 'sh', 'x=1'],
      next,
    ]);
  });

  test('without a title keeps its subtitle and its link', async () => {
    await render(
      <TrackInfoListContainer itemData={{ ...itemData, title: '', subTitle: '听到站' }} width={1024} />,
    );
    screen.getByText('听到站');
    screen.getByText('查看全部');
  });

  // The flag is part of itemData here, not a prop of the container. Without it the line shows the
  // name from userInfo.
  test.each([
    [{ useAlbumNameAsSecondLine: true }, '夜行车'],
    [{}, '温迟'],
  ])('shows the album or the podcaster in the second line: %j', async (change, line) => {
    await render(
      <TrackInfoListContainer itemData={{ ...itemData, trackList: [track], ...change }} width={375} />,
    );
    expect(screen.getByText(line)).toBeTruthy();
  });
});

describe('the card for new listeners', () => {
  // Four albums are passed for a grid whose last cell goes to the card, so three remain. The
  // number on the card is what can still be claimed: 3 - 1 = 2.
  const draw = () =>
    render(
      <AlbumInfoLiteGridContainer
        albumList={[album, album, album, album]}
        contentWidth={339}
        showNewUserCard
        newUserSection={{ maxCanRecvAlbumCount: 3, recvAlbumCount: 1, scheme: 'orvia://welfare', utm: 'y=2' }}
        onClickNewUser={record('gift')}
        logConfig={logConfig}
        newUserLogConfig={logConfig}
      />,
    );

  test('takes the last cell, and opens the offer unless the host shows a dialog to a guest', async () => {
    await draw();
    expect(screen.getAllByText('夜行车')).toHaveLength(3);
    // The host answers that it shows its own dialog, so the tap must cause no callback, no
    // navigation and no report.
    phone.answer('showGuestBonusAlert', () => true);
    await tap('免费领2张专辑');
    // The host's answer arrives asynchronously, so the calls are checked only after it has been
    // handled.
    await pass();
    expect(calls).toEqual([]);
    phone.answer('showGuestBonusAlert', () => false);
    await tap('免费领2张专辑');
    await pass();
    // The callback comes first, then the offer with the section's utm parsed into parameters, and
    // then the report.
    expect(calls).toEqual([
      ['gift'],
      ['open', 'orvia://welfare', { y: '2' }],
      ['report', comm_action_rowclick, '', ItemType.navigate, '7', 's2', explore, 'sh', 'x=1'],
    ]);
  });
});

describe('a row of albums', () => {
  const albumList = Array.from({ length: 12 }, (_, i) => ({
    ...album,
    albumInfo: { ...albumInfo, albumId: `a${i}`, name: `第${i}本` },
  }));
  const draw = (title: string, albums = albumList) => (
    <AlbumInfoRowContainer albumData={{ title, albumList: albums }} width={375} logConfig={logConfig} />
  );

  test('reports the albums that horizontal scrolling brings into view', async () => {
    const measure = jest.spyOn(View.prototype, 'measureInWindow');
    // Places every view at x = 400, to the right of the 375 points of the viewport, so nothing may
    // be reported yet.
    measure.mockImplementation((answer) => answer(400, 100, 100, 140));
    const itemLogConfig = { width: 375, height: 812, insetTop: 0, insetBottom: 0 };
    await render(
      <AlbumInfoRowContainer
        albumData={{ albumList: albumList.slice(0, 2) }}
        width={375}
        logConfig={{ ...logConfig, itemLogConfig }}
      />,
    );
    expect(calls).toEqual([]);
    // Now every view measures as inside the viewport, but the components learn of it only through
    // the scroll event below. As all views share this position, both albums are reported together.
    measure.mockImplementation((answer) => answer(20, 100, 100, 140));
    const [list] = hostViews('RCTScrollView');
    const size = { width: 375, height: 140 };
    await fireEvent.scroll(list, {
      nativeEvent: { contentOffset: { x: 30, y: 0 }, contentSize: size, layoutMeasurement: size },
    });
    expect(calls).toEqual(
      ['a0', 'a1'].map((id) => [
        'report',
        CommAction.comm_action_exposure,
        id,
        ItemType.album,
        '7',
        's2',
        explore,
        'h',
        'from=store',
      ]),
    );
  });

  test('renders only albums near the viewport, and updates with the list', async () => {
    const { rerenderAsync } = await render(draw('新上架'));
    const shown = screen.getAllByText(/第\d+本/).length;
    // The limits allow three to seven of the twelve albums, which proves that the row is
    // virtualized without fixing the exact number.
    expect(shown).toBeGreaterThan(2);
    expect(shown).toBeLessThan(8);
    await tap('第2本');
    // Only the last call is compared, since the report follows whatever the tap does before it.
    expect(calls.at(-1)).toEqual([
      'report',
      comm_action_click,
      'a2',
      ItemType.album,
      '7',
      's2',
      explore,
      'h',
      'from=store',
    ]);
    // The shorter list starts at 第2本, so 第0本 must be gone after the update.
    await rerenderAsync(draw('新上架', albumList.slice(2)));
    expect(screen.queryByText('第0本')).toBeNull();
  });
});

describe('a ranked row', () => {
  // From ten thousand on, the count is given in units of 万: 15000 / 10000 = 1.5. A count of 0
  // drops that part together with its separator and leaves only the number of episodes.
  test.each([
    [123, '20集 · 123 次收听'],
    [15000, '20集 · 1.5 万次收听'],
    [0, '20集'],
  ])('shows how often an album was played: %d', async (listenCount, line) => {
    await render(
      <AlbumInfoLinearItem
        dataType={ItemDataType.album}
        albumData={album}
        albumIndex={1}
        listenCount={listenCount}
        logConfig={logConfig}
      />,
    );
    expect(screen.getByText(line)).toBeTruthy();
    expect(screen.getByText('原著: 宋临川')).toBeTruthy();
  });

  test('opens a track and then stores its album; the album callback does not report tracks', async () => {
    await render(
      <AlbumInfoLinearItem
        dataType={ItemDataType.track}
        albumData={album}
        trackData={track}
        logConfig={logConfig}
        clickAlbumOssLogCallback={record('own report')}
      />,
    );
    expect(screen.getByText('夜行车 ·')).toBeTruthy();
    await tap('末班地铁');
    // The player opens before the album is saved, whereas TrackInfoTagList starts its saves before
    // the click is handled. The callback for albums is set but does not appear, and the track is
    // reported in the usual way.
    expect(calls).toEqual([
      ['PreloadAlbums'],
      ['open', 'orvia://audioPlayer?ps=3&trackId=t8&playerType=2&autoPlay=1&resourceType=0&albumId=a1', {}],
      ['save', 'albumInfo', [{ albumInfo }]],
      ['report', comm_action_click, 't8', ItemType.track, '7', 's2', explore, 'h', track.utm],
    ]);
  });

  test('with callbacks, a tap on an album only calls those', async () => {
    await render(
      <AlbumInfoLinearItem
        dataType={ItemDataType.album}
        albumData={album}
        clickAlbum={record('album')}
        clickAlbumOssLogCallback={record('own report')}
        ossLogId="log"
        ossLogIndex={4}
        logConfig={logConfig}
      />,
    );
    await tap('夜行车');
    // The callbacks replace the default behaviour completely: no link is opened and no report is
    // written, even though logConfig is set. The second one gets only the log id and index.
    expect(calls).toEqual([
      ['album', album],
      ['own report', 'log', 4],
    ]);
  });
});
