/*
 * Logs the caller's fields as given, then merges them with the defaults and passes them to
 * `writeReport`.
 */
import { type Given, type Identity, withDefaults, writeReport } from 'src/Core/OssLog/writeReport';
import { com, OvTopicModule } from '../reports';

type Fields = Given<com.corvanta.lkbus.pb.OvTopicActionReport.$Properties>;

/**
 * `module` defaults to the albums, so reports about people or the quiz need to pass their own.
 */
const defaults = {
  sessionId: '',
  scene: 0,
  module: OvTopicModule.ov_topic_module_topic_album,
  action: 0,
  itemid: '',
  itemtype: 0,
  pageOfIndex: 0,
  topicid: '',
  hints: '',
};

/** Reports actions on the topic page: albums, people and quiz. */
export function OvTopicActionReport(identity: Identity, fields: Fields): void {
  console.log('[OvTopic]', fields);
  writeReport(
    'ov_topic_action_report',
    com.corvanta.lkbus.pb.OvTopicActionReport,
    identity,
    withDefaults(defaults, fields),
  );
}
