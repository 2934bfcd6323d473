/*
 * Shows the viewer's podcasts in one of three forms, chosen by podcastMode: an offer to open one,
 * an entry to a list of several, or a single podcast with a recording button. useRoomIds keeps a
 * map from album id to live room. Only the single form reads it, to decide whether its button
 * enters the running room or starts a new recording.
 */
import { useCallback, useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { BundleName, ModuleName, RecorderLink, RecorderOpenLink, SchemeAction } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { RoomInfo } from 'src/Core/hooks/useRoomInfo';
import { useLatestRequest } from 'src/Core/utils/async';
import { podcastMode } from '../domain/cards';
import type { MineInfo } from '../domain/records';
import MineCard from './MineCard';

interface Props {
  mineInfoData: MineInfo;
  featurePodcastProfileAuthorVid: string;
}

/** Ids of the albums' live rooms. Loaded on mount and whenever the tab is shown. */
function useRoomIds(albumIds: readonly string[], rnAppId: Id) {
  // A missing entry and an undefined one both mean that the album has no known room.
  const [roomIds, setRoomIds] = useState<Record<string, string | undefined>>({});
  // Read through a ref so that loadRooms keeps its identity. New albums therefore do not start a
  // load by themselves; they are included the next time the tab is shown.
  const latestIds = useLatestRef(albumIds);
  const requests = useLatestRequest();

  const loadRooms = useCallback(() => {
    // One token covers the whole round. Answers for different albums do not displace each other,
    // but a new round makes all pending answers of the previous one void.
    const isLatest = requests.begin();
    for (const albumId of latestIds.current) {
      // The requests run side by side, so an answer changes only its own entry in the newest map.
      // If the room is unchanged, the same map is returned and React has nothing to update. A
      // failed request keeps the entry it had.
      BridgeManager.getCGI<RoomInfo | null>('/room/album', { albumId }).then(
        (room) =>
          isLatest() &&
          setRoomIds((previous) =>
            previous[albumId] === room?.roomid ? previous : { ...previous, [albumId]: room?.roomid },
          ),
        (error) => console.log('[Mine] /room/album failed', error),
      );
    }
  }, [requests]);

  useEffect(loadRooms, [loadRooms]);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => isExposed && loadRooms());
  useHostEvent('NativeModelUpdate', ({ type, action }) => {
    if (type === 'room' && action === 'exit') {
      // A pending answer can still contain the room that has just closed.
      requests.cancel();
      // Clears the rooms of all albums, not only of the one that closed. The next time the tab is
      // shown they are loaded again.
      setRoomIds({});
    }
  });
  return roomIds;
}

/** Card of the viewer's own podcasts, or the offer to open one. */
export default function MinePodcastItem({ mineInfoData, featurePodcastProfileAuthorVid }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { vid, rnAppId } = useNativeProps();
  const { albumListInfo = [], podcast } = mineInfoData;
  // An entry without an id adds an empty array, which flatMap removes. Three entries of which one
  // has no id give two ids, so positions here need not match those in albumListInfo.
  const albumIds = albumListInfo.flatMap(({ albumInfo }) => albumInfo?.albumId || []);
  const roomIds = useRoomIds(albumIds, rnAppId);
  const mode = podcastMode(mineInfoData);
  // The badge appears from 1 upwards: 999 is shown as it is, 1000 as 999+.
  const newCount = mineInfoData.albumListNewSum ?? 0;

  const cardProps = {
    name: 'Podcast',
    icon: require('assets/icon_me_audio.png'),
    afterTitle: (
      <>
        {newCount >= 1 && (
          <View style={styles.badge}>
            <LKText style={styles.badgeText}>{newCount > 999 ? '999+' : newCount}</LKText>
          </View>
        )}
        {mode !== 'open' && <Image source={require('assets/icon_arrow.png')} style={styles.arrow} />}
      </>
    ),
  };

  if (mode === 'open') {
    // Any non-empty switch value leads to the viewer's podcast page in place of the link from the
    // server.
    const link = featurePodcastProfileAuthorVid ? SchemeAction.myPodcast : (podcast?.scheme ?? '');
    return (
      <MineCard
        {...cardProps}
        title="开通音频号"
        line={podcast?.desc || '让世界听见你的声音'}
        button={podcast?.podcastRegStatus ? '正在审核' : '立即开通'}
        onPress={() => BridgeManager.navigateToURL(link)}
      />
    );
  }

  const names = albumListInfo.flatMap(({ albumInfo }) => albumInfo?.name || []).join(' · ');
  // The number in the title counts all entries, while the line lists only those that have a name.
  if (mode === 'multi') {
    const openList = () =>
      BridgeManager.navigateToURL(SchemeAction.commonPage, {
        bundleName: BundleName.userProfile,
        moduleName: ModuleName.myPodcastDetailList,
        userVid: vid,
        title: '我的音频号',
      });
    return (
      <MineCard {...cardProps} title={`我的音频号·${albumListInfo.length}`} line={names} onPress={openList} />
    );
  }

  // This form works with the first album that has an id. If there is none, neither the card nor
  // its button does anything when tapped.
  const albumId = albumIds.at(0);
  const roomId = albumId && roomIds[albumId];
  // With a known room the recorder joins it; otherwise it opens for the album. The text on the
  // button below follows the same condition.
  const record = () =>
    roomId
      ? BridgeManager.navigateToURL(RecorderLink, { ps: 1, roomId })
      : albumId && BridgeManager.navigateToURL(RecorderOpenLink, { albumId });
  return (
    <MineCard
      {...cardProps}
      title="我的音频号"
      line={names}
      button={roomId ? '节目录制中' : '开麦录节目'}
      onPress={() => albumId && BridgeManager.navigateToURL(SchemeAction.player, { albumId, ps: 1 })}
      onPressButton={record}
    />
  );
}

/**
 * Height and minimum width are both 14 with a radius of 7, so one digit sits in a circle and
 * longer counts stretch it into a pill.
 */
const sheet = EStyleSheet.create({
  badge: {
    height: 14,
    minWidth: 14,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 5,
    paddingHorizontal: 4,
    borderRadius: 7,
    backgroundColor: BaseColorsFunc(Colour.accent),
  },
  badgeText: {
    fontFamily: 'DIN-Bold',
    fontSize: 10,
    lineHeight: 14,
    color: themeColors('white', Colour.textOnColour),
  },
  arrow: { width: 5, height: 9, marginLeft: 5, tintColor: BaseColorsFunc(Colour.description) },
});
