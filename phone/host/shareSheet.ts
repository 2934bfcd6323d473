// The phone's share sheet for an album or a track, and the share pictures that screens draw for it.

import type { Id } from 'src/Common/hostRecords';
import { buildURL } from 'src/Common/URLUtil';
import settings from 'src/settings';
import type { Server } from '../server';
import type { Entity } from './entityStore';
import type { ScreenEvents } from './pageMethods';
import type { PageStack } from './pageStack';
import type { HostSurface } from './surface';

interface Parts {
  pages: PageStack;
  surface: HostSurface;
  server: Server;
  viewer(): number;
  profile(): Entity;
  /** True when the viewer is a guest, who is then asked to log in. */
  askGuestToLogIn(): boolean;
}

interface Shared {
  albumId: Id;
  trackId?: Id;
  /** The viewer's own podcast. */
  isPodcast?: number;
}

/** Answers whether the person chose a way to share. */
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

export function shareSheet({ pages, surface, server, viewer, profile, askGuestToLogIn }: Parts) {
  function pictureProps({ albumId, trackId, isPodcast }: Shared): object {
    const record = (type: 'albumInfo' | 'albumInfoExtra' | 'trackInfo', id: Id) =>
      server.world.entity(type, id, viewer()) as Entity;
    const albumInfo = record('albumInfo', albumId);
    return {
      contentType: trackId ? 'track' : isPodcast ? 'mypodcast' : 'album',
      albumInfo,
      albumExtra: record('albumInfoExtra', albumId),
      // The world's tracks have no introductions of their own.
      trackInfo: trackId ? { ...record('trackInfo', trackId), extra: { intro: albumInfo.intro } } : undefined,
      userInfo: profile(),
      showAvatar: true,
    };
  }

  const offerShare: OfferShare = async (shared) => {
    const chosen = await surface.ask({ title: '分享', choices: CHOICES, dismissId: STAY });
    if (chosen === STAY) return false;
    if (chosen === 'link') {
      const { albumId, trackId } = shared;
      const message = buildURL(`${settings.site}/album-share/index`, { albumId, trackId });
      surface.showTip({ type: 'info', message });
    } else if (askGuestToLogIn()) return false;
    else if (chosen === 'friend') await pages.open('RNShareSelectFriendList');
    else await pages.open('RNShareAlbumAsImage', pictureProps(shared));
    return true;
  };

  const sayReady = async () => surface.showTip({ type: 'success', message: '图片已生成' });

  const shareEvents: ScreenEvents = {
    ShowSharePanel: async (shared: Shared) => void (await offerShare(shared)),

    async RNShareToUser({ vid }: { vid: number }, { rnAppId }) {
      pages.leave(rnAppId);
      surface.showTip({ type: 'success', message: `已发给${server.world.nameOf(vid)}` });
    },

    async SharePageAsImage({ moduleName, shareInitialProperties, styleManager }: PictureRequest) {
      const size = styleManager && { width: styleManager.width, height: styleManager.height };
      await pages.open(moduleName, { ...shareInitialProperties, ...size }, 'picture');
    },

    SharePageAsImageReady(_data, { rnAppId, imageHeight }) {
      if (typeof imageHeight === 'number') pages.resizePicture(rnAppId, imageHeight);
      return sayReady();
    },

    ShareAlbumAsImageReady: sayReady,
  };

  return { offerShare, shareEvents };
}
