// Splits nested answers into tables of entities, and joins them again. The browser's stand-in host uses this
// file too, so do not import React or the bridge here.

import type { Id } from 'src/Common/hostRecords';
import {
  type EntityTemplate,
  isEntityTemplate,
  isListTemplate,
  type Template,
  type TemplateRecord,
} from './OVEntity';

export type EntityRecord = Record<string, unknown>;
/** Entities by id. Null: the host does not have the entity, or it is still loading. */
export type EntityTable = Record<string, EntityRecord | null>;
/** Tables by entity name. */
export type EntityTables = Record<string, EntityTable>;

export function isRecord(value: unknown): value is EntityRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

export function entityOf(tables: EntityTables, name: string, id: Id): EntityRecord | null | undefined {
  const table = tables[name];
  // An id from a link or the server might be "constructor", which every object inherits.
  return table && Object.hasOwn(table, id) ? table[id] : undefined;
}

/**
 * Replaces the entities in `data` by their ids, and returns the entities in tables. `template` says where the
 * entities are. An entity without an id, such as a review that has not been sent yet, stays in place.
 */
export function normalize<Result = unknown>(
  data: unknown,
  template: Template,
): { result: Result; entities: EntityTables } {
  const entities: EntityTables = {};

  function extractFields(record: EntityRecord, relations: TemplateRecord): EntityRecord {
    const result = { ...record };
    for (const field of Object.keys(relations)) {
      if (field in result) {
        result[field] = extract(result[field], relations[field]);
      }
    }
    return result;
  }

  function extract(value: unknown, at: Template): unknown {
    if (isListTemplate(at)) {
      return Array.isArray(value) ? value.map((item) => extract(item, at[0])) : value;
    }
    if (!isRecord(value)) {
      return value;
    }
    if (!isEntityTemplate(at)) {
      return extractFields(value, at);
    }
    const entity = extractFields(value, at.schema);
    const id = entity[at._idAttribute];
    if (!isId(id)) {
      return entity;
    }
    entities[at._key] ??= {};
    entities[at._key][id] = { ...entityOf(entities, at._key, id), ...entity };
    return id;
  }

  return { result: extract(data, template) as Result, entities };
}

function isId(value: unknown): value is Id {
  return typeof value === 'number' || (typeof value === 'string' && value !== '');
}

/** State that `denormalize` keeps between calls, so that unchanged results are the same objects. */
export interface DenormalizeCache {
  /** The last result for each template and stored entity. */
  resolved: WeakMap<EntityTemplate, WeakMap<EntityRecord, EntityRecord>>;
  /** Called for each entity that is looked up, whether or not it is found. */
  onLookUp?: (name: string, id: Id) => void;
}

/**
 * The reverse of `normalize`: replaces ids by their entities, including the entities inside these. An id that
 * is not in the tables becomes undefined, or null if the table contains null.
 *
 * Pass the same cache each time to get the same objects for unchanged entities. Never modify the result: it
 * contains the stored entities themselves.
 */
export function denormalize<Result = unknown>(
  input: unknown,
  template: Template,
  tables: EntityTables,
  { resolved, onLookUp }: DenormalizeCache = { resolved: new WeakMap() },
): Result {
  // `last` is the previous result for the same value. It is returned again if nothing has changed.
  function fill(value: unknown, at: Template, last: unknown): unknown {
    if (isListTemplate(at)) {
      return Array.isArray(value) ? fillList(value, at[0], last) : value;
    }
    if (isEntityTemplate(at)) {
      return fillEntity(value, at);
    }
    return isRecord(value) ? fillFields(value, at, last) : value;
  }

  function fillList(list: unknown[], at: Template, last: unknown): unknown[] {
    const before: unknown[] = Array.isArray(last) ? last : list;
    const filled = list.map((item, index) => fill(item, at, before[index]));
    return filled.every((item, index) => item === before[index]) ? before : filled;
  }

  function fillFields(record: EntityRecord, relations: TemplateRecord, last: unknown): EntityRecord {
    const before = isRecord(last) ? last : record;
    let filled = before;
    for (const field of Object.keys(relations)) {
      const value = fill(record[field], relations[field], before[field]);
      if (value === before[field]) {
        continue;
      }
      if (filled === before) {
        filled = { ...before };
      }
      if (value === undefined) {
        delete filled[field];
      } else {
        filled[field] = value;
      }
    }
    return filled;
  }

  function fillEntity(value: unknown, at: EntityTemplate): unknown {
    const stored = storedEntity(value, at);
    if (!isRecord(stored)) {
      return stored;
    }
    let ofTemplate = resolved.get(at);
    if (!ofTemplate) {
      ofTemplate = new WeakMap();
      resolved.set(at, ofTemplate);
    }
    const filled = fillFields(stored, at.schema, ofTemplate.get(stored));
    ofTemplate.set(stored, filled);
    return filled;
  }

  function storedEntity(value: unknown, { _key, _idAttribute }: EntityTemplate): unknown {
    const id = isRecord(value) ? value[_idAttribute] : value;
    if (!isId(id)) {
      return value;
    }
    onLookUp?.(_key, id);
    const stored = entityOf(tables, _key, id);
    return stored === undefined && isRecord(value) ? value : stored;
  }

  return fill(input, template, undefined) as Result;
}
