// A recycling list reuses a mounted row for another review. State of the first review must not show on the
// second.

import AttachmentPictureGrid from 'src/Core/CommunityLayout/Attachment/AttachmentPictureGrid';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { expectError } from 'tests/expectError';
import { act, fireEvent, hostViews, pass, render, screen } from 'tests/screenTest';
import AlbumReviewCard from './index';

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => jest.restoreAllMocks());

/**
 * Both ids give the same tree with the same author and like count, so a rerender updates the
 * mounted row in place, as recycling does. A difference on screen then comes from state that was
 * kept.
 */
const row = (id: string) => (
  <NativePropsProvider nativeProps={{ vid: 1001, width: 375, height: 812 }}>
    <AlbumReviewCard
      reviewDetail={{
        reviewId: `r${id}`,
        _localId: id,
        review: { author: { vid: 1011, name: '周野' } },
        reviewLike: { likesCount: 7, isLike: 0 },
      }}
    />
    <AttachmentPictureGrid pictures={[{ url: `file:///${id}.jpg` }]} width={343} attachmentKey={id} />
  </NativePropsProvider>
);

/** Reports, as the host does, that the closing sheet has slid out. */
const sheetGone = () => act(() => hostViews((props) => props.animateHide)[0].props.onRequestClose());

// The row changes to the second review while the sheet is open, and the report must still carry
// r1. It would carry r2 if the sheet read its current props when the reason is chosen.
test('a report names the review that was long-pressed', async () => {
  phone.serve('/review/accuse', () => ({ succ: 1 }));
  const { rerenderAsync } = await render(row('1'));
  await fireEvent(screen.getByText('7'), 'longPress');
  await rerenderAsync(row('2'));
  await fireEvent.press(screen.getByText('举报'));
  await sheetGone();
  await fireEvent.press(screen.getByText('营销广告'));
  expect(phone.calls('postCGI').map(({ params }) => params.params.reviewId)).toEqual(['r1']);
});

// The count goes from 7 to 8 at the tap, before the refusal is known. The second review must show
// its own 7, and the first must be back at 7 when it returns, without the refused like.
test('a like that the host has refused does not show on another review', async () => {
  expectError(/like failed Error: refused/);
  phone.answer('likeModel', () => Promise.reject(new Error('refused')));
  const { rerenderAsync } = await render(row('1'));
  await fireEvent.press(screen.getByText('7'));
  screen.getByText('8');
  await rerenderAsync(row('2'));
  screen.getByText('7');
  await rerenderAsync(row('1'));
  screen.getByText('7');
});

// The host's answer changes before the row does, so the picture can appear only if it is requested
// anew. A remembered failure would keep the error text on the first review.
test('a picture that failed is tried again when its review comes back', async () => {
  phone.answer('loadImage', () => Promise.reject(new Error('no network')));
  const { rerenderAsync } = await render(row('1'));
  await screen.findByText('加载失败');
  phone.answer('loadImage', () => 'file:///loaded.jpg');
  await rerenderAsync(row('2'));
  await rerenderAsync(row('1'));
  await pass();
  screen.getByLabelText('图片 1');
});
