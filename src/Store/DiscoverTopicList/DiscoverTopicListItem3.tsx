/*
 * Draws one row of topic cards, each with up to three covers above a title and its counts. The row
 * matches every topic's contents with the model's albums and tracks, and hands the resulting
 * albums to a memoised card. A tap on a card opens its topic and reports the click through the
 * function that the row created, so all cards of a row share one reporter.
 */
import { memo } from 'react';
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { CommAction } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { openTopicPage } from 'src/Core/TopicCard/openTopicPage';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { COLUMN_GAP } from './constants';
import type { ListedTopic } from './topics';
import { useTopicReport } from './useTopicReport';

interface TopicRowProps {
  topicInfoList: ListedTopic[];
  /** Albums in the topics' contents. `originTrackList` has the tracks. */
  originAlbumList: recommendItem[];
  originTrackList: recommendItem[];
  /**
   * Width of one card, without the gap beside it.
   */
  columnWidth: number;
  columnCount: number;
  tabId?: string;
  tabTitle?: string;
}

type Album = AlbumInfo | null | undefined;

/**
 * The covers are three props and not an array, because `memo` compares props by identity and a new
 * array for each row render would defeat it. For the same reason `report` must stay the same
 * function between renders.
 */
interface TopicCardProps {
  topic: ListedTopic;
  first: Album;
  second: Album;
  third: Album;
  width: number;
  isLast: boolean;
  report: ReturnType<typeof useTopicReport>;
}

/**
 * The strip holds two side covers at its ends: 248 - 2 * 92 leaves 64 points between them. The
 * main cover is 112 wide and centred on that space, so it overlaps each side cover by 24 points.
 */
const STRIP_WIDTH = 248;
const SIDE_COVER = 92;
const MAIN_COVER = 112;

/**
 * The theme selects both the palette key and the opacity. An album without colours gets a
 * transparent band, so the page background shows through.
 */
function bandColour(album: AlbumInfo, darkMode: boolean): string | undefined {
  const colors = album.coverBoxInfo?.colors;
  if (!colors) {
    return 'transparent';
  }
  return BusinessUtils.getColorByKey({ colors, key: darkMode ? '3/4' : '9/2', alpha: darkMode ? 0.6 : 0.8 });
}

const TopicCard = memo(function TopicCard({
  topic,
  first,
  second,
  third,
  width,
  isLast,
  report,
}: TopicCardProps) {
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const cover = (album: AlbumInfo, coverSize: number) => (
    <AlbumCover
      style={{ width: coverSize, height: coverSize }}
      darkMode={darkMode}
      albumInfo={album}
      coverData={{ coverType: 'middle', coverSize, cornerRadius: 6, useCornerRadius: true }}
    />
  );
  const open = () => {
    // A topic without an id cannot be opened, and its tap is not reported either.
    if (!topic.topicId) {
      return;
    }
    openTopicPage(topic.topicId, 1);
    report(topic, CommAction.comm_action_click);
  };
  // Without a first album there is no band, and the info box rounds its own top corners. The strip
  // needs both other albums, so a topic with two albums shows only the first. The strip comes
  // before the main cover, which is therefore drawn on top and stays free of the veil. For a card
  // of 337 points the strip starts at (337 - 248) / 2 = 44.5.
  return (
    <CustomTouchable
      testID="ViewID_DiscoverTopicCard"
      style={{ width, marginRight: isLast ? 0 : COLUMN_GAP }}
      activeOpacity={0.75}
      accessibilityRole="button"
      onPress={open}
    >
      {first && (
        <View style={[styles.band, { backgroundColor: bandColour(first, darkMode) }]}>
          {second && third && (
            <View style={[styles.strip, { left: (width - STRIP_WIDTH) / 2 }]}>
              {cover(second, SIDE_COVER)}
              {cover(third, SIDE_COVER)}
              <View style={styles.veil} />
            </View>
          )}
          {cover(first, MAIN_COVER)}
        </View>
      )}
      <View style={[styles.info, !first && styles.infoAlone]}>
        <LKText numberOfLines={1} style={styles.title}>
          # {topic.title}
        </LKText>
        <LKText numberOfLines={1} style={styles.counts}>
          共 <LKText style={styles.digits}>{topic.contentCount ?? 0}</LKText> 张专辑 ·{' '}
          {BusinessUtils.formatCountNumber(topic.totalListen)}次收听
        </LKText>
      </View>
    </CustomTouchable>
  );
});

/** A row of topic cards. A card renders again only if its topic or its covers have changed. */
export default function DiscoverTopicListItem3(props: TopicRowProps) {
  const { topicInfoList, originAlbumList, originTrackList, columnWidth } = props;
  const report = useTopicReport(props.tabId, props.tabTitle);
  // `topicColumns` subtracts this same padding twice, so both must use the window width. At 721
  // points a full row is 18 + 337 + 11 + 337 + 18.
  const paddingHorizontal = calcPaddingHorizontal20(useDimensionInfo().width);
  return (
    <View style={[sheet.row, { paddingHorizontal }]}>
      {topicInfoList.map((topic, index) => {
        // Missing albums become undefined here: a topic with one album has only `first`.
        const [first, second, third] = BusinessUtils.findTopicAlbumsWithContents(
          withoutNulls(topic.contents),
          originAlbumList,
          originTrackList,
        ).map(({ albumInfo }) => albumInfo);
        // The key is the topic's index in the whole list, which exists even if the topic has no
        // id. A single card in a two-column layout is also the last one: it gets no gap, but keeps
        // the width of one column.
        return (
          <TopicCard
            key={topic.index}
            topic={topic}
            first={first}
            second={second}
            third={third}
            width={columnWidth}
            isLast={index === topicInfoList.length - 1}
            report={report}
          />
        );
      })}
    </View>
  );
}

/**
 * The strip starts 50 points down and is 92 high, so it ends at the band's lower edge, 142. The
 * main cover is aligned to that edge too and rises 20 points above the strip.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', marginBottom: 16 },
  band: {
    height: 142,
    alignItems: 'center',
    justifyContent: 'flex-end',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
  },
  strip: {
    position: 'absolute',
    top: 50,
    width: STRIP_WIDTH,
    height: SIDE_COVER,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  veil: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    borderRadius: 6,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  info: {
    height: 76,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  infoAlone: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  title: { fontSize: 16, lineHeight: 22.4, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  counts: { marginTop: 4, fontSize: 11, lineHeight: 15.4, color: BaseColorsFunc(Colour.subtitle) },
  digits: { fontFamily: 'DIN-Regular' },
});
