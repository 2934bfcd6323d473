import { memo, useRef } from 'react';
import { type TextStyle, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { useHostEvent } from 'src/Common/useHostEvent';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { isRefused } from 'src/Core/Network/isRefused';
import { openTopicPage } from 'src/Core/TopicCard/openTopicPage';
import { logFailure } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import api, { type RelationOption, type TopicRecord } from '../api';

/**
 * Options of the dialog that was opened last. Two rows can show the same topic, and so share an alert id:
 * only the row that opened the dialog reacts to it.
 */
let latestOptions: RelationOption[] | undefined;

const textOf = (error: unknown) => (error as Error | undefined)?.message ?? String(error);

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
  if (choice !== 1 || !option) {
    return;
  }
  try {
    const answer = await api.addAlbum(albumId, topic, option.value);
    console.log('[AddToTopic] create', answer);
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
  const options = useRef<RelationOption[]>([]);
  const alertId = String(topic.id);

  const chooseRelation = useOneAtATime(async () => {
    try {
      const data = await api.getRelations(topic);
      if (!data.options) {
        showError('接口数据错误，请重试');
        return;
      }
      options.current = [...withoutNulls(data.options)];
      latestOptions = options.current;
      const actions = latestOptions.map(({ label }, index) => ({
        name: label ?? '',
        style: 0 as const,
        actionId: `${index}`,
      }));
      BridgeManager.showAlert({ title: '选择关系类型', actions, rnAppId, alertId });
    } catch (error) {
      showError(`网络失败，请重试${textOf(error)}`);
    }
  });
  const add = useOneAtATime((option: RelationOption | undefined) => confirmAndAdd(albumId, topic, option));

  useHostEvent('AlertSelectionEvent', rnAppId, (event) => {
    if (event.alertId === alertId && latestOptions === options.current) {
      logFailure(add(options.current[Number(event.actionId)]), '[AddToTopic] confirmation failed');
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
