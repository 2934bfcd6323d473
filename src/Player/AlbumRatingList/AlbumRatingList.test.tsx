/*
 * Runs the whole rating screen against a simulated phone whose store, server answers, network and
 * events each test sets up. The tests then check what the screen shows after a first load, a
 * changed review or a return to the page.
 */
import { emit, fail, pass, render, screen } from 'tests/screenTest';
import { ComponentContainer as RatingList } from './index';

test('an album that the server does not have shows no name, and is requested once, and again after a review was deleted', async () => {
  const albumRequests = () =>
    phone.calls('getCGI').filter(({ params }) => params.path === '/album/info').length;
  // The stored copy has a name, but the server's empty answer replaces it. The title therefore
  // falls back to the plain text without an album name.
  phone.entities.put('albumInfo', [{ albumId: 'a8', name: '北方以北' }]);
  phone.serve('/album/info', () => ({}));
  await render(<RatingList albumId="a8" rnAppId={4} vid={1001} width={375} height={812} />);
  await pass();
  screen.getByText('点评');
  expect(screen.getAllByTestId('ViewID_AlbumReviewRow').length).toBeGreaterThan(3);
  expect(albumRequests()).toBe(1);

  // The card needs both album records, so its appearance below shows that the second request
  // brought them.
  phone.serve('/album/info', null);
  await emit({ subevent: 'NativeModelUpdate', type: 'review', action: 'delete' });
  await screen.findByText('点评本专辑', {}, { timeout: 5000 });
  expect(albumRequests()).toBe(2);
});

test('the card shows an own rating once that has reached the server', async () => {
  await render(<RatingList albumId="a169" rnAppId={4} vid={1001} width={375} height={812} />);
  await pass();
  // The server's usual answer is fetched first and only the rating is changed, so the rest of the
  // card keeps its data.
  phone.serve('/album/info', async (_, own) => {
    const answer = (await own()) as { albumInfoExtra: { albumRatingDetail: object } };
    Object.assign(answer.albumInfoExtra.albumRatingDetail, { myRating: 100 });
    return answer;
  });
  await emit({ subevent: 'SendStateChange', type: 'review', state: 0, reviewType: 7, albumId: 'a169' });
  await pass(500);
  screen.getByText('我认为好听');
});

test('ratings that were opened without a network are complete once the viewer comes back with one', async () => {
  phone.device({ network: 'none' });
  await render(<RatingList albumId="a169" rnAppId={4} vid={1001} width={375} height={812} />);
  await pass();
  expect(screen.queryByText('点评本专辑')).toBeNull();
  phone.device({ network: 'good' });
  // The page is reported as hidden and then as shown, as when a viewer leaves and comes back.
  for (const isExposed of [false, true]) {
    await emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed });
  }
  screen.getByText('点评本专辑');
  expect(screen.getAllByTestId('ViewID_AlbumReviewRow').length).toBeGreaterThan(3);
});

test('a failed reload shows the own rating that the host has stored, but no older copy of the album', async () => {
  // The first load reads this copy and then replaces it with the server's answer. The failed
  // reload must not bring the old name back.
  phone.entities.put('albumInfo', [{ albumId: 'a169', name: '旧名' }]);
  await render(<RatingList albumId="a169" rnAppId={4} vid={1001} width={375} height={812} />);
  await pass();
  screen.getByText('《雾港来信》的点评');
  phone.serve('/album/info', fail);
  await emit({ subevent: 'NativeModelUpdate', type: 'review', action: 'delete' });
  await pass(500);
  screen.getByText('《雾港来信》的点评');
  screen.getByText('点评本专辑');

  // Changing the stored extra record marks the host's copy as new. The next reload reads it, so
  // the rating appears although the server still fails.
  phone.entities.put('albumInfoExtra', [
    { albumId: 'a169', albumRatingDetail: { score: 92, myRating: 100 } },
  ]);
  await emit({ subevent: 'SendStateChange', type: 'review', state: 0, reviewType: 7, albumId: 'a169' });
  await pass(500);
  screen.getByText('我认为好听');
});

// React throws when it has to render a plain object, so one malformed author name could take down
// the whole list.
test('a review stays readable when its text comes as a number and its author as a record', async () => {
  phone.serve('/review/list', async (_, own) => {
    const answer = (await own()) as { reviews: { review: object }[] };
    Object.assign(answer.reviews[0].review, { author: { vid: 7, name: {} }, content: { text: 1984 } });
    return answer;
  });
  await render(<RatingList albumId="a169" rnAppId={4} vid={1001} width={375} height={812} />);
  await pass();
  expect(screen.getAllByText(/1984/)).not.toHaveLength(0);
});
