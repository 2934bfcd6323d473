// Finds out which rows and cards of a list have rendered, by their covers.

import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';

/** Returns the album ids of the covers that render while `action` runs, without duplicates. */
export async function coversDrawnBy(action: () => Promise<unknown>): Promise<unknown[]> {
  const draw = jest.spyOn(AlbumCover.prototype, 'render');
  try {
    await action();
    const covers = draw.mock.contexts as AlbumCover[];
    return [...new Set(covers.map(({ props }) => props.albumInfo?.albumId ?? props.coverData?.albumId))];
  } finally {
    draw.mockRestore();
  }
}

/** A scroll event of a list that is 600 points high and has 3000 points of content. */
export const scrolledTo = (y: number) => ({
  nativeEvent: {
    contentOffset: { x: 0, y },
    contentSize: { width: 375, height: 3000 },
    layoutMeasurement: { width: 375, height: 600 },
  },
});
