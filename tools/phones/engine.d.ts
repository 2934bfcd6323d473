// Globals that phones have in addition to the language's library.

declare function queueMicrotask(callback: () => void): void;

interface ReadonlyArray<T> {
  findLast<Kind extends T>(fits: (item: T, index: number) => item is Kind): Kind | undefined;
  findLast(fits: (item: T, index: number) => unknown): T | undefined;
  findLastIndex(fits: (item: T, index: number) => unknown): number;
}

interface Array<T> extends Pick<ReadonlyArray<T>, 'findLast' | 'findLastIndex'> {}
