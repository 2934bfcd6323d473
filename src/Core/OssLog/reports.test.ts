import { OvCatogoryActionReport } from 'src/Core/protos/category/OssReportCategoryAction';
import { OvChargeTimeWalletShare } from 'src/Core/protos/charge/OssReportCharge';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import { CommAction, OvExploreAction, OvPlayerAction, OvTopicAction } from 'src/Core/protos/reports';
import { OvTopicActionReport } from 'src/Core/protos/topic/OssReportTopicAction';
import { expectError } from 'tests/expectError';
import OssReport from './OssReport';
import OssReportInstance from './OssReportInstance';
import { OvCommRecommendOssLog } from './OvCommRecommendOssLog';
import OvExploreOssLog from './OvExploreOssLog';
import { writePlayerAction } from './playerActionReport';

const now = 1_750_000_000;

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
  jest.spyOn(Date, 'now').mockReturnValue(now * 1000 + 999);
});
afterEach(() => jest.restoreAllMocks());

const settled = () => new Promise((resolve) => setImmediate(resolve));

type Field = [number: number, value: bigint | number | string];

/**
 * Decodes a protobuf message without its schema. Returns each field's number and value, in the order written.
 */
function read(bytes: Buffer): Field[] {
  const fields: Field[] = [];
  let at = 0;
  const varint = () => {
    let value = 0n;
    for (let shift = 0n; ; shift += 7n) {
      const byte = bytes.readUInt8(at);
      at += 1;
      value |= BigInt(byte & 127) << shift;
      if (byte < 128) {
        return value;
      }
    }
  };
  while (at < bytes.length) {
    const tag = Number(varint());
    if (tag % 8 === 0) {
      fields.push([tag >> 3, varint()]);
    } else if (tag % 8 === 1) {
      fields.push([tag >> 3, bytes.readDoubleLE(at)]);
      at += 8;
    } else {
      const length = Number(varint());
      fields.push([tag >> 3, bytes.toString('latin1', at, at + length)]);
      at += length;
    }
  }
  return fields;
}

async function written(write: () => void) {
  phone.clearCalls();
  write();
  await settled();
  return phone.calls('osslog').map(({ params }) => {
    const [[, header = ''] = [], ...fields] = read(Buffer.from(params.content, 'base64'));
    return { logId: params.logId, header: read(Buffer.from(String(header), 'latin1')), fields };
  });
}

const identity = { vid: 42, appVersion: '5.2.0' };
/** Fields with consecutive numbers from `first` on. Numbers are expected as bigints. */
const from = (first: number, ...values: (number | string)[]): Field[] =>
  values.map((value, i) => [first + i, typeof value === 'number' ? BigInt(value) : value]);

test.each<[string, vid: bigint, () => void, Field[]]>([
  [
    'ov_common_recommend',
    42n,
    () => OvCommRecommendOssLog(identity, { sid: 5, action: CommAction.comm_action_delete, value: 1.5 }),
    [...from(2, 5, 12, 0, 0, 0, '', '', '', '', '', 0, ''), [14, 1.5]],
  ],
  ['ov_enter_report', 1001n, () => OssReport.OvEnterReport('home'), from(2, 'home')],
  ['ov_goto_report', 1001n, () => OssReport.OvGotoReport('a', 'b', 'c', ''), from(2, 'a', 'b', 'c', '')],
  [
    'ov_common_report',
    42n,
    () => OvCommonReport(identity, { itemid: 5, commFieldTow: 'x', index: 3 }),
    from(2, now, '5', '', '', 3, '', '', '', '', '', 'x', ''),
  ],
  [
    'ov_player_action_report',
    1001n,
    () => writePlayerAction({ action: OvPlayerAction.player_action_like, moduleContext: 'a=1' }),
    from(2, 26, 'a=1', '', 0),
  ],
  ['ov_charge_action_report', 42n, () => OvChargeTimeWalletShare(identity, '', ''), from(2, 6, '', '')],
  ['ov_charge_action_report', 42n, () => OvChargeTimeWalletShare(identity), from(2, 6)],
  [
    'ov_explore_recommend',
    1001n,
    () => OvExploreOssLog({ vid: 0 }, { action: OvExploreAction.click_pause, cardType: 1, cardStyle: 2 }),
    from(2, now, 8, 0, 0, '', '', '', 0, '', '', '', 1, '', 0, 2, '', ''),
  ],
  [
    'ov_category_action_report',
    42n,
    () => OvCatogoryActionReport(identity, { module: 'm', action: 1 }),
    from(2, 0, 'm', 1, 0, '', 0),
  ],
  [
    'ov_topic_action_report',
    42n,
    () => OvTopicActionReport(identity, { topicid: 12, action: OvTopicAction.ov_topic_answer }),
    from(2, '', 0, 1, 6, '', 0, 0, '12', ''),
  ],
])('%s, written by %i, carries every field that is set, in order', async (logId, vid, write, fields) => {
  const [report, ...others] = await written(write);
  expect(others).toEqual([]);
  expect(report).toMatchObject({ logId, fields });
  expect(report?.header).toEqual([
    [1, logId],
    [2, BigInt(now)],
    [3, '5.2.0'],
    [4, vid],
    [5, 3n],
  ]);
});

test.each<[object, Field[]]>([
  [
    { vid: '42', appVersion: '' },
    [
      [3, ''],
      [4, 42n],
    ],
  ],
  [{ vid: '9007199254740993' }, [[4, 9007199254740993n]]],
  [{ vid: '18446744073709551615' }, [[4, 18446744073709551615n]]],
  [{ vid: 0 }, [[4, 0n]]],
  [{}, []],
])('the header for %j', async (viewer, fields) => {
  const [report] = await written(() => OvCommonReport(viewer, {}));
  expect(report?.header.filter(([number]) => number === 3 || number === 4)).toEqual(fields);
});

test('a negative number is written with 64 bits, Chinese text as UTF-8', async () => {
  const [report] = await written(() => OvCommonReport(identity, { index: -1, value: '听书' }));
  expect(report?.fields).toContainEqual([6, 2n ** 64n - 1n]);
  expect(report?.fields).toContainEqual([10, Buffer.from('听书').toString('latin1')]);
});

test('after a logout the host is asked for the viewer again, and without one the report is dropped', async () => {
  expectError(/curVidAndAppVersion error 5 Error: no vid or appVersion/);
  const report = () => OvCommRecommendOssLog({ vid: 42, appVersion: '' }, {});
  await written(report);
  expect(await written(report)).toHaveLength(1);
  expect(phone.calls('getAppInfo')).toHaveLength(0);

  phone.emit({ subevent: 'Logout' });
  expect(OssReportInstance).toMatchObject({ curVid: 0, curAppVersion: '' });
  phone.answer('getAppInfo', () => ({ user: { vid: 0 }, version: '5.2.0' }));
  expect(await written(report)).toEqual([]);

  phone.answer('getAppInfo', null);
  expect(await written(report)).toHaveLength(1);
});
