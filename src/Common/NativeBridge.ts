// All calls from the screens to the native host app: server requests, storage, dialogs, navigation, the
// player and the account. Screens import it as `BridgeManager`:
//
//   const { version } = await BridgeManager.getAppInfo();
//   const profile = await BridgeManager.getCGI<Profile | null>('/user/profile', { vid });
//   BridgeManager.showTips({ type: 'success', message: '已保存' });
//
// - Answers of the host and the server are not validated. Any field may be missing.
// - A failed call rejects with the host's error. Its message contains the server's error code, if any.
// - Calls are sent at once, in order. They may finish in another order: if one depends on another, await it.
// - To listen to the host, use `useHostEvent`.
//
// To add a host method, add a function to the group below that fits. Use `callHost` if the host returns
// something, else `notifyHost`. For the browser, add the method to a module of `phone/host/` as well. The
// comments also say what the native host has to do. Rules for several methods are in `docs/host.md`.

import { stringifyQuery } from './bridgeUtil';
import { callHost, ignoreUnhandled, notifyHost, openPage } from './hostCall';
import { addEventListener, removeEventListener } from './hostChannel';
import type * as Host from './hostRecords';
import type { Id } from './hostRecords';
import type { PlayerCommandRecord, PlayerStatus } from './Interface/iPlayer';
import type { ScreenEvent } from './screenEvents';
import { buildURL } from './URLUtil';

const isEmpty = (id: Id | null | undefined): boolean => id === undefined || id === null || id === '';

/** Sends a web request through the host, which may return the server's answer as JSON text. */
async function requestServer<Answer>(
  method: 'getCGI' | 'postCGI',
  path: string,
  params: object,
): Promise<Answer> {
  const answer = await callHost(method, { path, params });
  if (typeof answer !== 'string') {
    return answer as Answer;
  }
  try {
    return JSON.parse(answer);
  } catch (error) {
    throw new SyntaxError(`The answer to ${path} is no JSON: ${(error as Error).message}`);
  }
}

/** The params of `templateGet` and `templatePost`. `host` and `sync` are left out if undefined. */
function templateRequest(
  path: string,
  query: object | undefined,
  body: { body?: string },
  standard: Host.Standard | undefined,
  options: Host.RequestOptions | undefined,
): object {
  return {
    ...(options?.host !== undefined && { host: options.host }),
    path,
    queries: stringifyQuery(query ?? {}),
    ...body,
    standard,
    ...(options?.sync !== undefined && { sync: options.sync }),
  };
}

const general = {
  nativeNoCallback: (method: string, params: object) => notifyHost(method, params),
  nativeWithCallback: <Answer = unknown>(method: string, params: object) => callHost<Answer>(method, params),
  addEventListener,
  removeEventListener,
  /** `screenEvents.ts` says what the host does with each event. */
  onJSEvent: (event: ScreenEvent) => notifyHost('onJSEvent', event),
  log: (logString: string) => notifyHost('log', { logString }),
  /** `content` is one telemetry record in Base64. The host sends it to the log server. */
  writeOSSLog: (logId: string, content: string) => notifyHost('osslog', { logId, content }),
  /** Makes the host load the bundle again and remount the screen. */
  reloadModule: (bundleName: string, moduleName: string) =>
    notifyHost('reloadModule', { bundleName, moduleName }),
  getAppInfo: () => callHost<Host.AppInfo>('getAppInfo', {}),
  getFeatures: (request: { keys: (keyof Host.Features)[] }) =>
    callHost<Host.Features | null>('getFeatures', request),
  /** A text that never changes on this phone. See `AutoPlayInfo`. */
  getDeviceIdHash: () => callHost<{ hashDeviceId?: string }>('getDeviceIdHash', {}),
  /**
   * Asks the viewer for a permission; `succ` 1 means granted. The only `scope` is "snsapi_friend": the server
   * may read the viewer's friends in Mivo, which the screens then request from it.
   */
  authorize: (request: { scope: string }) => callHost<{ succ?: number }>('authorize', request),
};

const pages = {
  /** A new tip replaces the one that is shown. */
  showTips: (tip: Host.Tip) => notifyHost('showTips', tip),
  /**
   * Hides a "loading" tip and no other: screens show a message and call this right after it. Messages go by
   * themselves.
   */
  hideTips: () => notifyHost('hideTips', {}),
  /**
   * The viewer's choice arrives as the host event "AlertSelectionEvent". Nothing but a button closes the
   * alert. Without `actions` the host adds one, and sends no event.
   */
  showAlert: (alert: Host.Alert) => notifyHost('showAlert', alert),
  /** Resolves with 1 if the viewer confirms, otherwise with 0. */
  showConfirmDialog: ({ title, cancelTitle, ensureTitle }: Host.ConfirmDialog) =>
    callHost<number>('showConfirmDialog', { title, cancelTitle, ensureTitle }),
  /**
   * Shows a web page above buttons. Resolves with the `actionId` of the tapped one, or with `dismissActionId`
   * if the viewer closes the dialog.
   */
  showWebviewDialog: (title: string, url: string, actions: Host.DialogAction[], dismissActionId: string) =>
    callHost<{ actionId?: string }>('showWebviewDialog', { title, url, actions, dismissActionId }),
  /** Changes the host's bar above the screen. A missing field changes nothing. */
  setNavigationProps: (props: Host.NavigationProps) => notifyHost('setNavigationProps', props),
  setNativeProps: (props: Host.NativeProps) => notifyHost('setNativeProps', props),
  performNativeActions: (actions: unknown) => notifyHost('performNativeActions', actions),
  /**
   * Closes the page on top, whichever screen calls, but never a tab. With `dismissPageContainer` it closes
   * the topmost sheet or panel with all pages above it, or the page on top if there is none.
   */
  navigateBack: (animated = true, dismissPageContainer = false) =>
    notifyHost('navigateBack', { animated, dismissPageContainer }),
  navigateToURL: (base: string, params?: object) => {
    const url = buildURL(base, params);
    console.log('navigate to URL', url);
    openPage(url);
  },
  /**
   * Opens the picker at `scheme` with `source` as its prop `sessionId`. With "chat", the only source, the
   * host sends what is picked to the open conversation: albums ("RNSelectedAlbum"), or a picture from the
   * host's own picker ("orvia://imageSelectList").
   */
  jumpWithSession: (scheme: string, source: string) => {
    if (!scheme || !source) {
      console.error('jumpWithSession error', scheme, source);
    }
    return callHost('jumpWithSession', { scheme, source });
  },
  previewImages: (preview: Host.PicturePreview) => notifyHost('previewImages', preview),
  /**
   * Resolves with the local address of the picture that the viewer picks. Rejects if they pick none.
   * `maskType` 0 says that it becomes a cover.
   */
  pickImages: (options: { maskType?: number } = {}) => callHost<string>('pickImages', options),
  /** Uploads a picture, and resolves with its address on the server. An empty address counts as a failure. */
  updatePictureToByrn: (upload: Host.PictureUpload) =>
    callHost<{ location?: string }>('updatePictureToByrn', upload),
  /**
   * Downloads a picture, and resolves with an address from which an `Image` can load it. Screens call this
   * for each picture that they show, so keep a cache. The address of a local file is returned unchanged.
   */
  loadImage: (urlString: string) => callHost<string>('loadImage', { urlString }),
  /** A short vibration that confirms a tap. */
  shake: () => notifyHost('shake', { strength: 'normal' }),
  deviceShake: (options: object) => notifyHost('shake', { ...options }),
  /**
   * Hides the tab bar and the mini player while the viewer edits the list in a tab, and shows them again. If
   * the viewer leaves the list meanwhile, the host ends the editing with "UpdatePageEditingStatus" and the
   * same `type`.
   */
  showPlayerAndTabBar: (state: { show: 0 | 1; type: string }) => notifyHost('showPlayerAndTabBar', state),
  showBottomMiniPlayer: () => callHost('showBottomMiniPlayer', {}),
  hideBottomMiniPlayer: () => callHost('hideBottomMiniPlayer', {}),
  /**
   * Whether the mini player above the tab bar is visible. "UpdateBottomGlobalPlayerStatus" reports changes.
   */
  getBottomGlobalPlayerStatus: () => callHost<{ show?: boolean }>('getBottomGlobalPlayerStatus', {}),
  getCurrentSubscribeTab: () => callHost<Host.SubscribeTab | null>('getCurrentSubscribeTab', {}),
  /** Opens `scheme` in another app, or that app's store page if it is not installed. */
  launch3rdApplication: ({ scheme, appleStoreUrl, packageName }: Host.OtherApp) =>
    callHost('launch3rdApplication', { scheme, appleStoreUrl, packageName }),
};

const requests = {
  /** Sends a GET request as the viewer. `path` is a path on the app's own server, or a complete URL. */
  getCGI: <Answer = unknown>(path: string, params: object = {}) =>
    ignoreUnhandled(requestServer<Answer>('getCGI', path, params)),
  /** Sends a POST request as the viewer. `params` is its body. */
  postCGI: <Answer = unknown>(path: string, params: object = {}) =>
    ignoreUnhandled(requestServer<Answer>('postCGI', path, params)),
  /**
   * Like `getCGI`, but the host also stores the entities that `standard` describes, and adds each one's
   * `_localId` to the answer. It always asks the server, and answers with a record, never with JSON text.
   */
  templateGet: <Answer = unknown>(
    path: string,
    query?: object,
    standard?: Host.Standard,
    options?: Host.RequestOptions,
  ) => callHost<Answer>('httpGet', templateRequest(path, query, {}, standard, options)),
  templatePost: <Answer = unknown>(
    path: string,
    query?: object,
    body?: object,
    standard?: Host.Standard,
    options?: Host.RequestOptions,
  ) =>
    callHost<Answer>(
      'httpPost',
      templateRequest(path, query, { body: JSON.stringify(body) }, standard, options),
    ),
};

const stores = {
  // The key-value store. Values are texts. `getItem` resolves with null if there is none.
  getItem: (key: string) => callHost<unknown>('getItem', { key }),
  setItem: (key: string, value: unknown) => callHost('setItem', { key, value }),
  removeItem: (key: string) => callHost('removeItem', { key }),
  /**
   * Reads models by the server's ids. A model "albumInfo" is `{ albumInfo, albumInfoExtra }`, "trackInfo" is
   * `{ trackInfo, trackInfoExtra }`, and "user" is the user. The host returns null for an unknown id.
   */
  getModels: <Model = unknown>(name: string, ids: readonly Id[]) =>
    ignoreUnhandled(
      callHost<(Model | null)[] | null>('getModels', { name, ids: ids.map(String) }).then((models) =>
        (models ?? []).filter((model): model is Model => Boolean(model)),
      ),
    ),
  /**
   * Stores models of the form that `getModels` returns. Parts and fields may be missing, and those in the
   * store stay. `strModels` has the same models as JSON texts.
   */
  saveModels: (name: string, models?: readonly object[]) =>
    callHost('saveModels', { name, models, strModels: (models ?? []).map((model) => JSON.stringify(model)) }),
  /** Resolves with the stored entities by the given ids. Unknown ones are left out or null. */
  selectObjects: <Entity = unknown>(
    type: string,
    ids: readonly Id[],
    standard: Host.Standard,
    rnAppId?: Id,
  ) =>
    callHost<Record<string, Entity>>('selectObjects', {
      type,
      ids,
      standard,
      rnAppId,
    }),
  /**
   * Resolves with a copy of `origin` in which entities replace their ids. `standard` says where the ids are.
   * An unknown id becomes null in a list, and is left out elsewhere.
   */
  selectMultiObjects: <Answer = unknown>(origin: object, standard: Host.Standard, rnAppId?: Id) =>
    callHost<Answer>('selectMultiObjects', { origin, standard, rnAppId }),
  /**
   * Replaces the `_local_extra_data` of entities. It stays on the phone, also when the server sends them
   * again.
   */
  updateObjectLocalExtra: (extras: Host.LocalExtra[]) => callHost('updateObjectLocalExtra', { extras }),
  /** Stores the entities that `standard` describes in `data`. Both are sent as JSON texts. */
  upsertObjects: (data: unknown, standard: Host.Standard) =>
    callHost('upsertObjects', { data: JSON.stringify(data), standard: JSON.stringify(standard) }),
  /**
   * `type` is "review" or "comment" with a local id, or "trackInfo" with a track id. Like `deleteModel`, it
   * rejects if it fails, and the host tells the viewer.
   */
  likeModel: (like: { type: string; id: Id; isLike: boolean | number }) => callHost('likeModel', like),
  /** `type` is "review" or "comment", and `id` a local id. */
  deleteModel: (target: { type: string; id: Id }) => {
    const deleted = callHost('deleteModel', target);
    deleted.catch((error) => console.error('deleteModel error', error));
    return deleted;
  },
  sendModel: (model: unknown) => callHost('sendModel', model),
  /** If this rejects, the screens tell the viewer. */
  followUser: (userVids: readonly Id[], follow: boolean) =>
    callHost('followFriends', { userVids, operType: follow ? 1 : 2 }),
  /** `subscribe` is 1 to subscribe, 0 to unsubscribe. */
  subscribeAlbum: (request: { albumId: Id; subscribe: number }) => callHost('subscribeAlbum', request),
  /** The viewer's subscriptions, for the search. Each one is `{ albumInfo, albumInfoExtra }`. */
  allSubscribedAlbums: <Album = unknown>() => callHost<{ albums?: Album[] }>('allSubscribedAlbums', {}),
  /** For each album: 1 if it has tracks that are new to the viewer, otherwise 0. */
  getSubscribeAlbumsUpdateStatus: (albumIds: readonly Id[]) =>
    callHost<Record<string, number>>('getSubscribeAlbumsUpdateStatus', { albumIds }),
  /** Local ids of the recordings for this album that are on this phone and not published. */
  localTrackSketchList: (albumId: Id) => callHost<{ ids?: string[] }>('getLocalTrackSketchList', { albumId }),
  isLocalRecording: () => callHost('isLocalRecording', {}),
  /** Addresses of the pictures by emoticon name. Texts contain the name in square brackets: "[微笑]". */
  allEmoticonInfos: () => callHost<Record<string, string>>('allEmoticonInfos', {}),
  saveLyricsModel: (model: object) => callHost('saveLyricsModel', { ...model }),
  getLyricsModel: (request: object) => callHost('getLyricsModel', { ...request }),
};

const account = {
  // If the viewer is a guest, the host asks them to log in, and these resolve with true at once: the caller
  // should stop, whatever the guest decides. Otherwise they resolve with false. One prompt may serve for all
  // three.
  showGuestLoginAlert: () => callHost<boolean>('showGuestLoginAlert', {}),
  showGuestOrAccountLoginAlert: () => callHost<boolean>('showGuestOrAccountLoginAlert', {}),
  showGuestBonusAlert: () => callHost<boolean>('showGuestBonusAlert', {}),
  showMemberBonusAlert: () => callHost('showMemberBonusAlert', {}),
  startLogin: (options: object = {}) => notifyHost('startLogin', options),
  /** Makes the host ask the server for the membership. If it has changed, "MemberInfoUpdateEvent" follows. */
  syncMemberInfo: (options: object = {}) => notifyHost('syncMemberInfo', options),
  /** Resolves with a `MemberInfo` (`src/Profile/Mine/domain/records.ts`). */
  getMemberInfo: <Info = unknown>(options: object = {}) => callHost<Info | null>('getMemberInfo', options),
  /** Gives the host the data of the me tab, for pages of its own. It may be ignored. */
  setMineInfo: (info: { mineInfo: unknown }) => notifyHost('setMineInfo', info),
  /**
   * The viewer has opened an activity of the me tab. The host takes its red point away ("MineRedPointToRN").
   */
  onMineItemClick: (item: { itemType: string; itemKey: Id }) => notifyHost('onMineItemClick', item),
  showPodcasterFollowCard: (card: unknown) => callHost('showPodcasterFollowCard', card),
  showPushAuthorizationAlertView: (scene: unknown) => callHost('showPushAuthorizationAlertView', { scene }),
  /** Offers to ask friends for help, which unlocks the album: its `paidTracks` change. */
  showFriendHelpAlertView: (albumId: Id, trackId: Id) =>
    callHost('showFriendHelpAlertView', { albumId, trackId }),
  /**
   * Resolves with true as soon as the advertisement is shown, or with false if there is none. "AdOnReward"
   * follows if the viewer watches it to the end.
   */
  showAd: (request: { rnAppId: Id; scene: string }) => callHost<boolean>('showAd', request),
  /** Android only. Resolves with true when an advertisement is ready. */
  preloadAd: () => callHost('preloadAd', {}),
};

const sharing = {
  // These resolve with whether the viewer has shared the page. A gift is paid out for a true answer.
  shareOtherWebpage: (share: Host.Share) => callHost<boolean>('shareOtherWebpage', share),
  shareWeiboWebpage: (share: Host.Share) => callHost<boolean>('shareWeiboWebpage', share),
  shareMivoWebpage: (share: Host.MivoShare) => callHost<boolean>('shareMivoWebpage', share),
  shareMivoAlbum: (share: unknown) => callHost('shareMivoAlbum', share),
};

const chat = {
  // The records are in `src/Profile/Chat/domain/model.ts`. With `sync`, the host asks the chat server first.
  // Without it, it returns what it has stored, also without a network. "ChatUnreadCountChange" follows when a
  // conversation has been read or deleted.

  /** `{ loginUser, chatLists }`: the viewer, and all conversations with their last `count` messages. */
  getChatSessionList: <Answer = unknown>(request: { sync: boolean; count: number }) =>
    callHost<Answer>('getChatSessionList', request),
  /**
   * The conversation with the user `vid`: `count` messages, without the last `offset`. Oldest first. It has
   * the user also if there is no message yet.
   */
  getChatSession: <Answer = unknown>(request: { vid: Id; sync: boolean; count: number; offset: number }) =>
    callHost<Answer>('getChatSession', request),
  /** Marks all messages of this user as read. */
  markChatListRead: (request: { vid: Id }) => callHost('markChatListRead', request),
  /** Deletes the conversation with this user. */
  deleteChatList: (request: { vid: Id }) => callHost('deleteChatList', request),
  deleteChatMsgs: (request: { vid: Id; msgIds: Id[] }) => callHost('deleteChatMsgs', request),
  /** Sends a failed message again. "SendStateChange" reports how it goes. */
  resendChatMsg: (request: { localId: Id }) => callHost('resendChatMsg', request),
};

const player = {
  /** The one way to send the player a command. `PlayerCommand` says what each one does. */
  playerCommandToNative: (command: PlayerCommandRecord) =>
    notifyHost('PlayerCommandToNative', { ...command }),
  /**
   * Also with `timingRest`, which the event "PlayerStatusToRN" lacks. Without an item if none was ever
   * played.
   */
  getPlayerStatus: () => callHost<{ data?: PlayerStatus }>('getPlayerStatus', {}),
  /** The track of the album that the viewer heard last on this phone, or null. */
  getAlbumListenHistory: (albumId: Id) =>
    callHost<Host.AlbumListenHistory>('getAlbumListenHistory', { albumId }),
  /** By track id. Tracks that were never played are left out. */
  getTracksListenHistory: (trackIds: readonly Id[]) =>
    callHost<Record<string, Host.ListenHistory>>('getTracksListenHistory', { trackIds }),
  saveTracksListenHistory: (trackHistorys: unknown) => callHost('saveTracksListenHistory', { trackHistorys }),
  /** Plays the track, or the list from where the viewer stopped. The screen opens the player page itself. */
  triggerAutoPlay: (albumId: Id, trackId?: Id) =>
    callHost('triggerAutoPlay', isEmpty(trackId) ? { albumId } : { albumId, trackId }),
  triggerAutoPlayList: ({ playListType, playListId, trackId }: Host.PlayListRequest) =>
    callHost('triggerAutoPlay', { playListType, playListId, trackId }),
  /**
   * The track and the progress with which `triggerAutoPlay` would start. Rejects with "-2413" if it is
   * deleted.
   */
  getAutoPlayInfo: ({ playListType, playListId, trackId }: Host.PlayListRequest) => {
    console.log('getAutoPlayInfo', playListType, playListId, trackId);
    const playList = { playListType, playListId };
    return callHost<Host.AutoPlayInfo>(
      'getAutoPlayInfo',
      isEmpty(trackId) ? playList : { ...playList, trackId },
    );
  },
  syncAlbumList: (albumId: Id, standard: Host.Standard) => callHost('syncAlbumList', { albumId, standard }),
  /**
   * Makes the host load a list of tracks from the server and store it as a "trackList" entity. `standard` is
   * the template of that type, alone or in a record. `selectMode` may be ignored.
   */
  syncTrackList: (trackListId: Id, standard: Host.Standard, selectMode = true) =>
    callHost('syncTrackList', { trackListId, standard, selectMode }),
  /** 1 until the viewer has chosen another one. */
  getPlayListSpeed: ({ playListId }: { playListId: Id }) =>
    callHost<{ speed?: number }>('getPlayListSpeed', { playListId }),
  /**
   * The viewer has opened the album's list, so none of its tracks is new any more. `isUpdate` of its
   * "albumInfo" entity becomes false.
   */
  cleanTracksUpdateFlagInAlbum: (albumId: Id) => callHost('cleanTracksUpdateFlagInAlbum', { albumId }),
  getTrackPrevProgress: (trackId: Id) => callHost('getTrackPrevProgress', { trackId }),
};

const NativeBridge = {
  ...general,
  ...pages,
  ...requests,
  ...stores,
  ...account,
  ...sharing,
  ...chat,
  ...player,
};

export default NativeBridge;
