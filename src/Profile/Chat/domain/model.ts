// Conversations as they come from the host, and the rows that a session screen makes of them.

import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo, TrackInfo, User } from 'src/Common/NativeModelManager/records';

export enum IUIChatMessageType {
  Time = 0,
  NormalData = 1,
}

export enum IChatCGIContentType {
  Text = 1,
  Image = 2,
  Album = 3,
  Track = 4,
  /** A gift: an album with a button that claims it. */
  welcome = 8,
  system = 9,
  /** Like `welcome`, but without the button. */
  subscribe = 10,
}

export enum IChatMessageSendState {
  CREATE = -1,
  SUCC = 0,
  BEGIN_UPLOAD = 1,
  SENDING = 2,
  FAIL = 3,
}

export interface ChatPicture {
  url?: string;
  /** Width and height are in pixels. */
  width?: number;
  height?: number;
}

/** Content of a message. Its fields depend on the content type. */
interface ChatPayload {
  uuid?: string;
  text?: string;
  scheme?: string;
  img?: ChatPicture | null;
  album?: AlbumInfo | null;
  track?: TrackInfo | null;
  icon?: string;
}

export interface IChatMessage {
  _localId: Id;
  state?: IChatMessageSendState;
  isRead?: boolean;
  content?: {
    type?: number;
    sender?: number;
    /** Seconds. */
    createtime?: number;
    /** One-line summary for the chat list. */
    intro?: string;
    content?: ChatPayload | null;
  } | null;
}

export interface IChatSession {
  /** The user on the other side of the conversation. */
  user?: User | null;
  /** Oldest first. */
  msgs: readonly IChatMessage[];
  unreadCount: number;
}

export interface ChatSessionList {
  loginUser?: User | null;
  chatLists: readonly IChatSession[];
}

export interface MessageRow {
  type: IUIChatMessageType.NormalData;
  key: string;
  data: IChatMessage;
}

interface TimeRow {
  type: IUIChatMessageType.Time;
  key: string;
  /** Time of the next message, in seconds. */
  data: number | undefined;
}

export type IUIChatMessage = TimeRow | MessageRow;

/** The viewer's own messages are on the right. */
export type Position = 'left' | 'right';

export enum GiftStatus {
  Claimed = 1,
  LimitReached = 2,
}

/** Keys are the uuids of the gifts' messages. Unclaimed gifts have no entry. */
export type WelcomeDataStatus = Readonly<Record<string, number | undefined>>;

export type UpdateWelcomeDataStatus = (uuid: string | undefined, status: GiftStatus) => void;
