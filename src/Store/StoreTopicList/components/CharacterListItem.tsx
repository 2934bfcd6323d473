/*
 * Shows a row of people that scrolls sideways, each with a picture, a name and a line of numbers.
 * A person is either a user or merely a topic, and that one distinction decides both the line
 * shown and the page opened by a tap. Exposures and clicks go through the same topic report, and
 * scrolling triggers a recheck for people who have just come into view.
 */
import { memo } from 'react';
import { FlatList, type ListRenderItemInfo } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { whenSeen } from 'src/Core/OssLog/listReports';
import { OvTopicAction, OvTopicItemtype, OvTopicModule } from 'src/Core/protos/reports';
import { openTopicPage } from 'src/Core/TopicCard/openTopicPage';
import { openProfile } from 'src/Core/utils/openProfile';
import { parseCountText, StoreTopicListScope } from '../constant';
import type { RelatedPerson } from '../domain/records';
import { recheckExposure, useTopicReport } from '../domain/useTopicReport';

/**
 * `topicid` and `sessionId` belong to the topic being viewed, not to the people listed. They
 * identify the page in the reports.
 */
interface Props {
  topicInfoModelList: RelatedPerson[];
  topicid: string;
  sessionId: string;
}

/**
 * A missing `vid` and a `vid` of 0 both mean that the person has no user account and is opened as
 * a topic.
 */
const isUser = ({ topicInfo }: RelatedPerson) => (topicInfo?.vid ?? 0) > 0;

/**
 * Twelve albums give `共 12 张专辑`, and 12345 followers give `1.2 万人关注`.
 */
function infoLineOf(person: RelatedPerson): string {
  if (!isUser(person)) {
    return `共 ${parseCountText(person.topicInfo?.albumCount ?? 0)}张专辑`;
  }
  const followers = person.topicInfoExtra?.followingCnt;
  // A user with no followers, or an unknown number, gets an empty line instead of a zero. Topics
  // do show a zero.
  return followers ? `${parseCountText(followers)}人关注` : '';
}

/**
 * Uses the same test as `infoLineOf`, so a person shown with followers opens a profile and one
 * shown with albums opens a topic.
 */
function openPage(person: RelatedPerson): void {
  if (isUser(person)) {
    openProfile(person.topicInfo?.vid);
  } else {
    openTopicPage(person.topicInfo?.topicId);
  }
}

/** A horizontal list of the people related to a topic. */
export default memo(function CharacterListItem({ topicInfoModelList, topicid, sessionId }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { width, height, insetBottom, darkMode, statusBarHeight, navigationBarHeight } = useNativeProps();
  // The part of the screen that counts as visible for exposure, without the bars at the top.
  const viewport = { width, height, insetTop: statusBarHeight + navigationBarHeight, insetBottom };
  const write = useTopicReport(topicid, sessionId);

  const renderPerson = ({ item: person, index }: ListRenderItemInfo<RelatedPerson>) => {
    // An entry may lack its `topicInfo`. The empty object then gives a person without title or
    // picture, and the default avatar is drawn.
    const { topicId, title, icon, vid } = person.topicInfo ?? {};
    // Shared by exposure and click, so both send the same id and position. A person without a
    // `vid` is reported with an empty id, told apart only by the index.
    const report = (action: OvTopicAction) =>
      write({
        action,
        itemtype: OvTopicItemtype.ov_topic_itemtype_author,
        module: OvTopicModule.ov_topic_module_related_author,
        itemid: String(vid ?? ''),
        pageOfIndex: index,
      });
    return (
      <LogReportWrapper
        style={styles.person}
        logKey={topicId}
        logScope={StoreTopicListScope}
        logConfig={viewport}
        handleExposureReport={whenSeen(StoreTopicListScope, () => report(OvTopicAction.ov_topic_exposure))}
      >
        <CustomTouchable
          accessible
          accessibilityRole="button"
          testID="ViewID_CharacterItem"
          activeOpacity={0.75}
          onPress={() => {
            // Runs the same user test as the line of text, and the click is reported after the
            // page has been asked to open.
            openPage(person);
            report(OvTopicAction.ov_topic_click);
          }}
        >
          <LKImage
            imageKey={`iconAvatar_${vid || topicId}`}
            source={icon ? { uri: icon } : require('assets/icon_default_avatar.png')}
            defaultSource={icon ? require('assets/icon_default_avatar.png') : undefined}
            darkMode={darkMode}
            style={styles.picture}
          />
          <LKText numberOfLines={1} style={styles.name}>
            {title}
          </LKText>
          <LKText numberOfLines={1} style={styles.info}>
            {BusinessUtils.formatTextWithNumber(infoLineOf(person), styles.digits)}
          </LKText>
        </CustomTouchable>
      </LogReportWrapper>
    );
  };

  // The key joins title and index, because two people may share a title or have none. Every 16 ms
  // at most, a scroll event triggers the exposure recheck.
  return (
    <FlatList
      {...HORIZONTAL_ROW}
      style={styles.row}
      contentContainerStyle={{ paddingRight: calcPaddingHorizontal20(width) }}
      data={topicInfoModelList}
      keyExtractor={({ topicInfo }, index) => `${topicInfo?.title ?? ''} + ${index}`}
      renderItem={renderPerson}
      initialNumToRender={6}
      removeClippedSubviews
      scrollEventThrottle={16}
      onScroll={recheckExposure}
    />
  );
});

/**
 * The picture's radius is half its side, which makes it a circle. The fixed height of `info` keeps
 * the space even when the line is empty, so all entries are equally high.
 */
const sheet = EStyleSheet.create({
  row: { marginBottom: 6 },
  person: { width: 80, marginLeft: 20 },
  picture: { width: 80, height: 80, borderRadius: 40, overflow: 'hidden' },
  name: {
    marginTop: 8,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.title),
  },
  info: {
    height: 18,
    marginTop: 2,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.subtitle),
  },
  digits: { fontFamily: 'DIN-Regular' },
});
