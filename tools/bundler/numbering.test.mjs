import vm from 'node:vm';
import { fingerprint, publishNumbering, requireNumbering } from './numbering.mjs';

const bundles = ['platform', 'player'];
const player = requireNumbering(fingerprint(['bridge', 'kit'], bundles), 'player');
const loadOn = (modules, names) => () =>
  vm.runInNewContext(publishNumbering(fingerprint(modules, names)) + player);

test('a bundle runs only with the base bundle of the same build', () => {
  expect(loadOn(['kit', 'bridge'], bundles)).not.toThrow();
});

test.each([
  ['one module more', ['bridge', 'hooks', 'kit'], bundles],
  ['other ranges', ['bridge', 'kit'], ['platform', 'store', 'player']],
])('a bundle refuses a base bundle with %s', (_, modules, names) => {
  expect(loadOn(modules, names)).toThrow('The bundle "player" needs the base bundle of its own build');
});
