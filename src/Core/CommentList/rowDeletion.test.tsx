/*
 * Checks that a confirmed deletion still reaches the host after the row that asked for it is
 * unmounted. The test presses the row's delete text, unmounts the view, and only then emits the
 * viewer's choice and looks for the `deleteModel` call.
 */
import { emit, fireEvent, render, screen } from 'tests/screenTest';
import CommentListContentItem from './CommentListContentItem';
import { CommentListItemType } from './types';

test('a comment is deleted even if its row has gone before the viewer confirms', async () => {
  phone.answer('deleteModel', () => true);
  const view = await render(
    <CommentListContentItem
      flattenReview={{
        type: CommentListItemType.Review,
        localId: '31',
        isRoot: true,
        review: { reviewId: 'r31', author: { vid: 1001, name: '林小满' }, content: { text: '好听' } },
      }}
      appearance={{ fontSize: 16, lineHeight: 24, textGap: 10, isInTrackList: true }}
      width={339}
      curVid={1001}
      rnAppId={7}
      trackId="t1"
    />,
  );
  await fireEvent.press(screen.getByText('删除'));
  // The next episode starts, and its comments replace the rows.
  await view.unmountAsync();
  // Read from the recorded call, so the test does not rely on how the id is built.
  const { alertId } = phone.calls('showAlert')[0].params;
  await emit({ subevent: 'AlertSelectionEvent', alertId, actionId: 'delete' });
  expect(phone.calls('deleteModel')).toMatchObject([{ params: { type: 'review', id: '31' } }]);
});
