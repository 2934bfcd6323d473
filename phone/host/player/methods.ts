// Host methods of the player, and the player's own menus.

import type { Channel } from '../channel';
import type { Methods } from '../dispatcher';
import type { OfferShare } from '../shareSheet';
import type { HostSurface } from '../surface';
import type { Player, PlayItem } from './player';
import type { Tracks } from './tracks';

interface PlayRequest extends Partial<PlayItem> {
  seekTime?: number;
  /** The page that sends the request. */
  rnAppId?: number;
}

interface Command extends PlayRequest {
  command: string;
  wavefilter?: number;
  toSubscribe?: number;
}

interface Dependencies {
  player: Player;
  tracks: Tracks;
  surface: HostSurface;
  channel: Channel;
  hashDeviceId: string;
  offerShare: OfferShare;
  subscribe(albumId: string, on: boolean): Promise<void>;
  /** Returns true if the viewer is a guest, who has then been asked to log in. */
  promptGuestLogin(): boolean;
  /** The mini player is part of the tab bar, so any page above the tabs hides it. */
  areTabsOnTop(): boolean;
}

/** The player page shows speeds with one decimal. */
const SPEEDS = [0.5, 0.8, 1, 1.2, 1.5, 2, 3];
const SLEEP_MINUTES = [15, 30, 60, 90];
const TRACK_END = 'trackEnd';
const STAY = '';

export function playerMethods({
  player,
  tracks,
  surface,
  channel,
  hashDeviceId,
  offerShare,
  subscribe,
  promptGuestLogin,
  areTabsOnTop,
}: Dependencies): Methods {
  /** Completes a request that may name only a list: it continues at the track where the listener stopped. */
  function itemFor({ playListType, playListId, albumId = '', trackId = '' }: PlayRequest): PlayItem {
    const listId = String(playListId || albumId || (trackId && tracks.albumOf(trackId)));
    const item = {
      playListType: playListType && playListType !== 'unknown' ? playListType : 'album',
      playListId: listId,
      albumId: String(albumId),
      trackId: String(trackId),
    };
    const list = tracks.playList(item);
    const last = trackId ? undefined : tracks.lastHeard(list);
    const next = last && tracks.history(last.trackId)?.isFinish ? list[list.indexOf(last) + 1] : last;
    const track = trackId ? list.find((other) => other.trackId === item.trackId) : (next ?? list[0]);
    return { ...item, albumId: item.albumId || tracks.albumOf(item.trackId), ...track };
  }

  const isLoaded = (item: PlayItem) =>
    player.item?.trackId === item.trackId && player.item.playListId === item.playListId;

  async function offer(
    title: string,
    choices: { id: string; name: string; strong?: boolean }[],
  ): Promise<string> {
    return surface.ask({ title, choices, dismissId: STAY });
  }

  async function offerTracks(item: PlayItem): Promise<void> {
    const list = tracks.playList(item);
    const strong = player.item?.trackId;
    const choices = list.map((track) => ({
      id: track.trackId,
      name: tracks.title(track.trackId),
      strong: track.trackId === strong,
    }));
    const chosen = await offer('目录', choices);
    const track = list.find(({ trackId }) => trackId === chosen);
    if (track) {
      await player.play({ ...item, ...track }, -1, true);
    }
  }

  async function offerSpeeds(playListId: string): Promise<void> {
    const now = player.speedOf(playListId);
    const choices = SPEEDS.map((speed) => ({ id: String(speed), name: `${speed}x`, strong: speed === now }));
    const chosen = await offer('倍速播放', choices);
    if (chosen !== STAY) {
      player.setSpeed(playListId, Number(chosen));
    }
  }

  async function offerSleep(): Promise<void> {
    const timings = [
      { id: '0', name: '关闭' },
      { id: TRACK_END, name: '播完本集' },
      ...SLEEP_MINUTES.map((minutes) => ({ id: String(minutes * 60), name: `${minutes}分钟` })),
    ];
    const running = String(player.chosenTiming);
    const choices = timings.map((timing) => ({ ...timing, strong: timing.id === running }));
    const chosen = await offer('定时关闭', choices);
    if (chosen !== STAY) {
      player.setTiming(chosen === TRACK_END ? chosen : Number(chosen));
    }
  }

  /** Without a track in the request, the album is shared, not the track at which it would continue. */
  async function share(request: PlayRequest): Promise<void> {
    const { albumId, trackId } = itemFor(request);
    const shared = request.trackId ? { albumId, trackId } : { albumId };
    if (await offerShare(shared)) {
      channel.emit({ subevent: 'SharePanelClick' });
    }
  }

  /** A request without a list, album or track means the loaded track. */
  async function start(request: PlayRequest): Promise<void> {
    const item = itemFor(request);
    if (!item.trackId && !item.playListId) {
      player.resume();
    } else if (tracks.exists(item.trackId)) {
      await player.play(item, request.seekTime);
    } else {
      surface.showTip({ type: 'error', message: '音频已删除' });
    }
  }

  /** The last step: the page that asked for it, and the item that it led to. */
  let lastStep: { rnAppId?: number; item?: PlayItem } = {};

  /**
   * Steps from the track that the page shows. A second quick tap still names the track of the first, so a page
   * that has just moved the player goes on from the player's track.
   */
  function step(by: 1 | -1, request: PlayRequest): void {
    const requested = itemFor(request);
    const isFollowing = player.item === lastStep.item && request.rnAppId === lastStep.rnAppId;
    const isOfThisList = player.item?.playListId === requested.playListId;
    const from = isOfThisList && (isFollowing || !request.trackId) ? player.item : requested;
    if (player.step(by, from)) {
      lastStep = { rnAppId: request.rnAppId, item: player.item };
    } else {
      surface.showTip({ type: 'info', message: by > 0 ? '已经是最后一集了' : '已经是第一集了' });
    }
  }

  const commands: Record<string, (command: Command) => unknown> = {
    play: start,
    resume(command) {
      const isPaused = player.status().status === 'pause';
      return isPaused && isLoaded(itemFor(command)) ? player.resume() : start(command);
    },
    pause: () => player.pause(),
    stop: () => player.pause(),
    seek: (command) => (isLoaded(itemFor(command)) ? player.seek(command.seekTime ?? 0) : start(command)),
    prev: (command) => step(-1, command),
    next: (command) => step(1, command),
    checkStatus: () => player.sendStatus(),
    changeWavefilter: ({ wavefilter }) => player.filterMusic(wavefilter === 1),
    async subscribe({ albumId, playListId, toSubscribe }) {
      if (promptGuestLogin()) {
        return;
      }
      try {
        await subscribe(String(albumId || playListId), toSubscribe === 1);
      } catch {
        surface.showTip({
          type: 'error',
          message: `${toSubscribe === 1 ? '订阅' : '取消订阅'}失败，请稍后再试`,
        });
      }
    },
    // Not awaited: the screen's command is done, while the menu waits for the listener.
    catalog: (command) => void offerTracks(itemFor(command)),
    setSpeed: ({ playListId }) => void offerSpeeds(String(playListId ?? player.item?.playListId ?? '')),
    setTiming: () => void offerSleep(),
    share(command) {
      share(command).catch((error: Error) => console.warn(`[phone] share: ${error.message}`));
    },
  };

  return {
    PlayerCommandToNative(command: Command) {
      const run = commands[command.command];
      if (!run) {
        throw new Error(`not simulated: player command "${command.command}"`);
      }
      return run(command);
    },
    getPlayerStatus: () => ({ data: player.status() }),
    triggerAutoPlay: start,
    getAutoPlayInfo(request: PlayRequest) {
      const { trackId, playListId } = itemFor(request);
      if (!trackId && !playListId) {
        return {};
      }
      tracks.info(trackId);
      return { trackId, progress: tracks.history(trackId)?.progress ?? 0, hashDeviceId };
    },
    getPlayListSpeed: ({ playListId }: { playListId: string }) => ({ speed: player.speedOf(playListId) }),
    getAlbumListenHistory({ albumId }: { albumId: string }) {
      const last = tracks.lastHeard(tracks.playList(itemFor({ albumId })));
      return last && { trackId: last.trackId, ...tracks.history(last.trackId) };
    },
    getTracksListenHistory({ trackIds }: { trackIds: string[] }) {
      const known = trackIds.map((trackId) => [trackId, tracks.history(trackId)] as const);
      return Object.fromEntries(known.filter(([, listened]) => listened));
    },
    getBottomGlobalPlayerStatus: () => ({ show: player.item !== undefined && areTabsOnTop() }),
  };
}
