/*
 * Mounts the whole search screen and drives it as a user and the host would: by typing, taps, the
 * return key and host events. The results are read from outside, as the requests sent, links
 * opened, reports written and tips shown, so the tests do not depend on the state inside the
 * screen. Answers are replaced per path with phone.serve, which has to happen before the step that
 * sends the request. Timing matters throughout: the waits given to pass decide whether a delayed
 * search or a late failure has already happened.
 */
import { coversDrawnBy, scrolledTo } from 'tests/drawnCovers';
import {
  act,
  emit,
  fireEvent,
  holdBack,
  holdRequests,
  hostViews,
  links,
  mountScreen,
  pass,
  reports,
  requestsTo,
  screen,
  tap,
  tapAtOnce,
  tips,
} from 'tests/screenTest';
import { ComponentContainer } from './index';

const PATH = '/store/tssearch';
const FAILED = '数据加载失败，请重试';

async function open(props: object = {}) {
  await mountScreen(ComponentContainer, props);
  await pass(20);
}
/**
 * The pattern matches a placeholder with at least one character, so the field is found whatever
 * word is suggested in it. It is looked up again on each use, after the screen may have changed.
 */
const field = () => screen.getByPlaceholderText(/./);
/**
 * The default pause of 400 is just long enough for a search to start. Tests that need a search to
 * stay pending pass 399 instead.
 */
async function type(text: string, pause = 400) {
  await fireEvent.changeText(field(), text);
  await pass(pause);
}
/**
 * The event carries the text that the field holds at this moment, so an empty field submits an
 * empty text.
 */
async function submit() {
  await fireEvent(field(), 'submitEditing', { nativeEvent: { text: field().props.value } });
  await pass();
}
/**
 * Gives one text per request, in the order sent: '雨/4' is a search for 雨 in the tab with scope 4.
 */
const searches = () => requestsTo(PATH).map(({ keyword, scope }) => `${keyword}/${scope}`);

test('a pause in typing starts a search, unless text is being composed, was cleared or a history keyword was tapped', async () => {
  phone.storage.set('SEARCH_HISTORY_KEYWORD', { data: ['旧词'] });
  await open();
  // U+2006 is the thin space that the iOS keyboard puts between the letters of unfinished pinyin.
  // The full pause passes here, and still no search may start.
  await type('y\u2006u');
  // One unit before the search would start, the field is cleared, which has to drop the pending
  // search.
  await type('雨', 399);
  await type('');
  await type('雪', 399);
  await tap('旧词');
  // Waits past the moment at which the search for 雪 would have started, to show that the tap on
  // the history keyword cancelled it.
  await pass(400);
  await type('雾', 399);
  // The longer text restarts the wait, so 雾港 is searched and 雾 is not.
  await type('雾港');
  expect(searches()).toEqual(['旧词/0', '雾港/0']);
});

test('an empty submit searches the suggested word, and clearing the field shows the default page', async () => {
  await open({ defaultKeyword: '鲁迅' });
  await submit();
  expect(searches()).toEqual(['鲁迅/0']);
  await type('');
  // getByText throws unless exactly one element matches, so a call without expect is a check too.
  screen.getByText('热门搜索');
});

// Opening with a keyword searches 雨 and stores it. After the history has been cleared, the same
// word is submitted again, and it must not be skipped for being equal to the last one.
test('the last word searched enters the history again after that has been cleared', async () => {
  await open({ keyword: '雨' });
  await type('');
  await fireEvent.press(screen.getByLabelText('清空搜索历史'));
  await type('雨');
  await submit();
  await type('');
  screen.getByText('雨');
});

// The first link is percent-encoded and has to be decoded. In the second, the bare % at the end
// makes decodeURIComponent throw, so the link has to be opened as it stands.
test.each([
  ['orvia%3A%2F%2Fmine', 'orvia://mine'],
  ['orvia://mine?off=50%', 'orvia://mine?off=50%'],
])("an empty submit opens the suggestion's link %s", async (defaultKeywordScheme, link) => {
  await open({ defaultKeyword: '鲁迅', defaultKeywordScheme });
  await submit();
  // The empty list shows that opening the link takes the place of the search for the suggested
  // word.
  expect([links(), searches()]).toEqual([[link], []]);
});

test('the same scope stays selected when the tabs change, or the first tab if that scope is missing', async () => {
  await open({ keyword: '雨' });
  await tap('主播');
  screen.getByRole('button', { name: '主播', selected: true });
  await type('温迟');
  screen.getByText('晚风电台主持人。说话很慢，请多包涵。');
  // Takes the usual answer and replaces only its tabs, so that scope 4 is missing from the next
  // answer.
  phone.serve(PATH, async (_params, own) => ({ ...(await own()), tabs: [{ name: '专辑', scope: 2 }] }));
  await type('鲁迅');
  // The search for scope 2 can start only after the answer for scope 4 has brought the new tabs,
  // so it needs a further wait.
  await pass();
  expect(searches()).toEqual(['雨/0', '雨/4', '温迟/4', '鲁迅/4', '鲁迅/2']);
  screen.getByText('朝花夕拾');
});

// While the network is down, the second tap on the same tab and the return key each send 雨/2
// again. Typing 雪 stays in scope 2 and fails too. Once the network is back, the return key
// searches 雪 in scope 0, and 雾 stays there.
test('a tap or the return key repeats a failed search', async () => {
  await open({ keyword: '雨' });
  phone.device({ network: 'none' });
  await tap('专辑');
  screen.getByText(FAILED);
  await tap('专辑');
  await submit();
  await type('雪');
  screen.getByText(FAILED);
  phone.device({ network: 'good' });
  await submit();
  await type('雾');
  expect(searches()).toEqual(['雨/0', '雨/2', '雨/2', '雨/2', '雪/2', '雪/0', '雾/0']);
});

// Without a network the page still shows subscriptions for 野草, which must not count as an answer.
// The first submit therefore sends the search again; the second sends nothing, because the answer
// has arrived by then. That makes two requests in all.
test('the return key repeats a search whose answer only the subscriptions have replaced', async () => {
  await open();
  phone.device({ network: 'none' });
  await type('野草');
  screen.getByText('我的订阅');
  phone.device({ network: 'good' });
  await submit();
  screen.getByText('专辑');
  await submit();
  expect(searches()).toEqual(['野草/0', '野草/0']);
});

test('a tab whose position changes is not reported as selected again', async () => {
  const tabs = (...scopes: number[]) => scopes.map((scope) => ({ scope, name: `tab ${scope}` }));
  // The answer for scope 0 has the tabs 0 and 4, the others have 0, 2 and 4. After the tap, tab 4
  // moves from index 1 to index 2 while it is selected.
  phone.serve(PATH, ({ scope }) => ({ tabs: scope === 0 ? tabs(0, 4) : tabs(0, 2, 4) }));
  await open({ keyword: 'zzz' });
  await tap('tab 4');
  // Makes sure that the new tabs have arrived before the reports are counted.
  screen.getByText('tab 2');
  // One report for the first page, one for the tap.
  expect(JSON.stringify(reports()).match(/SearchTabSelected/g)).toHaveLength(2);
});

// With a bar height of 0 the inset falls to 44, but the margin has to stay at 100. With a height
// of 56 the inset is 44 + 56 = 100, and the margin becomes 100 + 12 = 112.
test('the field does not move while the host hides its bar, but moves when the bar has a new height', async () => {
  await open();
  const heights: (string | undefined)[] = [];
  for (const navigationBarHeight of [0, 56]) {
    const insetTop = 44 + navigationBarHeight;
    await emit({ subevent: 'PageDimensionChanged', insetTop, navigationBarHeight } as never);
    // Takes the first marginTop in the rendered tree, so an element with a top margin placed
    // before the field would change what is measured.
    heights.push(JSON.stringify(screen.toJSON()).match(/"marginTop":(\d+)/)?.[1]);
  }
  expect(heights).toEqual(['100', '112']);
});

test('a hot search without an album is left out, and the others keep their positions', async () => {
  // The entry without an album stands first, so the shown one has index 1 in the answer although
  // it is the first card on the page.
  const tagList = [{ title: 'bare' }, { title: 'whole', albumInfo: { albumId: 'a1' } }];
  phone.serve('/recommend/taglist', () => ({ tagList }));
  await open();
  await tap('whole');
  expect(screen.queryByText('bare')).toBeNull();
  // Two matches are expected, one from the report that the card was shown and one from the tap.
  expect(JSON.stringify(reports()).match(/"indexOfPage":\d/g)).toEqual(Array(2).fill('"indexOfPage":1'));
});

test('a tap on a track plays it and is reported, and a track without its album shows an error', async () => {
  const hit = (trackId: string, albumId: string) => ({
    searchIdx: 3,
    trackInfo: { trackId, albumId, title: trackId },
  });
  // Album a9 of the second track is not among the albums of the answer, so that row shows the
  // error text. The first track finds a1 there and takes its utm value into the link.
  phone.serve(PATH, () => ({
    tabs: [{ name: '全部', scope: 0 }],
    results: [hit('t1008', 'a1'), hit('t9001', 'a9')],
    albums: [{ albumInfo: { albumId: 'a1', type: 0 }, utm: 'utm_source=here' }],
  }));
  await open({ keyword: 'zzz' });
  screen.getByText('数据出错');
  await tap('t1008');
  expect(links()[0]).toContain('utm_source=here&trackId=t1008&autoPlay=1&alreadyAutoPlay=1');
  expect(phone.calls('triggerAutoPlay')[0].params).toEqual({ albumId: 'a1', trackId: 't1008' });
  // The position in the report is the searchIdx of 3 from the server, not the row index, which is
  // 0.
  expect(requestsTo('/report/comm')[0].data).toMatchObject({
    keyword: 'zzz',
    resultId: 't1008',
    resultIdx: 3,
    scope: 0,
  });
});

test('scrolling renders no rows, and a further page only its own rows', async () => {
  const hit = (searchIdx: number) => ({ searchIdx, albumInfo: { albumId: `a${searchIdx}` } });
  // The first request has no maxIdx and gets the results 0 and 1 with hasMore set. The next one
  // gets 2 and 3 and ends the list.
  phone.serve(PATH, ({ maxIdx }) => ({
    tabs: [{ name: '全部', scope: 0 }],
    segWords: ['zzz'],
    hasMore: !maxIdx,
    results: (maxIdx ? [2, 3] : [0, 1]).map(hit),
  }));
  await open({ keyword: 'zzz' });
  // The list is looked up anew for each event, so that the handlers of the latest render are
  // called.
  const list = () => screen.getByTestId('ViewID_SearchResultList');
  const run = (name: string, event?: object) =>
    coversDrawnBy(async () => {
      await fireEvent(list(), name, event);
      await pass(200);
    });
  // The scroll has to come first: it shows that moving the list alone draws no covers, before the
  // second page adds its own two.
  expect(await run('scroll', scrolledTo(100))).toEqual([]);
  expect(await run('endReached')).toEqual(['a2', 'a3']);
});

test('the report of a tap in a tag block lists the shown albums', async () => {
  await open({ keyword: '悬疑' });
  await tap('查看全部');
  expect(links()).toEqual([`orvia://storeTopList?id=${encodeURIComponent('tags_悬疑')}`]);
  // The two lookaheads accept both parts in either order. The second one asks for six album ids
  // joined by commas.
  expect(JSON.stringify(reports().at(-1))).toMatch(
    /(?=.*AttachTagBlock_悬疑_1)(?=.*"context":"(a\d+,){5}a\d+")/,
  );
});

// Both rows play the same album, but only the first gives its id as playListId too. Only then does
// the card offer to pause; otherwise it offers to start.
test.each([
  ['雾港来信', { albumId: 'a169', playListId: 'a169' }, '暂停播放'],
  ['夜路同行', { albumId: 'a169' }, '开始播放'],
])('the button on the card of %s, while %j plays, is %s', async (keyword, playing, text) => {
  await open({ keyword });
  // The prepare command names what will be played, and the status event that follows says that it
  // is playing.
  await emit({
    subevent: 'PlayerCommandToRN',
    command: 'prepare',
    playListType: 'album',
    ...playing,
  } as never);
  await emit({ subevent: 'PlayerStatusToRN', status: 'playing', playListType: 'album', ...playing } as never);
  screen.getByText(text);
});

describe('the not-found report', () => {
  const REPORT = '/album/notfound';
  // Searches a word and opens the dialog, which starts with that word as its title, then submits
  // it at once.
  async function sendReport() {
    await open({ keyword: 'zzz' });
    await tap('把你想找的内容告诉我们');
    await tap('提 交');
  }
  const titleField = () => screen.getByLabelText('书籍/节目').props.value;

  test('stays open with its text when the post has failed', async () => {
    phone.serve(REPORT, () => Promise.reject(new Error('down')));
    await sendReport();
    // While the post is under way the button has this text. The tap on it must not post again,
    // hence the single request expected below.
    await tap('正在提交...');
    await pass(1000);
    expect([tips(), titleField(), requestsTo(REPORT).length]).toEqual([
      [undefined, '提交失败，请重试'],
      'zzz',
      1,
    ]);
    // A null answer counts as success, after which the title is empty.
    phone.serve(REPORT, null);
    await tap('提 交');
    await pass(1000);
    expect([requestsTo(REPORT)[1], titleField()]).toEqual([{ title: 'zzz', author: '' }, '']);
  });

  test('shows an error if the post fails after it has closed', async () => {
    // setTimeout hands its last argument to reject, so the post fails after 3000 with that error.
    // The checks at 2999 and 3000 enclose that moment.
    phone.serve(REPORT, () => new Promise((_resolve, reject) => setTimeout(reject, 3000, new Error('late'))));
    await sendReport();
    await pass(2999);
    expect(tips()).toEqual([undefined]);
    await pass(1);
    expect(tips().at(-1)).toBe('提交失败，请重试');
  });

  // The report for zzz by 鲁迅 is left unanswered while the dialog is closed and opened again. When
  // it fails, the open dialog keeps 老舍. The dialog for yyy gets an empty author, since texts are
  // kept per keyword. The next one for zzz offers 鲁迅, and the one after that is empty again,
  // because the kept texts are offered once.
  test('offers both texts again if the post fails after it has closed, but not in a dialog that is open', async () => {
    const posts = holdRequests(REPORT);
    const author = () => screen.getByLabelText('作者/主播');
    const texts = () => [titleField(), author().props.value];
    const show = () => tap('把你想找的内容告诉我们');
    // Stands in for the host, which calls onRequestClose when the hiding animation has ended.
    // Without this call the dialog would stay in its fading state.
    const hidden = () => act(() => hostViews(({ animateHide }) => animateHide)[0].props.onRequestClose());
    async function send() {
      await tapAtOnce([screen.getByText('提 交')]);
      await pass(1000);
      await hidden();
    }
    await open({ keyword: 'zzz' });
    await show();
    await fireEvent.changeText(author(), '鲁迅');
    await send();
    await show();
    await fireEvent.changeText(author(), '老舍');
    // The post itself succeeds here, but an answer with succ 0 is treated as a failure as well.
    await posts[0].answer({ succ: 0 });
    expect([tips().at(-1), ...texts()]).toEqual(['提交失败，请重试', 'zzz', '老舍']);
    await send();

    await type('yyy');
    await show();
    expect(texts()).toEqual(['yyy', '']);
    await send();
    await type('zzz');
    await show();
    expect(texts()).toEqual(['zzz', '鲁迅']);
    await send();
    await show();
    expect(texts()).toEqual(['zzz', '']);
  });

  // Leaving must hide the loading tip straight away, and the count is taken again after 1000 to
  // show that nothing hides it a second time.
  test.each([
    ['cancelled', () => tap('取 消')],
    ['left', () => screen.unmountAsync()],
  ])('hides the loading tip once when it is %s during a submit', async (_name, leave) => {
    holdBack(REPORT);
    await sendReport();
    await leave();
    expect(phone.calls('hideTips')).toHaveLength(1);
    await pass(1000);
    expect(phone.calls('hideTips')).toHaveLength(1);
  });
});
