// Reports of the listener's actions in the player. Player screens import the writer and its hook from
// `src/Player/common/logger/OVPlayerOssLog`, shared components import them from here.

import { useCallback, useMemo } from 'react';
import { com, type OvPlayerAction, type OvPlayScene } from 'src/Core/protos/reports';
import { withIdentity } from './OssReportInstance';
import { type Given, withDefaults, writeReport } from './writeReport';

type Fields = Given<com.corvanta.lkbus.pb.OvPlayerActionReport.$Properties>;

const defaults = { action: 0, moduleContext: '', actionContext: '', scene: 0 };

/** `tag` is the prefix of the error that is logged if the viewer's id is unknown. */
export function writePlayerAction(fields: Fields, tag = 'OVPlayerOssLog'): void {
  withIdentity(
    1,
    (identity) =>
      writeReport(
        'ov_player_action_report',
        com.corvanta.lkbus.pb.OvPlayerActionReport,
        identity,
        withDefaults(defaults, fields),
      ),
    tag,
  );
}

/**
 * Formats a record as key=value pairs joined by "&". Values are not escaped, and a missing value becomes
 * "undefined".
 */
export function generateContextString(record?: object | null): string {
  return Object.entries(record ?? {})
    .map(([key, value]) => `${key}=${value}`)
    .join('&');
}

/**
 * Returns a reporter with the screen's scene and parameters. The parameters of a single action are added to
 * them or override them.
 */
export function useOVPlayerOssLog(
  scene: OvPlayScene,
  moduleParams?: object,
  actionParams?: object,
): (action: OvPlayerAction, extraActionParams?: object) => void {
  const moduleContext = useMemo(() => generateContextString(moduleParams), [moduleParams]);
  return useCallback(
    (action, extraActionParams) => {
      console.log('OVPlayerOssLog', action);
      const actionContext = generateContextString({ ...actionParams, ...extraActionParams });
      writePlayerAction({ scene, action, moduleContext, actionContext });
    },
    [scene, moduleContext, actionParams],
  );
}
