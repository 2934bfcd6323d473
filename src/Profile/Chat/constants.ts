/** A device event with `{ senderVid }`: a gift from that user has been claimed. */
export const RECEIVE_ALBUM_SUCCEED = 'ChatMessageReceiveAlbumSucceed';

/** The app's own accounts. Their conversations can be neither reported nor deleted from the session screen. */
export const SERVICE_VIDS: readonly number[] = [10000, 10015];
