import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayerCommand, type PlayListType } from 'src/Common/Interface/iPlayer';
import type { AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { DOUBLE_TAP_TIME, useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import usePlayerCommand from '../../../hooks/usePlayerCommand';
import commonStyles from '../commonStyles';
import { ModuleHitSlop } from '../constants';

interface PlayerSubscribeModuleProps {
  albumId?: string;
  trackId?: string;
  playListId?: string;
  playListType: PlayListType;
  albumInfoExtra?: AlbumInfoExtra | null;
}

export default function PlayerSubscribeModule(props: PlayerSubscribeModuleProps) {
  const { albumId, trackId, playListId, playListType, albumInfoExtra } = props;
  const darkMode = useTheme() === 'dark';
  const send = usePlayerCommand(albumId, trackId);
  const isSubscribed = Boolean(albumInfoExtra?.isSubscribed);
  const toggle = useOneAtATime(() => {
    if (albumId && trackId) {
      send({
        command: PlayerCommand.PlayerCommand_Subscribe,
        playListType,
        playListId,
        toSubscribe: isSubscribed ? 0 : 1,
      });
    }
  }, DOUBLE_TAP_TIME);
  return (
    <CustomTouchable
      style={commonStyles.control}
      hitSlop={ModuleHitSlop}
      accessible
      accessibilityRole="button"
      accessibilityLabel="订阅"
      accessibilityState={{ selected: isSubscribed }}
      testID="ViewID_PlayerToolBarSubscribe"
      onPress={toggle}
    >
      <LKImage
        imageKey={isSubscribed ? 'IconPlayerSubscribed' : 'IconPlayerSubscribe'}
        source={
          isSubscribed
            ? require('assets/icon_player_subscribed.png')
            : require('assets/icon_player_subscribe.png')
        }
        darkMode={darkMode}
        style={commonStyles.icon}
      />
    </CustomTouchable>
  );
}
