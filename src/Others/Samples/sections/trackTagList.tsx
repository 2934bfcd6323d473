/*
 * Shows lists of tagged tracks and the flip animation of their cards. `Batch` and `Cards` each
 * hold a page number that grows with a tap; the content is derived from it with a remainder, so it
 * starts over at the end while the number itself keeps rising.
 */
import { useState } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import RollingOverListItem, { RollingOverDirection } from 'src/Core/AlbumInfoLayout/RollingOverListItem';
import TrackInfoTagList from 'src/Core/AlbumInfoLayout/TrackInfoTagList';
import { AlbumRecType } from 'src/Core/Interface/iRecommendEntity';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import FromStore from './FromStore';

/**
 * Everything except `tracks` is passed on unchanged to `TrackInfoTagList`.
 */
interface BatchProps {
  tracks: recommendItem[];
  width: number;
  darkMode: boolean;
}

function Batch({ tracks, ...frame }: BatchProps) {
  const [currentPageIndex, setPage] = useState(0);
  // Position of the batch's first track. With 12 tracks and 5 in a batch, the pages would start at
  // 0, 5, 10 and then 3, because 15 % 12 is 3.
  const first = (currentPageIndex * TrackInfoTagList.getRecommendTracksCount()) % tracks.length;
  // The list is rotated, not cut: the tracks before `first` move to the end. A batch that starts
  // near the end is thus filled up from the beginning.
  const itemData = {
    title: '听三分钟再决定',
    titleType: TitleType.Middle,
    subTitle: '不合适就换下一段',
    buttonText: '换一批',
    trackList: [...tracks.slice(first), ...tracks.slice(0, first)],
    currentPageIndex,
  };
  return (
    <TrackInfoTagList {...frame} itemData={itemData} onClickMore={() => setPage(currentPageIndex + 1)} />
  );
}

const words = ['春', '夏', '秋', '冬'];

/** A tap flips the cards to the next season. */
function Cards({ darkMode }: { darkMode: boolean }) {
  // Shared by the three cards, so a tap on one of them turns them all.
  const [page, setPage] = useState(0);
  const theme = darkMode ? 'dark' : 'white';
  const card = { width: 72, height: 72, backgroundColor: themeColors(theme, Colour.chip), borderRadius: 8 };
  // On page 3 the cards show the words at 3, 0 and 1, since the remainder wraps after the fourth
  // word. `columnCount` has to match the three indexes drawn here.
  return (
    <View style={{ flexDirection: 'row', gap: 12, paddingHorizontal: 18 }}>
      {[0, 1, 2].map((index) => (
        <View key={index}>
          <RollingOverListItem
            index={index}
            columnCount={3}
            rowCount={1}
            pageIndex={page}
            direction={RollingOverDirection.Horizontal}
            style={card}
          >
            <CustomTouchable onPress={() => setPage(page + 1)}>
              <LKText
                style={{
                  fontSize: 24,
                  lineHeight: 72,
                  textAlign: 'center',
                  color: themeColors(theme, Colour.title),
                }}
              >
                {words[(page + index) % words.length]}
              </LKText>
            </CustomTouchable>
          </RollingOverListItem>
        </View>
      ))}
    </View>
  );
}

export const samples = [
  {
    title: 'Tracks with tags, in batches',
    // Twelve tracks at most, so a few taps are enough to see the batches start over.
    render: (darkMode: boolean) => (
      <FromStore>
        {({ tracks, width }) => <Batch tracks={tracks.slice(0, 12)} width={width} darkMode={darkMode} />}
      </FromStore>
    ),
  },
  {
    title: 'Tracks of one tag',
    render: (darkMode: boolean) => (
      <FromStore>
        {({ tracks, width }) => (
          <TrackInfoTagList
            itemData={{
              title: '做饭的时候',
              titleType: TitleType.Middle,
              recType: AlbumRecType.kTag,
              trackList: tracks.slice(3, 6),
            }}
            width={width}
            darkMode={darkMode}
          />
        )}
      </FromStore>
    ),
  },
  { title: 'Cards that flip sideways', render: (darkMode: boolean) => <Cards darkMode={darkMode} /> },
];
