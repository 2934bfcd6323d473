/*
 * Renders one card of the topic list, whose item may be a track, a sketch or a live room. The
 * kind, title and author are worked out once from the item and the given users, and the kind then
 * decides both what the footer shows and what a press does. A track is played by the host through
 * an event, while sketches and rooms are opened by URL. The card keeps no state: the playing mark
 * follows from comparing its track with the playing one passed in.
 */
import { memo, useMemo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import OVSoundView from 'src/Common/components/NativeView/OVSoundView';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { AppInfo, Id } from 'src/Common/hostRecords';
import { hairline } from 'src/Common/kit/device';
import type { TrackEntry, User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import { FontWeightBold, ModuleName, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { sameId } from 'src/Core/utils/ids';
import type { TopicItem } from '../types';
import { cardFacts } from '../utils';

interface TopicListNormalCardProps {
  rnAppId: Id;
  darkMode: boolean;
  width: number;
  item: TopicItem;
  /** Users to find the item's author in. */
  users: readonly User[];
  /**
   * Position in the list. It goes into the avatar's image key, so two cards by the same author
   * have different keys.
   */
  cardIndex: number;
  appInfo?: AppInfo;
  playStatus: string;
  /**
   * An empty record until a playing track is known, hence the optional access to its `trackInfo`.
   */
  playingTrack: TrackEntry;
}

/** Card of a track, a sketch or a live room. */
function TopicListNormalCard(props: TopicListNormalCardProps) {
  const { rnAppId, darkMode, width, item, users, cardIndex, appInfo, playStatus, playingTrack } = props;
  const styles = useEStyleSheetFix(sheet);
  // Depends on the item, the users and the app info, so a change of play status renders the card
  // without computing these facts again.
  const { kind, title, author } = useMemo(
    () => cardFacts(item, users, appInfo?.user),
    [item, users, appInfo],
  );
  // Rooms and sketches may lack a `trackInfo`, so the ids fall back to defaults instead of failing
  // on destructuring.
  const { albumId = '', trackId = '' } = item.trackInfo ?? {};
  const isPlaying = kind === 'track' && sameId(playingTrack.trackInfo?.trackId, trackId);
  // Made a real boolean because it ends an `&&` chain in the footer. A numeric 0 would be rendered
  // as text there, which React Native rejects outside a text element.
  const isTopped = Boolean(item.trackInfoExtra?.isTop);
  const listenCount = item.trackInfoExtra?.listenCount ?? 0;

  // The kind selects the target: a track needs its album and track ids, a sketch its `_localId`,
  // and a room its `scheme`. A room without a scheme ignores the press.
  const open = () => {
    if (kind === 'track') {
      console.log('TopicPlayTrack', albumId, trackId);
      BridgeManager.onJSEvent({
        rnAppId,
        moduleName: ModuleName.playerTopicList,
        eventName: 'PlayTrack',
        data: { albumId, trackId, seekingTime: -1 },
      });
    } else if (kind === 'sketch') {
      BridgeManager.navigateToURL('orvia://recordSketch', { id: item._localId, ps: 1 });
    } else if (kind === 'room' && item.scheme) {
      BridgeManager.navigateToURL(item.scheme, { ps: 1 });
    }
  };
  // An author who could not be found has no `vid`, and the press then does nothing.
  const openAuthor = () => {
    if (author?.vid) {
      BridgeManager.navigateToURL(SchemeAction.userProfile, { userVid: author.vid });
    }
  };

  // The card itself is not an accessibility element, since it would otherwise hide the author
  // button inside it from screen readers. In the footer the playing mark takes the place of both
  // the pin and the listen count. A room with a missing or zero `members_num` is shown with 1
  // viewer.
  return (
    <CustomTouchable
      accessible={false}
      testID="ViewID_TopicListCard"
      style={[styles.card, { width }]}
      onPress={open}
    >
      <CustomTouchable style={styles.author} hitSlop={6} accessibilityRole="button" onPress={openAuthor}>
        <UserAvatar
          style={styles.avatar}
          source={{ uri: author?.avatar }}
          imageKey={`/${author?.vid}/${cardIndex}`}
          darkMode={darkMode}
        />
        <AuthorTitleView
          userVid={author?.vid}
          userName={BusinessUtils.formatUserInfoName(author)}
          darkMode={darkMode}
          touchable={false}
          showSupportTag={author?.supportAuthor}
          iconSize={12}
          textStyle={styles.name}
        />
      </CustomTouchable>
      <LKText numberOfLines={3} style={styles.title}>
        {title}
      </LKText>
      <View style={styles.footer}>
        {kind === 'sketch' && (
          <View style={styles.sketchTag}>
            <LKText style={styles.sketchText}>草稿</LKText>
          </View>
        )}
        {kind === 'track' && !isPlaying && isTopped && (
          <LKImage
            imageKey="iconTopTrack"
            source={require('assets/icon_topic_top.png')}
            style={[styles.mark, styles.pin]}
          />
        )}
        {kind === 'track' && !isPlaying && listenCount > 0 && (
          <LKText numberOfLines={1} style={styles.note}>
            {BusinessUtils.formatTextWithNumber(`${listenCount} 次收听`)}
          </LKText>
        )}
        {isPlaying && (
          <>
            <OVSoundView
              style={styles.mark}
              viewData={{ tintColor: styles.accent.color, startAnim: playStatus === 'play' }}
            />
            <LKText style={[styles.note, styles.accent]}>正在收听</LKText>
          </>
        )}
        {kind === 'room' && (
          <>
            <LKImage
              imageKey="iconRecord"
              source={require('assets/icon_explore_record.png')}
              style={[styles.mark, styles.microphone]}
            />
            <LKText numberOfLines={1} style={[styles.note, styles.accent]}>
              {item.is_private ? '私密录制' : `录制中 · ${item.members_num || 1}人围观`}
            </LKText>
          </>
        )}
      </View>
    </CustomTouchable>
  );
}

/**
 * Play events and new pages render the list again, and cards whose props are all unchanged skip
 * that work.
 */
export default memo(TopicListNormalCard);

/**
 * The fixed height keeps both cards of a row level whatever their text. Inside the padding there
 * are 166 - 28 = 138 points: the 20 point avatar, the 12 point margin and three title lines of 22
 * take 98, which leaves 40 for the footer. Its automatic top margin pushes it to the bottom under
 * a short title. The sound view reads its tint from `accent`, so that style must keep a colour.
 */
const sheet = EStyleSheet.create({
  card: { height: 166, padding: 14 },
  author: { alignSelf: 'flex-start', maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 20, height: 20, marginRight: 6 },
  name: { fontSize: 12, color: BaseColorsFunc(Colour.reviewer) },
  title: {
    marginTop: 12,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  footer: { marginTop: 'auto', flexDirection: 'row', alignItems: 'center' },
  mark: { width: 12, height: 12, marginRight: 4 },
  pin: { tintColor: BaseColorsFunc(Colour.subtitle) },
  microphone: { tintColor: BaseColorsFunc(Colour.accent) },
  note: { flexShrink: 1, fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  accent: { fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
  sketchTag: {
    paddingHorizontal: 5,
    borderRadius: 3,
    borderWidth: hairline,
    borderColor: BaseColorsFunc(Colour.arrow),
  },
  sketchText: { fontSize: 10, lineHeight: 16, color: BaseColorsFunc(Colour.description) },
});
