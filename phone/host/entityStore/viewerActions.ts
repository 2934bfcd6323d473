// What the viewer has done to entities: likes, follows, subscriptions and deletions. The answer to a request that
// was sent before may not know of them, and must not undo them.

import { isEntityTemplate, isListTemplate, type Template } from 'src/Common/NativeModelManager/OVEntity';
import { isRecord } from '../copy';
import { relationsOf, remoteIdOf } from './templates';

type Entity = Record<string, unknown>;

/** Returns the fields that the action changes. They may depend on the entity, as a number of likes does. */
type Change = (entity: Entity) => Entity;

interface Action {
  number: number;
  change: Change | 'delete';
}

export class ViewerActions {
  latest = 0;
  /** The latest action on each entity. */
  private actions = new Map<string, Action>();

  add(type: string, remoteId: string, change: Change | 'delete'): void {
    this.latest += 1;
    this.actions.set(`${type} ${remoteId}`, { number: this.latest, change });
  }

  clear(): void {
    this.actions.clear();
  }

  /** Returns the answer with every action that is newer than `seen`. */
  keptIn(value: unknown, template: Template, seen: number): unknown {
    if (seen === this.latest) {
      return value;
    }
    if (isListTemplate(template)) {
      return Array.isArray(value)
        ? value.map((item) => this.keptIn(item, template[0], seen)).filter((item) => item !== undefined)
        : value;
    }
    if (!isRecord(value)) {
      return value;
    }
    const isEntity = isEntityTemplate(template);
    const record = { ...value };
    for (const [field, inner] of Object.entries(isEntity ? relationsOf(template) : template)) {
      if (field in record) {
        record[field] = this.keptIn(record[field], inner, seen);
      }
    }
    const action = isEntity && this.actions.get(`${template._key} ${remoteIdOf(record, template)}`);
    if (!action || action.number <= seen) {
      return record;
    }
    if (action.change === 'delete') {
      return undefined;
    }
    // An answer may lack the fields. Then the stored ones stay.
    const changed = Object.entries(action.change(record)).filter(([field]) => field in record);
    return { ...record, ...Object.fromEntries(changed) };
  }
}
