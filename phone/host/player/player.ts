// The audio player, without sound: time passes, tracks end and the next one starts. Screens get an event for
// every change, and the time once a second.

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

/** What the player needs from the rest of the phone. */
interface PlayerEnvironment {
  clock: Clock;
  sendEvent(event: HostEvent): void;
  isMember(): boolean;
  /** Free listening time that is left today, in seconds. */
  freeSeconds(): number;
  /** Returns the message that tells the listener why they may not hear the track. Undefined if they may. */
  limit(track: Track): string | undefined;
  /** Counts seconds that were played. */
  countSeconds(track: Track, seconds: number): void;
  /** Resolves when the track has been loaded. */
  fetchSound(): Promise<void>;
  seconds(track: Track): number;
  /** Returns the tracks in the order in which they play. */
  playList(item: PlayItem): Track[];
  /** Returns how much of the track has been heard, in percent. */
  progressOf(trackId: string): number;
  saveProgress(track: Track, percent: number): void;
  /** Shows the listener why the track does not play. */
  showMessage(sentence: string): void;
  /** Called when a track starts, pauses or stops. */
  onPlaybackChange(): void;
  onChange(): void;
}

export interface SavedPlayer {
  item?: PlayItem;
  elapse: number;
  speeds: Record<string, number>;
  /** Position in seconds at which each track was left. */
  places: Record<string, number>;
}

type Status = 'stop' | 'loading' | 'playing' | 'pause';

/** Sleep timer: seconds, or the end of the current track. 0 is off. */
type Timing = number | 'trackEnd';

const SECOND = 1000;
/** Timers can fire slightly early. Up to this many seconds are rounded up. */
const TIMER_TOLERANCE = 0.05;
/**
 * Longest time between two ticks, in seconds: browsers run the timers of a hidden tab once a minute. After a
 * longer time the computer was asleep, or its clock has been set.
 */
const LONGEST_TICK = 90;

const whole = (seconds: number) => Math.floor(seconds + TIMER_TOLERANCE);

const asNew = (): SavedPlayer => ({ elapse: 0, speeds: {}, places: {} });

export class Player {
  private saved = asNew();
  private state: Status = 'stop';
  private duration = 0;
  private filtersMusic = false;
  private timing: Timing = 0;
  /** Time at which the sleep timer ends, if it is set in seconds. */
  private sleepAt: number | undefined;
  private loads = 0;
  /** True once the sound of the current track has been loaded. */
  private hasSound = false;
  /** Second to which the listener has moved the track while it was loading. */
  private soughtPlace: number | undefined;
  private lastTick = 0;
  private stopClock: (() => void) | undefined;

  constructor(private readonly environment: PlayerEnvironment) {}

  get item(): PlayItem | undefined {
    return this.saved.item;
  }

  /** The fields of "PlayerStatusToRN", and the time left on the sleep timer. */
  status() {
    const { item, elapse } = this.saved;
    return {
      ...item,
      status: this.state,
      elapse: whole(this.soughtPlace ?? elapse),
      duration: this.duration,
      speed: this.speedOf(item?.playListId),
      wavefilter: this.filtersMusic,
      posInfo: {},
      isMember: this.environment.isMember(),
      remainSeconds: this.environment.freeSeconds(),
      timingRest: this.timingRest(),
    };
  }

  speedOf(playListId = ''): number {
    return this.saved.speeds[playListId] ?? 1;
  }

  /** Plays from the given second, or by default from where the track was left. */
  async play(item: PlayItem, from = -1, isFromCatalogue = false): Promise<void> {
    this.countTime();
    this.remember();
    this.hasSound = false;
    this.soughtPlace = undefined;
    this.duration = this.environment.seconds(item);
    this.saved.item = item;
    this.saved.elapse = this.within(from >= 0 ? from : this.savedPosition(item.trackId));
    if (isFromCatalogue) {
      this.sendCommand('selectCatalog');
    }
    this.sendCommand('prepare');
    await this.loadSound();
  }

  /** Plays the track once its sound has come. Without it, the track stays where it was before a seek. */
  private async loadSound(): Promise<void> {
    const load = ++this.loads;
    this.setState('loading');
    const arrived = await this.environment.fetchSound().then(
      () => true,
      () => false,
    );
    if (load !== this.loads) {
      return;
    }
    this.hasSound = arrived;
    if (this.soughtPlace !== undefined) {
      this.moveTo(arrived ? this.soughtPlace : this.saved.elapse);
    }
    if (this.state !== 'loading') {
      return;
    }
    if (!arrived) {
      this.environment.showMessage('网络不给力，请稍后再试');
    }
    this.setState(arrived && this.mayPlay() ? 'playing' : 'pause');
  }

  pause(): void {
    if (this.state === 'playing' || this.state === 'loading') {
      this.setState('pause');
    }
  }

  resume(): void {
    if (this.state === 'pause') {
      this.goOn();
    }
  }

  seek(seconds: number): void {
    this.countTime();
    if (this.hasSound) {
      this.moveTo(seconds);
      this.goOn();
    } else {
      this.soughtPlace = this.within(seconds);
      void this.loadSound();
    }
  }

  /** Ends a seek. Until then the player page shows the time to which it was dragged. */
  private moveTo(seconds: number): void {
    this.saved.elapse = this.within(seconds);
    this.soughtPlace = undefined;
    this.sendCommand('seekEnd');
  }

  private goOn(): void {
    if (!this.hasSound) {
      void this.loadSound();
    } else if (this.mayPlay()) {
      this.setState('playing');
    } else {
      this.sendStatus();
    }
  }

  /** Plays the next or the previous track. Returns false if there is none. */
  step(by: 1 | -1, from = this.saved.item): boolean {
    const next = from && this.neighbour(from, by);
    if (!next) {
      return false;
    }
    void this.play(next);
    return true;
  }

  setSpeed(playListId: string, speed: number): void {
    this.countTime();
    this.saved.speeds[playListId] = speed;
    this.environment.sendEvent({ subevent: 'PlayListSpeedToRN', playListId, speed });
    this.sendStatus();
  }

  /** The sleep timer's setting while it runs. */
  get chosenTiming(): Timing {
    return this.timing;
  }

  setTiming(timing: Timing): void {
    this.countTime();
    this.timing = timing;
    this.sleepAt =
      typeof timing === 'number' && timing > 0 ? this.environment.clock.now() + timing * SECOND : undefined;
    this.sendCommand('updateTiming');
    this.run();
  }

  filterMusic(on: boolean): void {
    this.filtersMusic = on;
    this.sendStatus();
  }

  sendStatus(): void {
    const { timingRest: _, ...status } = this.status();
    this.environment.sendEvent({ subevent: 'PlayerStatusToRN', ...status });
    // A seek, another track or another speed changes how long the sleep timer still runs.
    if (this.timing === 'trackEnd') {
      this.sendCommand('updateTiming');
    }
  }

  save(): SavedPlayer {
    return this.saved;
  }

  load(saved: SavedPlayer): void {
    this.reset();
    this.saved = { ...asNew(), ...saved };
    if (!this.saved.item) {
      return;
    }
    this.duration = this.environment.seconds(this.saved.item);
    this.state = 'pause';
  }

  reset(): void {
    this.stopClock?.();
    this.stopClock = undefined;
    this.loads++;
    this.hasSound = false;
    this.soughtPlace = undefined;
    this.saved = asNew();
    this.state = 'stop';
    this.duration = 0;
    this.filtersMusic = false;
    this.timing = 0;
    this.sleepAt = undefined;
  }

  /** Returns the second at which the track was left, or 0 if it has been heard to its end. */
  private savedPosition(trackId: string): number {
    const percent = this.environment.progressOf(trackId);
    return percent >= 100 ? 0 : (this.saved.places[trackId] ?? (percent / 100) * this.duration);
  }

  private within(seconds: number): number {
    return Math.min(Math.max(seconds, 0), this.duration || seconds);
  }

  private mayPlay(): boolean {
    const limit = this.saved.item && this.environment.limit(this.saved.item);
    if (limit) {
      this.environment.showMessage(limit);
    }
    return !limit;
  }

  private neighbour(item: PlayItem, by: number): PlayItem | undefined {
    const list = this.environment.playList(item);
    const at = list.findIndex(({ trackId }) => trackId === item.trackId);
    return at < 0 || !list[at + by] ? undefined : { ...item, ...list[at + by] };
  }

  private setState(state: Status): void {
    this.countTime();
    this.state = state;
    if (state !== 'playing') {
      this.remember();
    }
    this.sendStatus();
    this.environment.onPlaybackChange();
    this.run();
  }

  /** Runs the timer that both the playing track and the sleep timer need. */
  private run(): void {
    this.stopClock?.();
    this.stopClock = undefined;
    if (this.state !== 'playing' && this.sleepAt === undefined) {
      return;
    }
    this.lastTick = this.environment.clock.now();
    this.stopClock = this.environment.clock.after(SECOND, () => this.tick());
  }

  private tick(): void {
    this.countTime();
    const isAtEnd = this.state === 'playing' && this.duration > 0 && this.saved.elapse >= this.duration;
    const isAsleep = this.timing === 'trackEnd' ? isAtEnd : this.timing > 0 && this.timingRest() === 0;
    if (isAsleep) {
      this.setTiming(0);
    } else if (this.sleepAt !== undefined) {
      this.sendCommand('updateTiming');
    }
    if (this.state === 'playing' && (isAsleep || !this.mayPlay())) {
      this.setState('pause');
    } else if (isAtEnd) {
      this.finish();
    } else {
      if (this.state === 'playing') {
        this.remember();
        this.sendStatus();
      }
      this.run();
    }
  }

  private finish(): void {
    const item = this.saved.item as PlayItem;
    this.remember();
    const next = this.neighbour(item, 1);
    if (next) {
      void this.play(next);
    } else {
      this.setState('stop');
    }
  }

  private countTime(): void {
    const now = this.environment.clock.now();
    const seconds = (now - this.lastTick) / SECOND;
    this.lastTick = now;
    const { item, elapse } = this.saved;
    const isPlayed = seconds > 0 && seconds <= LONGEST_TICK;
    if (this.state !== 'playing' || !item || !isPlayed) {
      return;
    }
    this.saved.elapse = this.within(elapse + seconds * this.speedOf(item.playListId));
    this.environment.countSeconds(item, seconds);
  }

  /** Saves the position and progress of the current track. */
  private remember(): void {
    const { item, elapse } = this.saved;
    if (!item || !this.hasSound) {
      return;
    }
    this.saved.places[item.trackId] = elapse;
    if (this.duration > 0) {
      this.environment.saveProgress(item, Math.floor((elapse / this.duration) * 100));
    }
    this.environment.onChange();
  }

  private timingRest(): number {
    if (this.timing === 'trackEnd') {
      return Math.ceil((this.duration - this.saved.elapse) / this.speedOf(this.item?.playListId));
    }
    return this.sleepAt === undefined
      ? 0
      : Math.max(0, Math.round((this.sleepAt - this.environment.clock.now()) / SECOND));
  }

  private sendCommand(command: string): void {
    const { item, elapse } = this.saved;
    this.environment.sendEvent({
      subevent: 'PlayerCommandToRN',
      command,
      ...(command === 'updateTiming' ? { timingRest: this.timingRest() } : {}),
      ...item,
      elapse: whole(elapse),
      duration: this.duration,
    });
  }
}
