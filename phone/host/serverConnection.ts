// Sends requests to the server over the simulated network. Tests can replace the response of a path.

import type { Template } from 'src/Common/NativeModelManager/OVEntity';
import type { Server, ServerRequest } from '../server';
import type { Clock } from './clock';
import { copy, isRecord } from './copy';
import type { DeviceHolder } from './device';
import type { Reply } from './dispatcher';
import type { EntityStore } from './entityStore';
import type { HostSurface } from './surface';

type WebRequest = Omit<ServerRequest, 'viewer'>;

type Watcher = (body: WebRequest['body'], answer: unknown) => void;

/** Milliseconds that a slow network takes to the server, and again back to the phone. */
const SLOW = 750;
const EVERY_PATH = '*';

const wait = (clock: Clock, milliseconds: number) =>
  new Promise<void>((resolve) => clock.after(milliseconds, resolve));

/** Some requests contain the full address. The world knows them by their path. */
const pathOf = (address: string) => (/^https?:/i.test(address) ? new URL(address).pathname : address);

export class ServerConnection {
  private replies = new Map<string, Reply>();
  private watchers = new Map<string, Watcher>();

  constructor(
    private readonly server: Server,
    private readonly device: DeviceHolder,
    private readonly clock: Clock,
    private readonly nextTask?: () => Promise<void>,
  ) {}

  serve(path: string, reply: Reply | null): void {
    if (reply) {
      this.replies.set(path, reply);
    } else {
      this.replies.delete(path);
    }
  }

  /** Calls `watcher` with each response of the server to that path. */
  watch(path: string, watcher: Watcher): void {
    this.watchers.set(path, watcher);
  }

  clearReplies(): void {
    this.replies.clear();
  }

  /** Resolves when the network has reached the server, and rejects if it fails. */
  async connect(): Promise<void> {
    const { network } = this.device.current;
    if (network === 'none') {
      throw new Error('Unable to resolve host: there is no network.');
    }
    await this.travel();
    if (network === 'failing') {
      throw new Error('Request failed: the server answers 503.');
    }
  }

  private async travel(): Promise<void> {
    if (this.device.current.network === 'slow') {
      await wait(this.clock, SLOW);
    }
  }

  /** Connects for something that the viewer does. Rejects if another account has logged in meanwhile. */
  async connectAsViewer(): Promise<void> {
    const { vid } = this.device.account;
    await this.connect();
    if (vid !== this.device.account.vid) {
      throw new Error('Another account has logged in.');
    }
  }

  /** Resolves once the network works. It tries again whenever the phone's network changes. */
  async connectEventually(onFailure?: () => void): Promise<void> {
    for (;;) {
      try {
        return await this.connect();
      } catch {
        onFailure?.();
        await this.otherNetwork();
      }
    }
  }

  private otherNetwork(): Promise<void> {
    const { network } = this.device.current;
    return new Promise((resolve) => {
      const stop = this.device.listen(() => {
        if (this.device.current.network === network) {
          return;
        }
        stop();
        resolve();
      });
    });
  }

  async request(request: WebRequest): Promise<unknown> {
    // Another account may have logged in when the network has reached the server.
    const { vid, isMember } = this.device.account;
    await this.connect();
    const path = pathOf(request.path);
    const own = async () => {
      await this.nextTask?.();
      const answer = this.server.answer({ ...request, path, viewer: vid, isMember });
      this.watchers.get(path)?.(request.body, answer);
      await this.nextTask?.();
      return answer;
    };
    const reply = this.replies.get(request.path) ?? this.replies.get(path) ?? this.replies.get(EVERY_PATH);
    const answer = await (reply
      ? // Copied, so that a replaced response cannot change the world.
        reply({ ...request.params, ...request.body }, async () => copy(await own()))
      : own());
    await this.travel();
    return answer;
  }

  /** Sends a request and stores the entities in its response. Returns them with their local ids. */
  async requestEntities(request: WebRequest, template: Template, entities: EntityStore): Promise<unknown> {
    const { vid } = this.device.account;
    const { latestAction } = entities;
    const answer = await this.request(request);
    const records = typeof answer === 'string' ? readJson(answer, request.path) : answer;
    // After a change of account, the store belongs to the next one.
    return vid === this.device.account.vid ? entities.storeAnswer(records, template, latestAction) : records;
  }
}

/** Resolves when the network has reached the server. If it fails, the user sees the message. */
export async function connectOrTell(
  { connection, surface }: { connection: ServerConnection; surface: HostSurface },
  message: string,
): Promise<void> {
  try {
    await connection.connectAsViewer();
  } catch (error) {
    surface.showTip({ type: 'error', message });
    throw error;
  }
}

function readJson(text: string, path: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error(`The server's answer to ${path} is no JSON: ${text.slice(0, 80)}`);
  }
}

interface TemplateRequest {
  path: string;
  queries?: Record<string, string>;
  body?: string;
  standard?: Template;
}

export function requestMethods(connection: ServerConnection, entities: EntityStore) {
  const templateRequest = (method: 'GET' | 'POST', { path, queries, body, standard }: TemplateRequest) => {
    const read = body === undefined ? undefined : readJson(body, path);
    const request: WebRequest = { method, path, params: queries, body: isRecord(read) ? read : undefined };
    return connection.requestEntities(request, standard ?? {}, entities);
  };
  return {
    getCGI: ({ path, params }: { path: string; params?: Record<string, unknown> }) =>
      connection.request({ method: 'GET', path, params }),
    postCGI: ({ path, params }: { path: string; params?: Record<string, unknown> }) =>
      connection.request({ method: 'POST', path, body: params }),
    httpGet: (request: TemplateRequest) => templateRequest('GET', request),
    httpPost: (request: TemplateRequest) => templateRequest('POST', request),
  };
}
