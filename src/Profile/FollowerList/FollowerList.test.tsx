/*
 * Exercises the relation lists, the permission prompt and the user search by rendering whole
 * screens against the global `phone`, which plays the host: it serves requests, keeps storage and
 * user records, and logs calls. A test usually sets up answers first, then opens a screen and lets
 * time pass. Where the order of answers matters, requests are held and answered one by one. The
 * checks then read the rows from the list's `data` and the queries from the logged calls.
 */
import { DeviceEventEmitter } from 'react-native';
import {
  act,
  emit,
  fireEvent,
  holdBack,
  holdRequests,
  pass,
  render,
  screen,
  tap,
  touchablesOnAndroid,
  within,
} from 'tests/screenTest';
import { ComponentContainer as SearchScreen } from './components/UserFriendSearchList';
import { ComponentContainer as FollowerList } from './index';

type Query = Record<string, string>;

/**
 * `users(19, 4)` gives the vids 19 to 22. Overlapping ranges are how the tests produce duplicates.
 */
const users = (from: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({ vid: from + i, name: `听友${from + i}` }));
/**
 * `maxIdx` equals the last vid, so after `page(1, 20)` the next request must carry 20.
 */
const page = (from: number, count: number, more: object = {}) => ({
  friendList: users(from, count).map((user) => ({ user })),
  maxIdx: from + count - 1,
  ...more,
});
/**
 * Leaves out the `GetMeta` requests, which fetch the counts for the titles, so that only requests
 * for rows remain.
 */
const asked = (): Query[] =>
  phone.calls('httpGet').flatMap(({ params }) => (params.queries.type === 'GetMeta' ? [] : [params.queries]));
/**
 * Reads the list's data and not the rendered rows, so rows outside the rendered window count too.
 */
const listed = (testID = 'friendList_following') =>
  screen.getByTestId(testID).props.data.map(({ vid }: Query) => vid);
const reachEnd = async (testID = 'friendList_following') => {
  await fireEvent(screen.getByTestId(testID), 'endReached');
  await pass();
};
/**
 * A function, so the rejected promise only comes into being when a request is answered with it. It
 * can also be passed to `phone.serve` as a handler.
 */
const refuse = () => Promise.reject(new Error('no'));

async function open(props: object = {}) {
  const view = await render(<FollowerList rnAppId={4} vid={1001} width={375} height={812} {...props} />);
  await pass();
  return view;
}

describe('a relation list', () => {
  test('reports its scrolling to the host only while it is the current page', async () => {
    await open();
    // Makes the follower list the current page. The other list stays mounted and can still be
    // scrolled by the test.
    await tap(/^关注我/);
    for (const [type, y] of [
      ['following', 10],
      ['follower', 30],
    ] as const) {
      const sizes = {
        contentSize: { width: 375, height: 2000 },
        layoutMeasurement: { width: 375, height: 812 },
      };
      await fireEvent.scroll(screen.getByTestId(`friendList_${type}`), {
        nativeEvent: { ...sizes, contentOffset: { x: 0, y } },
      });
    }
    // The scroll to 10 happened on the page in the background and must be missing here.
    expect(
      phone.calls('onJSEvent').filter(({ params }) => params.eventName === 'RNOnScrollEvent'),
    ).toMatchObject([
      { params: { rnAppId: 4, moduleName: 'RNStoreTopList', data: { contentOffset: { y: 30 } } } },
    ]);
  });

  // The three cases cover the pronoun and the limits of the count: 999 is written out, 1000
  // becomes 999+, and 0 shows no number.
  test.each([
    [{ sex: 2 }, 999, '她关注·999'],
    [{ sex: 3 }, 1000, '他关注·999+'],
    [{ sex: 0 }, 0, 'TA关注'],
  ])('has, for a user with %j who follows %i, the title %s', async (userInfoExtra, followingCount, name) => {
    phone.serve('/user/friend', () => ({ userInfoExtra, followingCount, friendList: [] }));
    await open({ userVid: '1041', tab: 'mvFriend' });
    screen.getByText(name);
    // The requested tab `mvFriend` is not used for another user; the following list is loaded in
    // its place.
    expect(asked().map(({ type }) => type)).toEqual(['following']);
  });

  test('requests further pages after a full first page whatever its `hasMore`, and lists nobody twice', async () => {
    const requests = holdRequests('/user/friend', ({ type }) => type !== 'GetMeta');
    await open();
    await requests[0].answer(page(1, 20, { sessionId: 's1', hasMore: false }));
    // The second call comes while the page is still under way and must not send another request.
    await reachEnd();
    await reachEnd();
    await requests[1].answer(refuse());
    // After the refusal the same page is requested again, with the same `maxIdx` 20 and session.
    await reachEnd();
    // Delivers 19 to 22, of which 19 and 20 are already listed. That leaves 22 rows, and the short
    // page ends the list: the next `reachEnd` sends nothing.
    await requests[2].answer(page(19, 4));
    await reachEnd();
    expect(listed()).toEqual(users(1, 22).map(({ vid }) => vid));
    expect(asked().map(({ maxIdx, sessionId }) => `${maxIdx} ${sessionId}`)).toEqual([
      '0 ',
      '20 s1',
      '20 s1',
    ]);
    // Only the first page is stored, so 20 of the 22 rows.
    expect(phone.storage.get('friendList/listData/following/1001')).toHaveLength(20);
  });

  test('ignores a further page of the stored list once the first page has arrived', async () => {
    phone.serve('/user/friend', () => page(1, 20));
    // The first visit exists only to fill the storage. The second one then has rows to scroll
    // before any answer arrives.
    await (await open()).unmountAsync();
    const requests = holdRequests('/user/friend', ({ type }) => type !== 'GetMeta');
    await open();
    await reachEnd();
    await requests[0].answer(page(101, 20));
    // This page continues the stored list, which has been replaced by 101 to 120 in the meantime.
    // Appending it would mix two lists.
    await requests[1].answer(page(21, 5));
    // The third request was sent without another `reachEnd`, and its row 121 follows the new first
    // page.
    await requests[2].answer(page(121, 1));
    expect(listed()).toEqual(users(101, 21).map(({ vid }) => vid));
  });

  test('continues after its stored first page if a reload fails', async () => {
    phone.serve('/user/friend', ({ maxIdx }) => (maxIdx === '0' ? page(1, 20) : page(21, 2)));
    await open();
    await reachEnd();
    phone.device({ network: 'none' });
    // Triggers the reload, which fails without a network. The list falls back from 22 rows to the
    // 20 of the first page, and the next page then has to bring back 21 and 22.
    await act(() => DeviceEventEmitter.emit('MvScopeChangedEvent'));
    await pass();
    expect(listed()).toHaveLength(20);
    phone.device({ network: 'good' });
    await reachEnd();
    expect(listed()).toHaveLength(22);
  });

  test('fails if there is no user for the stored ids, and shows the spinner during a retry', async () => {
    // The storage holds only ids, and no user records are put in place for them, so there is
    // nothing to show from it.
    phone.storage.set('friendList/listData/following/1001', ['1', '2']);
    const requests = holdRequests('/user/friend', ({ type }) => type !== 'GetMeta');
    await open();
    // An answer without a `friendList` counts as a failure here, not as an empty list.
    await requests[0].answer({});
    await tap('加载失败 · 重试');
    expect(screen.queryByText('加载失败 · 重试')).toBeNull();
    await requests[1].answer(page(1, 2));
    expect(listed()).toEqual([1, 2]);
  });

  // Each change sent before an answer makes that answer outdated, so the requests are repeated
  // until one is not overtaken. In the first case the last answer, 4, is shown as it is. In the
  // second the repeated count request fails and the earlier 2 stays.
  test.each([
    [[2, 3, 4], 4],
    [[2, 'failure'], 2],
  ])(
    'keeps follows that are newer than the answers under way; counts of %j give %i',
    async (counts, shown) => {
      // Keeps the latest resolver for each request type, so a repeated request replaces the one
      // before it.
      const waiting: Record<string, (answer: object) => void> = {};
      phone.serve(
        '/user/friend',
        ({ type }) => new Promise((resolve) => Object.assign(waiting, { [type]: resolve })),
      );
      // The viewer is not part of the served page, so the record for the new row must come from
      // here.
      phone.entities.put('user', users(1001, 1));
      await open({ userVid: '1041', tab: 'follower' });
      const change = { type: 'user', action: 'follow', operType: 1, localId: ['1041'] };
      for (const followerCount of counts) {
        if (followerCount !== counts.at(-1)) {
          await emit({ subevent: 'NativeModelUpdate', ...change });
        }
        waiting.follower(page(1, 2));
        // Resolving with a rejected promise rejects the request, which is how the failure gets
        // through a resolver.
        waiting.GetMeta(followerCount === 'failure' ? refuse() : { followerCount });
        await pass();
      }
      // The viewer 1001 stays at the top although the server's page has only 1 and 2.
      expect(listed('friendList_follower')).toEqual([1001, 1, 2]);
      screen.getByText(`关注TA·${shown}`);
    },
  );

  test('keeps a follow from the stored list when the first page arrives', async () => {
    // Fills the storage, so that the second visit shows rows with follow buttons while its first
    // page is held back.
    await (await open({ tab: 'follower' })).unmountAsync();
    const release = holdBack('/user/friend', () => phone.calls('followFriends').length === 0);
    await open({ tab: 'follower' });
    const { length } = screen.getAllByText('关 注');
    await tap('关 注');
    expect(screen.getAllByText('关 注')).toHaveLength(length - 1);
    await release();
    // If the late page overwrote the follow, the button would be back and the number would rise
    // again.
    expect(screen.getAllByText('关 注')).toHaveLength(length - 1);
  });

  test('counts a follow even before the list has been opened', async () => {
    phone.serve('/user/friend', () => ({ ...page(1, 2), followingCount: 25 }));
    phone.entities.put('user', users(1, 2));
    // Only the follower tab is open, yet the count in the title of the other tab has to go from 25
    // to 26.
    await open({ tab: 'follower' });
    const change = { type: 'user', action: 'follow', operType: 1, localId: ['1'] };
    await act(() => phone.emit({ subevent: 'NativeModelUpdate', ...change }));
    screen.getByText('我关注·26');
  });

  test('loads its counts again with a retry', async () => {
    phone.device({ network: 'none' });
    await open();
    phone.device({ network: 'good' });
    await tap('加载失败 · 重试');
    screen.getByText(/^我关注·\d+$/);
  });

  test('follows the viewer’s follows, with a count that moves by one and never below 0', async () => {
    phone.serve('/user/friend', () => page(1, 2));
    // Users 1 and 2 come with the page; 8 and 9 are known only through these records.
    phone.entities.put('user', users(8, 2));
    await open();
    const emitChange = async (operType: number, localId: string[], action = 'follow') => {
      await emit({ subevent: 'NativeModelUpdate', type: 'user', action, operType, localId });
      await pass();
    };
    // The page brings no count, and removing a user must not push it below 0.
    await emitChange(2, ['1']);
    // Three ids in one event raise the count by one. The new users go to the front, and 2, already
    // listed, is not added twice.
    await emitChange(1, ['9', '8', '2']);
    // This operation type, and the `delete` action after it, must leave both the rows and the
    // count alone.
    await emitChange(3, ['9']);
    await emitChange(2, ['9'], 'delete');
    expect(listed()).toEqual([9, 8, 2]);
    screen.getByText('我关注·1');
  });
});

describe('the permission', () => {
  const gate = '去Mivo授权好友关系';
  beforeEach(() => phone.answer('authorize', () => ({ succ: 1 })));

  test('forces the reload until it is answered, even after the lists of another screen have unmounted', async () => {
    const both = (withOther: boolean) => (
      <>
        <FollowerList rnAppId={4} vid={1001} tab="mvFriend" />
        {withOther && <FollowerList rnAppId={5} vid={1001} userVid="1041" />}
      </>
    );
    const view = await render(both(true));
    await pass();
    // Unmounting the other screen must not clear the pending forced reload of the remaining one.
    await view.rerenderAsync(both(false));
    phone.serve('/user/friend', refuse);
    phone.serve('/mv/scope', () => ({ fris: 1 }));
    await tap(gate);
    await pass(500);

    // From here on only the retry is logged. It must still carry `force`, because the reload
    // before it was refused.
    phone.clearCalls();
    phone.serve('/user/friend', () => page(1, 1));
    await tap('加载失败 · 重试');
    expect([asked().map(({ force }) => force), listed('friendList_mvFriend')]).toEqual([['1'], [1]]);
  });

  test('reloads nothing if the list that requested it has unmounted', async () => {
    const both = (withRequester: boolean) => (
      <>
        <FollowerList rnAppId={4} vid={1001} />
        {withRequester && <FollowerList rnAppId={5} vid={1001} tab="mvFriend" />}
      </>
    );
    const view = await render(both(true));
    await pass();
    await tap(gate);
    // Unmounts the requester before its reload is due. The later `pass(1000)` is longer than the
    // 500 that suffice in the test above, so a leftover reload would show up, even one by the list
    // that is still mounted.
    await pass(100);
    await view.rerenderAsync(both(false));
    phone.clearCalls();
    await pass(1000);
    expect(asked()).toEqual([]);
  });

  test('can be requested again if it is neither stored nor answered', async () => {
    // The refused query leads to the retry button. The prompt appears only once the scope has been
    // answered.
    phone.serve('/mv/scope', refuse);
    await open({ tab: 'mvFriend' });
    const requests = holdRequests('/mv/scope');
    await tap('加载失败 · 重试');
    expect(screen.queryByText('加载失败 · 重试')).toBeNull();
    await requests[0].answer();
    screen.getByText(gate);
  });
});

describe('the search', () => {
  const LIST = 'friendSearchList';
  // `searchSeq` is ten times the vid, so a next page requested by vid would be noticed: after user
  // 2 the query must say 20.
  const found = (from: number, count: number, more: object = {}) => ({
    results: users(from, count).map((userInfo) => ({ userInfo, searchSeq: userInfo.vid * 10 })),
    ...more,
  });
  const searches = () => asked().map(({ keyword, lastSeq }) => `${keyword}|${lastSeq}`);
  const field = () => screen.getByPlaceholderText('搜索朋友');
  const type = async (text: string) => {
    await fireEvent.changeText(field(), text);
    // Long enough for the search that typing starts by itself, without a submit.
    await pass(400);
  };
  const submit = async (text: string) => {
    await fireEvent(field(), 'submitEditing', { nativeEvent: { text } });
    await pass();
  };
  async function openSearch() {
    const requests = holdRequests('/store/searchuser');
    await render(<SearchScreen rnAppId="4" selfVid="2" insetTop="91" darkMode="false" width="375" />);
    return requests;
  }

  test('searches for the typed text, for the trimmed text on submit, and shows only the latest answer', async () => {
    const requests = await openSearch();
    await type('ab ');
    // Both texts trim to "ab", and the second submit repeats the first, so together they add only
    // one request.
    for (const text of ['ab ', 'ab']) {
      await submit(text);
    }
    await requests[1].answer(found(1, 2));
    // The older request is answered last, and its user 7 must not replace the rows.
    await requests[0].answer(found(7, 1));
    expect([searches(), listed(LIST)]).toEqual([
      ['ab |0', 'ab|0'],
      [1, 2],
    ]);
    // There are two rows but one follow button, because user 2 is the viewer given as `selfVid`.
    expect(within(screen.getByTestId(LIST)).getAllByText('关 注')).toHaveLength(1);

    await type('c');
    // Clearing the field empties the list and sends nothing, and the answer for "c" arrives too
    // late to count.
    await type('');
    await requests[2].answer(found(7, 1));
    expect([searches().length, listed(LIST)]).toEqual([3, []]);
  });

  test('opens over the list, without a nameless button for Android’s screen reader', async () => {
    await open();
    await tap('搜 索');
    screen.getByPlaceholderText('搜索朋友');
    expect(touchablesOnAndroid()).not.toContain('');
  });

  test('appends the next page without mounting a new list', async () => {
    const requests = await openSearch();
    await type('a');
    await requests[0].answer(found(1, 2));
    const list = screen.getByTestId(LIST);
    await reachEnd(LIST);
    // Delivers 2 and 3, so user 2 must be dropped as a duplicate. `hasMore: false` makes the next
    // `reachEnd` send nothing.
    await requests[1].answer(found(2, 2, { hasMore: false }));
    await reachEnd(LIST);
    expect([searches(), listed(LIST)]).toEqual([
      ['a|0', 'a|20'],
      [1, 2, 3],
    ]);
    // A newly mounted list would start at the top again.
    expect(screen.getByTestId(LIST) === list).toBe(true);
  });

  test('can be repeated after a failure, and until then keeps the rows of the last keyword and their pages', async () => {
    const requests = await openSearch();
    await type('a');
    await requests[0].answer(refuse());
    await tap('加载失败 · 重试');
    await requests[1].answer(found(1, 2));
    await type('b');
    await requests[2].answer(refuse());
    // The rows still belong to "a", so their next page is requested with "a" and 20, although the
    // field says "b".
    await reachEnd(LIST);
    await requests[3].answer(found(3, 1));
    expect(listed(LIST)).toEqual([1, 2, 3]);
    // The keyword is the same as in the failed search, and submitting it must send it again.
    await submit('b');
    // An answer without results means that nobody was found, unlike in the relation lists, where
    // it is a failure.
    await requests[4].answer({});
    screen.getByText('没有搜到相关内容');
    expect(searches()).toEqual(['a|0', 'a|0', 'b|0', 'a|20', 'b|0']);
  });
});
