/*
 * Draws one gradient pill for each entry, coloured for the current theme, and navigates to the
 * entry's scheme on a press. An entry without a scheme is shown, but pressing it does nothing.
 */
import { memo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import EStyleSheet from 'src/Common/styleSheet';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { gradientColors } from 'src/Store/common/entranceColours';
import GradientPill from 'src/Store/common/GradientPill';
import type { ExploreEntry } from '../interface';
import { pageSide } from '../styles';

/** The row of entry buttons above the feed. */
function ExploreHeaderView({ entryList, darkMode }: { entryList: ExploreEntry[]; darkMode: boolean }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.listHeader}>
      {entryList.map((entry, index) => (
        <GradientPill
          // biome-ignore lint/suspicious/noArrayIndexKey: buttons hold no state, and a title may repeat.
          key={index}
          colors={gradientColors(entry, darkMode)}
          onPress={() => entry.scheme && BridgeManager.navigateToURL(entry.scheme, {})}
        >
          {entry.title}
        </GradientPill>
      ))}
    </View>
  );
}

/**
 * The memo helps only while `entryList` keeps its identity; the feed sees to that by parsing a
 * page once, so scrolling and new callbacks do not draw the row again.
 */
export default memo(ExploreHeaderView);

const sheet = EStyleSheet.create({
  listHeader: {
    flexDirection: 'row',
    columnGap: 8,
    paddingTop: 2,
    paddingBottom: 16,
    paddingHorizontal: pageSide,
  },
});
