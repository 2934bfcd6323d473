/** Device event: a gift from the user `senderVid` has been claimed. */
export const RECEIVE_ALBUM_SUCCEED = 'ChatMessageReceiveAlbumSucceed';

/** Accounts of the app itself. Their conversations cannot be reported, or deleted from the session screen. */
export const SERVICE_VIDS: readonly number[] = [10000, 10015];
