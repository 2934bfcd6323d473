import type { Id } from 'src/Common/hostRecords';
import { denormalize, type EntityTables, entityOf, isRecord } from './normalize';
import { selectEntities, templatesFor } from './reading';
import type { TypeNames } from './records';
import { type CacheListener, entityKey, type NativeModelCache } from './store';
import { isDeepEqual } from './utils';

export type OptionalId = Id | null | undefined;

interface View {
  /** One for each id, in the order of the ids. */
  objects: readonly unknown[];
  loading: boolean;
}

const nothing: View = { objects: [], loading: false };

/**
 * One component's subscription to the cache, for a fixed list of ids and types. `start` reads the entities
 * that the cache does not have from the host. A new list of ids needs a new `EntitySubscription`.
 */
export class EntitySubscription implements CacheListener {
  /** How many subscriptions with the same ids came directly before this one. */
  readonly repeats: number;
  private readonly names: readonly string[];
  private state: 'new' | 'reading' | 'done' = 'new';
  private view: View;
  private seen?: EntityTables;
  /** Every entity in the view, related ones included. */
  private readonly shown = new Set<string>();
  private onNewView?: () => void;

  constructor(
    private readonly cache: NativeModelCache,
    private readonly type: TypeNames,
    private readonly ids: readonly OptionalId[],
    /** Whether to read all ids, also those in the cache. */
    private readonly readAll: boolean,
    previous?: EntitySubscription,
  ) {
    this.names = typeof type === 'string' ? [type] : type;
    this.view = previous?.getView() ?? nothing;
    this.repeats = previous && isDeepEqual(previous.ids, ids) ? previous.repeats + 1 : 0;
  }

  /** Returns the same object until something in it changes. */
  readonly getView = (): View => {
    const { entities } = this.cache;
    let { objects } = this.view;
    if (this.seen !== entities) {
      this.seen = entities;
      this.shown.clear();
      const next = this.ids.map((id, index) => this.readObject(id, objects[index]));
      if (next.length !== objects.length || next.some((object, index) => object !== objects[index])) {
        objects = next;
      }
    }
    const loading = this.state === 'reading' || (this.state === 'new' && this.idsToRead().length > 0);
    if (objects !== this.view.objects || loading !== this.view.loading) {
      this.view = { objects, loading };
    }
    return this.view;
  };

  readonly subscribe = (listener: () => void): (() => void) => {
    this.onNewView = listener;
    const removeListener = this.cache.addListener(this);
    return () => {
      this.onNewView = undefined;
      removeListener();
    };
  };

  onChange(keys: readonly string[]): void {
    if (keys.some((key) => this.shown.has(key))) {
      this.onNewView?.();
    }
  }

  async start(): Promise<void> {
    if (this.state !== 'new') {
      return;
    }
    const standard = templatesFor(this.cache, this.names);
    const ids = this.idsToRead();
    if (ids.length === 0) {
      this.state = 'done';
      return;
    }
    this.state = 'reading';
    if (!this.readAll) {
      this.cache.startLoading(this.names, ids);
    }
    const answer = await selectEntities(this.cache, this.names, ids, standard);
    this.state = 'done';
    this.cache.finishLoading(this.names, ids, answer);
    this.onNewView?.();
  }

  private idsToRead(): Id[] {
    const isMissing = (id: Id) => this.names.some((name) => !entityOf(this.cache.entities, name, id));
    const ids = this.ids.filter(isPresent).filter((id) => this.readAll || isMissing(id));
    return [...new Set(ids)];
  }

  private readObject(id: OptionalId, last: unknown): unknown {
    if (!isPresent(id)) {
      return undefined;
    }
    if (typeof this.type === 'string') {
      return this.readEntity(this.type, id);
    }
    const object = Object.fromEntries(this.names.map((name) => [name, this.readEntity(name, id)]));
    const unchanged =
      isRecord(last) &&
      Object.keys(last).length === this.names.length &&
      this.names.every((name) => last[name] === object[name]);
    return unchanged ? last : object;
  }

  private readEntity(name: string, id: Id): unknown {
    const { entities, templates, resolved } = this.cache;
    const template = templates[name];
    const memory = { resolved, onLookUp: this.addShown };
    return (template ? denormalize(id, template, entities, memory) : entityOf(entities, name, id)) ?? null;
  }

  private readonly addShown = (name: string, id: Id): void => {
    this.shown.add(entityKey(name, id));
  };
}

function isPresent(id: OptionalId): id is Id {
  return id !== undefined && id !== null && id !== '';
}
