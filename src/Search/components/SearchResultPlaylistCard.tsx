/*
 * Draws one search record as a coloured card and opens the player from it. The card first settles
 * whether its subject is a track list or an album, and the id, title, cover, colour and log type
 * all follow from that choice. A tap on the card and a tap on the play button both go through
 * handleGotoPlayer and differ only in the autoPlay flag. That method tells the list about the
 * click, lets openPlayer choose the player page, and then writes the log entry. The play button
 * reads the player's state itself, apart from the record.
 */
import { Image, Pressable, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { usePlayerBaseStatus } from 'src/Core/context/PlayerStatusContext';
import { getColorByKey } from 'src/Core/contexts/MainColorContext';
import { AlbumType } from 'src/Core/Interface/iEntity';
import { writeItemAtPosition } from 'src/Core/OssLog/listReports';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { logFailure } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { CoverMarginRight, CoverSize } from '../constants';
import type { SearchResultRecord } from '../domain/records';
import type { RowProps } from '../domain/rowContext';
import { Exposure, sideOf } from './rowParts';

/**
 * Used when the cover yields no colour: as the card's background in light mode, and as the tint of
 * the play button's icon and text in both modes.
 */
const GREY = '#92939B';

/** Its text changes with the player's state, but a tap always starts playing. */
function PlayButton({ albumId, color, onPress }: { albumId?: string; color: string; onPress: () => void }) {
  const player = usePlayerBaseStatus();
  // A player without a playListType counts as playing an album. The album may be named by either
  // albumId or playListId, so both are compared. Loading counts as playing, so the label already
  // changes while the sound is being fetched.
  const isPlaying =
    (player.playListType ?? PlayListType.PlayListType_Album) === PlayListType.PlayListType_Album &&
    (sameId(player.albumId, albumId) || sameId(player.playListId, albumId)) &&
    (player.playStatus === PlayStatus.PlayStatus_Playing ||
      player.playStatus === PlayStatus.PlayStatus_Loading);
  return (
    <CustomTouchable style={styles.button} accessibilityRole="button" onPress={onPress}>
      <LKImage
        source={isPlaying ? require('assets/icon_fm_pause.png') : require('assets/icon_fm_play.png')}
        imageKey={isPlaying ? 'IconStopButtonLarge' : 'IconPlayButtonLarge'}
        style={[styles.buttonIcon, { tintColor: color }]}
      />
      <LKText style={[styles.buttonText, { color }]}>{isPlaying ? '暂停播放' : '开始播放'}</LKText>
    </CustomTouchable>
  );
}

/**
 * A track list takes precedence over an album. The album branch runs only when the record has no
 * trackListInfo at all, so a track list without an id opens nothing instead of falling back to
 * some album.
 */
function openPlayer({ trackListInfo, albumInfo }: SearchResultRecord, autoPlay: boolean): void {
  const albumId = albumInfo?.albumId;
  if (trackListInfo?.tracklistId) {
    // The same object goes to the playback request and into the page's parameters, so both refer
    // to the same list.
    const playList = {
      playListType: PlayListType.PlayListType_TrackList,
      playListId: trackListInfo.tracklistId,
    };
    // Playback is requested without waiting for the result, so navigation follows at once. A
    // failure goes to logFailure and does not keep the page from opening.
    if (autoPlay) {
      logFailure(BridgeManager.triggerAutoPlayList(playList), '[Search] triggerAutoPlayList');
    }
    // alreadyAutoPlay tells the page whether playback has been requested here: true from the play
    // button, false from the card.
    BridgeManager.navigateToURL(SchemeAction.trackPlayer, { ...playList, alreadyAutoPlay: autoPlay, ps: 1 });
  } else if (!trackListInfo && albumId) {
    if (autoPlay) {
      logFailure(BridgeManager.triggerAutoPlay(albumId), '[Search] triggerAutoPlay');
    }
    BridgeManager.navigateToURL(SchemeAction.player, { albumId, ps: 1 });
  }
}

/** An album or a track list in the colour of its cover, with its first tracks and a play button. */
export default function SearchResultPlaylistCard({ item, list }: RowProps) {
  const { trackListInfo, attachAlbumInfo, attachTrackInfo, searchIdx, resultTag } = item;
  const { darkMode } = list;
  // An album that comes along with a track list is dropped here. Everything below that reads
  // albumInfo, such as the authors, the album type and the play button's id, then gets undefined
  // for a track list.
  const albumInfo = trackListInfo ? undefined : item.albumInfo;
  // A track list borrows its cover from the attached album, which works only if that is a single
  // object. With an array the expression yields albumInfo, which is undefined for a track list, so
  // the card is not drawn.
  const coverAlbum = trackListInfo && !Array.isArray(attachAlbumInfo) ? attachAlbumInfo : albumInfo;
  // Without tracks or a cover album there is neither a card nor an exposure report. An empty track
  // array passes this test and gives a card with no track lines.
  if (!attachTrackInfo || !coverAlbum) {
    return null;
  }
  const id = (trackListInfo ? trackListInfo.tracklistId : albumInfo?.albumId) ?? '';
  const title = (trackListInfo ?? albumInfo)?.name ?? '';
  const authors = BusinessUtils.albumAuthorString(albumInfo, { showAlbumAuthorAndBookAuthor: true });
  // Entries without a hex value are removed first, so that getColorByKey does not pick one of
  // them.
  const colors = withoutNulls(coverAlbum.coverBoxInfo?.colors).filter(({ hex }) => hex);
  const color = getColorByKey({ colors, key: darkMode ? '3/4' : '6/6' });

  // Shared by the exposure and both kinds of click, so their entries differ only in the action.
  // Track lists are logged with the track item type, and a missing searchIdx is sent as 0.
  const report = (action: CommAction) =>
    writeItemAtPosition(
      list.identity,
      action,
      id,
      trackListInfo ? ItemType.track : ItemType.album,
      'SearchResultItem',
      list.keyword,
      searchIdx ?? 0,
      item.hints,
      item.utm,
      'istop=1',
    );
  // The play button passes true and is logged as comm_action_play_click; the card passes false and
  // is logged as comm_action_click. For a track list the type given to the list is
  // AlbumType.Unknown, because albumInfo was cleared above.
  const handleGotoPlayer = (autoPlay: boolean) => {
    list.fetchClickReport(id, searchIdx, title, albumInfo?.type ?? AlbumType.Unknown);
    openPlayer(item, autoPlay);
    report(autoPlay ? CommAction.comm_action_play_click : CommAction.comm_action_click);
  };

  // An attached entry may wrap its track in trackInfo or carry the title itself; the wrapped title
  // wins. The index can serve as key because the lines hold no state of their own.
  const renderTrack = (track: SearchResultRecord & { title?: string }, index: number) => (
    <View key={index} style={styles.line}>
      <Image source={require('assets/icon_play.png')} style={styles.trackIcon} />
      <LKText numberOfLines={1} style={styles.faint}>
        {track.trackInfo?.title ?? track.title}
      </LKText>
    </View>
  );
  // The colour and the side margin depend on the cover, the mode and the list, so they are set
  // inline over styles.card.
  const background = {
    marginHorizontal: sideOf(list),
    backgroundColor: color ?? (darkMode ? '#262626' : GREY),
  };
  return (
    <Exposure list={list} logKey={id} onSeen={() => report(CommAction.comm_action_exposure)}>
      {/* If the whole card were accessible, a screen reader could not reach the play button. */}
      <Pressable
        testID="ViewID_PlaylistCard"
        accessible={false}
        style={[styles.card, background]}
        onPress={() => handleGotoPlayer(false)}
      >
        <View style={styles.upperPart}>
          <AlbumCover
            style={styles.cover}
            darkMode={darkMode}
            albumInfo={coverAlbum}
            coverData={{ coverType: 'middle', coverSize: CoverSize, hideShadow: true }}
          />
          <View style={styles.texts}>
            <LKText numberOfLines={1} style={styles.title}>
              {title}
            </LKText>
            {authors ? (
              <LKText numberOfLines={1} style={styles.authors}>
                {authors}
              </LKText>
            ) : null}
            <View style={styles.line}>
              <LKText numberOfLines={1} style={styles.faint}>
                {BusinessUtils.albumOtherInfoText({
                  albumInfo,
                  showFinishStatus: true,
                  listenCount: item.listenCount,
                })}
              </LKText>
              {resultTag ? <LKText style={styles.tag}>{resultTag}</LKText> : null}
            </View>
          </View>
        </View>
        <View style={styles.lowerPart}>
          <View style={styles.tracks}>{withoutNulls(attachTrackInfo).slice(0, 2).map(renderTrack)}</View>
          <PlayButton
            albumId={albumInfo?.albumId}
            color={color ?? GREY}
            onPress={() => handleGotoPlayer(true)}
          />
        </View>
      </Pressable>
    </Exposure>
  );
}

/**
 * Builds a white of the given opacity, so the card's colour shows through: white(0.7) gives
 * 'rgba(255, 255, 255, 0.7)'.
 */
const white = (alpha: number) => `rgba(255, 255, 255, ${alpha})`;

/**
 * These colours are fixed whites, since the text lies on the cover's colour and not on a theme
 * background. The lower part is 72 high and has room for two track lines of 16 with a gap of 12,
 * which is 44 together; check this sum before showing more tracks.
 */
const styles = EStyleSheet.create({
  card: { marginVertical: 6, paddingHorizontal: 16, borderRadius: 12 },
  upperPart: { paddingVertical: 16, flexDirection: 'row', alignItems: 'center' },
  cover: { width: CoverSize, height: CoverSize },
  texts: { flex: 1, marginLeft: CoverMarginRight, rowGap: 4 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: FontWeightBold, color: white(1) },
  authors: { fontSize: 12, lineHeight: 16, color: white(0.8) },
  line: { height: 16, flexDirection: 'row', alignItems: 'center' },
  faint: { flex: 1, fontSize: 12, lineHeight: 16, color: white(0.7) },
  tag: {
    marginLeft: 8,
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 9,
    lineHeight: 16,
    fontWeight: FontWeightBold,
    color: white(1),
    backgroundColor: white(0.16),
  },
  lowerPart: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    // Passed as a function, so hairline() is not called while this object is being built.
    borderTopWidth: () => hairline(),
    borderTopColor: white(0.2),
  },
  tracks: { flex: 1, marginRight: 12, rowGap: 12 },
  trackIcon: { width: 9, height: 9, marginRight: 6, opacity: 0.7 },
  button: {
    height: 32,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: white(1),
  },
  buttonIcon: { width: 10, height: 12, marginRight: 5 },
  buttonText: { fontSize: 12, fontWeight: 'bold' },
});
