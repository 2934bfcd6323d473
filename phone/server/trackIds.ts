/** A track's id holds its album and its place there: the third of a12 is t12003. */
export const trackId = (albumId: string, index: number) =>
  `t${albumId.slice(1)}${String(index).padStart(3, '0')}`;

export function readTrackId(id: unknown): { albumId: string; index: number } | undefined {
  const [, album, index] = /^t(\d+)(\d{3})$/.exec(String(id)) ?? [];
  return album ? { albumId: `a${album}`, index: Number(index) } : undefined;
}
