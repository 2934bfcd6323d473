/*
 * Loads the albums and topics related to one album and hands them out as two optional blocks.
 * Nothing is requested until the caller runs `loadRecommandData`; its answer passes through
 * `fetchBlocks` into state, unless a later load has started.
 */
import { useCallback, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { useLatestRequest } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

export interface RecommendBlock {
  type?: number;
  items?: { albumInfo?: AlbumInfo | null }[];
  /** The topic that has more of these albums. */
  detailTopicId?: Id;
}

interface Blocks {
  recommandTopicCombineInfo?: RecommendBlock;
  recommandAlbumCombineInfo?: RecommendBlock;
}

const TOPIC_BLOCK = 1;
const ALBUM_BLOCK = 2;

async function fetchBlocks(albumId: string): Promise<Blocks> {
  const query = { albumId, from: 'xiangqing' };
  const answer = await BridgeManager.getCGI<{ subList?: RecommendBlock[] } | null>(
    '/album/relaterecommend',
    query,
  );
  console.log('fetchAlbumRecommandData res', answer);
  // Throwing sends such an answer to the error handler, which keeps the blocks already shown. An
  // empty `subList` passes this check and clears both.
  if (!answer?.subList) {
    throw new Error('The answer has no subList.');
  }
  // Of several blocks with the same type the last one wins; a type that does not occur gives
  // undefined.
  const lastOf = (type: number) => withoutNulls(answer.subList).findLast((block) => block.type === type);
  return { recommandTopicCombineInfo: lastOf(TOPIC_BLOCK), recommandAlbumCombineInfo: lastOf(ALBUM_BLOCK) };
}

export function useRecommandData(albumId: string): Blocks & { loadRecommandData(): void } {
  const [blocks, setBlocks] = useState<Blocks>({});
  const requests = useLatestRequest();
  const loadRecommandData = useCallback(() => {
    const isLatest = requests.begin();
    fetchBlocks(albumId).then(
      (fetched) => isLatest() && setBlocks(fetched),
      (error) => console.log('fetchAlbumRecommandData error', error),
    );
  }, [albumId, requests]);
  return { ...blocks, loadRecommandData };
}
