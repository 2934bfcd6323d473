/** @jest-environment node */
import { execFileSync } from 'node:child_process';

/**
 * The text "no map" is not JSON, so the second build fails when the maps are joined, after its
 * bytecode has replaced that of `good()`. The third build has the first one's hash; if that mark
 * had survived, it would return the bytecode of `stopped()`.
 */
const script = `
  import { readFileSync, rmSync } from 'node:fs';
  import path from 'node:path';
  import { compile } from './tools/bundler/bytecode.mjs';

  const emptyMap = '{ "version": 3, "sources": [], "names": [], "mappings": "" }';
  const build = (code, map) => compile('stoppedBuild', { code, map: () => map });
  const { binary } = await build('good()', emptyMap);
  const before = readFileSync(binary);
  // Fails after the bytecode has been written.
  await build('stopped()', 'no map').catch(() => console.log('stopped'));
  await build('good()', emptyMap);
  console.log(before.equals(readFileSync(binary)) ? 'same' : 'other bytecode');
  rmSync(path.dirname(binary), { recursive: true });
`;

test('a build that stops halfway leaves nothing behind that the next one takes for its own', () => {
  const output = execFileSync(process.execPath, ['--input-type=module', '-e', script], { encoding: 'utf8' });
  expect(output).toBe('stopped\nsame\n');
});
