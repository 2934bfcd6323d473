// Hooks that read albums, tracks, users, reviews and comments by id. The host stores these entities, and a
// component that shows one renders again when it changes:
//
//   const [album, loading] = useNativeModel('albumInfo', albumId);
//   const [reviews] = useMultiNativeModel('review', localIds);
//   const [both] = useNativeModel(['albumInfo', 'albumInfoExtra'], albumId); // both?.albumInfo?.name
//
// - The screen's root needs `<NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>`.
// - Pass the same array as long as the ids are the same, for example with `useMemo`. For each new array, the
//   ids that the host does not have are requested again.
// - Entities are read-only. To change one, call the host, as `BridgeManager.likeModel` does. The hooks then
//   return the new version.
//
// To add a type of entity, add its fields to `records.ts` and its template to `supportedTemplates` in
// `src/Core/dataSchema`.

import {
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { EntitySubscription, type OptionalId } from './entitySubscription';
import { NativeModelActionType } from './interface';
import { type ExtraChange, setLocalExtra } from './localExtra';
import type { EntityTables } from './normalize';
import { refetchEntities, refreshChangedEntities } from './reading';
import type { EntityResult, TypeNames } from './records';
import { NativeModelCache, NativeModelContext, type Templates } from './store';

/** The host event that reports changed entities. */
export const NativeModelEvent = 'NativeModelUpdate';

export type SetExtra = (ids: readonly Id[], extra: ExtraChange) => Promise<void>;

interface Options {
  /** Reads all ids from the host, also those in the cache. */
  sync?: boolean;
}

/** After so many new arrays with the same ids in a row, a warning says that each render makes a new array. */
const REPEATS_BEFORE_WARNING = 5;

interface ProviderProps {
  templates?: Templates;
  rnAppId?: Id;
  children?: ReactNode;
}

export function NativeModelProvider({ templates, rnAppId, children }: ProviderProps) {
  const [cache] = useState(
    () => new NativeModelCache({ entities: {}, templates: templates ?? {}, rnAppId: readId(rnAppId) }),
  );
  const context = useMemo(() => [cache, cache.dispatch] as const, [cache]);

  useLayoutEffect(() => {
    if (cache.templates !== templates) {
      cache.dispatch({ type: NativeModelActionType.SET_TEMPLATES, payload: templates });
    }
  }, [cache, templates]);

  useHostEvent(NativeModelEvent, (event) => refreshChangedEntities(cache, event));

  return <NativeModelContext.Provider value={context}>{children}</NativeModelContext.Provider>;
}

/** Returns one entity for each id, whether any is still loading, and a function that sets extra data. */
export function useMultiNativeModel<const Type extends TypeNames>(
  type: Type,
  ids: readonly OptionalId[],
  options?: Options,
): readonly [objects: (EntityResult<Type> | undefined)[], loading: boolean, setExtra: SetExtra] {
  const [cache] = useContext(NativeModelContext);
  // Callers usually pass an inline array of type names, so it is compared by content.
  const names = JSON.stringify(type);
  const types = useMemo<TypeNames>(() => JSON.parse(names), [names]);
  const sync = options?.sync ?? false;
  const previous = useRef<EntitySubscription>(undefined);
  const subscription = useMemo(
    () => new EntitySubscription(cache, types, ids, sync, previous.current),
    [cache, types, ids, sync],
  );
  const { objects, loading } = useSyncExternalStore(
    subscription.subscribe,
    subscription.getView,
    subscription.getView,
  );

  useEffect(() => {
    if (__DEV__ && subscription.repeats === REPEATS_BEFORE_WARNING) {
      console.warn('[NativeModel] The same ids keep coming in new lists, and are looked up each time:', ids);
    }
    previous.current = subscription;
    subscription.start();
  }, [subscription, ids]);

  const setExtra = useCallback<SetExtra>(
    (entityIds, extra) => setLocalExtra(cache, types, entityIds, extra),
    [cache, types],
  );
  return useMemo(
    () => [objects as (EntityResult<Type> | undefined)[], loading, setExtra],
    [objects, loading, setExtra],
  );
}

/** `useMultiNativeModel` for one id. Without an id nothing is loaded. */
export function useNativeModel<const Type extends TypeNames>(
  type: Type,
  id: OptionalId,
  options?: Options,
): readonly [object: EntityResult<Type> | undefined, loading: boolean, setExtra: SetExtra] {
  const ids = useMemo(() => (id ? [id] : []), [id]);
  const [objects, loading, setExtra] = useMultiNativeModel(type, ids, options);
  const object = objects[0];
  return useMemo(() => [object, loading, setExtra], [object, loading, setExtra]);
}

interface Tools {
  /** Reads the ids from the host again, and resolves with all tables of the cache. */
  batchSyncNativeModel: (type: string, ids: readonly Id[]) => Promise<EntityTables>;
  isSupportedModel: (type: string) => boolean;
}

export function useNativeModelTools(): Tools {
  const [cache] = useContext(NativeModelContext);
  return useMemo(
    () => ({
      batchSyncNativeModel: (type, ids) => refetchEntities(cache, type, ids),
      isSupportedModel: (type) => Boolean(cache.templates[type]),
    }),
    [cache],
  );
}
