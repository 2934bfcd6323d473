import { existsSync } from 'node:fs';
import path from 'node:path';
import { insideBrowserKit } from './swaps.cjs';

// The build cannot tell: a file that has moved is simply no longer replaced.
test('every module that is replaced inside react-native-web exists', () => {
  const folder = path.join(path.dirname(require.resolve('react-native-web/package.json')), 'dist');
  const missing = Object.keys(insideBrowserKit).filter((file) => !existsSync(path.join(folder, file)));
  expect(missing).toEqual([]);
});
