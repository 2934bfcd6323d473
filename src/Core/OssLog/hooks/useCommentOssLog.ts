import type { OvPlayerAction, OvPlayScene } from 'src/Core/protos/reports';
import { writePlayerAction } from '../playerActionReport';

type ReportComment = (
  scene?: OvPlayScene,
  action?: OvPlayerAction,
  moduleContext?: string,
  actionContext?: string,
) => void;

const report: ReportComment = (scene, action, moduleContext, actionContext) =>
  writePlayerAction({ scene, action, moduleContext, actionContext }, 'OVCommentOssLog');

/**
 * Returns a reporter for the comment panels. The ids are not used here: they belong in the context strings.
 */
export default function useCommentOssLog(_albumId?: string, _trackId?: string): ReportComment {
  return report;
}

export { generateContextString } from '../playerActionReport';
