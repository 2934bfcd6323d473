/*
 * Checks that `confirmReviewDeletion` deletes a review only on a matching confirmation, and tells
 * the host which track lost a comment.
 */
import { changeAccount } from 'src/Common/hostCall';
import { act } from 'tests/screenTest';
import { confirmReviewDeletion } from './reviewDeletion';

const review = { _localId: '31', review: { trackInfo: { trackId: 't2' } } };
/**
 * Defaults to a confirmation of the dialog for review 31 in app 4, so each test passes just the
 * field that should differ.
 */
const choose = (choice: object) =>
  act(() =>
    phone.emit({
      subevent: 'AlertSelectionEvent',
      rnAppId: 4,
      alertId: 'DeleteReview|31',
      actionId: 'DELETE',
      ...choice,
    }),
  );

test('a review is deleted only after its own dialog has been confirmed', async () => {
  phone.answer('deleteModel', () => true);
  confirmReviewDeletion(review, 4, { question: '确定删除该帖子？' });
  expect(phone.calls('showAlert')).toMatchObject([
    { params: { rnAppId: 4, alertId: 'DeleteReview|31', desc: '确定删除该帖子？' } },
  ]);
  // The cancel uses up the dialog, so the confirmation after it has no effect until a new dialog
  // is opened.
  await choose({ actionId: 'CANCEL' });
  await choose({});
  confirmReviewDeletion(review, 4);
  await choose({ alertId: 'DeleteReview|32' });
  await choose({ rnAppId: 5 });
  expect(phone.calls('deleteModel')).toEqual([]);

  // The first answer deletes, and the repeated one must not send a second `deleteModel`.
  await choose({});
  await choose({});
  expect(phone.calls('deleteModel')).toEqual([
    { method: 'deleteModel', params: { type: 'review', id: '31' } },
  ]);
  expect(phone.calls('onJSEvent')).toMatchObject([
    { params: { rnAppId: 4, moduleName: '', eventName: 'ReviewDeleteNotify', data: { trackId: 't2' } } },
  ]);
});

test('a dialog that was opened for another account deletes nothing', async () => {
  confirmReviewDeletion(review, 4);
  changeAccount();
  await choose({});
  expect(phone.calls('deleteModel')).toEqual([]);
});
