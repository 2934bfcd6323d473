import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { PlayerCommand, PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import BusinessUtils from 'src/Core/BusinessUtils';
import { SchemeAction } from 'src/Core/Constant';
import { usePlayerBaseStatus } from 'src/Core/context/PlayerStatusContext';
import { DOUBLE_TAP_TIME, useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { AlbumUpdateRedDot } from 'src/Core/Player/AlbumUpdateRedDot';
import { OvPlayerAction } from 'src/Core/protos/reports';
import { sameId } from 'src/Core/utils/ids';
import usePlayerCommand from '../../../../hooks/usePlayerCommand';
import useAlbumDetailOssLog from '../../../../loggers/useAlbumDetailOssLog';
import { listenedSoFar } from '../../../../utils/albumDetailDataParser';
import type { HeaderControlProps } from '../../types';
import HeaderButton, { ButtonIcon } from './HeaderButton';

const ALBUM = PlayListType.PlayListType_Album;

export function PlayButton({ albumInfo, firstTrackId, localHistory, style }: HeaderControlProps) {
  const { albumId } = albumInfo;
  const player = usePlayerBaseStatus();
  const sendCommand = usePlayerCommand();
  const report = useAlbumDetailOssLog(albumId);

  // A radio can play a track of this album. The album is then the current one, but it is not being played
  // itself.
  const isThisAlbum = sameId(player.albumId, albumId) || sameId(player.playListId, albumId);
  const isAlbumList = !player.playListType || player.playListType === ALBUM;
  const isPlayingOrLoading =
    player.playStatus === PlayStatus.PlayStatus_Playing ||
    player.playStatus === PlayStatus.PlayStatus_Loading;
  const isPlaying = isThisAlbum && isAlbumList && isPlayingOrLoading;

  const pause = () => {
    report(OvPlayerAction.pause);
    sendCommand({ command: PlayerCommand.PlayerCommand_Pause });
  };

  const play = () => {
    BridgeManager.shake();
    const trackId = (isThisAlbum && player.trackId) || firstTrackId || albumInfo.firstTrackId || '';
    if (isThisAlbum ? isAlbumList && player.trackId : trackId) {
      report(OvPlayerAction.play);
      sendCommand({ command: PlayerCommand.PlayerCommand_Play, albumId, trackId, seekTime: -1 });
    }
    BridgeManager.navigateToURL(SchemeAction.trackPlayer, {
      playListType: ALBUM,
      playListId: albumId,
      albumId,
      trackId,
      ps: 1,
    });
  };

  return (
    <HeaderButton
      style={style}
      icon={
        isPlaying ? (
          <ButtonIcon imageKey="footer_pause_btn_icon" source={require('assets/icon_album_pause.png')} />
        ) : (
          <ButtonIcon imageKey="footer_play_btn_icon" source={require('assets/icon_album_play.png')} />
        )
      }
      text={isPlaying ? '暂停播放' : listenedSoFar(localHistory) === 'part' ? '继续收听' : '开始收听'}
      accessibilityLabel="播放"
      accessibilityHint="点击播放当前节目"
      testID="ViewID_PlayerDetailPlayButton"
      onPress={isPlaying ? pause : play}
    />
  );
}

export function CatalogButton({ albumInfo, style }: HeaderControlProps) {
  const { albumId } = albumInfo;
  const count = albumInfo.trackCount ?? 0;
  const sendCommand = usePlayerCommand();
  const report = useAlbumDetailOssLog(albumId);

  const open = () => {
    if (albumId) {
      report(OvPlayerAction.open_menu);
      BridgeManager.cleanTracksUpdateFlagInAlbum(albumId);
      sendCommand({
        command: PlayerCommand.PlayerCommand_Catalog,
        playListType: ALBUM,
        playListId: albumId,
        albumId,
      });
    }
  };

  return (
    <HeaderButton
      style={style}
      icon={
        <View style={styles.holder}>
          <ButtonIcon imageKey="footer_catalog_btn_icon" source={require('assets/icon_album_catalog.png')} />
          {/* The backdrop is dark in both themes. */}
          <AlbumUpdateRedDot darkMode size={5} albumInfo={albumInfo} style={styles.dot} />
        </View>
      }
      text={BusinessUtils.formatTextWithNumber(`${count} 集`)}
      accessibilityLabel={`目录，共${count}集`}
      accessibilityHint="点击弹出查看所有目录面板"
      testID="ViewID_PlayerDetailCatalogButton"
      onPress={open}
    />
  );
}

/** The button does not change on tap, but once the host has reported the new state. */
export function SubscribeButton({ albumInfo: { albumId }, albumInfoExtra, style }: HeaderControlProps) {
  const sendCommand = usePlayerCommand();
  const isSubscribed = Boolean(albumInfoExtra?.isSubscribed);
  const toggle = useOneAtATime(() => {
    if (albumId) {
      sendCommand({
        command: PlayerCommand.PlayerCommand_Subscribe,
        albumId,
        toSubscribe: Number(!isSubscribed),
      });
    }
  }, DOUBLE_TAP_TIME);
  return (
    <HeaderButton
      style={style}
      icon={
        isSubscribed ? (
          <ButtonIcon
            imageKey="footer_unsubscribe_btn_icon"
            source={require('assets/icon_album_subscribed.png')}
          />
        ) : (
          <ButtonIcon
            imageKey="footer_subscribe_btn_icon"
            source={require('assets/icon_album_subscribe.png')}
          />
        )
      }
      text={isSubscribed ? '已订阅' : '订阅'}
      accessibilityLabel="订阅"
      accessibilityState={{ selected: isSubscribed }}
      testID="ViewID_PlayerDetailSubscribeButton"
      onPress={toggle}
    />
  );
}

const styles = StyleSheet.create({
  holder: { width: 20, height: 20, marginRight: 4 },
  dot: { position: 'absolute', top: 0, right: -1 },
});
