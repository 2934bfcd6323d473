// Host methods of an album's pages: uploads, the introduction, and which page opens for a topic album.

import type { Server } from '../server';
import type { Channel } from './channel';
import type { Entity, EntityStore } from './entityStore';
import type { Destination } from './navigator';
import type { Player } from './player/player';
import type { ServerConnection } from './serverConnection';
import type { HostSurface } from './surface';
import type { PromptForText } from './textPrompt';

const TOPIC_ALBUM = 1;

interface Dependencies {
  entities: EntityStore;
  server: Server;
  connection: ServerConnection;
  channel: Channel;
  surface: HostSurface;
  player: Player;
  promptForText: PromptForText;
  viewer(): number;
  /** Returns true if the viewer is a guest, who has then been asked to log in. */
  promptGuestLogin(): boolean;
}

export function albumPages({
  entities,
  server,
  connection,
  channel,
  surface,
  player,
  promptForText,
  viewer,
  promptGuestLogin,
}: Dependencies) {
  // Reads the world directly, as the viewer of that moment sees the album, so a later change of
  // account needs no new setup.
  const fromWorld = (type: 'albumInfo' | 'albumInfoExtra', albumId: string) =>
    server.world.entity(type, albumId, viewer()) as Entity;

  function isTopicAlbum(albumId: string): boolean {
    try {
      // The stored record comes first; the world is asked only when the store has none, and its
      // error for an unknown album ends in the catch below.
      return (
        (entities.get('albumInfo', albumId) ?? fromWorld('albumInfo', albumId)).resourceType === TOPIC_ALBUM
      );
    } catch {
      // The album does not exist. Its page tells the listener so.
      return false;
    }
  }

  /** Links to a topic album open the album page on its topic tab. */
  function redirect(destination: Destination): Destination {
    const { screen, props } = destination;
    if (screen !== 'RNPlayerAlbumDetail' || !isTopicAlbum(String(props.albumId))) {
      return destination;
    }
    const { albumId, trackId, status } = player.status();
    // False when the player holds another album, and spreading false adds no fields. For the same
    // album, "playing" becomes "play" and other statuses pass unchanged.
    const playing = albumId === props.albumId && {
      playingTrackId: trackId,
      playStatus: status === 'playing' ? 'play' : status,
    };
    return { screen: 'RNPlayerTopicList', props: { albumId: props.albumId, ...playing } };
  }

  // Resolves to false on failure instead of throwing, so the text prompt that calls it learns the
  // result. The connection is awaited first: if that fails, the world has not been changed.
  async function upload(albumId: string, title: string): Promise<boolean> {
    try {
      await connection.connect();
      server.world.upload(viewer(), albumId, title);
    } catch (error) {
      console.warn('[phone] The track could not be uploaded.', error);
      surface.showTip({ type: 'error', message: '上传失败，请稍后再试' });
      return false;
    }
    // The upload changed only the world, so both stored records are read again. This comes before
    // the event, so that screens which refresh on it find the new data.
    for (const type of ['albumInfo', 'albumInfoExtra'] as const) {
      entities.put(type, [fromWorld(type, albumId)]);
    }
    channel.send({ subevent: 'PageRefresh', type: 'audioUpload', albumId });
    surface.showTip({ type: 'success', message: '上传成功' });
    return true;
  }

  const screenEvents = {
    async UploadLocalAudioTrack({ albumId }: { albumId: string }) {
      if (promptGuestLogin()) {
        return;
      }
      await promptForText({
        subject: `upload/${albumId}`,
        hint: '给这段音频起个标题',
        send: (title) => upload(albumId, title.trim()),
      });
    },

    async ShowAlbumIntro({ albumId }: { albumId: string }) {
      const { name, intro } = fromWorld('albumInfo', albumId);
      const choices = [{ id: 'close', name: '知道了' }];
      // The only choice is also the dismiss id, so both ways of closing give the same answer,
      // which is ignored.
      await surface.ask({ title: String(name), text: String(intro), choices, dismissId: 'close' });
    },

    async StoreListContentSizeChanged({ index, scrollViewTag }: { index: number; scrollViewTag: number }) {
      // A surface without registerColumn ignores the event.
      surface.registerColumn?.(index, scrollViewTag);
    },
  };

  return { redirect, screenEvents };
}
