/*
 * Shows the headers and footers that frame album sections, without the albums themselves. The
 * texts are fixed, so these samples need no request and appear at once.
 */
import { View } from 'react-native';
import AlbumBlockFooter from 'src/Core/AlbumInfoLayout/AlbumBlockFooter';
import AlbumBlockHeader, {
  DefaultAlbumBlockHeaderTailComponent,
  TitleType,
} from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';

/**
 * One constant for headers and footers keeps their edges aligned across the samples.
 */
const padded = { paddingHorizontal: 18, paddingVertical: 12 };

export const samples = [
  {
    title: 'Section headers by size',
    // Only the title type changes between these headers, and it is also their key.
    render: (darkMode: boolean) =>
      [TitleType.Large, TitleType.Middle, TitleType.Default, TitleType.Tag].map((titleType) => (
        <AlbumBlockHeader
          key={titleType}
          style={padded}
          titleText="今日挑选"
          titleType={titleType}
          darkMode={darkMode}
        />
      )),
  },
  {
    title: 'Section headers with a second line and a link',
    // The second header combines a very long title, a long second line and a tail, to show how
    // they share the width. Its empty handler makes the title clickable without leading anywhere.
    render: (darkMode: boolean) => (
      <View>
        <AlbumBlockHeader
          style={padded}
          titleText="猜你爱听"
          titleType={TitleType.Middle}
          subTitleText="换一批，总有一本对得上"
          darkMode={darkMode}
        />
        <AlbumBlockHeader
          style={padded}
          titleText="听过《一个人的末班地铁和它经过的二十七个站台》的人也在听"
          titleType={TitleType.Middle}
          subTitleText="一路向北，从春天的码头到冬天的林场，一共四十二个晚上，每晚一个声音，陪你到天亮"
          tailComponent={<DefaultAlbumBlockHeaderTailComponent />}
          handleClickTitle={() => {}}
          darkMode={darkMode}
        />
      </View>
    ),
  },
  {
    title: 'Section footers',
    // The undefined entry shows the footer without a text of its own; its key falls back to an
    // empty string.
    render: (darkMode: boolean) =>
      [undefined, '换一批'].map((buttonText) => (
        <AlbumBlockFooter key={buttonText ?? ''} style={padded} buttonText={buttonText} darkMode={darkMode} />
      )),
  },
];
