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
// something, else `notifyHost`. For the browser, add the method to a module of `phone/host/` as well.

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
  onJSEvent: (event: ScreenEvent) => notifyHost('onJSEvent', event),
  log: (logString: string) => notifyHost('log', { logString }),
  /** `content` is one telemetry record in Base64. */
  writeOSSLog: (logId: string, content: string) => notifyHost('osslog', { logId, content }),
  /** Makes the host load the bundle again and remount the screen. */
  reloadModule: (bundleName: string, moduleName: string) =>
    notifyHost('reloadModule', { bundleName, moduleName }),
  getAppInfo: () => callHost<Host.AppInfo>('getAppInfo', {}),
  getFeatures: (request: { keys: string[] }) => callHost<Record<string, string>>('getFeatures', request),
  getDeviceIdHash: () => callHost<{ hashDeviceId?: string }>('getDeviceIdHash', {}),
  /** Asks the viewer for a permission; `succ` 1 means granted. */
  authorize: (request: { scope: string }) => callHost<{ succ?: number }>('authorize', request),
};

const pages = {
  showTips: (tip: Host.Tip) => notifyHost('showTips', tip),
  hideTips: () => notifyHost('hideTips', {}),
  /** The viewer's choice arrives as the host event "AlertSelectionEvent". */
  showAlert: (alert: Host.Alert) => notifyHost('showAlert', alert),
  /** Resolves with 1 if the viewer confirms. */
  showConfirmDialog: ({ title, cancelTitle, ensureTitle }: Host.ConfirmDialog) =>
    callHost<number>('showConfirmDialog', { title, cancelTitle, ensureTitle }),
  showWebviewDialog: (title: string, url: string, actions: Host.DialogAction[], dismissActionId: string) =>
    callHost<{ actionId?: string }>('showWebviewDialog', { title, url, actions, dismissActionId }),
  setNavigationProps: (props: Host.NavigationProps) => notifyHost('setNavigationProps', props),
  setNativeProps: (props: Host.NativeProps) => notifyHost('setNativeProps', props),
  performNativeActions: (actions: unknown) => notifyHost('performNativeActions', actions),
  navigateBack: (animated = true, dismissPageContainer = false) =>
    notifyHost('navigateBack', { animated, dismissPageContainer }),
  navigateToURL: (base: string, params?: object) => {
    const url = buildURL(base, params);
    console.log('navigate to URL', url);
    openPage(url);
  },
  /** Opens the picker screen at `scheme`. `source` is its session id, which it sends back with its result. */
  jumpWithSession: (scheme: string, source: string) => {
    if (!scheme || !source) {
      console.error('jumpWithSession error', scheme, source);
    }
    return callHost('jumpWithSession', { scheme, source });
  },
  previewImages: (preview: Host.PicturePreview) => notifyHost('previewImages', preview),
  /** Resolves with the local address of the picture that the viewer picks. Rejects if they pick none. */
  pickImages: (options: { maskType?: number } = {}) => callHost<string>('pickImages', options),
  updatePictureToByrn: (upload: Host.PictureUpload) =>
    callHost<{ location?: string }>('updatePictureToByrn', upload),
  loadImage: (urlString: string) => callHost<string>('loadImage', { urlString }),
  shake: () => notifyHost('shake', { strength: 'normal' }),
  deviceShake: (options: object) => notifyHost('shake', { ...options }),
  showPlayerAndTabBar: (state: { show: 0 | 1; type: string }) => notifyHost('showPlayerAndTabBar', state),
  showBottomMiniPlayer: () => callHost('showBottomMiniPlayer', {}),
  hideBottomMiniPlayer: () => callHost('hideBottomMiniPlayer', {}),
  getBottomGlobalPlayerStatus: () => callHost<{ show?: boolean }>('getBottomGlobalPlayerStatus', {}),
  launch3rdApplication: ({ scheme, appleStoreUrl, packageName }: Host.OtherApp) =>
    callHost('launch3rdApplication', { scheme, appleStoreUrl, packageName }),
};

const requests = {
  /** `path` is a path on the app's own server, or a complete URL. */
  getCGI: <Answer = unknown>(path: string, params: object = {}) =>
    ignoreUnhandled(requestServer<Answer>('getCGI', path, params)),
  postCGI: <Answer = unknown>(path: string, params: object = {}) =>
    ignoreUnhandled(requestServer<Answer>('postCGI', path, params)),
  /**
   * Like `getCGI`, but the host also stores the entities that `standard` describes, and adds a `_localId`.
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
  getItem: (key: string) => callHost<unknown>('getItem', { key }),
  setItem: (key: string, value: unknown) => callHost('setItem', { key, value }),
  removeItem: (key: string) => callHost('removeItem', { key }),
  /** Leaves out models that the host does not have. */
  getModels: <Model = unknown>(name: string, ids: readonly Id[]) =>
    ignoreUnhandled(
      callHost<(Model | null)[] | null>('getModels', { name, ids: ids.map(String) }).then((models) =>
        (models ?? []).filter((model): model is Model => Boolean(model)),
      ),
    ),
  saveModels: (name: string, models?: readonly object[]) =>
    callHost('saveModels', { name, models, strModels: (models ?? []).map((model) => JSON.stringify(model)) }),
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
   */
  selectMultiObjects: <Answer = unknown>(origin: object, standard: Host.Standard, rnAppId?: Id) =>
    callHost<Answer>('selectMultiObjects', { origin, standard, rnAppId }),
  updateObjectLocalExtra: (extras: Host.LocalExtra[]) => callHost('updateObjectLocalExtra', { extras }),
  upsertObjects: (data: unknown, standard: Host.Standard) =>
    callHost('upsertObjects', { data: JSON.stringify(data), standard: JSON.stringify(standard) }),
  likeModel: (like: { type: string; id: Id; isLike: boolean | number }) => callHost('likeModel', like),
  deleteModel: (target: { type: string; id: Id }) => {
    const deleted = callHost('deleteModel', target);
    deleted.catch((error) => console.error('deleteModel error', error));
    return deleted;
  },
  sendModel: (model: unknown) => callHost('sendModel', model),
  followUser: (userVids: readonly Id[], follow: boolean) =>
    callHost('followFriends', { userVids, operType: follow ? 1 : 2 }),
  subscribeAlbum: (request: { albumId: Id; subscribe: number }) => callHost('subscribeAlbum', request),
  allSubscribedAlbums: <Album = unknown>() => callHost<{ albums?: Album[] }>('allSubscribedAlbums', {}),
  getSubscribeAlbumsUpdateStatus: (albumIds: readonly Id[]) =>
    callHost<Record<string, number>>('getSubscribeAlbumsUpdateStatus', { albumIds }),
  localTrackSketchList: (albumId: Id) => callHost<{ ids?: string[] }>('getLocalTrackSketchList', { albumId }),
  isLocalRecording: () => callHost('isLocalRecording', {}),
  /** Picture by emoticon name. */
  allEmoticonInfos: () => callHost<Record<string, string>>('allEmoticonInfos', {}),
  saveLyricsModel: (model: object) => callHost('saveLyricsModel', { ...model }),
  getLyricsModel: (request: object) => callHost('getLyricsModel', { ...request }),
};

const account = {
  // These resolve with true if the host has shown its prompt. The caller should then stop.
  showGuestLoginAlert: () => callHost<boolean>('showGuestLoginAlert', {}),
  showGuestOrAccountLoginAlert: () => callHost<boolean>('showGuestOrAccountLoginAlert', {}),
  showGuestBonusAlert: () => callHost<boolean>('showGuestBonusAlert', {}),
  showMemberBonusAlert: () => callHost('showMemberBonusAlert', {}),
  startLogin: (options: object = {}) => notifyHost('startLogin', options),
  syncMemberInfo: (options: object = {}) => notifyHost('syncMemberInfo', options),
  getMemberInfo: <Info = unknown>(options: object = {}) => callHost<Info | null>('getMemberInfo', options),
  setMineInfo: (info: { mineInfo: unknown }) => notifyHost('setMineInfo', info),
  onMineItemClick: (item: { itemType: string; itemKey: Id }) => notifyHost('onMineItemClick', item),
  showPodcasterFollowCard: (card: unknown) => callHost('showPodcasterFollowCard', card),
  showPushAuthorizationAlertView: (scene: unknown) => callHost('showPushAuthorizationAlertView', { scene }),
  showFriendHelpAlertView: (albumId: Id, trackId: Id) =>
    callHost('showFriendHelpAlertView', { albumId, trackId }),
  /** Resolves with whether the advertisement was shown. The reward arrives as the host event "AdOnReward". */
  showAd: (request: { rnAppId: Id; scene: string }) => callHost<boolean>('showAd', request),
  preloadAd: () => callHost('preloadAd', {}),
};

const sharing = {
  // These resolve with whether something was shared.
  shareOtherWebpage: (share: Host.Share) => callHost<boolean>('shareOtherWebpage', share),
  shareWeiboWebpage: (share: Host.Share) => callHost<boolean>('shareWeiboWebpage', share),
  shareMivoWebpage: (share: Host.MivoShare) => callHost<boolean>('shareMivoWebpage', share),
  shareMivoAlbum: (share: unknown) => callHost('shareMivoAlbum', share),
};

const chat = {
  /** With `sync`, the host asks the chat server first. Without it, it returns what it has stored. */
  getChatSessionList: <Answer = unknown>(request: { sync: boolean; count: number }) =>
    callHost<Answer>('getChatSessionList', request),
  getChatSession: <Answer = unknown>(request: { vid: Id; sync: boolean; count: number; offset: number }) =>
    callHost<Answer>('getChatSession', request),
  markChatListRead: (request: { vid: Id }) => callHost('markChatListRead', request),
  deleteChatList: (request: { vid: Id }) => callHost('deleteChatList', request),
  deleteChatMsgs: (request: { vid: Id; msgIds: Id[] }) => callHost('deleteChatMsgs', request),
  resendChatMsg: (request: { localId: Id }) => callHost('resendChatMsg', request),
};

const player = {
  /** The one way to send the player a command. */
  playerCommandToNative: (command: PlayerCommandRecord) =>
    notifyHost('PlayerCommandToNative', { ...command }),
  getPlayerStatus: () => callHost<{ data?: PlayerStatus }>('getPlayerStatus', {}),
  getAlbumListenHistory: (albumId: Id) =>
    callHost<Host.AlbumListenHistory>('getAlbumListenHistory', { albumId }),
  getTracksListenHistory: (trackIds: readonly Id[]) =>
    callHost<Record<string, Host.ListenHistory>>('getTracksListenHistory', { trackIds }),
  saveTracksListenHistory: (trackHistorys: unknown) => callHost('saveTracksListenHistory', { trackHistorys }),
  triggerAutoPlay: (albumId: Id, trackId?: Id) =>
    callHost('triggerAutoPlay', isEmpty(trackId) ? { albumId } : { albumId, trackId }),
  triggerAutoPlayList: ({ playListType, playListId, trackId }: Host.PlayListRequest) =>
    callHost('triggerAutoPlay', { playListType, playListId, trackId }),
  /** Resolves with the track and the progress that the player would start with. */
  getAutoPlayInfo: ({ playListType, playListId, trackId }: Host.PlayListRequest) => {
    console.log('getAutoPlayInfo', playListType, playListId, trackId);
    const playList = { playListType, playListId };
    return callHost<Host.AutoPlayInfo>(
      'getAutoPlayInfo',
      isEmpty(trackId) ? playList : { ...playList, trackId },
    );
  },
  syncAlbumList: (albumId: Id, standard: Host.Standard) => callHost('syncAlbumList', { albumId, standard }),
  syncTrackList: (trackListId: Id, standard: Host.Standard, selectMode = true) =>
    callHost('syncTrackList', { trackListId, standard, selectMode }),
  getPlayListSpeed: ({ playListId }: { playListId: Id }) =>
    callHost<{ speed?: number }>('getPlayListSpeed', { playListId }),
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
