// The host's entity store. It keeps every album, track, user, review and comment once, under the local id
// that screens use.
//
// - Entities inside a record are stored as references, so a changed user changes everywhere.
// - Reading a record puts the entities back in, as the reader's template says. Fields outside the template
//   are returned unchanged.
// - `onChange` reports every change, once per entity type.

import type { Id } from 'src/Common/hostRecords';
import {
  type EntityTemplate,
  isEntityTemplate,
  isListTemplate,
  type Template,
  type TemplateRecord,
} from 'src/Common/NativeModelManager/OVEntity';
import { isDeepEqual } from 'src/Common/NativeModelManager/utils';
import { copy, isRecord } from '../copy';
import { idText, relationsOf, remoteIdOf, templateFor } from './templates';
import { ViewerActions } from './viewerActions';

export type Entity = Record<string, unknown>;

export interface EntityChange {
  type: string;
  action: string;
  localId: string[];
  remoteId: string[];
  [field: string]: unknown;
}

/** What happened (`action`), and further fields for the change event. */
interface ChangeDetails {
  action: string;
  [field: string]: unknown;
}

export interface SavedEntities {
  nextId: number;
  types: Record<string, [localId: string, remoteId: string | null, record: Entity][]>;
}

interface Entry {
  remoteId?: string;
  record: Entity;
}

interface Reference {
  $entity: [type: string, localId: string];
}

/**
 * Types of entities that can be created on the phone and so need local ids. All others use the server's id as
 * their local id.
 */
const typesWithOwnIds = new Set(['review', 'comment', 'trackSketch']);

function isReference(value: unknown): value is Reference {
  return isRecord(value) && Array.isArray(value.$entity);
}

export class EntityStore {
  private tables = new Map<string, Map<string, Entry>>();
  private localIds = new Map<string, Map<string, string>>();
  private nextId = 1;
  private changed = new Map<string, Set<string>>();
  private removed: { type: string; localId: string; remoteId?: string }[] = [];
  /** Entities being read, outermost first. They stop the recursion if an entity contains itself. */
  private reading = new Set<Entry>();
  private actions = new ViewerActions();

  constructor(private readonly onChange: (changes: EntityChange[]) => void) {}

  /**
   * Stores all entities that the template finds in the data. Returns the data, in which every entity has its
   * `_localId`.
   */
  store<Data>(data: Data, template: Template, details: ChangeDetails = { action: 'update' }): Data {
    const answer = copy(data);
    this.storeAt(answer, template);
    this.report(details);
    return answer;
  }

  /** Number of the viewer's latest action. Read it before a request, for `storeAnswer`. */
  get latestAction(): number {
    return this.actions.latest;
  }

  /** Stores a server's answer like `store`, but undoes no action of the viewer after `latestAction`. */
  storeAnswer<Data>(data: Data, template: Template, latestAction: number): Data {
    return this.store(this.actions.keptIn(data, template, latestAction) as Data, template);
  }

  put(type: string, records: object[], details?: ChangeDetails): void {
    this.store(records, [templateFor(type)], details);
  }

  /** Replaces ids and references by entities. Unknown ids become null in lists, undefined elsewhere. */
  read(value: unknown, template?: Template): unknown {
    if (value === null || value === undefined) {
      return value;
    }
    if (template && isEntityTemplate(template)) {
      return this.readEntity(value, template);
    }
    const [items, fields] = template && isListTemplate(template) ? [template[0]] : [undefined, template];
    if (Array.isArray(value)) {
      return value.map((item) => this.read(item, items) ?? null);
    }
    if (isReference(value)) {
      return this.readEntity(value, templateFor(value.$entity[0]));
    }
    return isRecord(value) ? this.readFields(value, fields) : value;
  }

  /** Finds an entity by its local id or its server id. */
  get(type: string, id: Id): Entity | undefined {
    const entry = this.find(type, id);
    return entry && (this.readEntity(this.refer(type, entry), templateFor(type)) as Entity);
  }

  has(type: string, id: Id): boolean {
    return this.find(type, id) !== undefined;
  }

  /** Returns a new id for an entity that is created on the phone. */
  newLocalId(): string {
    return String(this.nextId++);
  }

  /** Returns the server's id of a stored entity. Undefined if the entity has not been sent yet. */
  remoteId(type: string, id: Id): string | undefined {
    return this.find(type, id)?.remoteId;
  }

  /**
   * Merges the changed fields into an entity. Returns false if it is not stored. With `details` the change is an
   * action of the viewer, such as a like.
   */
  update(type: string, id: Id, change: (entity: Entity) => Entity, details?: ChangeDetails): boolean {
    const entry = this.find(type, id);
    if (details) {
      this.actions.add(type, entry?.remoteId ?? String(id), change);
    }
    const entity = this.get(type, id);
    if (!entry || !entity) {
      return false;
    }
    const fields = this.storeFields(copy(change(entity)), templateFor(type).schema);
    this.merge(type, entry.record._localId as string, entry.remoteId, fields);
    this.report(details ?? { action: 'update' });
    return true;
  }

  remove(type: string, ids: Id[], details: ChangeDetails = { action: 'delete' }): void {
    for (const id of ids) {
      const entry = this.find(type, id);
      if (!entry) {
        this.actions.add(type, String(id), 'delete');
        continue;
      }
      const localId = entry.record._localId as string;
      this.tables.get(type)?.delete(localId);
      if (entry.remoteId !== undefined) {
        this.localIds.get(type)?.delete(entry.remoteId);
        this.actions.add(type, entry.remoteId, 'delete');
      }
      this.removed.push({ type, localId, remoteId: entry.remoteId });
    }
    if (this.removed.length > 0) {
      this.removeReferences();
    }
    this.report(details);
  }

  save(): SavedEntities {
    const types: SavedEntities['types'] = {};
    for (const [type, table] of this.tables) {
      types[type] = Array.from(table, ([localId, entry]) => [localId, entry.remoteId ?? null, entry.record]);
    }
    return { nextId: this.nextId, types };
  }

  load(saved: SavedEntities): void {
    this.reset();
    this.nextId = saved.nextId;
    for (const [type, rows] of Object.entries(saved.types)) {
      for (const [localId, remoteId, record] of rows) {
        this.set(type, localId, remoteId ?? undefined, record);
      }
    }
  }

  reset(): void {
    this.tables.clear();
    this.localIds.clear();
    this.changed.clear();
    this.actions.clear();
    this.nextId = 1;
  }

  /** Returns the value in its stored form, and sets `_localId` on the entities in the value itself. */
  private storeAt(value: unknown, template: Template): unknown {
    if (isListTemplate(template)) {
      return Array.isArray(value) ? value.map((item) => this.storeAt(item, template[0])) : value;
    }
    if (!isRecord(value) || isReference(value)) {
      return value;
    }
    if (!isEntityTemplate(template)) {
      return this.storeFields(value, template);
    }
    const record = this.storeFields(value, relationsOf(template));
    const type = template._key;
    const remoteId = remoteIdOf(value, template);
    const localId = this.localIdFor(type, remoteId, idText(value._localId));
    if (localId === undefined) {
      return record;
    }
    value._localId = localId;
    this.merge(type, localId, remoteId, record);
    return { $entity: [type, localId] } satisfies Reference;
  }

  private storeFields(record: Entity, templates: TemplateRecord): Entity {
    const kept = { ...record };
    for (const [field, template] of Object.entries(templates)) {
      if (field in record) {
        kept[field] = this.storeAt(record[field], template);
      }
    }
    return kept;
  }

  private localIdFor(
    type: string,
    remoteId: string | undefined,
    given: string | undefined,
  ): string | undefined {
    const known = remoteId === undefined ? undefined : this.localIds.get(type)?.get(remoteId);
    if (known !== undefined) {
      return known;
    }
    if (!typesWithOwnIds.has(type)) {
      return remoteId ?? given;
    }
    const holder = given === undefined ? undefined : this.tables.get(type)?.get(given);
    const mayUseGiven = !holder || holder.remoteId === undefined || remoteId === undefined;
    if (given !== undefined && mayUseGiven) {
      if (Number(given) >= this.nextId) {
        this.nextId = Number(given) + 1;
      }
      return given;
    }
    return remoteId === undefined ? undefined : this.newLocalId();
  }

  private merge(type: string, localId: string, remoteId: string | undefined, fields: Entity): void {
    const entry = this.tables.get(type)?.get(localId);
    const record: Entity = { ...entry?.record, ...fields, _localId: localId };
    if (entry && isDeepEqual(entry.record, record)) {
      return;
    }
    this.set(type, localId, remoteId ?? entry?.remoteId, record);
    this.noteChange(type, localId);
  }

  private set(type: string, localId: string, remoteId: string | undefined, record: Entity): void {
    if (!this.tables.has(type)) {
      this.tables.set(type, new Map());
      this.localIds.set(type, new Map());
    }
    this.tables.get(type)?.set(localId, { remoteId, record });
    if (remoteId !== undefined) {
      this.localIds.get(type)?.set(remoteId, localId);
    }
  }

  private find(type: string, id: Id, by?: string): Entry | undefined {
    const table = this.tables.get(type);
    const remote = () => table?.get(this.localIds.get(type)?.get(String(id)) ?? '');
    return by === undefined || by === '_localId'
      ? (table?.get(String(id)) ?? (by === undefined ? remote() : undefined))
      : (remote() ?? table?.get(String(id)));
  }

  private refer(type: string, entry: Entry): Reference {
    return { $entity: [type, entry.record._localId as string] };
  }

  private readEntity(value: unknown, template: EntityTemplate): unknown {
    const entry = this.entryAt(value, template);
    if (!entry) {
      return isRecord(value) && !isReference(value) ? this.readFields(value, template.schema) : undefined;
    }
    if (this.reading.has(entry)) {
      return undefined;
    }
    this.reading.add(entry);
    try {
      return this.readFields(entry.record, template.schema);
    } finally {
      this.reading.delete(entry);
    }
  }

  private entryAt(value: unknown, template: EntityTemplate): Entry | undefined {
    if (isReference(value)) {
      return this.tables.get(value.$entity[0])?.get(value.$entity[1]);
    }
    const type = template._key;
    if (!isRecord(value)) {
      const id = idText(value);
      return id === undefined ? undefined : this.find(type, id, template._idAttribute);
    }
    const remoteId = remoteIdOf(value, template);
    const localId = idText(value._localId) ?? this.localIds.get(type)?.get(remoteId ?? '');
    return this.tables.get(type)?.get(localId ?? '');
  }

  private readFields(record: Entity, templates: TemplateRecord = {}): Entity {
    const answer: Entity = {};
    for (const [field, value] of Object.entries(record)) {
      const read = this.read(value, templates[field]);
      if (read !== undefined) {
        answer[field] = read;
      }
    }
    return answer;
  }

  private removeReferences(): void {
    const removedKeys = new Set(this.removed.map(({ type, localId }) => `${type} ${localId}`));
    const without = (value: unknown): unknown => {
      if (isReference(value)) {
        return removedKeys.has(value.$entity.join(' ')) ? undefined : value;
      }
      if (Array.isArray(value)) {
        const rest = value.map(without);
        return rest.every((item, at) => item === value[at])
          ? value
          : rest.filter((item) => item !== undefined);
      }
      if (!isRecord(value)) {
        return value;
      }
      const fields = Object.entries(value).map(([field, inner]) => [field, without(inner)] as const);
      const touched = fields.some(([field, inner]) => inner !== value[field]);
      return touched ? Object.fromEntries(fields.filter(([, inner]) => inner !== undefined)) : value;
    };
    for (const [type, table] of this.tables) {
      for (const [localId, entry] of table) {
        const record = without(entry.record) as Entity;
        if (record === entry.record) {
          continue;
        }
        table.set(localId, { ...entry, record });
        this.noteChange(type, localId);
      }
    }
  }

  private noteChange(type: string, localId: string): void {
    const ids = this.changed.get(type);
    if (ids) {
      ids.add(localId);
    } else {
      this.changed.set(type, new Set([localId]));
    }
  }

  /**
   * Reports the changes. If entities were removed, only they are reported with the given action; the others
   * count as updated.
   */
  private report(details: ChangeDetails): void {
    const changes = new Map<string, EntityChange>();
    const add = (type: string, with_: ChangeDetails, localId: string, remoteId?: string) => {
      const key = `${type} ${with_.action}`;
      const change = changes.get(key) ?? { ...with_, type, localId: [], remoteId: [] };
      change.localId.push(localId);
      if (remoteId !== undefined) {
        change.remoteId.push(remoteId);
      }
      changes.set(key, change);
    };
    for (const { type, localId, remoteId } of this.removed) {
      add(type, details, localId, remoteId);
    }
    const others = this.removed.length > 0 ? { action: 'update' } : details;
    for (const [type, ids] of this.changed) {
      for (const localId of ids) {
        add(type, others, localId, this.tables.get(type)?.get(localId)?.remoteId);
      }
    }
    this.removed = [];
    this.changed.clear();
    if (changes.size > 0) {
      this.onChange([...changes.values()]);
    }
  }
}
