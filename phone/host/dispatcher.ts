// Receives every call from a screen to the host and logs it. Tests can replace the response of a method.
// Unknown methods are refused with their name.

import { copy } from './copy';

/** Replaces a method's response. `params` is what the screen sent; `own` calls the original method. */
// biome-ignore lint/suspicious/noExplicitAny: each method has parameters of its own.
export type Reply = (params: any, own: () => Promise<any>) => unknown;

export interface Call {
  method: string;
  // biome-ignore lint/suspicious/noExplicitAny: each method has parameters of its own.
  params: any;
}

export type Methods = Record<string, (params: never) => unknown>;

/** Maximum length of the log, so that it does not grow for ever. */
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
  /** Called for each call as it arrives. */
  onCall?: (call: Call) => void;

  add(methods: Methods): void {
    for (const [name, method] of Object.entries(methods)) {
      this.methods.set(name, method);
    }
  }

  /** Runs a method and returns its response. */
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

  /** Runs a method whose response nobody awaits. Errors are logged. */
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

  /** Restores the original responses of all methods. */
  clearReplies(): void {
    this.replies.clear();
  }

  get busy(): boolean {
    return this.underWay > 0;
  }

  /** Waits for the user's choice. Meanwhile the host does not count as busy. */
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
