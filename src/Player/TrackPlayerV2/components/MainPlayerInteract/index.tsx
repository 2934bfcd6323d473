/*
 * Lays out the three buttons side by side and hands each the full set of props, from which it
 * takes what it needs. The buttons hold their own state and sheets, so the row keeps none.
 */
import { StyleSheet, View } from 'react-native';
import { TrackPlayerInteractModuleHeight } from '../../hooks/usePlayerModuleStyle';
import PlayerCommentButton from './components/PlayerCommentButton';
import PlayerLikeButton from './components/PlayerLikeButton';
import PlayerRatingButton from './components/PlayerRatingButton';
import type { MainPlayerInteractProps } from './props';

/** The row with the like, comment and rating buttons. */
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
