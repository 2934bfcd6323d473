import { StyleSheet, View } from 'react-native';
import type {
  AlbumInfo,
  AlbumInfoExtra,
  TrackInfo,
  TrackInfoExtra,
} from 'src/Common/NativeModelManager/records';
import { TrackPlayerInteractModuleHeight } from '../../hooks/usePlayerModuleStyle';
import PlayerCommentButton from './components/PlayerCommentButton';
import PlayerLikeButton from './components/PlayerLikeButton';
import PlayerRatingButton from './components/PlayerRatingButton';

export interface MainPlayerInteractProps {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
  trackInfo?: TrackInfo | null;
  trackInfoExtra?: TrackInfoExtra | null;
  playListId?: string;
  paddingHorizontal: number;
}

/** What listeners think of the track and its album, and where the viewer says it too. */
export default function MainPlayerInteract(props: MainPlayerInteractProps) {
  return (
    <View style={[styles.row, { paddingHorizontal: props.paddingHorizontal }]}>
      <PlayerLikeButton
        {...props}
        accessibilityProps={{
          accessible: true,
          accessibilityRole: 'button',
          accessibilityLabel: '点赞',
          testID: 'ViewID_PlayerLikeButton',
        }}
      />
      <PlayerCommentButton {...props} />
      <PlayerRatingButton {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', height: TrackPlayerInteractModuleHeight, flexDirection: 'row' },
});
