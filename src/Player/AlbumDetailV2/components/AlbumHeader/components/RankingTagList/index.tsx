import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import type { RankingTag } from 'src/Core/Components/RankingTag/tagColours';
import RankingTagItem, { TagHeightDefault } from './RankingTagItem';

interface RankingTagListProps {
  tagList?: readonly RankingTag[] | null;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
}

export default function RankingTagList({ tagList, darkMode, style }: RankingTagListProps) {
  if (!tagList?.length) {
    return null;
  }
  return (
    <View style={[styles.frame, style]}>
      <ScrollView {...HORIZONTAL_ROW} style={styles.row} contentContainerStyle={styles.chips}>
        {tagList.map((tag, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: tags have no id, and a chip has no state
          <RankingTagItem key={place} tag={tag} darkMode={darkMode} clickable />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { pointerEvents: 'box-none' },
  row: { height: TagHeightDefault, overflow: 'visible' },
  chips: { gap: 8 },
});
