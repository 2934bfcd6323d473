import LKStorage from 'src/Common/LKStorage';

/** Returns the stored value, or an empty object if there is none or it cannot be read. */
export async function readStored<Value extends object | number>(
  key: string,
  failure: string,
): Promise<Value | Record<string, never>> {
  try {
    return (await LKStorage.getAnswer<Value>(key)) ?? {};
  } catch (error) {
    console.error(failure, error);
    return {};
  }
}

/** Reads the pages of all ids that are not empty, by id. */
export async function readBatch<Page>(
  ids: readonly string[],
  read: (id: string) => Promise<Page>,
): Promise<Record<string, Page>> {
  const validIds = ids.filter((id) => id !== '');
  const pages = await Promise.all(validIds.map(read));
  return Object.fromEntries(validIds.map((id, i) => [id, pages[i]]));
}
