/*
 * Draws the card for a user's only podcast: a title line with the number of new events, the
 * podcast's row and, unless the album is marked as off, a record button. A tap on the card opens
 * the player for the album. The card holds no state; live room data and window measures come from
 * the caller and go on to the button and the row.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import RecordButtonView from 'src/Core/Components/RecordButtonView';
import { FontWeightBold, ModuleName, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { RoomInfo } from 'src/Core/hooks/useRoomInfo';
import type { PodcastEntry } from '../../api/records';
import ProfilePodcastDetailItem, { type ExposureWindow } from '../../components/ProfilePodcastDetailItem';

interface Props {
  podcast: PodcastEntry;
  roomInfo: Partial<RoomInfo>;
  /**
   * At 0, both badge and arrow are left out. 999 is shown as it is, and 1000 becomes "999+", which
   * limits the badge's width.
   */
  newSum: number;
  vid: Id;
  rnAppId: Id;
  darkMode: boolean;
  /**
   * Unpacked into four separate numbers for the row, which takes them as individual props.
   */
  window: ExposureWindow;
}

export default function ProfilePodcastSingleCard({
  podcast,
  roomInfo,
  newSum,
  vid,
  rnAppId,
  darkMode,
  window,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { width, height, insetTop, insetBottom } = window;
  // The empty fallback lets the lines below read fields without further checks. Without an
  // `albumId` a tap then does nothing, and since `off` is undefined and not 1, the record button
  // is still drawn.
  const album = podcast.albumInfo ?? {};
  const { albumId } = album;
  // The card contains a button of its own. With `accessible` set to false, the card is not merged
  // into one accessibility element, so a screen reader can reach the record button separately.
  return (
    <CustomTouchable
      style={styles.card}
      accessible={false}
      onPress={() => albumId && BridgeManager.navigateToURL(SchemeAction.player, { albumId, ps: 1 })}
    >
      <View style={styles.titleLine}>
        <LKText style={styles.title}>我的音频号</LKText>
        {newSum > 0 && (
          <View style={styles.badge}>
            <LKText style={styles.badgeText}>{newSum > 999 ? '999+' : newSum}</LKText>
          </View>
        )}
        {newSum !== 0 && (
          <LKImage imageKey="iconArrow" source={require('assets/icon_tag_arrow.png')} style={styles.arrow} />
        )}
      </View>
      <View style={styles.row}>
        <ProfilePodcastDetailItem
          data={podcast}
          darkMode={darkMode}
          {...{ width, height, insetTop, insetBottom }}
        />
      </View>
      {album.off !== 1 && (
        <RecordButtonView
          style={styles.record}
          vid={vid}
          rnAppId={rnAppId}
          moduleName={ModuleName.profilePodcastList}
          darkMode={darkMode}
          albumInfo={album}
          roomInfo={roomInfo}
        />
      )}
    </CustomTouchable>
  );
}

/**
 * The card has no padding, so the title line and the button each set the side margin of 16, while
 * `row` leaves the full width to the podcast item. The badge's minimum width equals its height and
 * its radius is half of that: a narrow number gives a circle, a longer one a pill.
 */
const sheet = EStyleSheet.create({
  card: { borderRadius: 10, backgroundColor: BaseColorsFunc(Colour.card) },
  titleLine: { marginTop: 13, marginHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  badge: {
    minWidth: 14,
    height: 14,
    paddingHorizontal: 4,
    borderRadius: 7,
    alignItems: 'center',
    backgroundColor: BaseColorsFunc(Colour.accent),
  },
  badgeText: {
    fontFamily: 'DIN-Bold',
    fontSize: 10,
    lineHeight: 14,
    color: themeColors('white', Colour.textOnColour),
  },
  arrow: { width: 6, height: 10, marginLeft: 4, tintColor: BaseColorsFunc(Colour.accent) },
  row: { marginTop: 15, marginBottom: 16 },
  record: { marginHorizontal: 16, marginBottom: 16 },
});
