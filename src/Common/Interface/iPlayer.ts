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
  // From a screen to the host.
  PlayerCommand_Play = 'play',
  PlayerCommand_Pause = 'pause',
  PlayerCommand_Resume = 'resume',
  PlayerCommand_Stop = 'stop',
  PlayerCommand_Prev = 'prev',
  PlayerCommand_Next = 'next',
  PlayerCommand_Seek = 'seek',
  PlayerCommand_SetTiming = 'setTiming',
  PlayerCommand_SetSpeed = 'setSpeed',
  PlayerCommand_Catalog = 'catalog',
  PlayerCommand_Subscribe = 'subscribe',
  PlayerCommand_Share = 'share',
  PlayerCommand_Intro = 'intro',
  PlayerCommand_RefBook = 'refBook',
  PlayerCommand_JumpAlbum = 'jumpAlbum',
  PlayerCommand_ShowMorePanel = 'showMorePanel',
  PlayerCommand_Download = 'download',
  PlayerCommand_ChangeWavefilter = 'changeWavefilter',
  /** Makes the host send a "PlayerStatusToRN" event. */
  PlayerCommand_CheckStatus = 'checkStatus',
  // From the host to the screens, in "PlayerCommandToRN".
  PlayerCommand_SeekEnd = 'seekEnd',
  PlayerCommand_Prepare = 'prepare',
  PlayerCommand_UpdateTiming = 'updateTiming',
  PlayerCommand_SelectCatalog = 'selectCatalog',
}

export interface PlayItem {
  playListType?: PlayListType;
  playListId?: string;
  albumId?: string;
  trackId?: string;
}

/** The player as the host reports it. Each event carries only some of the fields. */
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

/** The record of "PlayerCommandToNative". Each command uses only some of the fields. */
export interface PlayerCommandRecord extends PlayItem {
  command: PlayerCommand;
  rnAppId?: Id;
  /** Position in seconds. With -1 the host decides. */
  seekTime?: number;
  autoPlay?: number;
  toSubscribe?: number;
  wavefilter?: number;
  shareTabIndex?: number;
  giftId?: string;
}
