import type { State } from './world/state';

export interface ServerRequest {
  method?: 'GET' | 'POST';
  path: string;
  params?: Record<string, unknown>;
  body?: Record<string, unknown>;
  /** The vid of the sender. A vid that is not in the world belongs to a guest. */
  viewer: number;
  isMember?: boolean;
}

/** A request, as the functions in `answers/` get it. `text` and `number` read its parameters. */
export interface RequestContext {
  state: State;
  viewer: number;
  isMember: boolean;
  text(name: string): string;
  /** 0 if the parameter is missing or not a number. */
  number(name: string): number;
  body: Record<string, unknown>;
}

/**
 * A screen's type of a response, with all fields required: a response that lacks a field which the screen
 * reads is a type error. `Lacking` names the fields that can be missing.
 */
export type Full<Answer, Lacking extends keyof Answer = never> = Required<Omit<Answer, Lacking>> &
  Pick<Answer, Lacking>;

export type Answers = Record<string, (context: RequestContext) => unknown>;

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
 * Returns one page of a list: up to `count` entries after the cursor, or all of them if `count` is 0. The
 * entry that the cursor was taken from may have been deleted.
 */
export function page<T>(list: T[], comesAfter: (entry: T) => boolean, count: number) {
  const rest = list.filter(comesAfter);
  return { entries: count > 0 ? rest.slice(0, count) : rest, hasMore: count > 0 && rest.length > count };
}

/**
 * Returns the last new entry of a list that begins with the new ones. Screens separate it from the earlier
 * entries, so it is undefined if there are none.
 */
export const lastNew = <T>(list: T[], newCount: number): T | undefined =>
  newCount < list.length ? list[newCount - 1] : undefined;

/** Returns a page of a list whose cursor `maxIdx` is the number of entries that the app has. */
export const pageAfter = <T>({ number }: RequestContext, list: T[]) =>
  page(list.slice(number('maxIdx')), () => true, number('count') || 20);
