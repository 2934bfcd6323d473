// The road from the screens to the host: one function per host operation, and the host's events.
//
// - Calls go out at once, in the order they are made. Who needs an order chains on the promises.
// - A promise is rejected with the host's error, whose message holds the server's code where there is one. Who has no
//   use for the answer may let it go: an unheard rejection is no failure of the program.
// - Answers come from outside. Name the shape you expect (`getCGI<Answer>`), and read its fields as if they may be missing.

import { stringifyQuery } from './bridgeUtil';
import { askHost, forgettable, openPage, tellHost } from './hostCall';
import { addEventListener, removeEventListener } from './hostChannel';
import type * as Host from './hostRecords';
import type { Id } from './hostRecords';
import type { PlayerStatus } from './Interface/iPlayer';
import type { ScreenEvent } from './screenEvents';
import { buildURL } from './URLUtil';

const isEmpty = (id: Id | null | undefined): boolean => id === undefined || id === null || id === '';

/** A web request through the host. The server's answer may arrive as text. */
async function askServer<Answer>(
  method: 'getCGI' | 'postCGI',
  path: string,
  params: object,
): Promise<Answer> {
  const answer = await askHost(method, { path, params });
  if (typeof answer !== 'string') {
    return answer as Answer;
  }
  try {
    return JSON.parse(answer);
  } catch (error) {
    throw new SyntaxError(`The answer to ${path} is no JSON: ${(error as Error).message}`);
  }
}

/** What both template requests share; `host` and `sync` are missing unless given. */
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
  nativeNoCallback: (method: string, params: object) => tellHost(method, params),
  nativeWithCallback: <Answer = unknown>(method: string, params: object) => askHost<Answer>(method, params),
  addEventListener,
  removeEventListener,
  onJSEvent: (event: ScreenEvent) => tellHost('onJSEvent', event),
  log: (logString: string) => tellHost('log', { logString }),
  /** `content` is one telemetry record in Base64. */
  writeOSSLog: (logId: string, content: string) => tellHost('osslog', { logId, content }),
  /** The host loads the bundle anew and mounts the screen again. */
  reloadModule: (bundleName: string, moduleName: string) =>
    tellHost('reloadModule', { bundleName, moduleName }),
  getAppInfo: () => askHost<Host.AppInfo>('getAppInfo', {}),
  getFeatures: (request: { keys: string[] }) => askHost<Record<string, string>>('getFeatures', request),
  getDeviceIdHash: () => askHost<{ hashDeviceId?: string }>('getDeviceIdHash', {}),
  /** Asks the viewer for a permission; `succ` 1 means granted. */
  authorize: (request: { scope: string }) => askHost<{ succ?: number }>('authorize', request),
};

const pages = {
  showTips: (tip: Host.Tip) => tellHost('showTips', tip),
  hideTips: () => tellHost('hideTips', {}),
  /** The choice comes back as the host's event "AlertSelectionEvent". */
  showAlert: (alert: Host.Alert) => tellHost('showAlert', alert),
  /** Answers 1 when confirmed. */
  showConfirmDialog: ({ title, cancelTitle, ensureTitle }: Host.ConfirmDialog) =>
    askHost<number>('showConfirmDialog', { title, cancelTitle, ensureTitle }),
  showWebviewDialog: (title: string, url: string, actions: Host.DialogAction[], dismissActionId: string) =>
    askHost<{ actionId?: string }>('showWebviewDialog', { title, url, actions, dismissActionId }),
  setNavigationProps: (props: Host.NavigationProps) => tellHost('setNavigationProps', props),
  setNativeProps: (props: Host.NativeProps) => tellHost('setNativeProps', props),
  performNativeActions: (actions: unknown) => tellHost('performNativeActions', actions),
  navigateBack: (animated = true, dismissPageContainer = false) =>
    tellHost('navigateBack', { animated, dismissPageContainer }),
  navigateToURL: (base: string, params?: object) => {
    const url = buildURL(base, params);
    console.log('navigate to URL', url);
    openPage(url);
  },
  /** Opens the link as a picker that answers to the calling session. */
  jumpWithSession: (scheme: string, source: string) => {
    if (!scheme || !source) {
      console.error('jumpWithSession error', scheme, source);
    }
    return askHost('jumpWithSession', { scheme, source });
  },
  previewImages: (preview: Host.PicturePreview) => tellHost('previewImages', preview),
  /** Answers the local address of the one picture chosen; rejected when none is. */
  pickImages: (options: { maskType?: number } = {}) => askHost<string>('pickImages', options),
  updatePictureToByrn: (upload: Host.PictureUpload) =>
    askHost<{ location?: string }>('updatePictureToByrn', upload),
  loadImage: (urlString: string) => askHost<string>('loadImage', { urlString }),
  shake: () => tellHost('shake', { strength: 'normal' }),
  deviceShake: (options: object) => tellHost('shake', { ...options }),
  showPlayerAndTabBar: (state: { show: 0 | 1; type: string }) => tellHost('showPlayerAndTabBar', state),
  showBottomMiniPlayer: () => askHost('showBottomMiniPlayer', {}),
  hideBottomMiniPlayer: () => askHost('hideBottomMiniPlayer', {}),
  getBottomGlobalPlayerStatus: () => askHost<{ show?: boolean }>('getBottomGlobalPlayerStatus', {}),
  launch3rdApplication: ({ scheme, appleStoreUrl, packageName }: Host.OtherApp) =>
    askHost('launch3rdApplication', { scheme, appleStoreUrl, packageName }),
};

const requests = {
  /** `path` belongs to the host's own server unless it is a whole address. */
  getCGI: <Answer = unknown>(path: string, params: object = {}) =>
    forgettable(askServer<Answer>('getCGI', path, params)),
  postCGI: <Answer = unknown>(path: string, params: object = {}) =>
    forgettable(askServer<Answer>('postCGI', path, params)),
  /** The host also stores every entity that the template finds in the answer, and marks it with its `_localId`. */
  templateGet: <Answer = unknown>(
    path: string,
    query?: object,
    standard?: Host.Standard,
    options?: Host.RequestOptions,
  ) => askHost<Answer>('httpGet', templateRequest(path, query, {}, standard, options)),
  templatePost: <Answer = unknown>(
    path: string,
    query?: object,
    body?: object,
    standard?: Host.Standard,
    options?: Host.RequestOptions,
  ) =>
    askHost<Answer>(
      'httpPost',
      templateRequest(path, query, { body: JSON.stringify(body) }, standard, options),
    ),
};

const stores = {
  getItem: (key: string) => askHost<unknown>('getItem', { key }),
  setItem: (key: string, value: unknown) => askHost('setItem', { key, value }),
  removeItem: (key: string) => askHost('removeItem', { key }),
  /** Models the host does not hold are left out. */
  getModels: <Model = unknown>(name: string, ids: readonly Id[]) =>
    forgettable(
      askHost<(Model | null)[] | null>('getModels', { name, ids: ids.map(String) }).then((models) =>
        (models ?? []).filter((model): model is Model => Boolean(model)),
      ),
    ),
  saveModels: (name: string, models?: readonly object[]) =>
    askHost('saveModels', { name, models, strModels: (models ?? []).map((model) => JSON.stringify(model)) }),
  selectObjects: <Entity = unknown>(
    type: string,
    ids: readonly Id[],
    standard: Host.Standard,
    rnAppId?: Id,
  ) =>
    askHost<Record<string, Entity>>('selectObjects', {
      type,
      ids,
      standard,
      rnAppId,
    }),
  /** `origin` comes back with each id replaced by its entity, as the template says. */
  selectMultiObjects: <Answer = unknown>(origin: object, standard: Host.Standard, rnAppId?: Id) =>
    askHost<Answer>('selectMultiObjects', { origin, standard, rnAppId }),
  updateObjectLocalExtra: (extras: Host.LocalExtra[]) => askHost('updateObjectLocalExtra', { extras }),
  upsertObjects: (data: unknown, standard: Host.Standard) =>
    askHost('upsertObjects', { data: JSON.stringify(data), standard: JSON.stringify(standard) }),
  likeModel: (like: { type: string; id: Id; isLike: boolean | number }) => askHost('likeModel', like),
  deleteModel: (target: { type: string; id: Id }) => {
    const deleted = askHost('deleteModel', target);
    deleted.catch((error) => console.error('deleteModel error', error));
    return deleted;
  },
  sendModel: (model: unknown) => askHost('sendModel', model),
  followUser: (userVids: readonly Id[], follow: boolean) =>
    askHost('followFriends', { userVids, operType: follow ? 1 : 2 }),
  subscribeAlbum: (request: { albumId: Id; subscribe: number }) => askHost('subscribeAlbum', request),
  allSubscribedAlbums: <Album = unknown>() => askHost<{ albums?: Album[] }>('allSubscribedAlbums', {}),
  getSubscribeAlbumsUpdateStatus: (albumIds: readonly Id[]) =>
    askHost<Record<string, number>>('getSubscribeAlbumsUpdateStatus', { albumIds }),
  localTrackSketchList: (albumId: Id) => askHost<{ ids?: string[] }>('getLocalTrackSketchList', { albumId }),
  isLocalRecording: () => askHost('isLocalRecording', {}),
  /** Picture by emoticon name. */
  allEmoticonInfos: () => askHost<Record<string, string>>('allEmoticonInfos', {}),
  saveLyricsModel: (model: object) => askHost('saveLyricsModel', { ...model }),
  getLyricsModel: (request: object) => askHost('getLyricsModel', { ...request }),
};

const account = {
  // These answer true when the host has shown its prompt: the caller then stops.
  showGuestLoginAlert: () => askHost<boolean>('showGuestLoginAlert', {}),
  showGuestOrAccountLoginAlert: () => askHost<boolean>('showGuestOrAccountLoginAlert', {}),
  showGuestBonusAlert: () => askHost<boolean>('showGuestBonusAlert', {}),
  showMemberBonusAlert: () => askHost('showMemberBonusAlert', {}),
  startLogin: (options: object = {}) => tellHost('startLogin', options),
  syncMemberInfo: (options: object = {}) => tellHost('syncMemberInfo', options),
  getMemberInfo: <Info = unknown>(options: object = {}) => askHost<Info | null>('getMemberInfo', options),
  setMineInfo: (info: { mineInfo: unknown }) => tellHost('setMineInfo', info),
  onMineItemClick: (item: { itemType: string; itemKey: Id }) => tellHost('onMineItemClick', item),
  showPodcasterFollowCard: (card: unknown) => askHost('showPodcasterFollowCard', card),
  showPushAuthorizationAlertView: (scene: unknown) => askHost('showPushAuthorizationAlertView', { scene }),
  showFriendHelpAlertView: (albumId: Id, trackId: Id) =>
    askHost('showFriendHelpAlertView', { albumId, trackId }),
  /** Answers whether the advertisement was shown; the reward comes as the host's event "AdOnReward". */
  showAd: (request: { rnAppId: Id; scene: string }) => askHost<boolean>('showAd', request),
  preloadAd: () => askHost('preloadAd', {}),
};

const sharing = {
  // All answer whether something was shared.
  shareOtherWebpage: (share: Host.Share) => askHost<boolean>('shareOtherWebpage', share),
  shareWeiboWebpage: (share: Host.Share) => askHost<boolean>('shareWeiboWebpage', share),
  shareMivoWebpage: (share: Host.MivoShare) => askHost<boolean>('shareMivoWebpage', share),
  shareMivoAlbum: (share: unknown) => askHost('shareMivoAlbum', share),
};

const chat = {
  /** `sync` false reads what the host has stored, true asks the chat server first. */
  getChatSessionList: <Answer = unknown>(request: { sync: boolean; count: number }) =>
    askHost<Answer>('getChatSessionList', request),
  getChatSession: <Answer = unknown>(request: { vid: Id; sync: boolean; count: number; offset: number }) =>
    askHost<Answer>('getChatSession', request),
  markChatListRead: (request: { vid: Id }) => askHost('markChatListRead', request),
  deleteChatList: (request: { vid: Id }) => askHost('deleteChatList', request),
  deleteChatMsgs: (request: { vid: Id; msgIds: Id[] }) => askHost('deleteChatMsgs', request),
  resendChatMsg: (request: { localId: Id }) => askHost('resendChatMsg', request),
};

const player = {
  playerCommandToNative: (command: object) => tellHost('PlayerCommandToNative', { ...command }),
  getPlayerStatus: () => askHost<{ data?: PlayerStatus }>('getPlayerStatus', {}),
  getAlbumListenHistory: (albumId: Id) =>
    askHost<Host.AlbumListenHistory>('getAlbumListenHistory', { albumId }),
  getTracksListenHistory: (trackIds: readonly Id[]) =>
    askHost<Record<string, Host.ListenHistory>>('getTracksListenHistory', { trackIds }),
  saveTracksListenHistory: (trackHistorys: unknown) => askHost('saveTracksListenHistory', { trackHistorys }),
  triggerAutoPlay: (albumId: Id, trackId?: Id) =>
    askHost('triggerAutoPlay', isEmpty(trackId) ? { albumId } : { albumId, trackId }),
  triggerAutoPlayList: ({ playListType, playListId, trackId }: Host.PlayListRequest) =>
    askHost('triggerAutoPlay', { playListType, playListId, trackId }),
  /** Asks which track and progress the player would start with. */
  getAutoPlayInfo: ({ playListType, playListId, trackId }: Host.PlayListRequest) => {
    console.log('getAutoPlayInfo', playListType, playListId, trackId);
    const playList = { playListType, playListId };
    return askHost<Host.AutoPlayInfo>(
      'getAutoPlayInfo',
      isEmpty(trackId) ? playList : { ...playList, trackId },
    );
  },
  syncAlbumList: (albumId: Id, standard: Host.Standard) => askHost('syncAlbumList', { albumId, standard }),
  syncTrackList: (trackListId: Id, standard: Host.Standard, selectMode = true) =>
    askHost('syncTrackList', { trackListId, standard, selectMode }),
  getPlayListSpeed: ({ playListId }: { playListId: Id }) =>
    askHost<{ speed?: number }>('getPlayListSpeed', { playListId }),
  cleanTracksUpdateFlagInAlbum: (albumId: Id) => askHost('cleanTracksUpdateFlagInAlbum', { albumId }),
  getTrackPrevProgress: (trackId: Id) => askHost('getTrackPrevProgress', { trackId }),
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
