/*
 * Draws a podcast as a touchable row: the cover, the name, a line with the score or the intro, and
 * finally either the live room or the counts. All data comes in through props; the viewer's id,
 * the profile's user and the index serve only the reports. Exposure and tap go through the same
 * `report` closure, so both carry the same ids. A tap also opens the player.
 */
import { memo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { RoomInfo } from 'src/Core/hooks/useRoomInfo';
import { IRoomStatus } from 'src/Core/Interface/iRecord';
import { toText } from 'src/Core/utils/toText';
import type { PodcastEntry } from '../api/records';
import ProfileRecordTips from '../ProfileListV2/components/ProfileRecordTips';
import { onSeen, ProfileListV2LogScope, UserCollectionReportCommon } from '../ProfileListV2/utils';

/** The area in which a row counts as visible for exposure reports. */
export interface ExposureWindow {
  width: number;
  height: number;
  insetTop: number;
  insetBottom: number;
}

interface Props extends ExposureWindow {
  data?: PodcastEntry | null;
  darkMode?: boolean;
  /** Whether a live room is shown instead of the counts. */
  showRoomInfo?: boolean;
  /**
   * Any field may be missing. Without a `room_status` the row falls back to the counts.
   */
  roomInfo?: Partial<RoomInfo>;
  /** For reports: the profile's user, the row's index, and the viewer. */
  vid?: Id;
  index?: number;
  oneselfVid?: Id;
  appVersion?: string;
}

/**
 * Used for the style of the cover and for the size requested in `coverData`, which have to agree.
 */
const COVER = 96;
/**
 * The statuses in which the room replaces the counts, a paused room included.
 */
const LIVE = [IRoomStatus.Created, IRoomStatus.Started, IRoomStatus.Paused];

/** Row of a podcast. It needs no provider. */
function ProfilePodcastDetailItem(props: Props) {
  const { data, darkMode, roomInfo, width, height, insetTop, insetBottom } = props;
  // Stays above the early return, because React needs the same hooks in the same order on each
  // render, also when `data` goes from missing to present.
  const styles = useEStyleSheetFix(sheet);
  if (!data) {
    return null;
  }
  const { albumInfo, albumInfoExtra: extra } = data;
  const albumId = albumInfo?.albumId;
  // A score of 0 counts as no score. With a score of 87 the line reads "好听率 87%", even if there is
  // an intro; with 0 the intro takes its place; with neither, the line is left out.
  const score = extra?.albumRatingDetail?.score;
  const intro = toText(extra?.intro).trim();
  // Also decides `accessible` on the row: while a room is shown, the row is not a single element
  // for screen readers, so that they can reach the room's own content.
  const isLive = props.showRoomInfo && LIVE.some((status) => status === roomInfo?.room_status);
  // Two users are involved: the `vid` in the first argument is the viewer, and the third argument
  // is the profile's user. Swapping them would still compile.
  const report = (action: string) =>
    UserCollectionReportCommon(
      { vid: props.oneselfVid, appVersion: props.appVersion },
      action,
      props.vid,
      albumId,
      props.index,
    );

  // The width and insets go to the wrapper as the area for exposure. The same width also
  // determines the side padding, so the caller must pass the real width of the list.
  return (
    <LogReportWrapper
      logKey={albumId}
      logScope={ProfileListV2LogScope}
      logConfig={{ width, height, insetTop, insetBottom }}
      handleExposureReport={onSeen(() => report('exposure'))}
    >
      <CustomTouchable
        style={[styles.row, { paddingHorizontal: calcPaddingHorizontal(width) }]}
        activeOpacity={0.75}
        accessible={!isLive}
        testID="ViewID_ProfilePodcastItem"
        onPress={() => {
          BridgeManager.navigateToURL(SchemeAction.player, { albumId, ps: 1 });
          report('click');
        }}
      >
        <AlbumCover
          style={styles.cover}
          albumInfo={albumInfo}
          darkMode={darkMode}
          coverData={{
            coverType: 'middle',
            coverSize: COVER,
            hideShadow: true,
            cornerRadius: 6,
            useCornerRadius: true,
          }}
        />
        <View style={styles.texts}>
          <LKText numberOfLines={2} style={styles.name}>
            {albumInfo?.name}
          </LKText>
          {score || intro ? (
            <LKText numberOfLines={1} style={styles.line}>
              {score ? '好听率 ' : intro}
              {score ? <LKText style={styles.score}>{score}%</LKText> : null}
            </LKText>
          ) : null}
          {isLive ? (
            <ProfileRecordTips roomInfo={roomInfo} />
          ) : (
            <LKText numberOfLines={1} style={styles.counts}>
              {BusinessUtils.formatCountNumber(extra?.totalListenCnt)}
              {' 次收听 · '}
              {BusinessUtils.formatCountNumber(extra?.totalCommentCnt)}
              {' 人评论'}
            </LKText>
          )}
        </View>
      </CustomTouchable>
    </LogReportWrapper>
  );
}

/**
 * `memo` compares props by identity. A changed entry or room must therefore come as a new object;
 * one changed in place would not be redrawn.
 */
export default memo(ProfilePodcastDetailItem);

/**
 * Read only while rendering, when the module has been evaluated, so it can stand below the
 * component that uses it.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  cover: { width: COVER, height: COVER },
  texts: { flex: 1, marginLeft: 16 },
  name: { fontSize: 17, lineHeight: 23, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  line: {
    marginTop: 6,
    fontSize: 12,
    lineHeight: 17,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.author),
  },
  score: { fontFamily: 'DIN-Bold' },
  counts: { marginTop: 6, fontSize: 11, lineHeight: 15, color: BaseColorsFunc(Colour.subtitle) },
});
