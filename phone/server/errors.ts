/** An error response of the server. Screens look for the code in the message. */
export class ServerError extends Error {
  constructor(
    readonly code: number,
    text: string,
  ) {
    super(`${text} (${code})`);
    this.name = 'ServerError';
  }
}

const GONE = { album: -2412, track: -2413, user: -2010, review: -2031, comment: -2032, trackList: -2414 };
const NAMES = {
  album: '专辑不存在',
  track: '音频已删除',
  user: '用户不存在',
  review: '该想法已删除',
  comment: '该评论已删除',
  trackList: '节目单不存在',
};

/** The same error for something that never existed and for something that was deleted. */
export const notFound = (kind: keyof typeof GONE, id: unknown) =>
  new ServerError(GONE[kind], `${NAMES[kind]}: ${id}`);
