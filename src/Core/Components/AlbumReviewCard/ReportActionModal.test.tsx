/*
 * Drives the report flow through its two sheets, from the row that offers to report to the choice
 * of a reason. `open` shows the first sheet, `gone` plays the host's part by confirming that it
 * has closed, and `report` then picks a reason. The tests read the results from the recorded host
 * calls: the request, the tip and the telemetry record.
 */
import { createRef } from 'react';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { act, fireEvent, hostViews, render, screen } from 'tests/screenTest';
import ReportActionModal from './ReportActionModal';

beforeEach(() => jest.spyOn(console, 'log').mockReturnValue());
afterEach(() => jest.restoreAllMocks());

/** Reports, as the host does, that the closing sheet has slid out. */
const gone = () =>
  act(() =>
    hostViews('OVReactModalHostView')
      .find(({ props }) => props.animateHide)
      ?.props.onRequestClose(),
  );

async function open() {
  const ref = createRef<BottomModalHandle>();
  await render(
    <NativePropsProvider nativeProps={{ vid: 1001, appVersion: '5.2.0', width: 375, height: 812 }}>
      <ReportActionModal ref={ref} targetVid={1011} loginVid={1001} review="r31" />
    </NativePropsProvider>,
  );
  await act(() => ref.current?.show());
}

/**
 * The reason must be absent until `gone` runs, because the second sheet waits for the first to
 * close. Earlier host calls are then cleared, so that the lists hold just what the choice of a
 * reason causes.
 */
async function report(reason: string) {
  await open();
  await fireEvent.press(screen.getByText('举报'));
  expect(screen.queryByText(reason)).toBeNull();
  await gone();
  phone.clearCalls();
  // The row is looked up once and pressed twice, so the second press reaches the same row even if
  // the sheet is already closing. It must not send a second report.
  const row = screen.getByText(reason);
  await fireEvent.press(row);
  await fireEvent.press(row);
}

const tips = () => phone.calls('showTips').map(({ params }) => params);
/**
 * The telemetry content is base64, so it is decoded before the tests look for readable text in it.
 */
const records = () =>
  phone
    .calls('osslog')
    .map(({ params }) => Buffer.from((params as { content: string }).content, 'base64').toString());

test('a report is sent once, confirmed to the viewer, and written to telemetry', async () => {
  phone.serve('/review/accuse', () => ({ succ: 1 }));
  await report('虚假信息');
  expect(phone.calls('postCGI')).toEqual([
    { method: 'postCGI', params: { path: '/review/accuse', params: { reviewId: 'r31', reasonType: 5 } } },
  ]);
  expect(tips()).toEqual([{ type: 'success', message: '已举报' }]);
  const [record, ...others] = records();
  expect(others).toEqual([]);
  for (const part of ['5.2.0', 'accuse_review_session', '1011', '虚假信息']) {
    expect(record).toContain(part);
  }
});

// The viewer gets the same tip in all three cases; the server's own message is not shown.
test.each([
  ['refused', () => ({ succ: 0 })],
  ['refused with a message', () => ({ errmsg: '太频繁' })],
  ['failed', () => Promise.reject(new Error('offline'))],
])('a report that is %s shows an error and is not written to telemetry', async (_, answer) => {
  phone.serve('/review/accuse', answer);
  await report('营销广告');
  expect(tips()).toEqual([{ type: 'error', message: '举报失败，请重试' }]);
  expect(records()).toEqual([]);
});

test('the sheet can be cancelled', async () => {
  await open();
  await fireEvent.press(screen.getByText('取消'));
  await gone();
  expect(screen.queryByText('举报')).toBeNull();
  expect(screen.queryByText('营销广告')).toBeNull();
});
