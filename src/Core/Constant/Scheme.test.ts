/*
 * Checks the text of the player's link on its own, then the calls that `jumpToPlayer` makes to the
 * host. The host methods are spied on once and reset before each test, so no call carries over.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { expectError } from 'tests/expectError';
import { jumpToPlayer, playerScheme } from './Scheme';

describe('the link into the player', () => {
  // Whole strings are compared, so the order of the parameters counts. The empty compilation id in
  // the last case falls back to the album.
  it.each([
    ['is empty without an album', playerScheme('', 'c1', { trackId: 't1' }), ''],
    [
      'the compilation last, in place of any other album',
      playerScheme('a1', 'c1', { albumId: 'a9', trackId: 't1' }),
      'orvia://audioPlayer?ps=1&trackId=t1&albumId=c1',
    ],
    [
      'the parameters of the caller override the defaults',
      playerScheme('a1', '', { ps: 0 }),
      'orvia://audioPlayer?ps=0&albumId=a1',
    ],
  ])('%s', (_, link, expected) => {
    expect(link).toBe(expected);
  });
});

describe('opening the player', () => {
  const host = {
    save: jest.spyOn(BridgeManager, 'saveModels'),
    tell: jest.spyOn(BridgeManager, 'onJSEvent'),
    open: jest.spyOn(BridgeManager, 'navigateToURL'),
  };
  // The reset also drops the resolved value, so `saveModels` needs its promise again each time.
  beforeEach(() => {
    jest.resetAllMocks();
    host.save.mockResolvedValue(null);
  });

  const albumInfo = { albumId: 'a1', firstTrackId: 't1', majorCategoryType: 2 };
  const link = (trackId: string) =>
    `orvia://audioPlayer?ps=1&trackId=${trackId}&playerType=2&resourceType=0&albumId=a1`;

  // Without a track the link carries an empty `trackId`, while the preload takes the album's first
  // track, `t1`.
  it.each([
    ['without a track', undefined, 't1', link('')],
    ['at a track', { trackId: 't5' }, 't5', link('t5')],
  ])('%s', (_, options, preloaded, opened) => {
    jumpToPlayer({ albumInfo }, options);
    expect(host.save).toHaveBeenCalledWith('albumInfo', [{ albumInfo }]);
    expect(host.tell).toHaveBeenCalledWith({
      eventName: 'PreloadAlbums',
      data: { albums: [{ priority: 1, albumId: 'a1', trackId: preloaded }] },
    });
    expect(host.open).toHaveBeenCalledWith(opened, {});
  });

  // A first track without an album id is not enough for a preload or a link. The record is still
  // saved in that case, so `save` is not checked here.
  it('does nothing for a missing album, and logs an error', () => {
    expectError(/error scheme/);
    jumpToPlayer({ albumInfo: { firstTrackId: 't1' } });
    expectError(/error album data/);
    jumpToPlayer(undefined);
    expect(host.tell).not.toHaveBeenCalled();
    expect(host.open).not.toHaveBeenCalled();
  });
});
