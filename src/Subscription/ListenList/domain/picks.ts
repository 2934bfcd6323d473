/*
 * Works out which group of three recommended albums comes next, and claims a free album from the
 * server. A claim ends in one of three results, each with its own message.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { showError } from 'src/Core/utils/showError';
import type { Pick, RecommendData } from '../api';

export const PICKS_PER_PAGE = 3;

/** Returns the index of the next full page. After the last one comes the first. */
export const nextPage = (pageIndex: number, pickCount: number): number =>
  PICKS_PER_PAGE * (pageIndex + 2) <= pickCount ? pageIndex + 1 : 0;

/**
 * The code -2003 counts only as a number in `code`, while -2655 counts anywhere in the serialized
 * error, even in a nested message. `JSON.stringify(undefined)` gives undefined, hence the empty
 * string.
 */
export function isLimitReached(error: unknown): boolean {
  const code = (error as { code?: unknown } | null)?.code;
  return code === -2003 || code === '-2655' || (JSON.stringify(error) ?? '').includes('-2655');
}

/** Requests a free album, and shows a tip with the result. */
export async function receivePick(
  { albumInfoExtra }: Pick,
  { recvType, recvSrc }: RecommendData,
): Promise<'received' | 'limit' | 'failed'> {
  const request = {
    albumId: albumInfoExtra?.albumId,
    giftId: albumInfoExtra?.giftId,
    recvType,
    source: recvSrc,
  };
  try {
    const answer = await BridgeManager.postCGI<{ succ?: number } | null>('/album/free_recv', request);
    // A null answer is a failure, not the limit.
    const isReceived = answer?.succ === 1;
    BridgeManager.showTips(
      isReceived ? { type: 'success', message: '领取成功' } : { type: 'error', message: '领取失败' },
    );
    return isReceived ? 'received' : 'failed';
  } catch (error) {
    const isLimit = isLimitReached(error);
    showError(isLimit ? '已达到领取上限' : '领取失败，请重试');
    return isLimit ? 'limit' : 'failed';
  }
}
