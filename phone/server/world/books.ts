import { BOOKS, type BookFacts } from '../data/books';
import { ServerError } from '../errors';
import { savedState } from './savedState';
import type { State } from './state';

/** Vids of the users who want to be told when a book becomes an album, by book id. */
const waiting = savedState('waitingForBooks', (): Record<string, number[]> => ({}));

export function findBook(id: unknown): BookFacts {
  const book = BOOKS.find((entry) => entry.id === String(id));
  if (!book) {
    throw new ServerError(-2415, `书籍不存在: ${id}`);
  }
  return book;
}

export const waitingFor = (state: State, book: BookFacts): number[] => waiting(state)[book.id] ?? [];

export function waitForBook(state: State, id: unknown, viewer: number): void {
  const book = findBook(id);
  waiting(state)[book.id] = [...new Set([...waitingFor(state, book), viewer])];
}
