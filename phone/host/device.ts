// State of the simulated device: size, theme, network, account.

import type { Device } from '../port';
import { type AccountName, accounts } from '../server/data/accounts';

/** The first one is the default. */
export const networks = ['good', 'slow', 'failing', 'none'] as const;

type Network = (typeof networks)[number];

export interface DeviceChange {
  theme?: 'white' | 'dark';
  width?: number;
  height?: number;
  fontScale?: number;
  network?: Network;
  account?: AccountName;
  active?: boolean;
  /** Opens further screens in editor mode. */
  editor?: boolean;
  /** The listener's setting for personal recommendations. */
  recommend?: 'on' | 'off';
}

export interface Account {
  vid: number;
  isGuest: boolean;
  isMember: boolean;
}

export interface DeviceState extends Device {
  network: Network;
  recommend: 'on' | 'off';
  account: AccountName;
  editor: boolean;
}

export class DeviceHolder {
  private state: DeviceState;
  private listeners = new Set<(device: Device) => void>();

  constructor(private readonly initial: Partial<DeviceState> = {}) {
    this.state = this.asNew();
  }

  get current(): DeviceState {
    // This is the live object, not a copy. Since `change` replaces it, a reference kept by a
    // caller goes stale.
    return this.state;
  }

  get account(): Account {
    // Looked up at each access, so it follows a change of account.
    return accounts[this.state.account];
  }

  /** Applies a change and returns the previous state. */
  change(change: Partial<DeviceState>): DeviceState {
    const before = this.state;
    // A new object is made and the old one left as it was, so `before` can be compared with the
    // new state.
    this.state = { ...before, ...change };
    // Runs over a copy, so listeners may add or remove listeners without affecting this round.
    for (const listener of [...this.listeners]) {
      listener(this.state);
    }
    return before;
  }

  listen(listener: (device: Device) => void): () => void {
    // A function added twice is held and called once, and removing it once is enough.
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  reset(): void {
    // Goes through `change`, so listeners hear of a reset as of any other change.
    this.change(this.asNew());
  }

  private asNew(): DeviceState {
    // `initial` comes last and wins: with `{ account: 'guest' }` the width stays 375, but the
    // account is "guest", after each reset too.
    return {
      os: 'ios',
      width: 375,
      height: 812,
      pixelRatio: 2,
      fontScale: 1,
      theme: 'white',
      active: true,
      network: 'good',
      recommend: 'on',
      account: 'listener',
      editor: false,
      ...this.initial,
    };
  }
}
