/*
 * Compares the titles exported by the `.tsx` modules of each folder with the titles in `families`.
 * Both lists are sorted, so order is free, but a module that is not registered fails the test.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { families } from './families';

test.each(Object.keys(families))('families.ts lists all samples in the folder "%s"', (family) => {
  const folder = path.join(__dirname, family);
  const modules = readdirSync(folder).filter((file) => file.endsWith('.tsx'));
  // A `.tsx` module without `samples` adds no titles, so helper components may live in these
  // folders.
  const titles = modules.flatMap((file) =>
    (require(path.join(folder, file)).samples ?? []).map(({ title }: { title: string }) => title),
  );
  expect(families[family].map(({ title }) => title).sort()).toEqual(titles.sort());
});
