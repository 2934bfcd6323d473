// Host methods with which screens read and write the entity store.

import type { Id } from 'src/Common/hostRecords';
import { isEntityTemplate, type Template } from 'src/Common/NativeModelManager/OVEntity';
import type { Server } from '../server';
import { isRecord } from './copy';
import type { Methods } from './dispatcher';
import type { Entity, EntityStore } from './entityStore';
import { tryGet } from './lazyServer';
import type { ServerConnection } from './serverConnection';

interface Dependencies {
  entities: EntityStore;
  connection: ServerConnection;
  server: Server;
  viewer(): number;
}

/** Models that consist of several entities. */
const models: Record<string, string[]> = {
  albumInfo: ['albumInfo', 'albumInfoExtra'],
  trackInfo: ['trackInfo', 'trackInfoExtra'],
};

/**
 * A name outside `models` is read as a single entity. A combined model gives one field per type,
 * such as `{ albumInfo, albumInfoExtra }`. Its first type decides: without that record the whole
 * model is null, even if the second is stored.
 */
function readModel(entities: EntityStore, name: string, id: Id): unknown {
  const types = models[name];
  if (!types) {
    return entities.get(name, id);
  }
  return entities.has(types[0], id)
    ? Object.fromEntries(types.map((type) => [type, entities.get(type, id)]))
    : null;
}

/** Puts the record where the template expects the entity: at the top, in a list or under a field. */
function placed(record: unknown, template: Template): unknown {
  if (Array.isArray(template)) {
    return [record];
  }
  if (isEntityTemplate(template)) {
    return record;
  }
  // Goes down through the fields until it meets a list or an entity template. With a template `{
  // data: [T] }` the record becomes `{ data: [record] }`; with several fields, each gets the same
  // record.
  return Object.fromEntries(Object.entries(template).map(([field, inner]) => [field, placed(record, inner)]));
}

export function entityMethods({ entities, connection, server, viewer }: Dependencies): Methods {
  const keep = (record: unknown, standard: Template) =>
    void entities.store(placed(record, standard), standard);
  /** Lists send an album's main record only. This adds the second record, with the album's counts. */
  function completeAlbum(albumInfo: unknown): void {
    const albumId = isRecord(albumInfo) ? String(albumInfo.albumId) : '';
    // A second record that is already stored is kept. Anything that is not a record gives an empty
    // id and ends here too.
    if (!albumId || entities.has('albumInfoExtra', albumId)) {
      return;
    }
    const extra = tryGet(() => server.world.entity('albumInfoExtra', albumId, viewer()) as Entity);
    if (extra) {
      entities.put('albumInfoExtra', [extra]);
    }
  }

  return {
    selectObjects: ({ type, ids, standard }: { type: string; ids: Id[]; standard?: Template }) =>
      Object.fromEntries(
        ids.map((id) => [id, standard ? entities.read(id, standard) : entities.get(type, id)]),
      ),
    selectMultiObjects: ({ origin, standard }: { origin: unknown; standard?: Template }) =>
      entities.read(origin, standard),
    // The result has one place per id, in the order asked, with null where a combined model is
    // missing.
    getModels: ({ name, ids }: { name: string; ids: Id[] }) => ids.map((id) => readModel(entities, name, id)),
    saveModels({ name, models: records }: { name: string; models?: Entity[] }) {
      // Each model carries its entities under their types, so they are stored type by type. A
      // model with `albumInfo` but no `albumInfoExtra` stores only the first, as the filter drops
      // what is no record.
      for (const type of models[name] ?? []) {
        entities.put(type, (records ?? []).map((model) => model[type]).filter(isRecord));
      }
      // For a name outside `models` the records are entities themselves and are stored whole under
      // that name.
      if (!models[name]) {
        entities.put(name, records ?? []);
      }
      // Must come after the loop above: extras that the screen sent are then stored already, and
      // `completeAlbum` leaves them alone.
      if (name === 'albumInfo') {
        for (const { albumInfo } of records ?? []) {
          completeAlbum(albumInfo);
        }
      }
    },
    upsertObjects({ data, standard }: { data: string; standard: string }) {
      // Both arrive as JSON text. Text that does not parse throws before anything is stored, and
      // the dispatcher passes the error to the caller.
      entities.store(JSON.parse(data), JSON.parse(standard));
    },
    updateObjectLocalExtra({ extras }: { extras: { type: string; id: Id; extra: unknown }[] }) {
      for (const { type, id, extra } of extras) {
        entities.update(type, id, () => ({ _local_extra_data: extra }));
      }
    },
    async syncAlbumList({ albumId, standard }: { albumId: string; standard: Template }) {
      const params = { albumId, synckey: 0, maxIdx: 0, count: 0 };
      // The answer goes into the store and is not returned; the caller learns only that the sync
      // is done. A failed request rejects and stores nothing.
      keep(await connection.request({ method: 'GET', path: '/album/list', params }), standard);
    },
    async syncTrackList({ trackListId, standard }: { trackListId: string; standard: Template }) {
      // The list is read from the world and not by a request, so the connection is awaited
      // separately. If it rejects, the store stays unchanged.
      await connection.connect();
      keep(server.world.entity('trackList', trackListId, viewer()), standard);
    },
    /** This phone records nothing, so it has no sketches. */
    getLocalTrackSketchList: () => ({ ids: [] }),
  };
}
