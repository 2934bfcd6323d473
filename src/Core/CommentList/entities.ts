// Comment lists store local ids and read the entities from the screen's cache, so every change shows in all
// lists.

import { useMemo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { type SetExtra, useMultiNativeModel } from 'src/Common/NativeModelManager';
import type { Comment, EntityResult } from 'src/Common/NativeModelManager/records';
import { commentLocalSchema } from 'src/Core/dataSchema';
import { union } from 'src/Core/utils/lists';
import type { Entries } from './types';

/** Local ids of the entities in a list from the server. */
export function localIdsOf(entities: Entries<{ _localId?: string }> | null | undefined): string[] {
  return Array.isArray(entities) ? entities.map((entity) => entity?._localId).filter(Boolean) : [];
}

export const rankOf = ({ rank }: { rank?: number }) => rank;

/** Cursor for the next page: the last sort key in the list. */
export function lastSortKeyOf<Entity extends { rank?: number }>(
  entities: Entries<Entity> | null | undefined,
  sortKeyOf: (entity: Entity) => number | undefined = rankOf,
): number | undefined {
  const present = Array.isArray(entities) ? entities.filter(Boolean) : [];
  return present.map(sortKeyOf).findLast(Boolean);
}

/** Reads the entities with these ids from the cache. `localIds` may be a new array on each render. */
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
 * Adds a comment that was just written on this phone to the front of its review's local comments. The lists
 * show it from there until the server returns it. Resolves with the comment, or with undefined if the host
 * does not have it.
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
