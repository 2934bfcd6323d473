// The linter's import rules compare the text of an import, so they miss a relative path to another folder.

import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

/** The folder whose import rules hold for the file. */
const folderOf = (file: string) => /^(Player\/common|[^/]+)\/|/.exec(file)?.[0] ?? '';

test('an import from another folder of src begins with "src/"', () => {
  const files = readdirSync(__dirname, { recursive: true, encoding: 'utf8' });
  const leaving = files
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'))
    .flatMap((file) =>
      [...readFileSync(path.join(__dirname, file), 'utf8').matchAll(/'(\.\.[^']*)'/g)]
        .filter(([, target]) => !`${path.join(file, '..', target)}/`.startsWith(folderOf(file)))
        .map(([, target]) => `${file}: ${target}`),
    );
  expect(leaving).toEqual([]);
});
