/*
 * Fills in the fields that the caller leaves out and writes the report once the identity is known.
 * Because `withIdentity` works through a promise, the function returns before anything is written,
 * and without an identity the report is dropped.
 */
import { com } from 'src/Core/protos/reports';
import { nowInSeconds } from 'src/Core/utils/clock';
import { withIdentity } from './OssReportInstance';
import { type Given, type Identity, withDefaults, writeReport } from './writeReport';

type ExploreFields = Given<com.corvanta.lkbus.pb.OvExploreRecommend.$Properties>;

/**
 * Reports what was shown or tapped in the explore feeds. The identity always comes from the host; `_identity`
 * is ignored.
 */
export default function OvExploreOssLog(_identity: Identity, fields: ExploreFields): void {
  withIdentity(
    6,
    (identity) => {
      // Built inside the callback, so `sid` is the time of writing, not of the call. A given `sid`
      // of 0 is also replaced by it.
      const defaults = {
        sid: nowInSeconds(),
        action: 0,
        page: 0,
        indexOfPage: 0,
        hints: '',
        utm: '',
        itemid: '',
        reasonFriendVid: 0,
        reasonTags: '',
        reasonAlbumId: '',
        reasonTrackId: '',
        cardType: 0,
        albumIds: '',
        patchVer: 0,
        cardStyle: 0,
        commFieldOne: '',
        commFieldTwo: '',
      };
      writeReport(
        'ov_explore_recommend',
        com.corvanta.lkbus.pb.OvExploreRecommend,
        identity,
        withDefaults(defaults, fields),
      );
    },
    'OvExploreOssLog',
  );
}
