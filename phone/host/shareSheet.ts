// The host's share sheet for albums and tracks, and the share pictures that screens draw for it.

import type { Id } from 'src/Common/hostRecords';
import { buildURL } from 'src/Common/URLUtil';
import settings from 'src/settings';
import type { Server } from '../server';
import type { MessageBody } from '../server/data/chats';
import type { Entity } from './entityStore';
import type { ScreenEvents } from './pageMethods';
import type { PageStack } from './pageStack';
import type { HostSurface } from './surface';

interface Dependencies {
  pages: PageStack;
  surface: HostSurface;
  server: Server;
  viewer(): number;
  profile(): Entity;
  /** Returns true if the viewer is a guest, who has then been asked to log in. */
  promptGuestLogin(): boolean;
  /** Sends a private message; resolves to true if the server has received it. */
  sendMessage(partner: number, body: MessageBody): Promise<boolean>;
}

interface Shared {
  albumId: Id;
  trackId?: Id;
  /** 1 if the album is the viewer's own podcast. */
  isPodcast?: number;
}

/** Opens the share sheet; resolves to true if the user chose a way to share. */
export type OfferShare = (shared: Shared) => Promise<boolean>;

interface PictureRequest {
  moduleName: string;
  shareInitialProperties?: object;
  styleManager?: { width: number; height: number };
}

const STAY = '';
const CHOICES = [
  { id: 'friend', name: '发给朋友' },
  { id: 'picture', name: '生成图片' },
  { id: 'link', name: '查看链接' },
];

const messageOf = ({ albumId, trackId }: Shared): MessageBody =>
  trackId
    ? { type: 4, albumId: String(albumId), trackId: String(trackId) }
    : { type: 3, albumId: String(albumId) };

export function shareSheet({
  pages,
  surface,
  server,
  viewer,
  profile,
  promptGuestLogin,
  sendMessage,
}: Dependencies) {
  /** The last opened friend picker, and what it will send. */
  let picking: { rnAppId: number; shared?: Shared } | undefined;

  function pictureProps({ albumId, trackId, isPodcast }: Shared): object {
    const record = (type: 'albumInfo' | 'albumInfoExtra' | 'trackInfo', id: Id) =>
      server.world.entity(type, id, viewer()) as Entity;
    const albumInfo = record('albumInfo', albumId);
    return {
      contentType: trackId ? 'track' : isPodcast ? 'mypodcast' : 'album',
      albumInfo,
      albumExtra: record('albumInfoExtra', albumId),
      // The world's tracks have no introduction, so the album's is used.
      trackInfo: trackId ? { ...record('trackInfo', trackId), extra: { intro: albumInfo.intro } } : undefined,
      userInfo: profile(),
      showAvatar: true,
    };
  }

  const offerShare: OfferShare = async (shared) => {
    const chosen = await surface.ask({ title: '分享', choices: CHOICES, dismissId: STAY });
    if (chosen === STAY) {
      return false;
    }
    if (chosen === 'link') {
      const { albumId, trackId } = shared;
      const message = buildURL(`${settings.site}/album-share/index`, { albumId, trackId });
      surface.showTip({ type: 'info', message });
    } else if (promptGuestLogin()) {
      return false;
    } else if (chosen === 'friend') {
      picking = { rnAppId: await pages.open('RNShareSelectFriendList'), shared };
    } else {
      await pages.open('RNShareAlbumAsImage', pictureProps(shared));
    }
    return true;
  };

  const showReady = async () => surface.showTip({ type: 'success', message: '图片已生成' });

  const shareEvents: ScreenEvents = {
    ShowSharePanel: async (shared: Shared) => void (await offerShare(shared)),

    async RNShareToUser({ vid }: { vid: number }, { rnAppId }) {
      pages.leave(rnAppId);
      const name = server.world.nameOf(vid);
      // A picker that was opened on its own has nothing to send.
      if (picking?.rnAppId !== rnAppId) {
        return surface.showTip({ type: 'info', message: `已选择：${name}` });
      }
      const { shared } = picking;
      // A double tap sends the event twice. Only the first one sends a message.
      if (!shared) {
        return;
      }
      picking.shared = undefined;
      if (await sendMessage(Number(vid), messageOf(shared))) {
        surface.showTip({ type: 'success', message: `已发给${name}` });
      } else {
        surface.showTip({ type: 'error', message: '发送失败，请稍后再试' });
      }
    },

    async SharePageAsImage({ moduleName, shareInitialProperties, styleManager }: PictureRequest) {
      const size = styleManager && { width: styleManager.width, height: styleManager.height };
      await pages.open(moduleName, { ...shareInitialProperties, ...size }, 'picture');
    },

    async SharePageAsImageReady({ weeklyListenSeconds }, { rnAppId, imageHeight }) {
      if (weeklyListenSeconds === undefined) {
        pages.leave(rnAppId);
        return surface.showTip({ type: 'error', message: '图片生成失败，请重试' });
      }
      if (typeof imageHeight === 'number') {
        pages.resizePicture(rnAppId, imageHeight);
      }
      return showReady();
    },

    ShareAlbumAsImageReady: showReady,
  };

  return { offerShare, shareEvents };
}
