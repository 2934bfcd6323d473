/*
 * Shows a list with section headers and an inverted list, and notes where they come to rest and
 * what is in view. The two links below the sections jump to a header and to a row, and the notes
 * that follow tell whether the jump ended at the right place.
 */
import { useRef } from 'react';
import { FlatList, SectionList, Text, View, type ViewToken } from 'react-native';
import { registerScreen } from 'src/Common/screens';
import { note } from './notes';

const sections = [...'ABCDEF'].map((title) => ({ title, data: [1, 2, 3, 4].map((row) => `${title}${row}`) }));
/**
 * Nothing is reported until the user has interacted with the list.
 */
const viewability = { waitForInteraction: true, viewAreaCoveragePercentThreshold: 100 };

/** Notes the first fully visible cell: the name of a row or a header. */
function noteFirstSeen({ viewableItems: [first] }: { viewableItems: ViewToken[] }): void {
  // Header cells have a null index and rows a number, so a header gives its title and a row its
  // text. With nothing in view the note reads "seen undefined".
  note(`seen ${first?.index === null ? first.section.title : first?.item}`);
}

/** Headers are 40 points high and rows 100, so section n starts at 440 n. */
registerScreen('TestSections', () => {
  // Index 0 within a section is its header and rows count from 1, so index 2 of section B is B2,
  // which starts at 440 + 40 + 100 = 580. The first render covers 40 cells, more than the 36 that
  // exist with headers and footers, so a jump finds its target already rendered.
  const list = useRef<SectionList<string, { title: string }>>(null);
  const link = (text: string, sectionIndex: number, itemIndex: number) => (
    <Text onPress={() => list.current?.scrollToLocation({ sectionIndex, itemIndex })}>{text}</Text>
  );
  return (
    <View style={{ flex: 1 }}>
      <SectionList
        ref={list}
        initialNumToRender={40}
        onMomentumScrollEnd={({ nativeEvent }) => note(`rest ${Math.round(nativeEvent.contentOffset.y)}`)}
        onViewableItemsChanged={noteFirstSeen}
        renderItem={({ item }) => <Text style={{ height: 100 }}>{item}</Text>}
        renderSectionHeader={({ section }) => (
          <Text style={{ height: 40, backgroundColor: '#e4ddd3' }}>{section.title}</Text>
        )}
        sections={sections}
        viewabilityConfig={viewability}
      />
      {link('to header B', 1, 0)}
      {link('to row B2', 1, 2)}
    </View>
  );
});

const messages = Array.from({ length: 20 }, (_, index) => index);

// Inverted, item 0 is at the bottom and the end of the data at the top, so scrolling up reaches
// the end.
registerScreen('TestInvertedList', () => (
  <FlatList
    data={messages}
    inverted
    onEndReached={() => note('oldest')}
    onEndReachedThreshold={0.1}
    renderItem={({ item }) => <Text style={{ height: 60 }}>第 {item} 条</Text>}
  />
));
