/*
 * Shows album recommendations that change in batches, a single short batch, and a batch embedded
 * in another section. FromStore supplies the albums, and each sample takes a different slice of
 * them. Batch keeps the page index and rebuilds the section on each render; the container's
 * changeRecommend callback raises the index, which leads to the next batch. The embedded sample
 * uses the container directly with a fixed index.
 */
import { useState } from 'react';
import RecommendItemsContainer from 'src/Core/AlbumInfoLayout/RecommendItemsContainer';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { ItemViewTypes } from 'src/Core/RecommendListSections/sections';
import FromStore from './FromStore';

interface BatchProps {
  /**
   * Becomes the id of the section, so samples use different values.
   */
  id: string;
  albums: recommendItem[];
  width: number;
  darkMode: boolean;
  asChildren?: boolean;
}

/** Shows the next batch after each tap. After the last batch, the first one follows. */
function Batch({ id, albums, ...frame }: BatchProps) {
  // Grows by one with each change and never wraps around, which is why the album list has to grow
  // along with it.
  const [currentPageIndex, setPage] = useState(0);
  // Repeats the albums so that the list reaches beyond the current page: 24 albums give 72 entries
  // on page 0 and 96 on page 1. Lists of fewer than 12 albums bypass this below and are passed
  // once, so a short batch stays short.
  const rounds = Array.from({ length: currentPageIndex + 3 }, () => albums).flat();
  const section = {
    id,
    itemViewType: ItemViewTypes.Recommend,
    name: '猜你爱听',
    desc: '换一批，总有一本对得上',
    buttonText: '换一批',
    recommendAlbumList: albums.length < 12 ? albums : rounds,
    currentPageIndex,
  };
  return (
    <RecommendItemsContainer
      {...frame}
      section={section}
      isItemLine1MultipleLines
      changeRecommend={() => setPage(currentPageIndex + 1)}
    />
  );
}

export const samples = [
  {
    title: 'Albums in batches',
    render: (darkMode: boolean) => (
      <FromStore>
        {({ albums, width }) => (
          <Batch id="whole" albums={albums.slice(0, 24)} width={width} darkMode={darkMode} />
        )}
      </FromStore>
    ),
  },
  {
    title: 'A single batch with an incomplete last row',
    // At most five albums, which is below the limit of 12, so Batch does not repeat them and the
    // last row can stay incomplete.
    render: (darkMode: boolean) => (
      <FromStore>
        {({ albums, width }) => (
          <Batch id="few" albums={albums.slice(24, 29)} width={width} darkMode={darkMode} />
        )}
      </FromStore>
    ),
  },
  {
    title: 'Batches inside another section',
    render: (darkMode: boolean) => (
      <FromStore>
        {({ albums, width }) => {
          // The container gets the width that remains between the margins. With a padding of 18, a
          // window of 390 leaves 354; the margin below must use the same padding, or the content
          // would not fit.
          const content = width - 2 * calcPaddingHorizontal(width);
          const style = { marginHorizontal: calcPaddingHorizontal(width) };
          return (
            <RecommendItemsContainer
              section={{
                id: 'inside',
                itemViewType: ItemViewTypes.Recommend,
                recommendAlbumList: albums.slice(30, 54),
                currentPageIndex: 0,
              }}
              width={content}
              darkMode={darkMode}
              style={style}
              asChildren
              hideHeader
              isItemLine1MultipleLines
            />
          );
        }}
      </FromStore>
    ),
  },
];
