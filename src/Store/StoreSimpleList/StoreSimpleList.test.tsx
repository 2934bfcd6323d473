/*
 * Mounts the store list and the lite list against served answers. The cases check when a stored
 * answer counts as usable, which decides the synckey of the next request, and that the top inset
 * follows the bars.
 */
import { StyleSheet } from 'react-native';
import { ComponentContainer as Channel } from 'src/Store/StoreLiteList';
import { emit, hostViews, mountScreen, requestsTo, screen } from 'tests/screenTest';
import { ComponentContainer } from '.';

test.each([
  ['/store/list', '/store/list/StoreSimpleList', ComponentContainer],
  ['/store/litelist', 'store/litelist_podcast', Channel],
])(
  'the whole list of %s is requested if no section of the stored one can be shown',
  async (path, key, Screen) => {
    phone.storage.set(key, { synckey: 5, program: [{ id: 'empty', displayType: 1 }], users: [], albums: [] });
    // A request that sent the stored key 5 would get back no sections, so only a request with 0
    // fills the screen.
    phone.serve(path, async ({ synckey }, own) =>
      synckey === 5 ? { synckey } : { ...(await own()), synckey: 5 },
    );
    await mountScreen(Screen, { id: 'podcast' });
    expect(screen.queryByText('暂无内容')).toBeNull();
    expect(requestsTo(path)).toMatchObject([{ synckey: 0 }]);
  },
);

test.each([
  ['/store/list', ComponentContainer],
  ['/store/litelist', Channel],
])(
  'the whole list of %s is requested again after an answer with an object instead of a text',
  async (path, Screen) => {
    phone.serve(path, async (_, own) => {
      const answer = await own();
      return { ...answer, program: answer.program.map((section: object) => ({ ...section, name: {} })) };
    });
    await mountScreen(Screen, { id: 'podcast' });
    phone.serve(path, null);
    jest.setSystemTime(Date.now() + 301_000);
    await mountScreen(Screen, { id: 'podcast' });
    jest.setSystemTime(Date.now() + 301_000);
    await mountScreen(Screen, { id: 'podcast' });
    // The first mount has nothing stored and the second cannot build on an answer whose names are
    // objects, so neither sends a positive synckey. The third sends the one from the second,
    // regular answer.
    expect(requestsTo(path).map(({ synckey }) => synckey > 0)).toEqual([false, false, true]);
  },
);

test("the first row stays directly below the host's bar when the phone is rotated", async () => {
  await mountScreen(ComponentContainer);
  const spaceAbove = () => {
    const [list] = hostViews('RCTScrollView');
    return StyleSheet.flatten(list.props.contentContainerStyle).paddingTop;
  };
  expect(spaceAbove()).toBe(88);
  const turned = { width: 812, height: 375, statusBarHeight: 0, navigationBarHeight: 32 };
  await emit({ subevent: 'PageDimensionChanged', ...turned });
  // The turned page has bars of 0 + 32 points, so the inset shrinks from 88 to 32.
  expect(spaceAbove()).toBe(32);
});
