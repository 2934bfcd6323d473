// Every call from a screen to the host passes here: it is written down, a test may answer in the host's place, and
// what no method stands for is refused by name.

import { copy } from './copy';

/** Gets what the screen sent; `own` gives the phone's own answer, to change, delay or drop. */
// biome-ignore lint/suspicious/noExplicitAny: each method has its own record, and whoever takes it over knows which.
export type Reply = (params: any, own: () => Promise<any>) => unknown;

export interface Call {
  method: string;
  // biome-ignore lint/suspicious/noExplicitAny: as above.
  params: any;
}

export type Methods = Record<string, (params: never) => unknown>;

/** Enough for any test; a phone left on for days must not grow. */
const CALLS_KEPT = 2000;

export function notSimulated(...names: string[]): Methods {
  const refuse = (name: string) => () => {
    throw new Error(`not simulated: ${name}`);
  };
  return Object.fromEntries(names.map((name) => [name, refuse(name)]));
}

function asError(thrown: unknown): Error {
  return thrown instanceof Error ? thrown : new Error(String(thrown));
}

export class Dispatcher {
  private methods = new Map<string, (params: never) => unknown>();
  private replies = new Map<string, Reply>();
  private log: Call[] = [];
  private underWay = 0;
  /** Hears of each call as it comes. */
  onCall?: (call: Call) => void;

  add(methods: Methods): void {
    for (const [name, method] of Object.entries(methods)) {
      this.methods.set(name, method);
    }
  }

  /** A call that wants an answer. */
  async call(method: string, given: unknown): Promise<unknown> {
    this.underWay++;
    try {
      return copy(await this.run(method, given));
    } catch (thrown) {
      throw asError(thrown);
    } finally {
      this.underWay--;
    }
  }

  /** A call without one: what goes wrong can only be said on the console. */
  notify(method: string, given: unknown): void {
    this.call(method, given).catch((error: Error) => console.warn(`[phone] ${method}: ${error.message}`));
  }

  answer(method: string, reply: Reply | null): void {
    if (reply) {
      this.replies.set(method, reply);
    } else {
      this.replies.delete(method);
    }
  }

  calls(method?: string): Call[] {
    return copy(method === undefined ? this.log : this.log.filter((call) => call.method === method));
  }

  clearCalls(): void {
    this.log = [];
  }

  /** Gives all methods back to the phone. */
  clearReplies(): void {
    this.replies.clear();
  }

  get busy(): boolean {
    return this.underWay > 0;
  }

  /** Waits for a person: the phone counts as idle meanwhile. */
  async waitForPerson<Answer>(answer: Promise<Answer>): Promise<Answer> {
    this.underWay--;
    try {
      return await answer;
    } finally {
      this.underWay++;
    }
  }

  private async run(method: string, given: unknown): Promise<unknown> {
    const params = given === undefined ? {} : copy(given);
    this.log.push({ method, params });
    this.onCall?.({ method, params });
    if (this.log.length > CALLS_KEPT) {
      this.log.splice(0, this.log.length - CALLS_KEPT);
    }
    const own = async () => {
      const ownMethod = this.methods.get(method);
      if (!ownMethod) {
        throw new Error(`The host has no method "${method}".`);
      }
      return ownMethod(params as never);
    };
    const reply = this.replies.get(method);
    return reply ? reply(copy(params), async () => copy(await own())) : own();
  }
}
