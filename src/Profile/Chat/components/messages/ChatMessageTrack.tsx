/*
 * Shows a shared track as a message card, with the track's title above the name of its album. The
 * player is opened with the album and the track's id, so that it can go to this track.
 */
import type { AlbumInfo, TrackInfo } from 'src/Common/NativeModelManager/records';
import { jumpToPlayer } from 'src/Core/Constant/Scheme';
import type { SideProps } from './shared/MessageBubble';
import MessageCard from './shared/MessageCard';

interface Props extends SideProps {
  albumInfo: AlbumInfo;
  trackInfo: TrackInfo;
}

export default function ChatMessageTrack({ albumInfo, trackInfo, ...side }: Props) {
  return (
    <MessageCard
      {...side}
      albumInfo={albumInfo}
      title={trackInfo.title}
      subtitle={albumInfo.name}
      deletedText="该音频已删除"
      play={() => jumpToPlayer({ albumInfo }, { trackId: trackInfo.trackId })}
    />
  );
}
