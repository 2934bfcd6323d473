/*
 * Renders one found topic as a row and lets the viewer add the current album to it. A press on the
 * row opens the topic page, while the button starts a chain of steps: fetch the relation options,
 * choose one in an alert, confirm in a dialog, then send the request. The topic and the album id
 * travel through the whole chain as arguments, so no component state is involved. Failures end as
 * an error message, except a rejected confirmation dialog, which goes to the log.
 */
import { memo } from 'react';
import { type TextStyle, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { isRefused } from 'src/Core/Network/isRefused';
import { openTopicPage } from 'src/Core/TopicCard/openTopicPage';
import { chooseInAlert } from 'src/Core/utils/alerts';
import { logFailure } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import api, { type RelationOption, type TopicRecord } from '../api';

/**
 * Anything can be thrown, so a value without a message falls back to its string form: an Error
 * gives its message, the string 'timeout' gives 'timeout' and null gives 'null'.
 */
const textOf = (error: unknown) => (error as Error | undefined)?.message ?? String(error);

/**
 * The dialog is awaited outside the try block, so its rejection reaches the caller. A failed
 * request is caught here and shown.
 */
async function confirmAndAdd(
  albumId: Id,
  topic: TopicRecord,
  option: RelationOption | undefined,
): Promise<void> {
  const choice = await BridgeManager.showConfirmDialog({
    title: '确认将所选专辑添加到主题中？',
    cancelTitle: '取消',
    ensureTitle: '确认添加',
  });
  // Only the answer 1 goes on. The option is undefined when the chosen action id matches no index,
  // and then nothing may be sent.
  if (choice !== 1 || !option) {
    return;
  }
  try {
    const answer = await api.addAlbum(albumId, topic, option.value);
    console.log('[AddToTopic] create', answer);
    // A refusal arrives as a normal answer and not as an exception, so the catch below would miss
    // it and success would be announced.
    if (isRefused(answer)) {
      showError(`添加失败${answer?.errmsg ?? ''}`);
    } else {
      BridgeManager.showTips({ type: 'success', message: '添加成功，数据更新可能有延迟' });
    }
  } catch (error) {
    showError(`添加失败${textOf(error)}`);
  }
}

function AddToTopicItem({ topicTestInfo: topic, albumId }: { topicTestInfo: TopicRecord; albumId: Id }) {
  const styles = useEStyleSheetFix(sheet);
  const rnAppId = useRNAppId();

  // The alert is not awaited here. This task therefore ends once the alert has been requested,
  // before the viewer has chosen or confirmed anything.
  const chooseRelation = useOneAtATime(async () => {
    try {
      const data = await api.getRelations(topic);
      // A missing list counts as a broken answer. An empty list passes and gives an alert without
      // relation types.
      if (!data.options) {
        showError('接口数据错误，请重试');
        return;
      }
      // The action ids are indexes into this filtered list, and the choice must be looked up in
      // the same list. With [null, A, B] the actions are 0 for A and 1 for B; looking up 1 in
      // data.options would give A instead of B.
      const options = withoutNulls(data.options);
      const actions = options.map(({ label }, index) => ({
        name: label ?? '',
        style: 0 as const,
        actionId: `${index}`,
      }));
      // The callback runs after the try block has been left, so the catch below can't see a
      // failure in it. logFailure receives the promise for that reason.
      chooseInAlert({ title: '选择关系类型', actions, rnAppId, alertId: String(topic.id) }, (actionId) =>
        logFailure(
          confirmAndAdd(albumId, topic, options[Number(actionId)]),
          '[AddToTopic] confirmation failed',
        ),
      );
    } catch (error) {
      showError(`网络失败，请重试${textOf(error)}`);
    }
  });

  const openTopic = () => openTopicPage(topic.id, 1);

  const line = (label: string, value: Id | undefined, style: TextStyle) => (
    <LKText numberOfLines={1} style={style}>{`${label} ${toText(value)}`}</LKText>
  );

  return (
    <CustomTouchable accessible={false} style={styles.row} onPress={openTopic}>
      <LKImage source={{ uri: topic.icon }} imageKey={topic.icon ?? ''} style={styles.icon} />
      <View style={styles.texts}>
        {line('id', topic.id, styles.detail)}
        {line('名称', topic.name, styles.name)}
        {line('标题', topic.title, styles.detail)}
      </View>
      <CustomTouchable style={styles.add} accessibilityRole="button" onPress={chooseRelation}>
        <LKText style={styles.addText}>添加</LKText>
      </CustomTouchable>
    </CustomTouchable>
  );
}

export default memo(AddToTopicItem);

const sheet = EStyleSheet.create({
  row: { marginTop: 20, marginLeft: 15, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 80, height: 80, borderRadius: 8, backgroundColor: BaseColorsFunc(Colour.topicIcon) },
  texts: { flex: 1, marginLeft: 12, marginRight: 10, gap: 8 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  detail: { fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.subtitle) },
  add: { width: 80, height: 40, marginRight: 10, paddingLeft: 30, justifyContent: 'center' },
  addText: { fontSize: 15, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
