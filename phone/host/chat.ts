// Private messages. The world has the conversations. The phone keeps a copy for each account, so that screens
// can show them without a network. A new message is added to the copy at once, and "SendStateChange" events
// report how sending it goes.

import type { Id } from 'src/Common/hostRecords';
import type { Server } from '../server';
import type { MessageBody } from '../server/data/chats';
import type { ChatRecord } from '../server/world/chats';
import type { Channel } from './channel';
import type { Clock } from './clock';
import type { Methods } from './dispatcher';
import type { Entity } from './entityStore';
import type { PageStack } from './pageStack';
import { choosePhoto, serverPhotoUrl } from './pictures';
import type { ServerConnection } from './serverConnection';
import type { Storage } from './storage';
import type { HostSurface } from './surface';
import type { PromptForText } from './textPrompt';

const [CREATED, SENT, SENDING, FAILED] = [-1, 0, 2, 3];
/** Milliseconds until a sample person replies. */
const REPLY_DELAY = 1200;
/** Key of the copy in the account's key-value store. */
const KEY = 'host/chats';

/** `unsent` is the body of a message that has not been sent, for the next attempt. */
type Message = ChatRecord['msgs'][number] & { unsent?: MessageBody };
type Conversation = Omit<ChatRecord, 'msgs'> & { msgs: Message[] };

interface Dependencies {
  server: Server;
  connection: ServerConnection;
  channel: Channel;
  storage: Storage;
  surface: HostSurface;
  pages: PageStack;
  clock: Clock;
  viewer(): number;
  profile(): Entity;
  promptForText: PromptForText;
  promptGuestLogin(): boolean;
}

export function chat(deps: Dependencies) {
  const { server, connection, channel, storage, surface, pages, clock, viewer, profile, promptGuestLogin } =
    deps;
  /** Local ids of the messages that are being sent. Any other unsent message counts as failed. */
  const underWay = new Set<string>();
  let written = 0;

  const stored = () => (storage.get(KEY) ?? {}) as Record<number, Conversation>;

  /** Stores a conversation, or removes it if it has no messages. */
  function store(partner: number, conversation?: Conversation): void {
    const { [partner]: _, ...others } = stored();
    storage.set(KEY, conversation?.msgs.length ? { ...others, [partner]: conversation } : others);
  }

  const copyOf = (partner: number): Conversation =>
    stored()[partner] ?? { user: server.world.chatWith(viewer(), partner).user, msgs: [] };

  /** Replaces the copy with the world's conversation. Unsent messages are kept and sorted in by time. */
  function storeFetched(fetched: ChatRecord): void {
    const sent = new Set(fetched.msgs.map(({ _localId }) => _localId));
    const unsent = stored()[fetched.user.vid]?.msgs.filter(
      (message) => message.unsent && !sent.has(message._localId),
    );
    const msgs = [...fetched.msgs, ...(unsent ?? [])].sort(
      (a, b) => a.content.createtime - b.content.createtime,
    );
    store(fetched.user.vid, { ...fetched, msgs });
  }

  function shown({ user, msgs }: Conversation, count: number, offset = 0) {
    const end = Math.max(0, msgs.length - offset);
    return {
      user,
      unreadCount: msgs.filter(({ isRead }) => !isRead).length,
      msgs: msgs.slice(Math.max(0, end - count), end).map(({ unsent, ...message }) => ({
        ...message,
        ...(unsent && { state: underWay.has(message._localId) ? SENDING : FAILED }),
      })),
    };
  }

  const sendUnread = (vid: number) => channel.send({ subevent: 'ChatUnreadCountChange', type: 'chat', vid });
  const sendState = (_localId: string, state: number) =>
    channel.send({ subevent: 'SendStateChange', type: 'chat', _localId, state });

  async function receiveReply(sender: number, partner: number, uuid: string): Promise<void> {
    if (!server.world.replyTo(uuid)) {
      return;
    }
    await connection.connect();
    if (viewer() !== sender) {
      return;
    }
    storeFetched(server.world.chatWith(sender, partner));
    sendUnread(partner);
  }

  /** Sends the message; resolves to true if the server has received it. */
  async function deliver(partner: number, uuid: string, body: MessageBody): Promise<boolean> {
    const sender = viewer();
    underWay.add(uuid);
    sendState(uuid, SENDING);
    let state = SENT;
    try {
      await connection.connect();
      const img = body.img && { ...body.img, url: serverPhotoUrl(body.img.url) ?? body.img.url };
      server.world.sendMessage(sender, partner, uuid, { ...body, img });
      if (viewer() === sender) {
        storeFetched(server.world.chatWith(sender, partner));
      }
      // If the network fails here, the next sync fetches the reply.
      clock.after(REPLY_DELAY, () => receiveReply(sender, partner, uuid).catch(() => {}));
    } catch (error) {
      console.warn('[phone] A message could not be sent.', error);
      state = FAILED;
    }
    underWay.delete(uuid);
    sendState(uuid, state);
    return state === SENT;
  }

  function send(partner: number, body: MessageBody): Promise<boolean> {
    const uuid = `${viewer()}-${clock.now()}-${++written}`;
    const content = server.world.draftMessage(viewer(), partner, uuid, body);
    const { user, msgs } = copyOf(partner);
    store(partner, {
      user,
      msgs: [...msgs, { _localId: uuid, state: CREATED, isRead: true, content, unsent: body }],
    });
    sendState(uuid, CREATED);
    return deliver(partner, uuid, body);
  }

  /** Returns the partner of the open conversation. A guest is asked to log in instead. */
  function openPartner(): number | undefined {
    const partner = Number(pages.topmost('RNChatSession')?.props.sessionVid);
    return partner && !promptGuestLogin() ? partner : undefined;
  }

  const idsIn = (partner: number) => stored()[partner]?.msgs.map(({ _localId }) => _localId) ?? [];

  const methods: Methods = {
    async getChatSessionList({ sync, count }: { sync: boolean; count: number }) {
      if (sync) {
        await connection.connect();
        for (const conversation of server.world.chatsOf(viewer())) {
          storeFetched(conversation);
        }
      }
      return {
        loginUser: profile(),
        chatLists: Object.values(stored()).map((conversation) => shown(conversation, count)),
      };
    },

    async getChatSession({
      vid,
      sync,
      count,
      offset,
    }: {
      vid: Id;
      sync: boolean;
      count: number;
      offset: number;
    }) {
      if (sync) {
        await connection.connect();
        storeFetched(server.world.chatWith(viewer(), Number(vid)));
      }
      return shown(copyOf(Number(vid)), count, offset);
    },

    // These two work without a network: a real phone informs the server later.
    markChatListRead({ vid }: { vid: Id }) {
      const partner = Number(vid);
      const conversation = stored()[partner];
      server.world.readMessages(viewer(), partner, idsIn(partner));
      if (conversation) {
        store(partner, {
          ...conversation,
          msgs: conversation.msgs.map((message) => ({ ...message, isRead: true })),
        });
      }
      sendUnread(partner);
    },

    deleteChatList({ vid }: { vid: Id }) {
      const partner = Number(vid);
      server.world.deleteMessages(viewer(), partner, idsIn(partner));
      store(partner);
      sendUnread(partner);
    },

    resendChatMsg({ localId }: { localId: string }) {
      const conversation = Object.values(stored()).find(({ user }) => idsIn(user.vid).includes(localId));
      const body = conversation?.msgs.find(({ _localId }) => _localId === localId)?.unsent;
      if (!conversation || !body || underWay.has(localId)) {
        throw new Error(`No message "${localId}" has failed.`);
      }
      sendState(localId, CREATED);
      void deliver(conversation.user.vid, localId, body);
    },
  };

  return {
    methods,
    send,

    async write(partner: number): Promise<void> {
      if (promptGuestLogin()) {
        return;
      }
      await deps.promptForText({
        subject: `chat/${partner}`,
        hint: '发私信',
        // True even after a failure: the message can be resent from the conversation, so it is no draft.
        send: async (text) => {
          await send(partner, { type: 1, text });
          return true;
        },
      });
    },

    async sendAlbums(albumIds: Id[]): Promise<void> {
      const partner = openPartner();
      if (partner) {
        await Promise.all(albumIds.map((id) => send(partner, { type: 3, albumId: String(id) })));
      }
    },

    async sendPicture(): Promise<void> {
      const partner = openPartner();
      const path = partner && (await choosePhoto(surface));
      if (!partner || !path) {
        return;
      }
      const [, width, height] = /(\d+)x(\d+)/.exec(path)?.map(Number) ?? [];
      await send(partner, { type: 2, img: { url: `file://${path}`, width, height } });
    },
  };
}
