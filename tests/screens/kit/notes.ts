// Records the events that a screen gets from the kit, for the journey to read.

declare global {
  var notes: string[] | undefined;
}

export function note(text: string): void {
  globalThis.notes ??= [];
  // Repeated notes count once, because the number of events in a drag depends on the machine.
  if (globalThis.notes.at(-1) !== text) {
    globalThis.notes.push(text);
  }
}
