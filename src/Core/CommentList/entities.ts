// The comment lists hold local ids and read the entities through the screen's cache, so every change reaches them.

import { useMemo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { type SetExtra, useMultiNativeModel } from 'src/Common/NativeModelManager';
import type { Comment, EntityResult } from 'src/Common/NativeModelManager/records';
import { commentLocalSchema } from 'src/Core/dataSchema';
import { union } from 'src/Core/utils/lists';
import type { Entries } from './types';

/** The local ids of the entities in a list of an answer. */
export function localIdsOf(entities: Entries<{ _localId?: string }> | null | undefined): string[] {
  return Array.isArray(entities) ? entities.map((entity) => entity?._localId).filter(Boolean) : [];
}

/** The cursor for the page after this list of an answer: the rank of its last entity that has one. */
export function lastRankOf(entities: Entries<{ rank?: number }> | null | undefined): number | undefined {
  return Array.isArray(entities) ? entities.findLast((entity) => entity?.rank)?.rank : undefined;
}

/** The entities that the cache has of these ids. The list of ids may be a new one at each render. */
export function useEntities<Type extends 'review' | 'comment'>(type: Type, localIds: readonly string[] = []) {
  const idsText = JSON.stringify(localIds);
  const ids = useMemo<string[]>(() => JSON.parse(idsText), [idsText]);
  const [objects, loading, setExtra] = useMultiNativeModel(type, ids);
  const entities = useMemo(() => objects.filter(Boolean) as NonNullable<EntityResult<Type>>[], [objects]);
  return [entities, loading, setExtra] as const;
}

export const readComments = (localIds: readonly string[], rnAppId: Id) =>
  BridgeManager.selectObjects<Comment | null>('comment', localIds, commentLocalSchema, rnAppId);

/**
 * Puts a comment that was just written on the phone first among its review's local comments, where the lists find it
 * until the server lists it. Resolves with the comment, or with nothing when the host does not have it.
 */
export async function addLocalComment(
  localId: string,
  rnAppId: Id,
  setReviewExtra: SetExtra,
): Promise<Comment | undefined> {
  const comment = (await readComments([localId], rnAppId))?.[localId];
  if (!comment?.localReviewId) {
    return undefined;
  }
  await setReviewExtra([comment.localReviewId], (stored) => ({
    ...stored,
    localComments: union([localId], stored.localComments).filter(Boolean),
  }));
  return comment;
}
