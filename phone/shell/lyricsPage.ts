// The host's lyrics page: a title, some lines, a comment button, and two of the app's screens inside it.

import type { Host } from '../host';
import { COMMENT_PANEL, OFFER_PANEL } from '../host/lyrics';
import type { HostPage } from '../host/surface';
import { loadBundleOf } from './bundles';
import { button, make } from './dom';

const LINES = [
  '夜已经很深了，街上只剩下路灯还醒着。',
  '他把领子竖起来，听见远处有人在收摊，铁门哗啦啦地落下。',
  '“你也是来等的吗？”身后有人问。',
  '他没有回头，只说，是啊，等了很久了。',
  '风从巷口过来，把一张旧报纸吹到他脚边，日期是明天的。',
  '后来他常常想起这个晚上，想起那时候如果多问一句就好了。',
];

/**
 * Mounts a screen in an element of the page. `rnAppId` is set once the screen receives events. A login mounts
 * it anew, and `reopen` is called if its sheet was open.
 */
function embed(host: Host, place: HTMLElement, moduleName: string, props: object, reopen?: () => void) {
  let unmount: (() => void) | undefined;
  let isGone = false;
  const mount = async () => {
    await loadBundleOf(moduleName);
    if (!isGone) {
      const wasOpen = place.parentElement?.querySelector('[data-modal]');
      unmount?.();
      unmount = globalThis.orviaKit?.mount(moduleName, page.props, place);
      if (wasOpen) {
        reopen?.();
      }
    }
  };
  const page = host.pages.embed(moduleName, props, {
    mount,
    unmount() {
      isGone = true;
      unmount?.();
    },
  });
  const mounted = mount().then(() => host.pages.sendSize(page));
  mounted.catch((error: Error) => console.warn(`[phone] ${error.message}`));
  return { rnAppId: page.rnAppId, mounted, release: () => host.pages.release(page.rnAppId) };
}

/** Renders the lyrics page. Returns the function that cleans up. */
export function drawLyrics(host: Host, { params }: HostPage, layer: HTMLElement): () => void {
  const track = { albumId: params.albumId, trackId: params.trackId };
  const counts = () => host.lyrics.records(track)?.trackInfoExtra;
  const [offerPlace, commentPlace] = [make('div'), make('div', 'screen lyrics-comments')];
  const comments = embed(host, commentPlace, COMMENT_PANEL, {}, () => showComments());
  const showComments = () => host.lyrics.showComments(comments.rnAppId, track);
  const commentButton = button(
    'choice lyrics-button',
    [],
    () => void comments.mounted.then(showComments, () => {}),
  );
  const text = make(
    'div',
    'lyrics-text',
    make('h2', '', host.tracks.title(track.trackId)),
    ...LINES.map((line) => make('p', '', line)),
  );
  layer.prepend(make('article', 'lyrics', text, offerPlace, commentButton), commentPlace);

  let shownCounts = '';
  let shownOffers = '';
  let offers: ReturnType<typeof embed> | undefined;

  function follow(): void {
    const now = counts();
    commentButton.textContent = `评论 ${now?.reviewCount || ''}`.trim();
    if (JSON.stringify(now) !== shownCounts && layer.querySelector('[data-modal]')) {
      showComments();
    }
    shownCounts = JSON.stringify(now);

    const isPayTypeMember = host.lyrics.limitOf(track);
    // Albums that the viewer has received are not offered again.
    const dueOffers = JSON.stringify([isPayTypeMember, host.access.received()]);
    if (dueOffers === shownOffers) {
      return;
    }
    shownOffers = dueOffers;
    offers?.release();
    offerPlace.replaceChildren();
    if (isPayTypeMember === undefined) {
      return;
    }
    const place = offerPlace.appendChild(make('div', 'screen lyrics-offers'));
    offers = embed(host, place, OFFER_PANEL, { ...track, isPayTypeMember });
  }

  follow();
  const stopListening = host.channel.listen((_, event) => {
    const { subevent, type } = event as { subevent: string; type?: string };
    if (subevent === 'PlayerStatusToRN' || type === 'trackInfoExtra') {
      follow();
    }
  });
  return () => {
    stopListening();
    comments.release();
    offers?.release();
  };
}
