// What the host tells the invite pickers about its recording room.

import type { HostProps } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';

export interface RoomProps extends HostProps {
  roomId: Id;
  isPrivate?: boolean | number | string;
  /** Separated by commas. */
  invitedVids?: string;
}

/** A text counts only when it reads as 1, so "true" is not private. */
export const isPrivateRoom = (isPrivate: RoomProps['isPrivate']): boolean =>
  typeof isPrivate === 'string' ? Number.parseInt(isPrivate, 10) === 1 : Boolean(isPrivate);

export const readVids = (vids: string | undefined): string[] =>
  String(vids ?? '')
    .split(',')
    .map((vid) => vid.trim());
