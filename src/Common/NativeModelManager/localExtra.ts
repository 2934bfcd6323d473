import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { denormalize, type EntityRecord, entityOf, normalize } from './normalize';
import { selectEntities, templatesFor } from './reading';
import type { NewExtra, ShownExtra, StoredExtra, TypeNames } from './records';
import type { NativeModelCache } from './store';

/**
 * The new extra data for all ids, or a function that returns it for each entity. Base the result on `stored`:
 * `shown` lacks comments that this screen has not read.
 */
export type ExtraChange = NewExtra | ((stored: StoredExtra, shown: ShownExtra) => NewExtra);

/**
 * Extra data that was sent to the host, for entities that the host has not returned again yet. The next
 * change is based on it.
 */
const written = new WeakMap<EntityRecord, StoredExtra>();

/** Makes the host store extra data with the entities. The entities then change through a host event. */
export async function setLocalExtra(
  cache: NativeModelCache,
  type: TypeNames,
  ids: readonly Id[],
  extra: ExtraChange,
): Promise<void> {
  if (typeof type !== 'string') {
    console.warn('[NativeModel] 此类型暂不支持设置Extra');
    return;
  }
  const unread = ids.filter((id) => !entityOf(cache.entities, type, id));
  if (unread.length > 0) {
    const answer = await selectEntities(cache, [type], unread, templatesFor(cache, [type]));
    cache.finishLoading([type], unread, answer);
  }
  const template = cache.templates[type]?.schema._local_extra_data ?? {};
  const extras = ids.map((id) => {
    const entity = entityOf(cache.entities, type, id);
    const stored = ((entity && written.get(entity)) ?? entity?._local_extra_data ?? {}) as StoredExtra;
    const next =
      typeof extra === 'function' ? extra(stored, denormalize(stored, template, cache.entities)) : extra;
    const toStore = normalize<StoredExtra>(next, template).result;
    if (entity) {
      written.set(entity, toStore);
    }
    return { type, id, extra: toStore };
  });
  BridgeManager.updateObjectLocalExtra(extras);
}
