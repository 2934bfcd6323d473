// The props that the host gives both invite screens about the recording room.

import type { HostProps } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';

export interface RoomProps extends HostProps {
  roomId: Id;
  isPrivate?: boolean | number | string;
  /** User ids, separated by commas. */
  invitedVids?: string;
}

/** A text must be "1": the text "true" does not count as private. */
export const isPrivateRoom = (isPrivate: RoomProps['isPrivate']): boolean =>
  typeof isPrivate === 'string' ? Number.parseInt(isPrivate, 10) === 1 : Boolean(isPrivate);

export const readVids = (vids: string | undefined): string[] =>
  String(vids ?? '')
    .split(',')
    .map((vid) => vid.trim());
