import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlayListType } from 'src/Common/Interface/iPlayer';
import type { AlbumInfo, AlbumInfoExtra, TrackInfo } from 'src/Common/NativeModelManager/records';
import PlayerAutoStopModule from './modules/PlayerAutoStopModule';
import PlayerBgMusicModule from './modules/PlayerBgMusicModule';
import PlayerSetSpeedModule from './modules/PlayerSetSpeedModule';
import PlayerSubscribeModule from './modules/PlayerSubscribeModule';

export interface MainPlayerModuleProps {
  style?: StyleProp<ViewStyle>;
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
  trackInfo?: TrackInfo | null;
  playListId?: string;
  playListType?: PlayListType;
}

/**
 * Row of player settings. Each control shows the value that the host reported last. A tap asks the host to
 * change it.
 */
export default function MainPlayerModule(props: MainPlayerModuleProps) {
  const { style, albumInfo, albumInfoExtra, trackInfo, playListId } = props;
  const { playListType = PlayListType.PlayListType_Unknown } = props;
  const track = { albumId: albumInfo?.albumId, trackId: trackInfo?.trackId };
  const playList = { playListId, playListType };
  return (
    <View style={[styles.row, style]}>
      <PlayerAutoStopModule {...track} />
      <PlayerSetSpeedModule {...track} {...playList} />
      <PlayerBgMusicModule />
      <PlayerSubscribeModule {...track} {...playList} albumInfoExtra={albumInfoExtra} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
