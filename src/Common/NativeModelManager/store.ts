// One screen's entity cache. The object keeps its identity. A reader is notified only when an entity that it shows has
// changed, so that other components do not render again.

import { createContext } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelActionType } from './interface';
import { type DenormalizeCache, type EntityRecord, type EntityTables, entityOf } from './normalize';
import type { EntityTemplate } from './OVEntity';
import { generateInitialEntities, mergeEntities } from './utils';

/** The types that a cache keeps, each with the template of the entity of that name. */
export type Templates = Readonly<Record<string, EntityTemplate>>;

interface NativeModelState {
  /** An id without an entry was never requested. Null means that it is loading or that the host does not have it. */
  entities: EntityTables;
  templates: Templates;
  rnAppId?: Id;
}

type NativeModelAction =
  | { type: NativeModelActionType.SET_TEMPLATES; payload?: Templates }
  | { type: NativeModelActionType.MODEL_UPDATE; payload?: EntityTables }
  | {
      type:
        | NativeModelActionType.SET_ITEM
        | NativeModelActionType.BATCH_SET_ITEM
        | NativeModelActionType.DELETE_ITEM;
    };

export const defaultState: NativeModelState = { entities: {}, templates: {} };

function nativeModelReducer(state: NativeModelState, action: NativeModelAction): NativeModelState {
  switch (action.type) {
    case NativeModelActionType.SET_TEMPLATES:
      return { ...state, templates: action.payload ?? {} };
    case NativeModelActionType.MODEL_UPDATE:
      return action.payload ? { ...state, entities: mergeEntities(state.entities, action.payload) } : state;
    default:
      return state;
  }
}

/** A key that identifies one entity across all types. */
export function entityKey(name: string, id: Id): string {
  return `${name} ${id}`;
}

export interface CacheListener {
  /** `keys` are keys made by `entityKey`. */
  onChange(keys: readonly string[]): void;
}

export class NativeModelCache implements NativeModelState {
  /** Denormalized entities, shared so that an unchanged entity is the same object for all readers. */
  readonly resolved: DenormalizeCache['resolved'] = new WeakMap();
  private readonly listeners = new Set<CacheListener>();
  /** The previous values of entities that are set to null while they load. They are restored if the read fails. */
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

  /** Subscribes the reader to changes, and returns the function that unsubscribes it. */
  addListener(listener: CacheListener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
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
        const key = entityKey(name, id);
        this.hidden.delete(key);
        // Readers already show null for an id without an entry, so setting it to null is no change for them.
        if ((entityOf(before, name, id) ?? null) !== (entityOf(this.entities, name, id) ?? null)) {
          changed.push(key);
        }
      }
    }
    if (changed.length > 0) {
      for (const listener of this.listeners) {
        listener.onChange(changed);
      }
    }
  };

  /** Shows null for the ids while they are read. */
  startLoading(names: readonly string[], ids: readonly Id[]): void {
    const previousEntities: [place: string, entity: EntityRecord][] = [];
    for (const name of names) {
      for (const id of ids) {
        const key = entityKey(name, id);
        const entity = entityOf(this.entities, name, id) ?? this.hidden.get(key);
        if (entity) {
          previousEntities.push([key, entity]);
        }
      }
    }
    this.dispatch({ type: NativeModelActionType.MODEL_UPDATE, payload: generateInitialEntities(names, ids) });
    for (const [key, entity] of previousEntities) {
      this.hidden.set(key, entity);
    }
  }

  /**
   * Stores the result of a read. After a failure the ids get their previous values back, unless newer ones have
   * arrived.
   */
  finishLoading(names: readonly string[], ids: readonly Id[], answer?: EntityTables): void {
    const before: EntityTables = {};
    for (const name of names) {
      for (const id of ids) {
        const key = entityKey(name, id);
        const entity = this.hidden.get(key);
        if (entity) {
          before[name] = { ...before[name], [id]: entity };
          this.hidden.delete(key);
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
