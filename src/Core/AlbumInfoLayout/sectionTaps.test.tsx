import { hostViews, pass, tap } from 'tests/screenTest';

// What the store's sections open, and what they tell of it.

import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { writeItemOssLog } from 'src/Core/BusinessUtils/reports';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { ItemViewTypes } from 'src/Core/RecommendListSections/sections';
import { fireEvent, render, screen } from 'tests/screenTest';
import AlbumInfoLinearItem from './AlbumInfoLinearItem';
import AlbumInfoLiteGridContainer from './AlbumInfoLiteGridContainer';
import AlbumInfoRowContainer from './AlbumInfoRowContainer';
import TrackInfoListContainer from './TrackInfoListContainer';

jest.mock('src/Core/BusinessUtils/reports', () => ({ writeItemOssLog: jest.fn() }));

/** All that leaves a section, in its order. */
const told: unknown[][] = [];
const note =
  (name: string) =>
  (...what: unknown[]) => {
    told.push([name, ...what]);
  };
const saved = (type: string, models: object[]) => {
  told.push(['save', type, models]);
  return Promise.resolve();
};

beforeEach(() => {
  told.length = 0;
  jest.spyOn(BridgeManager, 'navigateToURL').mockImplementation(note('open'));
  jest.spyOn(BridgeManager, 'onJSEvent').mockImplementation(({ eventName }) => note(eventName)());
  jest.spyOn(BridgeManager, 'saveModels').mockImplementation(saved as never);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.mocked(writeItemOssLog).mockImplementation((_identity, ...report) => note('report')(...report));
});
afterEach(() => jest.restoreAllMocks());

const { comm_action_click, comm_action_rowclick } = CommAction;
const explore = OvRecomScene.recom_sceneexplore;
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

  test('has the host load a track, tells its list and opens the player', async () => {
    await render(
      <TrackInfoListContainer
        itemData={{ ...itemData, trackList: [track] }}
        width={375}
        logConfig={logConfig}
        sectionClickNotification={note('list')}
      />,
    );
    await tap('末班地铁');
    expect(told).toEqual([
      ['PreloadAlbums'],
      ['list', 's2', 'a1', 't8'],
      ['open', 'orvia://audioPlayer?ps=3&trackId=t8&playerType=2&resourceType=0&albumId=a1', {}],
      ['report', comm_action_click, 't8', ItemType.track, '7', 's2', explore, 'h', track.utm],
    ]);
  });

  test.each([
    ['opens the list of all', {}, ['open', 'orvia://list?id=2', { x: '1' }]],
    ['asks for the next batch', { scheme: '' }, ['more', expect.objectContaining({ title: '通勤路上' })]],
  ])('%s after it has reported the tap', async (_, change, next) => {
    await render(
      <TrackInfoListContainer
        itemData={{ ...itemData, ...change }}
        width={375}
        logConfig={logConfig}
        onClickMore={note('more')}
      />,
    );
    await tap('查看全部');
    const scene = OvRecomScene.recom_sceneplayer;
    expect(told).toEqual([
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

  test.each([
    [{ useAlbumNameAsSecondLine: true }, '夜行车'],
    [{}, '温迟'],
  ])('names the album or the podcaster: %j', async (change, line) => {
    await render(
      <TrackInfoListContainer itemData={{ ...itemData, trackList: [track], ...change }} width={375} />,
    );
    expect(screen.getByText(line)).toBeTruthy();
  });
});

describe('the gift among the albums', () => {
  const draw = () =>
    render(
      <AlbumInfoLiteGridContainer
        albumList={[album, album, album, album]}
        contentWidth={339}
        showNewUserCard
        newUserSection={{ maxCanRecvAlbumCount: 3, recvAlbumCount: 1, scheme: 'orvia://welfare', utm: 'y=2' }}
        onClickNewUser={note('gift')}
        logConfig={logConfig}
        newUserLogConfig={logConfig}
      />,
    );

  test('takes the last place, and opens unless the host has a word with a guest', async () => {
    await draw();
    expect(screen.getAllByText('夜行车')).toHaveLength(3);
    phone.answer('showGuestBonusAlert', () => true);
    await tap('免费领2张专辑');
    await pass();
    expect(told).toEqual([]);
    phone.answer('showGuestBonusAlert', () => false);
    await tap('免费领2张专辑');
    await pass();
    expect(told).toEqual([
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

  test('reports the albums that scrolling sideways brings into view', async () => {
    const measure = jest.spyOn(View.prototype, 'measureInWindow');
    measure.mockImplementation((answer) => answer(400, 100, 100, 140));
    const itemLogConfig = { width: 375, height: 812, insetTop: 0, insetBottom: 0 };
    await render(
      <AlbumInfoRowContainer
        albumData={{ albumList: albumList.slice(0, 2) }}
        width={375}
        logConfig={{ ...logConfig, itemLogConfig }}
      />,
    );
    expect(told).toEqual([]);
    measure.mockImplementation((answer) => answer(20, 100, 100, 140));
    const [list] = hostViews('RCTScrollView');
    const size = { width: 375, height: 140 };
    await fireEvent.scroll(list, {
      nativeEvent: { contentOffset: { x: 30, y: 0 }, contentSize: size, layoutMeasurement: size },
    });
    expect(told).toEqual(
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

  test('draws those that are near, and follows its list', async () => {
    const { rerenderAsync } = await render(draw('新上架'));
    const shown = screen.getAllByText(/第\d+本/).length;
    expect(shown).toBeGreaterThan(2);
    expect(shown).toBeLessThan(8);
    await tap('第2本');
    expect(told.at(-1)).toEqual([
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
    await rerenderAsync(draw('新上架', albumList.slice(2)));
    expect(screen.queryByText('第0本')).toBeNull();
  });
});

describe('a ranked row', () => {
  test.each([
    [123, '20集 · 123 次收听'],
    [15000, '20集 · 1.5 万次收听'],
    [0, '20集'],
  ])('says how often an album was heard: %d', async (listenCount, line) => {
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

  test('opens a track and then stores its album; whoever reports albums does not report tracks', async () => {
    await render(
      <AlbumInfoLinearItem
        dataType={ItemDataType.track}
        albumData={album}
        trackData={track}
        logConfig={logConfig}
        clickAlbumOssLogCallback={note('own report')}
      />,
    );
    expect(screen.getByText('夜行车 ·')).toBeTruthy();
    await tap('末班地铁');
    expect(told).toEqual([
      ['PreloadAlbums'],
      ['open', 'orvia://audioPlayer?ps=3&trackId=t8&playerType=2&autoPlay=1&resourceType=0&albumId=a1', {}],
      ['save', 'albumInfo', [{ albumInfo }]],
      ['report', comm_action_click, 't8', ItemType.track, '7', 's2', explore, 'h', track.utm],
    ]);
  });

  test('leaves the reports of an album to whoever wants them', async () => {
    await render(
      <AlbumInfoLinearItem
        dataType={ItemDataType.album}
        albumData={album}
        clickAlbum={note('album')}
        clickAlbumOssLogCallback={note('own report')}
        ossLogId="log"
        ossLogIndex={4}
        logConfig={logConfig}
      />,
    );
    await tap('夜行车');
    expect(told).toEqual([
      ['album', album],
      ['own report', 'log', 4],
    ]);
  });
});
