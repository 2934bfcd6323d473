// Pure functions on tables of entities. None changes its arguments.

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
 * Replaces entries of the base with those of the update, each as a whole. Equal entries and tables keep their identity,
 * so that nothing renders again for them.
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

/** Tables with null for each id, as shown while the ids load. */
export function generateInitialEntities(names: readonly string[], ids: readonly Id[]): EntityTables {
  return Object.fromEntries(names.map((name) => [name, missing(ids)]));
}

function missing(ids: readonly Id[]): EntityTable {
  return Object.fromEntries(ids.map((id) => [id, null]));
}

/** The entities in the answer to a first read. An id that the answer lacks is left unchanged. */
export function processMultiSyncResult(
  answer: unknown,
  _ids: readonly Id[],
  standard: TemplateRecord,
): EntityTables {
  return isRecord(answer) ? normalize(answer, standard).entities : {};
}

/** The entities in the answer to a read after a change event. An id that the answer lacks has been deleted. */
export function processEventSyncResult(
  answer: unknown,
  origin: Readonly<Record<string, readonly Id[]>>,
  standard: TemplateRecord,
): EntityTables {
  if (!isRecord(answer)) {
    return {};
  }
  const gone: EntityTables = {};
  for (const [name, ids] of Object.entries(origin)) {
    const answers = answer[name];
    gone[name] = missing(Array.isArray(answers) ? ids.filter((_, index) => !answers[index]) : ids);
  }
  return mergeEntities(gone, normalize(answer, standard).entities);
}

/** The entities in an answer that is keyed by id. Empty entries stay empty. */
export function processSyncResult(answer: unknown, name: string, template: EntityTemplate): EntityTables {
  if (!isRecord(answer)) {
    return {};
  }
  const empty = Object.entries(answer).filter(([, entity]) => !entity);
  const { entities } = normalize(Object.values(answer), [template]);
  return mergeEntities({ [name]: Object.fromEntries(empty) as EntityTable }, entities);
}
