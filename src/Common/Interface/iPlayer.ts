// The commands and states that screens and the host's player send each other. Do not change the values.

import type { Id } from 'src/Common/hostRecords';

export enum PlayStatus {
  PlayStatus_Stop = 'stop',
  PlayStatus_Loading = 'loading',
  PlayStatus_Playing = 'playing',
  PlayStatus_Pause = 'pause',
}

export enum PlayListType {
  PlayListType_Unknown = 'unknown',
  /** The play list is an album, and `playListId` is the album's id. */
  PlayListType_Album = 'album',
  /** The play list is a list of tracks, and `playListId` is the id of that list. */
  PlayListType_TrackList = 'trackList',
}

/** The type of the "more" panel that the host opens. */
export enum MorePanelStyle {
  MorePanelStyle_AlbumAsGuest = 'albumAsGuest',
  MorePanelStyle_AlbumAsAuthor = 'albumAsAuthor',
  MorePanelStyle_TrackAsGuest = 'trackAsGuest',
  MorePanelStyle_TrackAsAuthor = 'trackAsAuthor',
  MorePanelStyle_TrackSketchAsAuthor = 'trackSketchAsAuthor',
}

export enum PlayerCommand {
  // From a screen to the host. If something cannot be played, the host tells the viewer why.

  /** Plays the track from `seekTime`, or from where it was left. */
  PlayerCommand_Play = 'play',
  PlayerCommand_Pause = 'pause',
  /** Goes on if the track is the paused one. Otherwise like `play`. */
  PlayerCommand_Resume = 'resume',
  /** Plays the track before or after `trackId`, which is the one that the page shows. */
  PlayerCommand_Prev = 'prev',
  PlayerCommand_Next = 'next',
  /** Moves to `seekTime` and plays on, also after a pause. If the track is another one, like `play`. */
  PlayerCommand_Seek = 'seek',
  /** Opens the host's menu of the sleep timer. */
  PlayerCommand_SetTiming = 'setTiming',
  /** Opens the host's menu of speeds for the play list. The page shows a speed with one decimal. */
  PlayerCommand_SetSpeed = 'setSpeed',
  /** Opens the host's list of the tracks. */
  PlayerCommand_Catalog = 'catalog',
  /** Like `subscribeAlbum`, but the host also asks a guest to log in, and reports a failure to the viewer. */
  PlayerCommand_Subscribe = 'subscribe',
  /** Opens the host's share panel for the track, or without `trackId` for the album. */
  PlayerCommand_Share = 'share',
  PlayerCommand_ChangeWavefilter = 'changeWavefilter',
  /** Makes the host send a "PlayerStatusToRN" event. */
  PlayerCommand_CheckStatus = 'checkStatus',

  // No screen sends these.
  PlayerCommand_Stop = 'stop',
  PlayerCommand_Intro = 'intro',
  PlayerCommand_RefBook = 'refBook',
  PlayerCommand_JumpAlbum = 'jumpAlbum',
  PlayerCommand_ShowMorePanel = 'showMorePanel',
  PlayerCommand_Download = 'download',

  // From the host to the screens, in "PlayerCommandToRN".

  /** A seek has ended, also one that has failed. Until then the player page shows the time of the seek. */
  PlayerCommand_SeekEnd = 'seekEnd',
  /** The player moves to another item, for whatever reason. Screens learn the new item from this event. */
  PlayerCommand_Prepare = 'prepare',
  /** `timingRest` of the sleep timer: once a second while it runs, and when it is set or ends. */
  PlayerCommand_UpdateTiming = 'updateTiming',
  /** The viewer has chosen a track in the host's list. Sent before `prepare`. */
  PlayerCommand_SelectCatalog = 'selectCatalog',
}

export interface PlayItem {
  playListType?: PlayListType;
  playListId?: string;
  albumId?: string;
  trackId?: string;
}

/**
 * The player as the host reports it. A "PlayerStatusToRN" event has all fields but `timingRest`: pages take a
 * missing item for another one, and a missing time for 0.
 */
export interface PlayerStatus extends PlayItem {
  status?: PlayStatus;
  /** Seconds. */
  elapse?: number;
  /** Seconds. */
  duration?: number;
  speed?: number;
  /** Seconds left on the sleep timer, 0 when it is off. */
  timingRest?: number;
  /** The background sound is filtered out. */
  wavefilter?: boolean;
  /** The host's own record of the position. Screens do not read it. */
  posInfo?: object;
  isMember?: boolean;
  /** Free listening time left for a non-member, in seconds. */
  remainSeconds?: number;
}

/**
 * The record of "PlayerCommandToNative". Each command uses only some of the fields. Without a play list, the
 * album is the play list. Without a track, the host takes the one at which the viewer would go on.
 */
export interface PlayerCommandRecord extends PlayItem {
  command: PlayerCommand;
  rnAppId?: Id;
  /** Position in seconds. -1 means where the track was left. */
  seekTime?: number;
  /** 1 with each "seek". */
  autoPlay?: number;
  /** 1 to subscribe, 0 to unsubscribe. */
  toSubscribe?: number;
  /** 1 filters the background sound out, 0 lets it through. */
  wavefilter?: number;
  /** The tab on which the share panel opens: 1 from the share button, 0 for a gift. */
  shareTabIndex?: number;
  /** The gift that is shared with the track. */
  giftId?: string;
}
