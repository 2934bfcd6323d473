// The audio player, without sound: time runs, tracks end and the next one begins. Screens hear of every change, and of
// the time once a second.

import type { HostEvent } from '../channel';
import type { Clock } from '../clock';

export interface Track {
  albumId: string;
  trackId: string;
}

export interface PlayItem extends Track {
  playListType: string;
  playListId: string;
}

/** What the player asks of the rest of the phone. */
interface PlayerRoom {
  clock: Clock;
  tell(event: HostEvent): void;
  isMember(): boolean;
  /** The free listening time that is left today. */
  freeSeconds(): number;
  /** Why the listener may not hear the track, in a sentence for them; nothing when they may. */
  limit(track: Track): string | undefined;
  /** So many seconds of the track have been played. */
  count(track: Track, seconds: number): void;
  /** Resolves when the track's sound has come over the network. */
  fetchSound(): Promise<void>;
  seconds(track: Track): number;
  /** What plays one after another, in that order. */
  playList(item: PlayItem): Track[];
  /** How much of a track the listener has heard, in percent. */
  heard(trackId: string): number;
  hear(track: Track, percent: number): void;
  /** Why it does not play, in a sentence for the listener. */
  say(sentence: string): void;
  /** Another track, or the same one plays, pauses or stops. */
  onTurn(): void;
  onChange(): void;
}

export interface SavedPlayer {
  item?: PlayItem;
  elapse: number;
  speeds: Record<string, number>;
  /** The second at which each track was left. */
  places: Record<string, number>;
}

type Status = 'stop' | 'loading' | 'playing' | 'pause';

/** When the player falls silent by itself: after so many seconds, at the end of the track that plays by then, or never. */
type Timing = number | 'trackEnd';

const SECOND = 1000;
/** A timer may run a little early; the second it stands for has passed all the same. */
const EARLY = 0.05;

const whole = (seconds: number) => Math.floor(seconds + EARLY);

const asNew = (): SavedPlayer => ({ elapse: 0, speeds: {}, places: {} });

export class Player {
  private kept = asNew();
  private state: Status = 'stop';
  private duration = 0;
  private filtersMusic = false;
  private timing: Timing = 0;
  /** Only while `timing` is a number of seconds. */
  private sleepAt: number | undefined;
  private loads = 0;
  private lastTick = 0;
  private stopClock: (() => void) | undefined;

  constructor(private readonly room: PlayerRoom) {}

  get item(): PlayItem | undefined {
    return this.kept.item;
  }

  /** All that "PlayerStatusToRN" carries, and the sleep clock. */
  status() {
    const { item, elapse } = this.kept;
    return {
      ...item,
      status: this.state,
      elapse: whole(elapse),
      duration: this.duration,
      speed: this.speedOf(item?.playListId),
      wavefilter: this.filtersMusic,
      posInfo: {},
      isMember: this.room.isMember(),
      remainSeconds: this.room.freeSeconds(),
      timingRest: this.timingRest(),
    };
  }

  speedOf(playListId = ''): number {
    return this.kept.speeds[playListId] ?? 1;
  }

  /** From the given second or, with none, from where this track was left. */
  async play(item: PlayItem, from = -1, isFromCatalogue = false): Promise<void> {
    this.countTime();
    this.remember();
    const load = ++this.loads;
    this.duration = this.room.seconds(item);
    this.kept.item = item;
    this.kept.elapse = this.within(from >= 0 ? from : this.placeIn(item.trackId));
    this.state = 'loading';
    if (isFromCatalogue) this.tellCommand('selectCatalog');
    this.tellCommand('prepare');
    this.tellStatus();
    this.room.onTurn();
    const arrived = await this.room.fetchSound().then(
      () => true,
      () => false,
    );
    if (load !== this.loads || this.state !== 'loading') return;
    if (!arrived) this.room.say('网络不给力，请稍后再试');
    this.setState(arrived && this.mayPlay() ? 'playing' : 'pause');
  }

  pause(): void {
    if (this.state === 'playing' || this.state === 'loading') this.setState('pause');
  }

  resume(): void {
    if (this.state === 'pause' && this.mayPlay()) this.setState('playing');
  }

  /** Plays on from there. */
  seek(seconds: number): void {
    this.countTime();
    this.kept.elapse = this.within(seconds);
    this.tellCommand('seekEnd');
    if (this.state !== 'loading' && this.mayPlay()) this.setState('playing');
    else this.tellStatus();
  }

  /** False when there is no further track in that direction. */
  step(by: 1 | -1, from = this.kept.item): boolean {
    const next = from && this.neighbour(from, by);
    if (!next) return false;
    void this.play(next);
    return true;
  }

  setSpeed(playListId: string, speed: number): void {
    this.countTime();
    this.kept.speeds[playListId] = speed;
    this.room.tell({ subevent: 'PlayListSpeedToRN', playListId, speed });
    this.tellStatus();
  }

  /** What was chosen last, as long as it runs. */
  get chosenTiming(): Timing {
    return this.timing;
  }

  setTiming(timing: Timing): void {
    this.countTime();
    this.timing = timing;
    this.sleepAt =
      typeof timing === 'number' && timing > 0 ? this.room.clock.now() + timing * SECOND : undefined;
    this.tellCommand('updateTiming');
    this.run();
  }

  filterMusic(on: boolean): void {
    this.filtersMusic = on;
    this.tellStatus();
  }

  tellStatus(): void {
    const { timingRest: _, ...status } = this.status();
    this.room.tell({ subevent: 'PlayerStatusToRN', ...status });
    // A seek, another track or another speed changes the seconds until then.
    if (this.timing === 'trackEnd') this.tellCommand('updateTiming');
  }

  save(): SavedPlayer {
    return this.kept;
  }

  load(saved: SavedPlayer): void {
    this.reset();
    this.kept = { ...asNew(), ...saved };
    if (!this.kept.item) return;
    this.duration = this.room.seconds(this.kept.item);
    this.state = 'pause';
  }

  reset(): void {
    this.stopClock?.();
    this.stopClock = undefined;
    this.loads++;
    this.kept = asNew();
    this.state = 'stop';
    this.duration = 0;
    this.filtersMusic = false;
    this.timing = 0;
    this.sleepAt = undefined;
  }

  /** Where a track was left; what was heard to its end starts anew. */
  private placeIn(trackId: string): number {
    const percent = this.room.heard(trackId);
    return percent >= 100 ? 0 : (this.kept.places[trackId] ?? (percent / 100) * this.duration);
  }

  private within(seconds: number): number {
    return Math.min(Math.max(seconds, 0), this.duration || seconds);
  }

  private mayPlay(): boolean {
    const limit = this.kept.item && this.room.limit(this.kept.item);
    if (limit) this.room.say(limit);
    return !limit;
  }

  private neighbour(item: PlayItem, by: number): PlayItem | undefined {
    const list = this.room.playList(item);
    const at = list.findIndex(({ trackId }) => trackId === item.trackId);
    return at < 0 || !list[at + by] ? undefined : { ...item, ...list[at + by] };
  }

  private setState(state: Status): void {
    this.countTime();
    this.state = state;
    if (state !== 'playing') this.remember();
    this.tellStatus();
    this.room.onTurn();
    this.run();
  }

  /** One timer serves the playing track and the sleep clock. */
  private run(): void {
    this.stopClock?.();
    this.stopClock = undefined;
    if (this.state !== 'playing' && this.sleepAt === undefined) return;
    this.lastTick = this.room.clock.now();
    this.stopClock = this.room.clock.after(SECOND, () => this.tick());
  }

  private tick(): void {
    this.countTime();
    const isAtEnd = this.state === 'playing' && this.duration > 0 && this.kept.elapse >= this.duration;
    const isAsleep = this.timing === 'trackEnd' ? isAtEnd : this.timing > 0 && this.timingRest() === 0;
    if (isAsleep) this.setTiming(0);
    else if (this.sleepAt !== undefined) this.tellCommand('updateTiming');
    if (this.state === 'playing' && (isAsleep || !this.mayPlay())) this.setState('pause');
    else if (isAtEnd) this.finish();
    else {
      if (this.state === 'playing') {
        this.remember();
        this.tellStatus();
      }
      this.run();
    }
  }

  private finish(): void {
    const item = this.kept.item as PlayItem;
    this.remember();
    const next = this.neighbour(item, 1);
    if (next) void this.play(next);
    else this.setState('stop');
  }

  private countTime(): void {
    const now = this.room.clock.now();
    const seconds = (now - this.lastTick) / SECOND;
    this.lastTick = now;
    const { item, elapse } = this.kept;
    if (this.state !== 'playing' || !item) return;
    this.kept.elapse = this.within(elapse + seconds * this.speedOf(item.playListId));
    this.room.count(item, seconds);
  }

  /** Remembers how far the track has been heard. */
  private remember(): void {
    const { item, elapse } = this.kept;
    if (!item || this.state === 'loading') return;
    this.kept.places[item.trackId] = elapse;
    if (this.duration > 0) this.room.hear(item, Math.floor((elapse / this.duration) * 100));
    this.room.onChange();
  }

  private timingRest(): number {
    if (this.timing === 'trackEnd') {
      return Math.ceil((this.duration - this.kept.elapse) / this.speedOf(this.item?.playListId));
    }
    return this.sleepAt === undefined
      ? 0
      : Math.max(0, Math.round((this.sleepAt - this.room.clock.now()) / SECOND));
  }

  private tellCommand(command: string): void {
    const { item, elapse } = this.kept;
    this.room.tell({
      subevent: 'PlayerCommandToRN',
      command,
      ...(command === 'updateTiming' ? { timingRest: this.timingRest() } : {}),
      ...item,
      elapse: whole(elapse),
      duration: this.duration,
    });
  }
}
