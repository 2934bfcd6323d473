// What the kit has told a screen, for the journey to read.

declare global {
  var notes: string[] | undefined;
}

export function note(text: string): void {
  globalThis.notes ??= [];
  // One line stands for a run of the same word: a drag brings as many events as the machine has frames.
  if (globalThis.notes.at(-1) !== text) {
    globalThis.notes.push(text);
  }
}
