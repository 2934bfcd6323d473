import { devBundles } from './bundles.mjs';

/**
 * Used as a callback of `map`, so `range` is the row's index, and the row at index 0 becomes the
 * base.
 */
const row = (name, range) => ({
  name,
  entry: name,
  folder: 'bundles',
  base: range ? 'platform' : null,
  range,
});
/**
 * Jest lets a mock factory use an outer variable only if its name starts with `mock`.
 */
let mockRows;

jest.mock('../bundles.mjs', () => ({ readBundles: () => mockRows, readScripts: () => [] }));
jest.mock('../bundler/metro.mjs', () => ({ usesIn: () => () => [] }));
jest.mock('../bundler/serialize.mjs', () => ({
  serialize: ({ entry, numberOf }) => ({ number: numberOf(entry) }),
}));

/** Returns a function that builds a bundle and returns the number of its module. */
function startBundles() {
  const metro = {
    graph: async (_, [entry]) => ({ dependencies: new Map([[entry, {}]]) }),
    refresh: async () => false,
    runtime: async () => [],
  };
  const bundles = devBundles(metro, () => {});
  return async (name) => (await bundles.script('bundles', `${name}.bundle.js`)).number;
}

beforeEach(() => {
  mockRows = ['platform', 'mine'].map(row);
});

test('a bundle that is added to the table while the phone runs takes no module numbers of others', async () => {
  const numberOf = startBundles();
  const before = [await numberOf('platform'), await numberOf('mine')];
  mockRows = ['platform', 'added', 'mine'].map(row);
  // `added` now has range 1, but the running `mine` holds it, so `added` moves on to 2. `mine`
  // keeps 1 although its row now says 2.
  expect(before).not.toContain(await numberOf('added'));
  expect([await numberOf('platform'), await numberOf('mine')]).toEqual(before);
});

test('after a restart the modules have the same numbers, so pages that stayed open can load further bundles', async () => {
  const numberOf = startBundles();
  const before = [await numberOf('platform'), await numberOf('mine')];
  const numberAfter = startBundles();
  // The bundles are requested in the opposite order, which shows that ranges follow the rows and
  // not the order of requests.
  expect([await numberAfter('mine'), await numberAfter('platform')]).toEqual(before.toReversed());
});
