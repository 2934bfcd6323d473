/*
 * Shows a shared album as a message card with its name and, if the author's name is known, an
 * author line. MessageCard also gets the text for a deleted album and the callback that opens the
 * player.
 */
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { albumAuthorString } from 'src/Core/BusinessUtils/albumLines';
import { jumpToPlayer } from 'src/Core/Constant/Scheme';
import type { SideProps } from './shared/MessageBubble';
import MessageCard from './shared/MessageCard';

export default function ChatMessageAlbum({ albumInfo, ...side }: SideProps & { albumInfo: AlbumInfo }) {
  return (
    <MessageCard
      {...side}
      albumInfo={albumInfo}
      title={albumInfo.name}
      subtitle={albumInfo.authorName ? albumAuthorString(albumInfo) : undefined}
      deletedText="该专辑已删除"
      play={() => jumpToPlayer({ albumInfo })}
    />
  );
}
