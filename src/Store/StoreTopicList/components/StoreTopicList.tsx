/*
 * Shows a whole topic as one sectioned list: header, quiz, album cards, related people and related
 * topics, with a bar and a share panel over it. The data hook feeds `StoreTopicList`, which mounts
 * `TopicPage` once the topic's own record is there and shows the loading status until then. The
 * page turns the topic into sections, and `renderRow` chooses a component by section type. One
 * report function, bound to topic and session, serves the quiz, the cards and sharing.
 */
import { memo, useDeferredValue, useMemo, useRef } from 'react';
import { DeviceEventEmitter, SectionList, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20, kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { AuthorStringType } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsCard';
import MultiColumnsCardsItem from 'src/Core/Components/MultiColumnsCardList/MultiColumnsCardsItem';
import { calcColumns, calcColumnWidth } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import type { CardExposureRecord, CardItem } from 'src/Core/Components/MultiColumnsCardList/records';
import SharePanel, { RNShowSharePanel } from 'src/Core/Components/SharePanel';
import StatusView from 'src/Core/Components/StatusView';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { whenSeen } from 'src/Core/OssLog/listReports';
import { OvTopicAction, OvTopicItemtype, OvTopicModule } from 'src/Core/protos/reports';
import { logFailure } from 'src/Core/utils/async';
import { StoreTopicListScope } from '../constant';
import { shareDataOf } from '../domain/addresses';
import type { SingleTopic } from '../domain/records';
import {
  albumItemsOf,
  leadingSections,
  SectionType,
  sectionsOf,
  type TopicSection,
} from '../domain/sections';
import { useSingleTopicData } from '../domain/useSingleTopicData';
import { recheckExposure, type TopicReport, useTopicReport } from '../domain/useTopicReport';
import CharacterListItem from './CharacterListItem';
import QuizStrip from './QuizStrip';
import RelatedTopics from './RelatedTopics';
import TopicBar, { type TopicBarHandle } from './TopicBar';
import TopicHeader from './TopicHeader';

/** A row of cards is higher than a card is wide, by at least this many points. */
const MIN_EXTRA_HEIGHT = 68;

/**
 * Builds the click and exposure handlers for album cards from the page's report function. The
 * handler's name is passed along only for the log.
 */
function cardReports(report: TopicReport) {
  const reportCard = (
    handler: string,
    action: OvTopicAction,
    { albumInfo }: CardItem,
    pageOfIndex: number,
  ) => {
    // A card without an album has no id to report, so it is only logged.
    if (!albumInfo) {
      console.log(`${handler} unknown data`);
      return;
    }
    report({
      action,
      module: OvTopicModule.ov_topic_module_topic_album,
      itemtype: OvTopicItemtype.ov_topic_itemtype_album,
      itemid: albumInfo.albumId,
      pageOfIndex,
    });
  };
  return {
    handleClickAlbumCard: (item: CardItem, index: number) =>
      reportCard('handleClickAlbumCard', OvTopicAction.ov_topic_click, item, index),
    handleExposureAlbumCard: whenSeen(StoreTopicListScope, ({ data, index }: CardExposureRecord) =>
      reportCard('handleExposureAlbumCard', OvTopicAction.ov_topic_exposure, data, index),
    ),
  };
}

/**
 * Needs a topic whose `topicInfo` exists. Memoised, so a render of the parent with the same topic
 * does not build the list again.
 */
const TopicPage = memo(function TopicPage({ topic, topicId }: { topic: SingleTopic; topicId: string }) {
  const styles = useEStyleSheetFix(sheet);
  const { rnAppId, darkMode, width, height, insetBottom, statusBarHeight, navigationBarHeight } =
    useNativeProps();
  const insetTop = statusBarHeight + navigationBarHeight;
  // An absent session becomes an empty text, since the reports and the list of people expect a
  // string.
  const sessionId = topic.sessionId ?? '';
  const report = useTopicReport(topicId, sessionId);
  // The handlers are rebuilt only when `report` changes, which keeps the props of the card rows
  // stable.
  const { handleClickAlbumCard, handleExposureAlbumCard } = useMemo(() => cardReports(report), [report]);
  // The cards are worked out once, because both the sections and the share picture use them.
  const items = useMemo(() => albumItemsOf(topic), [topic]);
  const allSections = useMemo(() => sectionsOf(topic, items, width), [topic, items, width]);
  // The first render has only the rows that fill the screen. The others follow with low priority.
  const isWhole = useDeferredValue(true, false);
  // With a height of 800, an inset of 80 and columns 110 wide, this is 720 / (110 + 68), about
  // 4.04, rounded up to 5. As the divisor is the least height of a row, the result is never too
  // small to fill the screen with cards.
  const rowsOnScreen = Math.ceil((height - insetTop) / (calcColumnWidth({ width }) + MIN_EXTRA_HEIGHT));
  const sections = isWhole ? allSections : leadingSections(allSections, rowsOnScreen);
  // The bar is driven through this handle, not through state, so scrolling does not render the
  // whole page again.
  const bar = useRef<TopicBarHandle>(null);

  const share = async () => {
    // A true result means that the guest was asked to log in, so no panel opens and no share is
    // reported.
    if (await BridgeManager.showGuestLoginAlert()) {
      return;
    }
    // The panel is opened by an event that carries this screen's `rnAppId`, not by a prop.
    DeviceEventEmitter.emit(RNShowSharePanel, rnAppId);
    report({
      action: OvTopicAction.ov_topic_share,
      module: OvTopicModule.ov_topic_module_share,
      itemtype: OvTopicItemtype.ov_topic_itemtype_button,
    });
  };

  // Reads the row from `section.data[index]` instead of using the list's `item`, because the
  // switch on `type` then gives each row its exact type. A new section type needs a case here.
  const renderRow = (section: TopicSection, index: number) => {
    switch (section.type) {
      case SectionType.TYPE_TOPIC_HEADER:
        return <TopicHeader topicInfo={section.data[index]} />;
      case SectionType.TYPE_TOPIC_QUIZGAME:
        return <QuizStrip status={section.data[index]} topicId={topicId} report={report} />;
      case SectionType.TYPE_ALBUM_LIST:
        return (
          <MultiColumnsCardsItem
            cardItems={section.data[index]}
            itemIndex={index}
            columnCount={calcColumns({ width })}
            columnWidth={calcColumnWidth({ width })}
            onClickCard={handleClickAlbumCard}
            onExposureCard={handleExposureAlbumCard}
            authorStringType={AuthorStringType.Default}
            logConfig={{ key: '', scope: StoreTopicListScope, insetTop, insetBottom }}
          />
        );
      case SectionType.TYPE_CHARACTER_TOPIC_RELATION:
        return (
          <CharacterListItem
            topicInfoModelList={section.data[index]}
            topicid={topicId}
            sessionId={sessionId}
          />
        );
      case SectionType.TYPE_OTHER_TOPIC_RELATION:
        return <RelatedTopics items={section.data[index]} />;
      case SectionType.TYPE_TOPIC_BOTTOM_SECTION:
        // An empty last row that keeps the content above clear of the screen's bottom inset.
        return <View style={{ height: insetBottom + kListPaddingBottom }} />;
    }
  };

  const renderHeader = ({ type, title }: TopicSection) => {
    // The cards get a plain gap instead of a title, even if the section has one.
    if (type === SectionType.TYPE_ALBUM_LIST) {
      return <View style={styles.spaceOverCards} />;
    }
    // The margin depends on the screen width, so it cannot be part of the static sheet. Related
    // topics get 7 instead of 12, because their cells add a top margin of 12 themselves.
    const margins = {
      marginHorizontal: calcPaddingHorizontal20(width),
      marginBottom: type === SectionType.TYPE_OTHER_TOPIC_RELATION ? 7 : 12,
    };
    return title ? <LKText style={[styles.sectionTitle, margins]}>{title}</LKText> : null;
  };

  // The section key is its type, so a section keeps its identity when the short first list is
  // replaced by the whole one. For that, a type may occur only once in the list.
  return (
    <View style={styles.page}>
      <SectionList<unknown, TopicSection>
        sections={sections.map((section) => ({ ...section, key: String(section.type) }))}
        keyExtractor={(_row, index) => String(index)}
        renderItem={({ section, index }) => renderRow(section, index)}
        renderSectionHeader={({ section }) => renderHeader(section)}
        stickySectionHeadersEnabled={false}
        initialNumToRender={20}
        windowSize={7}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={1}
        onScroll={({ nativeEvent }) => {
          // The bar may not be mounted yet, hence the optional call. The recheck afterwards lets
          // cards and people that scrolled into view be reported.
          bar.current?.followOffset(nativeEvent.contentOffset.y);
          recheckExposure();
        }}
      />
      <TopicBar
        ref={bar}
        title={topic.topicInfo?.title ?? ''}
        onShare={() => logFailure(share(), '[StoreTopicList] share')}
      />
      <SharePanel
        shareData={shareDataOf(topic.topicInfo ?? {}, items[0]?.albumInfo?.cover)}
        darkMode={darkMode}
      />
    </View>
  );
});

/**
 * Tests `topicInfo` and not just the data, because an answer for an unknown topic can arrive
 * without it. The status view then shows the hook's status, and its retry runs the same load
 * again.
 */
export default function StoreTopicList({ topicId }: { topicId: string }) {
  const { vid, rnAppId } = useNativeProps();
  const { emptyViewStatus, singleTopicData, loadAndSyncData } = useSingleTopicData(vid, rnAppId, topicId);
  return singleTopicData?.topicInfo ? (
    <TopicPage topic={singleTopicData} topicId={topicId} />
  ) : (
    <StatusView status={emptyViewStatus} onRetry={loadAndSyncData} />
  );
}

/**
 * `sectionTitle` has no side or bottom margins here, as `renderHeader` adds them for each section.
 */
const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  spaceOverCards: { height: 20 },
  sectionTitle: {
    marginTop: 24,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.sectionTitle),
  },
});
