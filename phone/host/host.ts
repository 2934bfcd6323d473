// The stand-in host: creates its parts and connects them. It needs neither a web page nor a UI kit, because
// everything visible goes through the surface.
//
// To add host methods, create a file for them and add a row to `families` in `addMethods`. State that must
// survive a reload belongs to the world: see `phone/server/world/index.ts`.

import { buildURL } from 'src/Common/URLUtil';
import type { Server } from '../server';
import type { AccountName } from '../server/data/accounts';
import { Access } from './access';
import { accountMethods, DEVICE_ID, profileOf } from './account';
import { albumPages } from './albumPages';
import { Channel } from './channel';
import { chat } from './chat';
import { type Clock, realClock } from './clock';
import { type CommentTarget, Composer } from './composer';
import { CrashRecorder } from './crashRecorder';
import { albumEditEvents, deliverVerifyCodes } from './creator';
import { type DeviceChange, DeviceHolder, type DeviceState } from './device';
import { dialogMethods } from './dialogs';
import { Dispatcher, notSimulated } from './dispatcher';
import { emoticonMethods } from './emoticons';
import { entityMethods } from './entities';
import { EntityStore, type SavedEntities } from './entityStore';
import { FreeTime } from './freeTime';
import { lazyServer } from './lazyServer';
import { loginMethods } from './login';
import { Lyrics } from './lyrics';
import { meTabMethods } from './meTab';
import { Navigator } from './navigator';
import { opinionMethods } from './opinions';
import { pageMethods, type ScreenEvent } from './pageMethods';
import { PageStack } from './pageStack';
import { PerAccount } from './perAccount';
import { memoryStorage, StatePersister, type StateStorage } from './persistence';
import { pickerEvents } from './pickerEvents';
import { Pictures, pictureMethods } from './pictures';
import { playerMethods } from './player/methods';
import { Player, type SavedPlayer } from './player/player';
import { Tracks } from './player/tracks';
import { recordingRoom } from './recordingRoom';
import { requestMethods, ServerConnection } from './serverConnection';
import { shareSheet } from './shareSheet';
import { sharingMethods } from './sharing';
import { Storage, storageMethods } from './storage';
import { createSubscribe, subscriptionMethods } from './subscriptions';
import { type HostSurface, headless } from './surface';
import { createTextPrompt } from './textPrompt';
import { openWelfarePage } from './welfarePage';

/**
 * Each option may be left out: the host then uses a headless surface, in-memory state storage, the
 * real clock and the default device state.
 */
export interface HostOptions {
  device?: Partial<DeviceState>;
  surface?: HostSurface;
  stateStorage?: StateStorage;
  clock?: Clock;
  /**
   * Resolves in a later task. The server then works in tasks of its own, so that a list which loads a page
   * while it scrolls drops no frame. Without this option the server responds at once.
   */
  nextTask?: () => Promise<void>;
}

// Kept before a test installs fake timers.
const realTimeout = setTimeout;

/** Messages that the player shows when it may not go on. */
const LIMITS = {
  members: '开通会员，收听完整专辑',
  time: '今日免费时长已用完',
};

/** Methods that the bridge offers and no screen calls. */
const uncalled = notSimulated(
  'log',
  'performNativeActions',
  'showBottomMiniPlayer',
  'hideBottomMiniPlayer',
  'sendModel',
  'isLocalRecording',
  'saveLyricsModel',
  'getLyricsModel',
  'showMemberBonusAlert',
  'showPodcasterFollowCard',
  'shareMivoAlbum',
  'showPushAuthorizationAlertView',
  'saveTracksListenHistory',
  'getTrackPrevProgress',
  'deleteChatMsgs',
);

/**
 * Calls from the screens come in through `modules` and go to `dispatcher`, which finds the method
 * among the families added in `addMethods`. Events for the screens go out through `channel`.
 * Changes to saved state are reported to `persister` under the name of the part that changed.
 */
export class Host {
  readonly surface: HostSurface;
  readonly device: DeviceHolder;
  readonly server: Server;
  readonly channel = new Channel();
  readonly dispatcher = new Dispatcher();
  readonly storage: Storage;
  readonly entities: EntityStore;
  readonly connection: ServerConnection;
  readonly access: Access;
  readonly pages: PageStack;
  readonly crashRecorder: CrashRecorder;
  readonly freeTime: FreeTime;
  readonly player: Player;
  readonly tracks: Tracks;
  readonly lyrics: Lyrics;
  readonly pictures = new Pictures();
  /**
   * Wraps the entities and the player so that each account has its own state. `sendAccount` and
   * `changePlayer` must call `change` with the former vid when the account changes.
   */
  private readonly personal: { entities: PerAccount<SavedEntities>; player: PerAccount<SavedPlayer> };
  private readonly persister: StatePersister;

  /**
   * The order matters, because many parts take earlier ones as arguments. Callbacks may mention a
   * part that is created further down, such as `this.persister` or `this.player`, as long as
   * nobody calls them before that part exists.
   */
  constructor(options: HostOptions = {}) {
    const clock = options.clock ?? realClock;
    // A function and not a value: the account can change while the host lives, so the vid must be
    // read again at each use.
    const owner = () => this.device.account.vid;
    this.surface = options.surface ?? headless();
    this.device = new DeviceHolder(options.device);
    // Using the server calls `this.persister`, which is not set yet. The parts built between here
    // and the persister may therefore keep the server, but must not send a request or read `world`
    // in their constructors.
    this.server = lazyServer(
      () => clock.now(),
      () => this.persister.markChanged('world'),
    );
    this.storage = new Storage(owner, () => this.persister.markChanged('storage'));
    // Each changed entity becomes an event of its own, so that open screens can update, while the
    // store is marked for saving once per batch.
    this.entities = new EntityStore((changes) => {
      for (const change of changes) {
        this.channel.send({ subevent: 'NativeModelUpdate', ...change });
      }
      this.persister.markChanged('entities');
    });
    this.connection = new ServerConnection(this.server, this.device, clock, options.nextTask);
    this.access = new Access(this.server, this.device, this.entities, this.connection);
    this.tracks = new Tracks(this.entities, this.server, owner);
    this.freeTime = new FreeTime(this.server, this.device, this.channel);
    this.player = new Player({
      clock,
      sendEvent: (event) => this.channel.send(event),
      isMember: () => this.device.account.isMember,
      freeSeconds: () => this.freeTime.today().left,
      // Gives the player the text to show when a track may not be played, or a falsy value when
      // there is no limit. A limit of `time`, for example, becomes the message `LIMITS.time`.
      limit: ({ trackId }) => {
        const limit = this.access.limitOf(trackId);
        return limit && LIMITS[limit];
      },
      // The last argument is the part of the seconds that uses up free time. Thirty seconds in an
      // album that takes free time give `count(trackId, 30, 30)`, and in another album
      // `count(trackId, 30, 0)`.
      countSeconds: ({ albumId, trackId }, seconds) =>
        this.freeTime.count(trackId, seconds, this.access.takesFreeTime(albumId) ? seconds : 0),
      fetchSound: () => this.connection.connect(),
      seconds: ({ trackId }) => this.tracks.seconds(trackId),
      playList: (item) => this.tracks.playList(item),
      // A track without a listening record starts at 0.
      progressOf: (trackId) => this.server.world.listened(owner(), trackId)?.progress ?? 0,
      saveProgress: ({ trackId }, percent) => this.server.world.listen(owner(), trackId, percent),
      showMessage: (message) => this.surface.showTip({ type: 'info', message }),
      // Does nothing when no track is loaded, because both steps below need one.
      onPlaybackChange: () => {
        const { item } = this.player;
        if (!item) {
          return;
        }
        this.access.storePaidTracks(item.albumId);
        this.channel.send(this.tracks.current(item, this.player.status().status));
      },
      onChange: () => this.persister.markChanged('player'),
    });
    this.personal = {
      entities: new PerAccount(this.entities, owner),
      player: new PerAccount(this.player, owner),
    };
    // The server is saved under the key `world`. These keys must match the names given to
    // `markChanged`: `storage`, `world`, `entities` and `player`.
    const { storage, server: world } = this;
    this.persister = new StatePersister(
      options.stateStorage ?? memoryStorage(),
      clock,
      { storage, world, ...this.personal },
      (message) => this.surface.notify?.(message),
    );
    this.pages = new PageStack(this.surface, this.channel, this.device);
    const { entities, server, channel, pages, access } = this;
    this.lyrics = new Lyrics({ entities, server, channel, pages, access, viewer: owner });
    this.crashRecorder = new CrashRecorder(clock);
    this.addMethods(clock);
    // Comes last, since loading puts saved state into the parts and can make them call each other.
    // All of them must exist by then.
    this.persister.load();
  }

  get modules(): Record<string, object> {
    const { dispatcher } = this;
    return {
      LKRCTManager: {
        // `notify` serves calls that expect no answer, and `call` those whose result goes back to
        // the screen.
        callNativeMethodNoCallback: (method: string, params: unknown) => dispatcher.notify(method, params),
        callNativeMethodWithCallback: (method: string, params: unknown) => dispatcher.call(method, params),
        // Nothing to do here: `installHost` passes listeners to `channel.listen`, so events do not
        // depend on these two methods.
        addListener() {},
        removeListeners() {},
      },
      LKRCTNavigator: { navigateToURL: (url: string) => dispatcher.notify('navigateToURL', { url }) },
      OrviaCrashRecorder: this.crashRecorder.module,
    };
  }

  /**
   * Compares the state before and after the change and sends an event only for what really
   * differs. Setting the theme that is already in use sends nothing.
   */
  changeDevice(change: DeviceChange): void {
    // Must be read before the change, because `account` shows the new account afterwards.
    const vidBefore = this.device.account.vid;
    const before = this.device.change(change);
    const now = this.device.current;
    if (now.theme !== before.theme) {
      this.channel.emit({ subevent: 'ThemeChanged', darkMode: now.theme === 'dark' });
    }
    if (now.width !== before.width || now.height !== before.height) {
      this.pages.sendSizes();
    }
    if (now.recommend !== before.recommend) {
      // The event says the opposite of the setting: `recommend` at `off` is sent as
      // `closeRecommend: true`.
      this.channel.emit({ subevent: 'CloseRecommendChanged', closeRecommend: now.recommend === 'off' });
    }
    // Only the step from inactive to active counts. Going to the background sends no event.
    if (now.active && !before.active) {
      this.channel.emit({ subevent: 'DidBecomeActive' });
    }
    if (now.account !== before.account) {
      this.sendAccount(vidBefore, before.account === 'guest');
    }
  }

  /** Changes the account and restarts the open screens for it. */
  logIn(account: AccountName): void {
    // Without this check, logging in to the current account would restart every open screen for
    // nothing.
    if (account === this.device.current.account) {
      return;
    }
    this.changeDevice({ account });
    // The restart goes on after `logIn` has returned. A failure is only logged, so that it does
    // not become an unhandled rejection.
    this.pages.remountScreens().catch((error: Error) => console.warn(`[phone] ${error.message}`));
  }

  /** Uses up today's free listening time. */
  useUpFreeTime(): void {
    this.freeTime.useUp();
    // The player does not watch the free time, so the screens must be told its status again.
    this.player.sendStatus();
  }

  /** Resets the key-value store, the entities and the sample world. */
  reset(): void {
    this.pictures.reset();
    this.storage.reset();
    this.personal.entities.reset();
    this.personal.player.reset();
    // A server that was never used stays unloaded: its `reset` acts only on one that has been
    // made.
    this.server.reset();
    this.persister.clear();
  }

  /** Resets everything, for the next test. */
  startOver(): void {
    this.pages.closeAll();
    this.device.reset();
    this.dispatcher.clearReplies();
    this.dispatcher.clearCalls();
    this.connection.clearReplies();
    this.crashRecorder.clear();
    this.reset();
    // Stays behind the steps above, because some of them can still send events through the
    // channel.
    this.channel.clear();
  }

  /** Saves pending changes at once, because the web page is about to close. */
  save(): void {
    // The position moves on during playback, so the player is marked here even if it has reported
    // no change since the last write.
    if (this.player.item) {
      this.persister.markChanged('player');
    }
    this.persister.write();
  }

  /** Resolves when nothing is in progress any more. */
  async idle(): Promise<void> {
    // An effect may change its screen again, or call the host a little later, so one quiet turn is not enough.
    for (let quiet = 0; quiet < 3; quiet++) {
      // Uses the real timer, so that waiting also ends under a test's fake timers. Three quiet
      // turns take about 30 ms.
      await new Promise((resolve) => realTimeout(resolve, 10));
      await this.surface.afterRender?.();
      if (this.dispatcher.busy || this.surface.busy()) {
        // The loop adds 1 next, so counting starts again at 0. If the host is busy in the third
        // turn, three more quiet turns are needed. While something stays busy, the promise does
        // not resolve.
        quiet = -1;
      }
    }
  }

  /**
   * Builds the groups of methods and hands them to the dispatcher. Groups that need each other
   * share functions made here, such as `promptGuestLogin` and `messages.send`.
   */
  private addMethods(clock: Clock): void {
    const { channel, device, dispatcher, entities, player, server, surface, tracks, connection } = this;
    const profile = () => profileOf(server, device.account);
    const viewer = () => device.account.vid;
    const changeAccount = (account: AccountName) => this.logIn(account);
    const world = { entities, server, connection, channel, viewer, profile };
    const login = loginMethods({ device, surface, clock, changeAccount });
    const promptGuestLogin = login.showGuestLoginAlert;
    const promptForText = createTextPrompt({ surface, server, viewer });
    const albums = albumPages({ ...world, surface, player, promptForText, promptGuestLogin });
    const subscribe = createSubscribe(world);
    const composer = new Composer({
      ...world,
      surface,
      promptForText,
      clock,
      promptGuestLogin: login.showGuestOrAccountLoginAlert,
    });
    const ownPages = { ...world, pages: this.pages, surface, promptGuestLogin };
    const messages = chat({ ...ownPages, storage: this.storage, promptForText, clock });
    const { offerShare, shareEvents } = shareSheet({ ...ownPages, sendMessage: messages.send });
    // `navigator` is declared below, because it needs `openRoom` from here. The arrow function
    // breaks this circle, as it reads `navigator` only when a link is opened.
    const { openRoom, roomEvents } = recordingRoom({ ...ownPages, openLink: (url) => navigator.open(url) });
    deliverVerifyCodes(world, surface, clock);
    const navigator: Navigator = new Navigator(
      this.pages,
      surface,
      {
        imageSelectList: messages.sendPicture,
        recorder: openRoom,
        recorderOpen: openRoom,
        liveRoom: openRoom,
        newUserWelfare: () => openWelfarePage({ pages: this.pages, surface, device, server, connection }),
        editRatingReview: ({ albumId, ratingLevel }) => composer.rate({ albumId, ratingLevel }),
      },
      albums.redirect,
    );
    // Handlers for events that the screens send, passed on to `pageMethods`. If two entries share
    // a name, the later one wins, so take care when adding a spread.
    const screenEvents = {
      ...shareEvents,
      ...roomEvents,
      ...albumEditEvents(world),
      RNSubscriptionUpdateCountEvent: async ({ updateTrackCount }: { updateTrackCount: number }) =>
        surface.markListenTab?.(updateTrackCount > 0),
      // An event without an offset counts as not scrolled. An offset of 12 gives `true`, and 0 or
      // a negative one gives `false`.
      RNOnScrollEvent: async (
        { contentOffset }: { contentOffset?: { y: number } },
        { rnAppId }: { rnAppId: number },
      ) => surface.setScrolled?.(rnAppId, (contentOffset?.y ?? 0) > 0),
      SyncTimeWalletInfo: async () => {
        this.freeTime.sendChange();
        player.sendStatus();
      },
      ...albums.screenEvents,
      // The same input serves chats and comments: a target with a chat session goes to the
      // messages, any other to the composer.
      ShowInputLayout: (target: CommentTarget) =>
        target.toChatSessionVid ? messages.write(Number(target.toChatSessionVid)) : composer.write(target),
      // The lyrics page updates with the player's status.
      LyricsFreeAlbumRecvSuccess: async () => player.sendStatus(),
      // The event lacks the album, so it is looked up from the track before the props of the
      // sending screen are updated.
      RNTrackPlayerDidUpdateInfo: async (_: never, event: ScreenEvent) => {
        const { rnAppId, playListType, playListId, trackId } = event;
        const albumId = this.tracks.albumOf(String(trackId));
        this.pages.updateProps(rnAppId, { playListType, playListId, albumId, trackId });
      },
      ShowCommentList: ({ reviewId }: { reviewId: string }) =>
        navigator.open(buildURL('orvia://reviewDetail', { reviewId })),
      ...pickerEvents({ pages: this.pages, surface, entities, sessions: { chat: messages.sendAlbums } }),
      PlayTrack: ({ albumId, trackId }: { albumId: string; trackId: string }) =>
        player.play({ playListType: 'album', playListId: albumId, albumId, trackId }),
    };
    const families = [
      uncalled,
      accountMethods(device, profile),
      login,
      dialogMethods(surface, channel, dispatcher),
      pageMethods(this.pages, navigator, surface, screenEvents),
      pictureMethods(this.pictures, connection, surface, dispatcher),
      sharingMethods({
        surface,
        channel,
        dispatcher,
        access: this.access,
        promptGuestLogin,
        // Sharing can change the free time, so the player's status is sent again before the page
        // is left and shown once more.
        onSharedToMivo: (address) => {
          this.freeTime.share(address);
          player.sendStatus();
          this.pages.leaveAndReturn();
        },
      }),
      storageMethods(this.storage),
      requestMethods(connection, entities),
      emoticonMethods,
      messages.methods,
      meTabMethods({ ...ownPages, dispatcher, device, navigator }),
      entityMethods(world),
      opinionMethods({ ...world, surface }),
      subscriptionMethods(world, subscribe),
      playerMethods({
        player,
        tracks,
        surface,
        channel,
        hashDeviceId: DEVICE_ID,
        offerShare,
        subscribe,
        promptGuestLogin,
        areTabsOnTop: () => this.pages.top?.presentation === 'tab',
      }),
    ];
    for (const methods of families) {
      dispatcher.add(methods);
    }
  }

  /**
   * Each account has its own player. After a guest has logged in, their track continues in the new account.
   */
  private changePlayer(vidBefore: number, wasGuest: boolean): void {
    // The guest's track and position must be saved before `change` puts the new account's player
    // state in place.
    const { player } = this;
    const { item, elapse } = player.save();
    // A track that is still loading counts as playing, so that it also goes on after the login.
    const wasPlaying = ['playing', 'loading'].includes(player.status().status);
    this.personal.player.change(vidBefore);
    if (!wasGuest || !item) {
      return;
    }
    // Here `player.save()` returns the new account's state, and only the track and position are
    // replaced. A guest 40 seconds into a track continues there, with the new account's other
    // player settings.
    player.load({ ...player.save(), item, elapse });
    if (wasPlaying) {
      player.resume();
    }
  }

  private sendAccount(vidBefore: number, wasGuest: boolean): void {
    // Accounts can differ in name and still have the same vid. Their personal state is then kept,
    // and only the events below the block are sent.
    if (this.device.account.vid !== vidBefore) {
      this.surface.cancelTextPrompt?.();
      // The entities change before the player, which may resume a track at once and reaches them
      // through `access` and `tracks`.
      this.personal.entities.change(vidBefore);
      this.changePlayer(vidBefore, wasGuest);
      this.channel.emit({ subevent: 'Logout' });
      this.pages.remountTabs().catch((error: Error) => console.warn(`[phone] ${error.message}`));
      this.channel.emit({ subevent: 'UpdateAlbumSubscribe' });
      this.channel.emit({ subevent: 'UpdateSubscribeStatus' });
    }
    this.channel.emit({ subevent: 'SyncMineInfo' });
    this.channel.emit({ subevent: 'MemberInfoUpdateEvent' });
    this.player.sendStatus();
  }
}
