import type { State } from './world/state';

export interface ServerRequest {
  method?: 'GET' | 'POST';
  path: string;
  params?: Record<string, unknown>;
  body?: Record<string, unknown>;
  /** The vid of who asks; one without a place in the world is a guest. */
  viewer: number;
  isMember?: boolean;
}

/** One request as the answers see it. Values come as numbers or as texts, by the way they were asked. */
export interface RequestContext {
  state: State;
  viewer: number;
  isMember: boolean;
  text(name: string): string;
  /** 0 when it is missing or no number. */
  number(name: string): number;
  body: Record<string, unknown>;
}

export type Answers = Record<string, (ask: RequestContext) => unknown>;

export function createRequestContext(
  state: State,
  { params = {}, body = {}, viewer, isMember = false }: ServerRequest,
): RequestContext {
  return {
    state,
    viewer,
    isMember,
    text: (name) => String(params[name] ?? ''),
    number: (name) => Number(params[name]) || 0,
    body,
  };
}

/**
 * One page of a list: up to `count` entries that come after the cursor, or all of them with a count of 0. The entry
 * that the cursor was taken from may be gone by now.
 */
export function page<T>(list: T[], comesAfter: (entry: T) => boolean, count: number) {
  const rest = list.filter(comesAfter);
  return { entries: count > 0 ? rest.slice(0, count) : rest, hasMore: count > 0 && rest.length > count };
}

/** The page of a list whose cursor `maxIdx` counts the entries that the app holds. */
export const pageAfter = <T>({ number }: RequestContext, list: T[]) =>
  page(list.slice(number('maxIdx')), () => true, number('count') || 20);
