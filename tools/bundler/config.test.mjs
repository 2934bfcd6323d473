/** @jest-environment node */
import { execFileSync } from 'node:child_process';
import { version } from '@babel/core';

const script = `
  import { metroConfig } from './tools/bundler/config.mjs';
  console.log(metroConfig().cacheVersion);
`;

test('an update of a compiler invalidates the cache of compiled modules', () => {
  // The child process prints the whole cache version, which includes npm's list of installed
  // packages. The pattern finds the entry of Babel's core there, with the version imported above.
  const key = execFileSync(process.execPath, ['--input-type=module', '-e', script], { encoding: 'utf8' });
  expect(key).toMatch(new RegExp(`"node_modules/@babel/core": {\\s*"version": "${version}"`));
});
