// The stored search history. Several search screens can be open at once, so no screen writes its own list: it adds its
// new keywords to the list that is stored at that moment, one write after another.

import LKStorage from 'src/Common/LKStorage';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { logInfo } from '../log';
import { KVKeys } from './KVKeys';

const MOST_STORED = 10;

let writes: Promise<void> = Promise.resolve();
let clearings = 0;

const write = (data: string[]) => LKStorage.setObject(KVKeys.SEARCH_HISTORY_KEYWORD, { data });

/** Rejected when the store cannot be read. A clearing during the read wins over it. */
async function read(): Promise<string[]> {
  const before = clearings;
  const stored = await LKStorage.getObject<{ data?: string[] }>(KVKeys.SEARCH_HISTORY_KEYWORD);
  return before === clearings ? withoutNulls(stored?.data).map(toText).filter(Boolean) : [];
}

/** One screen's access to the stored history. */
export function createStoredHistory() {
  /** Newest first. Each use of a keyword is an entry of its own. */
  let unsaved: { keyword: string }[] = [];

  async function save(): Promise<void> {
    const stored = await read();
    const saving = unsaved;
    if (saving.length > 0) {
      await write([...new Set([...saving.map(({ keyword }) => keyword), ...stored])].slice(0, MOST_STORED));
      unsaved = unsaved.filter((entry) => !saving.includes(entry));
    }
  }

  return {
    read,
    add(keyword: string): void {
      unsaved = [{ keyword }, ...unsaved];
      // After a failure the keyword waits for the next one.
      writes = writes.then(save).catch((error) => logInfo('history not stored', error));
    },
    clear(): void {
      clearings += 1;
      unsaved = [];
      write([]);
    },
  };
}

export type StoredHistory = ReturnType<typeof createStoredHistory>;
