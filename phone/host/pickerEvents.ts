// What the phone does with the answer of the album picker or the track picker.

import type { Id } from 'src/Common/hostRecords';
import type { EntityStore } from './entityStore';
import type { ScreenEvents } from './pageMethods';
import type { PageStack } from './pageStack';
import type { HostSurface } from './surface';

/** By `sessionId`: the errands that the phone itself does with picked albums. */
type AlbumSessions = Record<string, (albumIds: Id[]) => unknown>;

interface Dependencies {
  pages: PageStack;
  surface: HostSurface;
  entities: EntityStore;
  sessions?: AlbumSessions;
}

const NAMED = 3;

export function pickerEvents({ pages, surface, entities, sessions = {} }: Dependencies): ScreenEvents {
  /** Pickers save what was picked before they answer, so the store has the names. */
  function showPickedNames(type: string, field: string, ids: Id[]): void {
    const names = ids.slice(0, NAMED).map((id) => entities.get(type, id)?.[field] ?? id);
    const rest = ids.length > NAMED ? ` 等 ${ids.length} 个` : '';
    surface.showTip({ type: 'success', message: `已选择：${names.join('、')}${rest}` });
  }

  return {
    async RNSelectedAlbum({ sessionId = '', albumIds }: { sessionId?: Id; albumIds: Id[] }, { rnAppId }) {
      // A second quick tap answers again, when the picker has gone already.
      if (!pages.leave(rnAppId)) {
        return;
      }
      if (Object.hasOwn(sessions, sessionId)) {
        await sessions[sessionId](albumIds);
      } else {
        showPickedNames('albumInfo', 'name', albumIds);
      }
    },
    async RNSelectedTrack({ trackIds = [] }: { trackIds?: Id[] }) {
      showPickedNames('trackInfo', 'title', trackIds);
    },
  };
}
