/*
 * Renders the weekly selection against a simulated server and checks the cards' texts, the link
 * and report of a press, and the storage. The second half depends on the first, because it reuses
 * the answer stored there.
 */
import { fireEvent, hostProps, links, pass, render, reports, screen } from 'tests/screenTest';
import { componentContainer as WeeklyCollection } from './index';

/**
 * The first album has a rating and the second only an author, so both forms of the line are
 * covered. The counts lie on either side of 10000.
 */
const answer = {
  data: [
    {
      albumList: [
        {
          album: { albumId: 'a1', name: '夜行车' },
          albumInfoExtra: { newRating: 875, reason: '好' },
          listenCount: 12300,
        },
        { album: { albumId: 'a2', name: '北方', bookAuthor: '韩' }, listenCount: 9999 },
      ],
    },
  ],
};

test('cards show rating or author and the listen count, open the player, and are stored as JSON', async () => {
  phone.serve('/store/toplist', () => answer);
  await render(<WeeklyCollection {...hostProps} id="weekly" />);
  await pass();
  for (const words of ['Lektra推荐值：87.5%', '1.2万次收听', '原著: 韩', '9999次收听']) {
    screen.getByText(words);
  }
  // Presses the second card, hence `indexOfPage` 1: the index starts at 0.
  await fireEvent.press(screen.getByText('北方'));
  expect(links()).toEqual(['orvia://audioPlayer?albumId=a2&ps=0']);
  expect(reports('ov_common_recommend')).toMatchObject([
    { row: 'weekselection', itemid: 'a2', indexOfPage: 1, utm: 'utm_campaign=本周精选卡片&utm_term=a2' },
  ]);
  expect(phone.storage.get('StoreWeeklyCollection_weekly')).toBe(JSON.stringify(answer));

  // The server now sends no albums, so the two cards must come from storage.
  phone.serve('/store/toplist', () => ({ data: [{ albumList: [] }] }));
  await render(<WeeklyCollection {...hostProps} id="weekly" />);
  await pass();
  expect(screen.getAllByTestId('ViewID_WeeklyCard')).toHaveLength(2);
});
