// Pure functions for tables of entities.

import type { Id } from 'src/Common/hostRecords';
import { type EntityTable, type EntityTables, entityOf, isRecord, normalize } from './normalize';
import type { EntityTemplate, TemplateRecord } from './OVEntity';

export function isDeepEqual(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) {
    return true;
  }
  if (Array.isArray(one) && Array.isArray(other)) {
    return one.length === other.length && one.every((item, index) => isDeepEqual(item, other[index]));
  }
  if (!isRecord(one) || !isRecord(other)) {
    return false;
  }
  const fields = Object.keys(one);
  return (
    fields.length === Object.keys(other).length &&
    fields.every((field) => Object.hasOwn(other, field) && isDeepEqual(one[field], other[field]))
  );
}

/**
 * Replaces entities of `base` with those of `update`. Entities and tables that are equal stay the same
 * objects, so that nothing renders again for them.
 */
export function mergeEntities(base: EntityTables, update: EntityTables): EntityTables {
  let merged = base;
  for (const [name, entries] of Object.entries(update)) {
    const changed = Object.entries(entries).filter(([id, entity]) => {
      const cached = entityOf(base, name, id);
      return cached === undefined || !isDeepEqual(cached, entity);
    });
    if (changed.length > 0 || !base[name]) {
      merged = { ...merged, [name]: { ...base[name], ...Object.fromEntries(changed) } };
    }
  }
  return merged;
}

/** Returns tables that contain null for each id, to be used while the entities load. */
export function generateInitialEntities(names: readonly string[], ids: readonly Id[]): EntityTables {
  return Object.fromEntries(names.map((name) => [name, missing(ids)]));
}

function missing(ids: readonly Id[]): EntityTable {
  return Object.fromEntries(ids.map((id) => [id, null]));
}

/** Returns the entities in the answer to a first read. Ids that are missing there do not change. */
export function processMultiSyncResult(
  answer: unknown,
  _ids: readonly Id[],
  standard: TemplateRecord,
): EntityTables {
  return isRecord(answer) ? normalize(answer, standard).entities : {};
}

/** Returns the entities in the answer to a read after a change event. Ids missing there become null. */
export function processEventSyncResult(
  answer: unknown,
  origin: Readonly<Record<string, readonly Id[]>>,
  standard: TemplateRecord,
): EntityTables {
  if (!isRecord(answer)) {
    return {};
  }
  const deleted: EntityTables = {};
  for (const [name, ids] of Object.entries(origin)) {
    const answers = answer[name];
    deleted[name] = missing(Array.isArray(answers) ? ids.filter((_, index) => !answers[index]) : ids);
  }
  return mergeEntities(deleted, normalize(answer, standard).entities);
}

/** Returns the entities in an answer whose keys are ids. */
export function processSyncResult(answer: unknown, name: string, template: EntityTemplate): EntityTables {
  if (!isRecord(answer)) {
    return {};
  }
  const empty = Object.entries(answer).filter(([, entity]) => !entity);
  const { entities } = normalize(Object.values(answer), [template]);
  return mergeEntities({ [name]: Object.fromEntries(empty) as EntityTable }, entities);
}
