/*
 * Renders the buttons for different viewers and recordings, then checks the words shown and the
 * calls that reach the host. The clock is fixed, because the start of a recording is worded
 * relative to the current day.
 */
import { fireEvent, render, screen } from 'tests/screenTest';
import RecordButtonView, { type RecordButtonViewProps } from './RecordButtonView';

beforeEach(() => {
  // Noon on 15 June: months count from 0.
  jest.useFakeTimers({ now: new Date(2026, 5, 15, 12) });
  jest.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => {
  jest.restoreAllMocks();
});

/**
 * The component expects seconds, whereas `getTime` gives milliseconds.
 */
const seconds = (...date: [number, number, number, number, number]) => new Date(...date).getTime() / 1000;
const today = seconds(2026, 5, 15, 9, 5);

const draw = (props: Partial<RecordButtonViewProps>) =>
  render(
    <RecordButtonView
      vid={7}
      rnAppId={12}
      moduleName="RNProfilePodcastList"
      roomInfo={{}}
      albumInfo={{ albumId: 'a1', authorVid: 7 }}
      {...props}
    />,
  );

const RECORDER = 'orvia://recorder?';

// Each row has a description, the props that differ from the defaults in `draw`, the status after
// the label and the query of the opened link. An author sees the start and the watchers, a guest
// the watchers and an invitation. Where a recording on this phone has a `createTime` of 0, the
// room's start is shown, but the link still leads to the local recording.
test.each<[string, Partial<RecordButtonViewProps>, string, string]>([
  [
    'its author',
    { roomInfo: { roomid: 'r1', create_time: today, members_num: 12 } },
    '开始于 今天 09:05  ·  12人围观',
    'ps=1&roomId=r1',
  ],
  [
    'its author, alone in the room since spring',
    { vid: '7', roomInfo: { roomid: 'r1', create_time: seconds(2026, 2, 1, 20, 0), members_num: 0 } },
    '开始于 3/1 20:00',
    'ps=1&roomId=r1',
  ],
  [
    'its author, when nobody knows the start',
    { roomInfo: { roomid: 'r1', members_num: 3 } },
    '3人围观',
    'ps=1&roomId=r1',
  ],
  [
    'its author, who records on this phone too',
    { roomInfo: { roomid: 'r1', create_time: today }, localRecordingData: { id: 5, createTime: 0 } },
    '开始于 今天 09:05',
    'type=1&id=5&ps=1',
  ],
  [
    'a guest',
    { vid: 8, roomInfo: { roomid: 'r1', members_num: 12 } },
    '12人围观  ·  立即围观',
    'ps=1&roomId=r1',
  ],
  ['the first guest', { vid: 8, roomInfo: { roomid: 'r1', members_num: 0 } }, '立即围观', 'ps=1&roomId=r1'],
])('an album that is being recorded, for %s', async (_, props, status, link) => {
  await draw(props);
  // The status directly follows the label, so the full match also shows that no stray separator is
  // left when a part is missing.
  expect(screen.getByRole('button')).toHaveTextContent(`正在开麦${status}`);
  await fireEvent.press(screen.getByText('正在开麦'));
  expect(phone.calls('navigateToURL')).toEqual([
    { method: 'navigateToURL', params: { url: RECORDER + link } },
  ]);
});

test('without a live recording the buttons start a recording or an upload', async () => {
  await draw({});
  await fireEvent.press(screen.getByText('开麦录节目'));
  await fireEvent.press(screen.getByText('上传'));
  // Recording opens a link, whereas uploading sends an event to the module named in the props.
  expect(phone.calls().map(({ params }) => params)).toEqual([
    { url: 'orvia://recorderOpen?albumId=a1' },
    {
      rnAppId: 12,
      moduleName: 'RNProfilePodcastList',
      eventName: 'UploadLocalAudioTrack',
      data: { albumId: 'a1', type: 'album' },
    },
  ]);
});
