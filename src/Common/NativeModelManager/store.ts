// The entity cache of one screen. When an entity changes, only the components that show it render again.

import { createContext } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelActionType } from './interface';
import { type DenormalizeCache, type EntityRecord, type EntityTables, entityOf } from './normalize';
import type { EntityTemplate } from './OVEntity';
import { generateInitialEntities, mergeEntities } from './utils';

/** The templates of all types that a cache can contain, by type name. */
export type Templates = Readonly<Record<string, EntityTemplate>>;

interface NativeModelState {
  /** No entry: never requested. Null: still loading, or the host does not have the entity. */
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

/** Returns a key that is unique across all types. */
export function entityKey(name: string, id: Id): string {
  return `${name} ${id}`;
}

export interface CacheListener {
  /** `keys` are keys made by `entityKey`. */
  onChange(keys: readonly string[]): void;
}

export class NativeModelCache implements NativeModelState {
  /** Denormalized entities. All components get the same object for an unchanged entity. */
  readonly resolved: DenormalizeCache['resolved'] = new WeakMap();
  private readonly listeners = new Set<CacheListener>();
  /** Entities that are null while they load again. They are restored if the read fails. */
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

  /** Returns the function that removes the listener. */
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
        // Components get null for an id without an entry too, so a new null is no change for them.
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

  /** Sets the entities to null while they load. */
  startLoading(names: readonly string[], ids: readonly Id[]): void {
    const previousEntities: [key: string, entity: EntityRecord][] = [];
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
   * Stores the result of a read. After a failure (`answer` is undefined) it restores the previous entities,
   * unless newer ones have arrived.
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

/** Used outside a provider. It has no templates and stores nothing. */
const noCache = new NativeModelCache(defaultState, (state) => state);

export const NativeModelContext = createContext<
  readonly [state: NativeModelCache, dispatch: (action: NativeModelAction) => void]
>([noCache, noCache.dispatch]);
