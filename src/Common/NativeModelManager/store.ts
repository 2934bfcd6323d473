// One screen's entities. The cache stays the same object while its content changes: who reads it subscribes, and only
// components whose own entities have changed draw again.

import { createContext } from 'react';
import { NativeModelActionType } from './interface';
import { type EntityId, type EntityRecord, type EntityTables, entityOf, type Resolved } from './normalize';
import type { EntityTemplate } from './OVEntity';
import { generateInitialEntities, mergeEntities } from './utils';

/** The types that a cache keeps, each with the template of the entity of that name. */
export type Templates = Readonly<Record<string, EntityTemplate>>;

export interface NativeModelState {
  /** No entry: never asked for. Null: being read, or not to be had. */
  entities: EntityTables;
  templates: Templates;
  rnAppId?: number;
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

export class NativeModelCache implements NativeModelState {
  /** What readers have seen, so that an unchanged entity is the same object for all of them. */
  readonly resolved: Resolved = new WeakMap();
  private readonly listeners = new Set<() => void>();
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

  get rnAppId(): number | undefined {
    return this.state.rnAppId;
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  readonly dispatch = (action: NativeModelAction): void => {
    this.state = this.reduce(this.state, action);
    if (action.type === NativeModelActionType.MODEL_UPDATE) {
      this.forgetHidden(action.payload);
    }
    for (const listener of this.listeners) {
      listener();
    }
  };

  /** Shows null for the ids while they are read. */
  beginReading(names: readonly string[], ids: readonly EntityId[]): void {
    const held: [key: string, entity: EntityRecord][] = [];
    for (const [name, id, key] of places(names, ids)) {
      const entity = entityOf(this.entities, name, id) ?? this.hidden.get(key);
      if (entity) {
        held.push([key, entity]);
      }
    }
    this.dispatch({ type: NativeModelActionType.MODEL_UPDATE, payload: generateInitialEntities(names, ids) });
    for (const [key, entity] of held) {
      this.hidden.set(key, entity);
    }
  }

  /** Takes in what the reading gave. When it failed the ids show again what they held, unless something newer came. */
  endReading(names: readonly string[], ids: readonly EntityId[], answer?: EntityTables): void {
    const before: EntityTables = {};
    for (const [name, id, key] of places(names, ids)) {
      const entity = this.hidden.get(key);
      if (entity) {
        before[name] = { ...before[name], [id]: entity };
        this.hidden.delete(key);
      }
    }
    this.dispatch({ type: NativeModelActionType.MODEL_UPDATE, payload: answer ?? before });
  }

  private forgetHidden(update: EntityTables = {}): void {
    if (this.hidden.size > 0) {
      for (const [name, table] of Object.entries(update)) {
        for (const [, , key] of places([name], Object.keys(table))) {
          this.hidden.delete(key);
        }
      }
    }
  }
}

function places(
  names: readonly string[],
  ids: readonly EntityId[],
): [name: string, id: EntityId, key: string][] {
  return names.flatMap((name) => ids.map((id): [string, EntityId, string] => [name, id, `${name} ${id}`]));
}

/** Outside any provider no type is known and nothing is kept. */
const noCache = new NativeModelCache(defaultState, (state) => state);

export const NativeModelContext = createContext<
  readonly [state: NativeModelCache, dispatch: (action: NativeModelAction) => void]
>([noCache, noCache.dispatch]);
