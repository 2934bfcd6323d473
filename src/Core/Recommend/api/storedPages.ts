import LKStorage from 'src/Common/LKStorage';

/** What is stored under the key; an empty record when that is nothing, or when it cannot be read. */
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

/** One entry for each id that is not empty. */
export async function readBatch<Page>(
  ids: readonly string[],
  read: (id: string) => Promise<Page>,
): Promise<Record<string, Page>> {
  const wanted = ids.filter((id) => id !== '');
  const pages = await Promise.all(wanted.map(read));
  return Object.fromEntries(wanted.map((id, i) => [id, pages[i]]));
}
