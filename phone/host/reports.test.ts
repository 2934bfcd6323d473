/*
 * Checks `decodeReport` against reports that the app's own logging code has written. Each of the
 * first two tests sends a report, and `lastReport` takes the newest `osslog` call from the phone
 * and decodes it. The last test calls the decoder directly.
 */
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import OVCategoryOssLog, {
  ProtoOvCategoryActionReport,
} from 'src/Store/StoreTopList/common/OVCategoryOssLog';
import { decodeReport } from './reports';

const { OvCategoryScene } = ProtoOvCategoryActionReport.corvanta.lkbus.pb;

async function lastReport() {
  // Lets pending promise callbacks run first, so that the report has reached the phone.
  await new Promise((resolve) => setImmediate(resolve));
  const { logId, content } = phone.calls('osslog').at(-1)?.params ?? {};
  return decodeReport(logId, content);
}

beforeEach(() => jest.spyOn(console, 'log').mockReturnValue());
afterEach(() => jest.restoreAllMocks());

test('a report reads as it was written, with names, zeros and empty texts', async () => {
  OVCategoryOssLog({ scene: OvCategoryScene.ov_subcategory_list, module: '科幻', itemtype: 0 });
  expect(await lastReport()).toEqual({
    baseLog: {
      id: 'ov_category_action_report',
      clienttime: expect.any(Number),
      appversion: '5.2.0',
      vid: 1001,
      app: 'rn',
    },
    scene: 'ov_subcategory_list',
    module: '科幻',
    action: 'ov_category_exposure_item',
    itemtype: 'ov_category_tab',
    itemid: '',
    indexOfPage: 0,
  });
});

test('a long id stays exact, and fields that were not set are missing', async () => {
  // This id is 2^53 + 1. As a number it would round to 9007199254740992, so it has to come back as
  // text.
  OvCommonReport({ vid: '9007199254740993' }, { sid: 5 });
  const { baseLog, sid } = await lastReport();
  expect(baseLog).toMatchObject({ vid: '9007199254740993' });
  expect(baseLog).not.toHaveProperty('appversion');
  expect(sid).toBe(5);
});

test('invalid reports are refused', () => {
  expect(() => decodeReport('ov_coffee_report', '')).toThrow('OvCoffeeReport');
});
