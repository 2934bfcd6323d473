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

type Change = (ids: readonly string[]) => string[];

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
  /** What recording and publishing have changed in the list. An answer that was requested earlier lacks it. */
  private readonly changes: Change[] = [];

  constructor(private readonly albumId: string) {}

  readonly getState = (): SketchState => this.state;

  readonly subscribe = this.listeners.subscribe;

  /** Loads the ids on this device and those stored on the last visit. */
  readonly load = async (): Promise<string[]> => {
    const changesBefore = this.changes.length;
    const [onDevice, stored] = await Promise.all([this.readDevice(), this.readStored()]);
    const ids = this.withChangesSince(changesBefore, withMissingInFront(stored, onDevice));
    if (stored.length > 0) {
      this.update({ ids });
    }
    return ids;
  };

  /** Requests the server's sketches. The given ids that the server does not know are listed before them. */
  readonly sync = async (localIds: readonly string[]): Promise<void> => {
    const changesBefore = this.changes.length;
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
      const ids = this.withChangesSince(changesBefore, withMissingInFront(onServer, localIds));
      this.update({ ids, answer: answer ?? undefined });
    } catch (error) {
      console.log('syncTrackSketch error', error, localIds);
      this.update({ ids: this.withChangesSince(changesBefore, [...localIds]) });
    }
  };

  /** Moves a sketch that is being uploaded to the front of the list, and stores the new order. */
  moveToFront(localId: string): void {
    this.change((ids) => toFront(ids, localId));
    this.store(this.state.ids);
  }

  /**
   * Removes a published sketch from the list. It stays in the storage: on the next visit, the album's track
   * list decides whether it is still shown.
   */
  remove(localId: string): void {
    this.change((ids) => ids.filter((id) => id !== localId));
  }

  private change(change: Change): void {
    this.changes.push(change);
    this.update({ ids: change(this.state.ids) });
  }

  private withChangesSince(count: number, requested: string[]): string[] {
    return this.changes.slice(count).reduce((ids, change) => change(ids), requested);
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
