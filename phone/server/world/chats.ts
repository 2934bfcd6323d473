// Private messages. Both partners see the same ones, but each has their own state of read and deleted.

import { CONVERSATIONS, type MessageBody, REPLIES } from '../data/chats';
import { albumInfo } from './albums';
import { findPerson, user } from './people';
import { savedState } from './savedState';
import type { State } from './state';
import { trackInfo } from './tracks';

const OWNER = 1001;

interface Message {
  uuid: string;
  from: number;
  to: number;
  /** In seconds. */
  time: number;
  body: MessageBody;
}

/** How many messages of the conversation one partner has read and deleted, counted from the first message. */
interface Marks {
  read: number;
  deleted: number;
}

interface Chats {
  /** Oldest first within each conversation. */
  messages: Message[];
  /** By "viewer/partner". */
  marks: Record<string, Marks>;
}

const chats = savedState('chats', (state): Chats => {
  const first: Chats = { messages: [], marks: {} };
  for (const { partner, unread, lines } of CONVERSATIONS) {
    const messages = lines.map(([minutesAgo, isOwn, body], i) => ({
      uuid: `chat-${partner}-${i + 1}`,
      from: isOwn ? OWNER : partner,
      to: isOwn ? partner : OWNER,
      time: state.now() - minutesAgo * 60,
      body: typeof body === 'string' ? { type: 1, text: body } : body,
    }));
    first.messages.push(...messages);
    first.marks[`${OWNER}/${partner}`] = { read: lines.length - unread, deleted: 0 };
    first.marks[`${partner}/${OWNER}`] = { read: lines.length, deleted: 0 };
  }
  return first;
});

const between = (state: State, one: number, other: number) =>
  chats(state).messages.filter(
    ({ from, to }) => (from === one && to === other) || (from === other && to === one),
  );

const marksOf = (state: State, viewer: number, partner: number): Marks =>
  chats(state).marks[`${viewer}/${partner}`] ?? { read: 0, deleted: 0 };

/** Returns only the id if the album or track has been deleted. */
function readOr<Record>(read: () => Record, fallback: object) {
  try {
    return read();
  } catch {
    return fallback;
  }
}

const KIND_NAMES: Record<number, string> = { 2: '[图片]', 3: '[专辑]', 4: '[音频]' };

/** Returns a message's content in the form that screens get. */
function contentOf(state: State, { uuid, from, to, time, body }: Message) {
  const { type, albumId, trackId, ...rest } = body;
  const album: { name?: string } | undefined = albumId
    ? readOr(() => albumInfo(state, albumId, to), { albumId })
    : undefined;
  const track: { title?: string } | undefined = trackId
    ? readOr(() => trackInfo(state, trackId), { trackId })
    : undefined;
  const text = rest.text?.replace(/<\/?highlight>/g, '');
  const intro = text ?? `${KIND_NAMES[type] ?? '[消息]'}${track?.title ?? album?.name ?? ''}`;
  return { type, sender: from, createtime: time, intro, content: { uuid, ...rest, album, track } };
}

function conversation(state: State, viewer: number, partner: number) {
  const { read, deleted } = marksOf(state, viewer, partner);
  const msgs = between(state, viewer, partner)
    .map((message, place) => ({ message, isRead: message.from === viewer || place < read }))
    .slice(deleted)
    .map(({ message, isRead }) => ({
      _localId: message.uuid,
      state: 0,
      isRead,
      content: contentOf(state, message),
    }));
  return { user: user(state, partner, viewer), msgs };
}

export type ChatRecord = ReturnType<typeof conversation>;

function partnersOf(state: State, viewer: number): number[] {
  const own = chats(state).messages.filter(({ from, to }) => from === viewer || to === viewer);
  return [...new Set(own.map(({ from, to }) => (from === viewer ? to : from)))];
}

function setMark(state: State, viewer: number, partner: number, mark: keyof Marks, uuids: string[]): void {
  const marks = marksOf(state, viewer, partner);
  const count = between(state, viewer, partner).findLastIndex(({ uuid }) => uuids.includes(uuid)) + 1;
  if (count > marks[mark]) {
    chats(state).marks[`${viewer}/${partner}`] = { ...marks, [mark]: count };
  }
}

export const chatActions = (state: State) => ({
  /** Returns the conversation with a partner. It is empty if there are no messages yet. */
  chatWith: (viewer: number, partner: number) => conversation(state, viewer, partner),

  chatsOf: (viewer: number) =>
    partnersOf(state, viewer)
      .map((partner) => conversation(state, viewer, partner))
      .filter(({ msgs }) => msgs.length > 0),

  unreadMessages: (viewer: number) =>
    partnersOf(state, viewer).flatMap((partner) => {
      const { read, deleted } = marksOf(state, viewer, partner);
      return between(state, viewer, partner)
        .slice(Math.max(read, deleted))
        .filter(({ to }) => to === viewer);
    }).length,

  /** Returns how a message will look after it has been sent. */
  draftMessage: (from: number, to: number, uuid: string, body: MessageBody) =>
    contentOf(state, { uuid, from, to, time: state.now(), body }),

  sendMessage(from: number, to: number, uuid: string, body: MessageBody): void {
    const [sender, receiver] = [findPerson(state, from), findPerson(state, to)];
    chats(state).messages.push({ uuid, from: sender.vid, to: receiver.vid, time: state.now(), body });
  },

  /** Adds a reply to that message if its receiver replies automatically. Returns whether they do. */
  replyTo(uuid: string): boolean {
    const { messages } = chats(state);
    const original = messages.find((message) => message.uuid === uuid);
    const replies = original && REPLIES[original.to];
    if (!original || !replies) {
      return false;
    }
    const replyCount = messages.filter(
      (message) => message.from === original.to && message.uuid.endsWith('-reply'),
    ).length;
    const body = { type: 1, text: replies[replyCount % replies.length] };
    messages.push({ uuid: `${uuid}-reply`, from: original.to, to: original.from, time: state.now(), body });
    return true;
  },

  /**
   * Marks the conversation as read up to the last of these messages. Messages that the phone has not loaded
   * yet stay unread.
   */
  readMessages: (viewer: number, partner: number, uuids: string[]) =>
    setMark(state, viewer, partner, 'read', uuids),
  deleteMessages: (viewer: number, partner: number, uuids: string[]) =>
    setMark(state, viewer, partner, 'deleted', uuids),
});

/** The gift that each viewer has claimed: album ids by vid. */
export const claimedGifts = savedState('claimedGifts', (): Record<number, string> => ({}));
