// The mini player above the tab bar. A tap opens the player's page.

import { buildURL } from 'src/Common/URLUtil';
import type { Host } from '../host';
import { button, icon, make } from './dom';

/** Height in points, including the distance to the tab bar. */
export const MINI_PLAYER_HEIGHT = 68;

/**
 * follow() drives everything here: it reads the player's status, shows or hides the element, and
 * calls name() only when the track changes. rename() calls name() again for the same track.
 */
export class MiniPlayer {
  readonly element = make('section', 'mini');
  private readonly cover = make('img', 'playing-cover');
  private readonly title = make('b', 'line-of-text');
  private readonly album = make('span', 'line-of-text');
  private readonly toggle: HTMLButtonElement;
  private readonly line = make('i', 'elapsed');
  /**
   * The track whose names were requested last. name() compares it after waiting for the picture,
   * to notice that another track has taken over.
   */
  private trackId = '';

  constructor(private readonly host: Host) {
    this.cover.alt = '';
    const open = () => {
      this.host.dispatcher.notify('navigateToURL', {
        url: buildURL('orvia://trackPlayer', this.host.player.item),
      });
    };
    this.toggle = button('toggle', [], () => this.playOrPause());
    this.element.append(
      button('now-playing', [this.cover, make('span', 'words', this.title, this.album)], open, '打开播放器'),
      this.toggle,
      this.line,
    );
    this.element.hidden = true;
  }

  /** Updates the mini player. Called after each event of the player. */
  follow(): void {
    const { albumId, trackId, status, elapse, duration } = this.host.player.status();
    this.element.hidden = !trackId;
    if (!albumId || !trackId) {
      return;
    }
    // Events also arrive while one track keeps playing, so names and cover are loaded only when
    // the track differs.
    if (trackId !== this.trackId) {
      this.trackId = trackId;
      void this.name(albumId, trackId);
    }
    const plays = status === 'playing' || status === 'loading';
    const label = plays ? '暂停' : '播放';
    // The label doubles as the record of the state shown. The icon is rebuilt only when it flips.
    if (this.toggle.ariaLabel !== label) {
      this.toggle.ariaLabel = label;
      this.toggle.replaceChildren(icon(plays ? 'pause' : 'play'));
    }
    // At 30 of 120 the line is scaled to 0.25. A duration of 0 gives 0 instead of a division by
    // zero.
    this.line.style.transform = `scaleX(${duration > 0 ? elapse / duration : 0})`;
  }

  /** Updates the title and cover after an album has changed. */
  rename(): void {
    const { albumId, trackId } = this.host.player.status();
    if (albumId && trackId === this.trackId) {
      void this.name(albumId, trackId);
    }
  }

  private async name(albumId: string, trackId: string): Promise<void> {
    const { title, album, cover } = this.host.tracks.names({ albumId, trackId });
    this.title.textContent = title;
    this.album.textContent = album;
    const clear = () => this.cover.removeAttribute('src');
    if (!cover) {
      return clear();
    }
    // A rejected request becomes an empty string and an absent host function gives undefined. Both
    // end in clearing the cover below.
    const address = await globalThis.orviaHost?.picture?.(cover, clear).catch(() => '');
    // If another track began during the wait, its own name() call is in charge of the cover, so
    // this late result is dropped.
    if (trackId !== this.trackId) {
      return;
    }
    if (address) {
      this.cover.src = address;
    } else {
      clear();
    }
  }

  private playOrPause(): void {
    const { player } = this.host;
    const { status } = player.status();
    if (status === 'playing' || status === 'loading') {
      player.pause();
    } else if (status === 'pause') {
      // Only a paused track is resumed. In any other idle status the current item, if there is
      // one, is started with play().
      player.resume();
    } else if (player.item) {
      void player.play(player.item);
    }
  }
}
