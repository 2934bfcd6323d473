// Handles the choice in the album picker and the track picker.

import type { Id } from 'src/Common/hostRecords';
import type { EntityStore } from './entityStore';
import type { ScreenEvents } from './pageMethods';
import type { PageStack } from './pageStack';
import type { HostSurface } from './surface';

/** Actions with the picked albums, by the `sessionId` that the picker was opened with. */
type AlbumSessions = Record<string, (albumIds: Id[]) => unknown>;

interface Dependencies {
  pages: PageStack;
  surface: HostSurface;
  entities: EntityStore;
  sessions?: AlbumSessions;
}

const NAMED = 3;

export function pickerEvents({ pages, surface, entities, sessions = {} }: Dependencies): ScreenEvents {
  /** Shows the names of what was picked. Pickers store the entities before they send their event. */
  function showPickedNames(type: string, field: string, ids: Id[]): void {
    const names = ids.slice(0, NAMED).map((id) => entities.get(type, id)?.[field] ?? id);
    const rest = ids.length > NAMED ? ` 等 ${ids.length} 个` : '';
    surface.showTip({ type: 'success', message: `已选择：${names.join('、')}${rest}` });
  }

  return {
    async RNSelectedAlbum({ sessionId = '', albumIds }: { sessionId?: Id; albumIds: Id[] }, { rnAppId }) {
      // A second quick tap sends the event again after the picker has closed.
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
