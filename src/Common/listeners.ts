/** The subscription half of a store for `useSyncExternalStore`. Call `notify` after each change of its state. */
export function createListeners() {
  const listeners = new Set<() => void>();
  return {
    subscribe(listener: () => void): () => void {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    notify(): void {
      for (const listener of listeners) {
        listener();
      }
    },
  };
}
