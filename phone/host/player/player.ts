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
  /** So many seconds have been played. */
  count(seconds: number): void;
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

  /** Falls silent after that many seconds; 0 takes the clock away. */
  setTiming(seconds: number): void {
    this.countTime();
    this.sleepAt = seconds > 0 ? this.room.clock.now() + seconds * SECOND : undefined;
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
    const may = this.room.isMember() || this.room.freeSeconds() > 0;
    if (!may) this.room.say('今日免费时长已用完');
    return may;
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
    const asleep = this.sleepAt !== undefined && this.timingRest() === 0;
    if (asleep) this.sleepAt = undefined;
    if (this.sleepAt !== undefined || asleep) this.tellCommand('updateTiming');
    if (this.state === 'playing' && (asleep || !this.mayPlay())) this.setState('pause');
    else if (this.state === 'playing' && this.duration > 0 && this.kept.elapse >= this.duration)
      this.finish();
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
    if (this.state !== 'playing') return;
    this.kept.elapse = this.within(this.kept.elapse + seconds * this.speedOf(this.kept.item?.playListId));
    this.room.count(seconds);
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
