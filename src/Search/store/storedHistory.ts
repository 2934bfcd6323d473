// The stored search history. Several search screens can be open at once. So a screen does not store its own
// list, but adds its new keywords to the stored one, one write after another.

import LKStorage from 'src/Common/LKStorage';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { logInfo } from '../log';
import { KVKeys } from './KVKeys';

const MAX_STORED = 10;

let writes: Promise<void> = Promise.resolve();
let clearCount = 0;

const write = (data: string[]) => LKStorage.setObject(KVKeys.SEARCH_HISTORY_KEYWORD, { data });

/** Rejects if the storage cannot be read. Returns an empty list if the history is cleared during the read. */
async function read(): Promise<string[]> {
  const countBefore = clearCount;
  const stored = await LKStorage.getObject<{ data?: string[] }>(KVKeys.SEARCH_HISTORY_KEYWORD);
  return countBefore === clearCount ? withoutNulls(stored?.data).map(toText).filter(Boolean) : [];
}

/** One screen's access to the stored history. */
export function createStoredHistory() {
  /** Newest first. Objects, so that a keyword that is used again during a write is not lost. */
  let unsaved: { keyword: string }[] = [];

  async function save(): Promise<void> {
    const stored = await read();
    const saving = unsaved;
    if (saving.length > 0) {
      await write([...new Set([...saving.map(({ keyword }) => keyword), ...stored])].slice(0, MAX_STORED));
      unsaved = unsaved.filter((entry) => !saving.includes(entry));
    }
  }

  return {
    read,
    add(keyword: string): void {
      unsaved = [{ keyword }, ...unsaved];
      // After a failure, the keyword is saved together with the next one.
      writes = writes.then(save).catch((error) => logInfo('history not stored', error));
    },
    clear(): void {
      clearCount += 1;
      unsaved = [];
      write([]);
    },
  };
}

export type StoredHistory = ReturnType<typeof createStoredHistory>;
