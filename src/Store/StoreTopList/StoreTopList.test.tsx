/*
 * Tests the top list both as a mounted screen and through its list objects. Screen tests tap
 * visible texts and then compare requests, reports and links, while tests of the tag and classify
 * lists call their methods directly to control how loads overlap. Many cases replace the answer
 * for `PATH` with one that fails or waits for a promise, which fixes the order in which answers
 * arrive.
 */
import { coversDrawnBy } from 'tests/drawnCovers';
import {
  fail,
  holdBack,
  links,
  mountScreen,
  pass,
  reports,
  requestsTo,
  screen,
  screenEvents,
  tap,
  tips,
} from 'tests/screenTest';
import { createClassifyList } from './domain/classifyList';
import { filterRowsOf, sumsOf } from './domain/selection';
import { createTagLists } from './domain/tagLists';
import { ComponentContainer } from './index';

const PATH = '/store/toplist';

test('without an id nothing is requested and no mount event is sent', async () => {
  await mountScreen(ComponentContainer);
  // The retry has no id to ask for either, so it leads to the message about the parameters and
  // still sends no request.
  await tap('加载失败 · 重试');
  screen.getByText('初始化参数错误');
  expect([requestsTo(PATH), screenEvents('RNComponentDidMountEvent')]).toEqual([[], []]);

  await mountScreen(ComponentContainer, { id: 's18', expand: '1' });
  // The host hands over `expand` as the text '1', but the request must carry the number 1.
  expect(requestsTo(PATH)[0]).toMatchObject({ id: 's18', expand: 1 });
  expect(screenEvents('RNComponentDidMountEvent')).toHaveLength(1);
});

test.each([
  ['rank list', (albumList: object[]) => ({ data: [{ id: 'c', dataType: 0, hasMore: true, albumList }] })],
  ['tag list', (albumList: object[]) => ({ listType: 2, categoryId: 'c', itemList: [{ albumList }] })],
  ['classify list', (albumList: object[]) => ({ listType: 3, hasMore: true, albumList })],
])('a further page of a %s renders only its own rows', async (_name, answerWith) => {
  // The album is given under both `album` and `albumInfo`, so that one row shape serves all three
  // kinds of answer.
  const row = (albumId: string) => {
    const album = { albumId, name: albumId, cover: 'cover' };
    return { album, albumInfo: album };
  };
  let release = () => {};
  const late = new Promise<void>((resolve) => {
    release = resolve;
  });
  phone.serve(PATH, ({ maxIdx }) => {
    if (maxIdx === 0) {
      return answerWith(['a0', 'a1'].map(row));
    }
    // The page after the two first rows waits for `release`, and any later page never arrives. The
    // covers drawn during the recording therefore come from the second page alone, unless old rows
    // render again.
    return maxIdx === 2 ? late.then(() => answerWith(['a2', 'a3'].map(row))) : new Promise(() => {});
  });
  await mountScreen(ComponentContainer, { id: 'c' });
  const drawn = await coversDrawnBy(async () => {
    release();
    await pass(200);
  });
  expect(drawn).toEqual(['a2', 'a3']);
});

test('the overview shows no heading for a section without albums', async () => {
  phone.serve('/store/toplist', async (_, own) => ({
    ...(await own()),
    categoryList: ['hot', 'recommend'].map((type) => ({ title: '空', subCategoryList: [{ type }] })),
  }));
  await mountScreen(ComponentContainer, { id: 'overview_novel' });
  screen.getByText('筛选');
  expect(screen.queryByText('空')).toBeNull();
});

test('a chip of the overview opens its link and is reported with its position', async () => {
  await mountScreen(ComponentContainer, { id: 'overview_novel' });
  await tap('筛选');
  expect(links()).toEqual(['orvia://storeTopList?id=classify_novel']);
  expect(JSON.stringify(reports().at(-1))).toMatch(
    /(?=.*classify_novel_筛选)(?=.*StoreTopListTags)(?=.*"indexOfPage":1)/,
  );
});

test('a tag shows the retry after a failed first page, but a tag with rows keeps them', async () => {
  await mountScreen(ComponentContainer, { id: 'tags_novel' });
  phone.serve(PATH, fail);
  await tap('悬疑');
  // A tag asks for its own first page with synckey 0, independent of the page that was loaded on
  // mount.
  expect(requestsTo(PATH).at(-1)).toEqual({
    id: 'tags_悬疑',
    count: 30,
    maxIdx: 0,
    synckey: 0,
    needPeer: 1,
    version: 3,
  });
  await tap('全部');
  screen.getByText('夜行车：一个人的末班地铁');
  // From here requests succeed again, so a tap on the retry must replace it with rows.
  phone.serve(PATH, null);
  await tap('加载失败 · 点击重试');
  expect(screen.queryByText('加载失败 · 点击重试')).toBeNull();
  screen.getByText('福尔摩斯探案全集');
});

test('a tag list that reaches its end while a first page fails still loads the next page', async () => {
  const page = (name: string) => ({
    listType: 2,
    categoryId: 't',
    itemList: [{ albumList: [{ hints: name }] }],
  });
  // Only requests from index 0 fail. The list already holds row 'a', so its further page asks from
  // a higher index and gets 'b'.
  phone.serve(PATH, ({ maxIdx }) => (maxIdx === 0 ? fail() : page('b')));
  const lists = createTagLists(page('a'), 0);
  // Neither call is awaited, so that the further page is requested while the first page is still
  // under way. The failure of one must not block or discard the other.
  lists.loadFirstPage('t');
  lists.loadMore('t');
  await pass();
  expect(lists.getEntries().get('t')?.data?.albumList).toEqual([{ hints: 'a' }, { hints: 'b' }]);
});

test('a tag list with a failed further page keeps the retry if the first page fails too', async () => {
  phone.serve(PATH, fail);
  const lists = createTagLists({ categoryId: 't', itemList: [{ albumList: [{}] }] }, 0);
  // The order matters: the further page fails first and sets the status, and the failed first page
  // after it must not clear that status.
  await lists.loadMore('t');
  await lists.loadFirstPage('t');
  expect(lists.getEntries().get('t')?.loadMoreStatus).toBe('fail');
});

describe('the classify page', () => {
  // Each answer tells which request it belongs to: filter 2 from index 0 gives the row '2.0' and
  // synckey 102.
  const page = ({ filter = 0, maxIdx = 0 }) => ({
    listType: 3,
    synckey: 100 + filter,
    hasMore: true,
    albumList: [{ hints: `${filter}.${maxIdx}` }],
  });
  const open = () => {
    // The list starts with the row '0.0', which belongs to filter 0, before it has requested
    // anything.
    const list = createClassifyList('c', page({}));
    return { ...list, rows: () => list.getState().albums.map(({ hints }) => hints) };
  };

  test('requests its own category once, and sends the sums of the chosen options', async () => {
    await mountScreen(ComponentContainer, { id: 'classify_novel' });
    // The first request is the one of the page itself. After it the list may ask for its category
    // just once.
    expect(requestsTo(PATH).slice(1)).toEqual([
      { id: 'classify_novel', count: 20, version: 3, maxIdx: 0, synckey: 0, sort: 0, filter: 0 },
    ]);
    const options = (...ids: number[]) => ids.map((id) => ({ id }));
    const rows = filterRowsOf({
      filterList: [{ filter: options(3, 1, 2) }, { filter: options(0, 4, 8) }],
      sortMethod: { sort: options(0, 16) },
    });
    // Choices map a row's index to an option's index, and the sort row follows the filter rows.
    // Option 2 of row 0 has id 2 and option 1 of row 1 has id 4, which sum to 6; option 1 of row 2
    // gives sort 16.
    expect(sumsOf(rows, { 0: 2, 1: 1, 2: 1 })).toEqual({ filter: 6, sort: 16 });
    // Rows without a choice add nothing: row 0 is left out, although its first option has id 3,
    // and row 1 gives 8.
    expect(sumsOf(rows, { 1: 2 })).toEqual({ filter: 8, sort: 0 });
  });

  test('shows only the last selection, and stores the synckey of each selection', async () => {
    let release = () => {};
    const late = new Promise<void>((resolve) => {
      release = resolve;
    });
    // Filter 2 is answered at once, while the further page of filter 0 and the first page of
    // filter 1 wait for `release` and so arrive after the last selection.
    phone.serve(PATH, (params) => (params.filter === 2 ? page(params) : late.then(() => page(params))));
    const list = open();
    list.loadMore();
    list.select({ filter: 1 });
    list.select({ filter: 2 });
    await pass();
    release();
    await pass();
    expect(list.rows()).toEqual(['2.0']);
    // The late answer for filter 1 shows no rows, yet its synckey 100 + 1 is stored under the key
    // of that selection.
    expect(phone.storage.get('store/categroy/top_list_synckey_c_filter_1_sort_0')).toBe(101);
  });

  test.each([
    ['the end of the list', (list: ReturnType<typeof open>) => list.loadMore()],
    ['the same choice', (list: ReturnType<typeof open>) => list.select({ filter: 1 })],
  ])('after a failed first page, %s requests that page again', async (_name, again) => {
    phone.serve(PATH, fail);
    const list = open();
    list.select({ filter: 1 });
    await pass();
    // A failed selection leaves the previous rows on the page and shows a tip.
    expect([list.rows(), tips()]).toEqual([['0.0'], ['获取分类失败']]);
    phone.serve(PATH, page);
    again(list);
    await pass();
    // The row '1.0' proves that index 0 of filter 1 was requested, not a further page after the
    // old rows.
    expect(list.rows()).toEqual(['1.0']);
  });

  test('shows the retry if the end was reached and going back to the first selection fails', async () => {
    phone.serve(PATH, fail);
    const list = open();
    await list.loadMore();
    // Both selections are made before either answer arrives. The rows of filter 0 are still there
    // at the end, so the status must be 'fail' for the user to get a retry.
    await Promise.all([list.select({ filter: 1 }), list.select({ filter: 0 })]);
    expect([list.rows(), list.getState().loadMoreStatus]).toEqual([['0.0'], 'fail']);
  });

  test('requests and reports a chosen chip and option', async () => {
    const options = (name: string) => [0, 4].map((id) => ({ id, name: `${name} ${id}` }));
    phone.serve(PATH, () => ({
      listType: 3,
      title: 'novels',
      recommendTags: ['c', 'd'].map((id) => ({ id, tagName: `chip ${id}` })),
      filterList: [{ name: 'state', filter: options('state') }],
      sortMethod: { name: 'order', sort: options('order') },
    }));
    await mountScreen(ComponentContainer, { id: 'c' });
    await tap('chip d');
    await tap('order');
    await tap('order 4');
    // The sort option is chosen after the chip, and the request still carries the chip's id 'd'.
    expect(requestsTo(PATH).at(-1)).toMatchObject({ id: 'd', filter: 0, sort: 4 });
    // Positions count from 1, so the second chip is reported as 2. The later report joins the
    // category's title and the chip's name.
    expect(reports().map((record) => JSON.stringify(record))).toEqual([
      expect.stringMatching(/(?=.*"novels")(?=.*"chip d")(?=.*"indexOfPage":2)/),
      expect.stringMatching(/(?=.*"novels_chip d")(?=.*"order 4")/),
    ]);
  });

  test('says that it is empty only after the answer, even without chips and filters', async () => {
    const EMPTY = '无内容，去看看其他分类吧';
    let release = () => {};
    const late = new Promise<void>((resolve) => {
      release = resolve;
    });
    // `needPeer` marks the request of the page, which is answered at once. The request of the
    // classify list lacks it and waits, so the page is open while its rows are still outstanding.
    phone.serve(PATH, ({ needPeer }) => (needPeer ? { listType: 3 } : late.then(() => ({ listType: 3 }))));
    await mountScreen(ComponentContainer, { id: 'c' });
    expect(screen.queryByText(EMPTY)).toBeNull();
    release();
    await pass();
    screen.getByText(EMPTY);
  });

  test('requests no further page while a first page is loading', async () => {
    const release = holdBack(PATH);
    const list = open();
    list.loadFirstPage();
    list.loadMore();
    await pass();
    // The one request is the held first page; the call of `loadMore` during it is dropped.
    expect(requestsTo(PATH)).toHaveLength(1);
    await release();
  });
});
