// One screen's entities. The cache stays the same object while its content changes: whoever reads it is told when an
// entity that it shows has changed, so that nobody else draws again.

import { createContext } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelActionType } from './interface';
import { type EntityRecord, type EntityTables, entityOf, type Memory } from './normalize';
import type { EntityTemplate } from './OVEntity';
import { generateInitialEntities, mergeEntities } from './utils';

/** The types that a cache keeps, each with the template of the entity of that name. */
export type Templates = Readonly<Record<string, EntityTemplate>>;

export interface NativeModelState {
  /** No entry: never asked for. Null: being read, or not to be had. */
  entities: EntityTables;
  templates: Templates;
  rnAppId?: Id;
}

export type NativeModelAction =
  | { type: NativeModelActionType.SET_TEMPLATES; payload?: Templates }
  | { type: NativeModelActionType.MODEL_UPDATE; payload?: EntityTables }
  | {
      type:
        | NativeModelActionType.SET_ITEM
        | NativeModelActionType.BATCH_SET_ITEM
        | NativeModelActionType.DELETE_ITEM;
    };

export const defaultState: NativeModelState = { entities: {}, templates: {} };

export function nativeModelReducer(state: NativeModelState, action: NativeModelAction): NativeModelState {
  switch (action.type) {
    case NativeModelActionType.SET_TEMPLATES:
      return { ...state, templates: action.payload ?? {} };
    case NativeModelActionType.MODEL_UPDATE:
      return action.payload ? { ...state, entities: mergeEntities(state.entities, action.payload) } : state;
    default:
      return state;
  }
}

/** Names one entity among all types. */
export function placeOf(name: string, id: Id): string {
  return `${name} ${id}`;
}

export interface Reader {
  /** `places` as `placeOf` names them. */
  onChange(places: readonly string[]): void;
}

export class NativeModelCache implements NativeModelState {
  /** What readers have seen, so that an unchanged entity is the same object for all of them. */
  readonly resolved: Memory['resolved'] = new WeakMap();
  private readonly readers = new Set<Reader>();
  /** What ids held before they were marked null for a reading, until something newer is known of them. */
  private readonly hidden = new Map<string, EntityRecord>();

  constructor(
    private state: NativeModelState,
    private readonly reduce = nativeModelReducer,
  ) {}

  get entities(): EntityTables {
    return this.state.entities;
  }

  get templates(): Templates {
    return this.state.templates;
  }

  get rnAppId(): Id | undefined {
    return this.state.rnAppId;
  }

  /** Tells the reader of changes; gives the function that ends it. */
  addReader(reader: Reader): () => void {
    this.readers.add(reader);
    return () => this.readers.delete(reader);
  }

  readonly dispatch = (action: NativeModelAction): void => {
    const before = this.entities;
    this.state = this.reduce(this.state, action);
    if (action.type !== NativeModelActionType.MODEL_UPDATE || !action.payload) {
      return;
    }
    const changed: string[] = [];
    for (const [name, table] of Object.entries(action.payload)) {
      for (const id of Object.keys(table)) {
        const place = placeOf(name, id);
        this.hidden.delete(place);
        // Readers show null for what they have never asked for, so a first mark changes nothing for them.
        if ((entityOf(before, name, id) ?? null) !== (entityOf(this.entities, name, id) ?? null)) {
          changed.push(place);
        }
      }
    }
    if (changed.length > 0) {
      for (const reader of this.readers) {
        reader.onChange(changed);
      }
    }
  };

  /** Shows null for the ids while they are read. */
  beginReading(names: readonly string[], ids: readonly Id[]): void {
    const held: [place: string, entity: EntityRecord][] = [];
    for (const name of names) {
      for (const id of ids) {
        const place = placeOf(name, id);
        const entity = entityOf(this.entities, name, id) ?? this.hidden.get(place);
        if (entity) {
          held.push([place, entity]);
        }
      }
    }
    this.dispatch({ type: NativeModelActionType.MODEL_UPDATE, payload: generateInitialEntities(names, ids) });
    for (const [place, entity] of held) {
      this.hidden.set(place, entity);
    }
  }

  /** Takes in what the reading gave. When it failed the ids show again what they held, unless something newer came. */
  endReading(names: readonly string[], ids: readonly Id[], answer?: EntityTables): void {
    const before: EntityTables = {};
    for (const name of names) {
      for (const id of ids) {
        const place = placeOf(name, id);
        const entity = this.hidden.get(place);
        if (entity) {
          before[name] = { ...before[name], [id]: entity };
          this.hidden.delete(place);
        }
      }
    }
    this.dispatch({ type: NativeModelActionType.MODEL_UPDATE, payload: answer ?? before });
  }
}

/** Outside any provider no type is known and nothing is kept. */
const noCache = new NativeModelCache(defaultState, (state) => state);

export const NativeModelContext = createContext<
  readonly [state: NativeModelCache, dispatch: (action: NativeModelAction) => void]
>([noCache, noCache.dispatch]);
