import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { createListeners } from 'src/Common/listeners';
import type { TrackSketch, User } from 'src/Common/NativeModelManager/records';
import { trackSketchSchema, userSchema } from 'src/Core/dataSchema';
import { logFailure } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { toFront, withMissingInFront } from './sketches';

export interface SketchAnswer {
  sketchTrackList?: TrackSketch[];
  users?: User[];
}

interface SketchState {
  /** Local ids of the sketches. */
  ids: readonly string[];
  /** The server's last answer. */
  answer?: SketchAnswer;
}

const template = { sketchTrackList: [trackSketchSchema], users: [userSchema] };

function asIds(value: unknown): string[] {
  return Array.isArray(value) ? value : [];
}

/**
 * The sketches of one album, on this device and on the server. Each album has its own instance, so a late
 * answer does not affect an album that the page has switched to meanwhile.
 */
export class AlbumSketches {
  private state: SketchState = { ids: [] };
  private readonly listeners = createListeners();
  /** Local ids of the sketches uploaded since the page opened, and whether each has been published. */
  private readonly uploads = new Map<string, boolean>();

  constructor(private readonly albumId: string) {}

  readonly getState = (): SketchState => this.state;

  readonly subscribe = this.listeners.subscribe;

  /** Loads the ids on this device and those stored on the last visit. */
  readonly load = async (): Promise<string[]> => {
    const [onDevice, stored] = await Promise.all([this.readDevice(), this.readStored()]);
    if (stored.length === 0) {
      return onDevice;
    }
    const ids = withMissingInFront(stored, onDevice);
    this.update({ ids: this.withUploads(ids) });
    return ids;
  };

  /** Requests the server's sketches. The given ids that the server does not know are listed before them. */
  readonly sync = async (localIds: readonly string[]): Promise<void> => {
    try {
      const answer = await BridgeManager.templateGet<SketchAnswer | null>(
        '/album/sketch',
        { albumId: this.albumId },
        template,
      );
      console.log('syncTrackSketch', answer);
      const onServer = withoutNulls(answer?.sketchTrackList).flatMap(({ _localId }) => _localId ?? []);
      if (onServer.length > 0) {
        this.store(onServer);
      }
      const ids = this.withUploads(withMissingInFront(onServer, localIds));
      this.update({ ids, answer: answer ?? undefined });
    } catch (error) {
      console.log('syncTrackSketch error', error, localIds);
      this.update({ ids: this.withUploads(localIds) });
    }
  };

  /** Moves a sketch that is being uploaded to the front of the list, and stores the new order. */
  moveToFront(localId: string): void {
    this.uploads.set(localId, false);
    const ids = toFront(this.state.ids, localId);
    this.store(ids);
    this.update({ ids });
  }

  /**
   * Removes a published sketch from the list. It stays in the storage: on the next visit, the album's track
   * list decides whether it is still shown.
   */
  remove(localId: string): void {
    this.uploads.set(localId, true);
    this.update({ ids: this.state.ids.filter((id) => id !== localId) });
  }

  /** A late answer may lack a new sketch, or still contain a published one. */
  private withUploads(ids: readonly string[]): string[] {
    const all = withMissingInFront(ids, [...this.uploads.keys()]);
    return all.filter((id) => !this.uploads.get(id));
  }

  private update(news: Partial<SketchState>): void {
    this.state = { ...this.state, ...news };
    this.listeners.notify();
  }

  private get storageKey(): string {
    return `RemoteSketchListKey_${this.albumId}`;
  }

  private store(ids: readonly string[]): void {
    logFailure(LKStorage.setObject(this.storageKey, ids), 'storeTrackSketchList err');
  }

  private async readDevice(): Promise<string[]> {
    try {
      const answer = await BridgeManager.localTrackSketchList(this.albumId);
      console.log('loadTrackSketchList', answer);
      return asIds(answer?.ids);
    } catch (error) {
      console.log('loadTrackSketchList err', error);
      return [];
    }
  }

  private async readStored(): Promise<string[]> {
    try {
      return asIds(await LKStorage.getAnswer(this.storageKey));
    } catch (error) {
      console.log('loadTrackSketchList err', error);
      return [];
    }
  }
}
