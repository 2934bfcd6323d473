// Reads entities from the host into the cache. A failed read is repeated only when a component requests the
// entity again or the host reports a change.

import BridgeManager from 'src/Common/BridgeManager';
import type { HostEventOf } from 'src/Common/hostEvents';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelActionType } from './interface';
import { type EntityTables, isRecord } from './normalize';
import type { EntityTemplate } from './OVEntity';
import type { NativeModelCache } from './store';
import { processEventSyncResult, processMultiSyncResult, processSyncResult } from './utils';

type Standard = Record<string, [EntityTemplate]>;

/** Returns the templates that the host needs to read these types. Leaves out types without a template. */
export function templatesFor(cache: NativeModelCache, names: readonly string[]): Standard {
  const standard: Standard = {};
  for (const name of names) {
    const template = templateOf(cache, name);
    if (template) {
      standard[name] = [template];
    }
  }
  return standard;
}

function templateOf(cache: NativeModelCache, name: string): EntityTemplate | undefined {
  const template = cache.templates[name];
  if (!template) {
    console.warn(`[NativeModel] Unsupported modelName '${name}', please specific in templates`);
  }
  return template;
}

async function selectAndLogTime(
  cache: NativeModelCache,
  action: string,
  about: string,
  origin: Record<string, readonly Id[]>,
  standard: Standard,
): Promise<unknown> {
  const start = Date.now();
  const line = (status: string) =>
    `[NativeModelManager]<Pref${start.toString(16).slice(6)}> action=${action} status=${status} ${about}`;
  console.log(line('Begin'));
  const answer = await BridgeManager.selectMultiObjects(origin, standard, cache.rnAppId);
  console.log(`${line('Finish')} cost=${Date.now() - start}ms`);
  return answer;
}

/** Reads the entities with these ids, for each of the types. Resolves with undefined after a failure. */
export async function selectEntities(
  cache: NativeModelCache,
  names: readonly string[],
  ids: readonly Id[],
  standard: Standard,
): Promise<EntityTables | undefined> {
  const origin = Object.fromEntries(names.map((name) => [name, ids]));
  const about = `models=${names.join(',')} itemCount=${ids.length}`;
  try {
    const answer = await selectAndLogTime(cache, 'initialSelectMultiObjects', about, origin, standard);
    return isRecord(answer) ? processMultiSyncResult(answer, ids, standard) : undefined;
  } catch (error) {
    console.warn('[NativeModel] select object failed', error);
    return undefined;
  }
}

/** Reads the changed entities again, if they are in this screen's cache. */
export async function refreshChangedEntities(
  cache: NativeModelCache,
  { type, action, localId, remoteId }: HostEventOf<'NativeModelUpdate'>,
): Promise<void> {
  const template = type && cache.templates[type];
  if (!template) {
    return;
  }
  const cachedTable = cache.entities[type] ?? {};
  const changed = new Set([...(localId ?? []), ...(remoteId ?? [])]);
  const ids = [...changed].filter((id) => typeof id === 'string' && Object.hasOwn(cachedTable, id));
  if (ids.length === 0) {
    return;
  }
  const origin = { [type]: ids };
  const standard: Standard = { [type]: [template] };
  const about = `event=${action} models=${type} itemCount=${ids.length}`;
  try {
    const answer = await selectAndLogTime(cache, 'eventSelectMultiObjects', about, origin, standard);
    cache.dispatch({
      type: NativeModelActionType.MODEL_UPDATE,
      payload: processEventSyncResult(answer, origin, standard),
    });
  } catch (error) {
    console.warn('[NativeModel] sync local data failed', type, ids, error);
  }
}

/** Reads the entities again, even if they are cached, and resolves with the whole cache. */
export async function refetchEntities(
  cache: NativeModelCache,
  name: string,
  ids: readonly Id[],
): Promise<EntityTables> {
  const template = templateOf(cache, name);
  if (!template) {
    return cache.entities;
  }
  try {
    const answer = await BridgeManager.selectObjects(name, ids, template, cache.rnAppId);
    const found = Object.entries(answer ?? {}).filter(([, entity]) => entity);
    const entities = processSyncResult(Object.fromEntries(found), name, template);
    cache.dispatch({ type: NativeModelActionType.MODEL_UPDATE, payload: entities });
  } catch (error) {
    console.warn('[NativeModel] select object failed', error);
  }
  return cache.entities;
}
