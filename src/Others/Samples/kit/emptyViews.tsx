/*
 * Shows EmptyView as loading, empty, failed and with a button, each from a config alone.
 */
import { StyleSheet, View } from 'react-native';
import EmptyView, { type EmptyViewConfig } from 'src/Common/components/EmptyView/EmptyView';

/**
 * Returns a render function instead of an element, so that it can stand directly as a sample's
 * render. The theme flag passed to it is ignored.
 */
const view = (config: EmptyViewConfig) => () => (
  <View style={styles.page}>
    <EmptyView config={config} />
  </View>
);

export const samples = [
  { title: 'Loading', render: view({ loading: true }) },
  { title: 'Empty', render: view({ title: '暂无内容' }) },
  { title: 'Failed', render: view({ buttonTitle: '加载失败 · 重试' }) },
  {
    title: 'Failed, with a reason',
    render: view({ title: '初始化参数错误', buttonTitle: '加载失败 · 重试' }),
  },
  {
    title: 'Empty, with a button',
    render: view({
      title: '还没有订阅',
      subTitle: '订阅的专辑更新时，会在这里告诉你',
      buttonTitle: '去看看',
    }),
  },
];

const styles = StyleSheet.create({ page: { height: 260 } });
