/*
 * Stacks four variants of `FakeInputFooter`, with the inset at the bottom set to zero. Each bar
 * has a page box of its own.
 */
import { StyleSheet, View } from 'react-native';
import FakeInputFooter, {
  CommunityInputContentHeight,
  FakeInputFooterType,
} from 'src/Core/Components/FakeInputFooter';

const bars = [
  { type: FakeInputFooterType.Normal },
  { type: FakeInputFooterType.Praise },
  { type: FakeInputFooterType.Praise, isLike: true, likeCount: 12 },
  { type: FakeInputFooterType.SendMsg, placeholder: '' },
];

export const samples = [
  {
    title: 'Bars that look like an input',
    render: (darkMode: boolean) =>
      bars.map((bar, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change.
        <View key={index} style={styles.page}>
          <FakeInputFooter {...bar} safeAreaBottom={0} darkMode={darkMode} />
        </View>
      )),
  },
];

/**
 * The height is derived from the footer's exported constant, so the boxes follow a change there
 * and keep 16 points to spare.
 */
const styles = StyleSheet.create({ page: { height: CommunityInputContentHeight + 16 } });
