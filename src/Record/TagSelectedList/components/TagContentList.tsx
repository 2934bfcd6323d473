/*
 * Shows the tags as a list of sections, each with a title and a grid of chips, and sends a tapped
 * tag to the host. chipGeometry derives columns and sizes from the screen width, and sectionsOf
 * turns the options into sections with calculated offsets, so the list measures nothing.
 * ScrollToIndexEvent scrolls the grid from outside. In the other direction, visible sections are
 * reported to the parent, but only after a drag has begun.
 */
import { memo, useCallback, useMemo, useRef } from 'react';
import { FlatList, View, type ViewToken } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEmitterEvent } from 'src/Core/hooks/useAppEvent';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { TagOption } from '../api/api';
import { chipGeometry, keyOf, ScrollToIndexEvent, sectionsOf, type TagSection } from '../grid';
import {
  CategoryItemHeight,
  CategoryItemMarginBottom,
  ContentPaddingHorizontal,
  SectionHeaderHeight,
} from '../styles';

export interface ViewabilityReport {
  viewableItems: ViewToken[];
}

interface Props {
  rnAppId: Id;
  options: TagOption[];
  fullWidth: number;
  insetBottom: number;
  /** Called while the viewer scrolls, but not after a tap on a category. */
  onViewableItemsChange(report: ViewabilityReport): void;
  onScrollToTop(): void;
}

/** A section counts as visible if it is completely visible or fills the list. */
const viewabilityConfig = { waitForInteraction: true, viewAreaCoveragePercentThreshold: 100 };

interface SectionProps {
  rnAppId: Id;
  section: TagSection;
  chipWidth: number;
  fontSize: number;
}

/**
 * Memo helps here because the section objects stay the same until the options or the number of
 * columns change.
 */
const Section = memo(({ rnAppId, section, chipWidth, fontSize }: SectionProps) => {
  const styles = useEStyleSheetFix(sheet);
  const { category, chips, spacers } = section;
  // An empty section still renders a view, since sectionsOf keeps it as an entry of length 0.
  // Dropping it would shift the index of each later section.
  if (section.spacer === 1) {
    return <View />;
  }

  function selectTag(subCategory: string) {
    console.log('handleClickCategory', category);
    BridgeManager.onJSEvent({ rnAppId, eventName: 'OnSelectedCategory', data: { category, subCategory } });
  }

  // The empty cells keep the last row aligned: with space-between, two chips in a row of three
  // columns would otherwise move to the two edges. Five chips in two columns need three rows and
  // so one empty cell. Keys are positions, so the same text may occur twice.
  const cells = [...chips, ...Array<undefined>(spacers).fill(undefined)].map((text, key) => ({ text, key }));
  return (
    <View style={styles.section}>
      <LKText accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {category}
      </LKText>
      <View style={styles.chips}>
        {cells.map(({ text, key }) =>
          text === undefined ? (
            <View key={key} style={{ width: chipWidth }} />
          ) : (
            <CustomTouchable
              key={key}
              accessibilityRole="button"
              style={[styles.chip, { width: chipWidth }]}
              onPress={() => selectTag(text)}
            >
              <LKText numberOfLines={1} adjustsFontSizeToFit style={[styles.chipText, { fontSize }]}>
                {text}
              </LKText>
            </CustomTouchable>
          ),
        )}
      </View>
    </View>
  );
});

function TagContentList({
  rnAppId,
  options,
  fullWidth,
  insetBottom,
  onViewableItemsChange,
  onScrollToTop,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const list = useRef<FlatList<TagSection>>(null);
  // True from the start of a drag until momentum ends. A scroll through scrollToIndex does not set
  // it, because no finger starts it.
  const isDragged = useRef(false);
  const { columns, chipWidth, fontSize } = chipGeometry(fullWidth);
  // Kept between renders, because a new array would make the list render its sections again. A
  // rotation that changes the columns also changes the offsets, so both values are dependencies.
  const sections = useMemo(() => sectionsOf(options, columns), [options, columns]);

  // The index counts options. It fits the sections too, because sectionsOf returns one section for
  // each option in the same order.
  useEmitterEvent(ScrollToIndexEvent, ({ index }: { index: number }) => {
    // All open pickers receive the event, and another one may have fewer sections.
    if (sections[index]) {
      list.current?.scrollToIndex({ index, viewPosition: 0, animated: true });
    }
  });

  // FlatList does not allow onViewableItemsChanged to change after the first render. The callback
  // below therefore stays the same and reads the parent's newest function from this ref.
  const report = useLatestRef(onViewableItemsChange);
  const onViewableItemsChanged = useCallback((items: ViewabilityReport) => {
    if (isDragged.current) {
      report.current(items);
    }
  }, []);

  // The offsets must match what Section renders. With two columns, five chips take 52 + 3 * (40 +
  // 16) = 220 points, so the next section starts 220 points further down.
  return (
    <FlatList
      ref={list}
      style={styles.grid}
      contentContainerStyle={{ paddingBottom: insetBottom }}
      data={sections}
      keyExtractor={keyOf}
      getItemLayout={(_sections, index) => ({
        index,
        offset: sections[index].offset,
        length: sections[index].length,
      })}
      renderItem={({ item }) => (
        <Section rnAppId={rnAppId} section={item} chipWidth={chipWidth} fontSize={fontSize} />
      )}
      removeClippedSubviews
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
      onScrollBeginDrag={() => {
        isDragged.current = true;
      }}
      onMomentumScrollEnd={() => {
        isDragged.current = false;
      }}
      onScrollToTop={onScrollToTop}
    />
  );
}

export default memo(TagContentList);

const sheet = EStyleSheet.create({
  grid: { flex: 1 },
  section: { paddingHorizontal: ContentPaddingHorizontal },
  title: {
    height: SectionHeaderHeight,
    fontSize: 13,
    lineHeight: SectionHeaderHeight,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.author),
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 15 },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    height: CategoryItemHeight,
    marginBottom: CategoryItemMarginBottom,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  chipText: { fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
});
