/*
 * Builds the title, picture and link for sharing an offered album and hands them to the host. The
 * link's query contains the sender, the album and the gift's id.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { buildURL } from 'src/Common/URLUtil';
import { chooseShareTarget } from 'src/Core/utils/chooseShareTarget';
import settings from 'src/settings';
import type { AfterLimitWelfare, OfferedAlbum } from './api/lyricsWelfare';

const [PODCAST, AUDIOBOOK, NOVEL] = [1, 2, 3];

function shareTitle({ name = '', majorCategoryType = 0, isPodcast }: OfferedAlbum): string {
  // A positive category wins over the podcast flag: category 2 gives the audiobook title even if
  // the flag is set. Category 0 with a set flag gives 1, the podcast title. With neither, no case
  // matches and the plain name is used.
  switch (majorCategoryType > 0 ? majorCategoryType : isPodcast && PODCAST) {
    case PODCAST:
      return `${name} · 音频号`;
    case AUDIOBOOK:
      return `《${name}》有声书`;
    case NOVEL:
      return `《${name}》有声小说`;
    default:
      return name;
  }
}

/** Shares a web page that gives the album to a friend and to the viewer. Does not wait for the outcome. */
export async function shareFreeAlbum({ albumInfo, recvSource, giftId }: AfterLimitWelfare, senderVid: Id) {
  const album = albumInfo ?? {};
  const query = { senderVid, source: recvSource, albumId: album.albumId, origin: 'mivo', giftId };
  // The `await` in the argument is settled before the call, so nothing is shared until
  // `chooseShareTarget` resolves, or if it rejects.
  BridgeManager.shareMivoWebpage({
    title: shareTitle(album),
    selectedIndex: 0,
    scene: await chooseShareTarget(),
    thumbUrl: album.coverBoxInfo?.custom_cover || album.cover,
    webpageUrl: buildURL(`${settings.site}/album-share/index`, query),
  });
}
