// What the entity cache does with tables of entities. Nothing here changes what it is given.

import type { Id } from 'src/Common/hostRecords';
import { type EntityTable, type EntityTables, entityOf, isRecord, normalize } from './normalize';
import type { EntityTemplate, TemplateRecord } from './OVEntity';

export function holdTheSame(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) {
    return true;
  }
  if (Array.isArray(one) && Array.isArray(other)) {
    return one.length === other.length && one.every((item, index) => holdTheSame(item, other[index]));
  }
  if (!isRecord(one) || !isRecord(other)) {
    return false;
  }
  const fields = Object.keys(one);
  return (
    fields.length === Object.keys(other).length &&
    fields.every((field) => Object.hasOwn(other, field) && holdTheSame(one[field], other[field]))
  );
}

/**
 * Puts the entries of the update in place of those of the base, each one whole. What comes in as it was before stays
 * the same object, tables included, so that nobody draws it again.
 */
export function mergeEntities(base: EntityTables, update: EntityTables): EntityTables {
  let merged = base;
  for (const [name, entries] of Object.entries(update)) {
    const changed = Object.entries(entries).filter(([id, entity]) => {
      const held = entityOf(base, name, id);
      return held === undefined || !holdTheSame(held, entity);
    });
    if (changed.length > 0 || !base[name]) {
      merged = { ...merged, [name]: { ...base[name], ...Object.fromEntries(changed) } };
    }
  }
  return merged;
}

/** How ids look while they are being read. */
export function generateInitialEntities(names: readonly string[], ids: readonly Id[]): EntityTables {
  return Object.fromEntries(names.map((name) => [name, missing(ids)]));
}

function missing(ids: readonly Id[]): EntityTable {
  return Object.fromEntries(ids.map((id) => [id, null]));
}

/** The entities of an answer to a first reading. An id without an answer stays as it is. */
export function processMultiSyncResult(
  answer: unknown,
  _ids: readonly Id[],
  standard: TemplateRecord,
): EntityTables {
  return isRecord(answer) ? normalize(answer, standard).entities : {};
}

/** The entities of an answer to a reading after a change. An id without an answer is gone. */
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

/** The entities of an answer by id, whose empty places stay empty. */
export function processSyncResult(answer: unknown, name: string, template: EntityTemplate): EntityTables {
  if (!isRecord(answer)) {
    return {};
  }
  const empty = Object.entries(answer).filter(([, entity]) => !entity);
  const { entities } = normalize(Object.values(answer), [template]);
  return mergeEntities({ [name]: Object.fromEntries(empty) as EntityTable }, entities);
}
