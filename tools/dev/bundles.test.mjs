import { devBundles } from './bundles.mjs';

const row = (name, range) => ({
  name,
  entry: name,
  folder: 'bundles',
  base: range ? 'platform' : null,
  range,
});
let mockRows = ['platform', 'mine'].map(row);

jest.mock('../bundles.mjs', () => ({ readBundles: () => mockRows, readScripts: () => [] }));
jest.mock('../bundler/metro.mjs', () => ({ usesIn: () => () => [] }));
jest.mock('../bundler/serialize.mjs', () => ({
  serialize: ({ entry, numberOf }) => ({ number: numberOf(entry) }),
}));

test('a bundle that is added to the table while the phone runs takes no module numbers of others', async () => {
  const metro = {
    graph: async (_, [entry]) => ({ dependencies: new Map([[entry, {}]]) }),
    refresh: async () => false,
    runtime: async () => [],
  };
  const bundles = devBundles(metro, () => {});
  const numberOf = async (name) => (await bundles.script('bundles', `${name}.bundle.js`)).number;
  const before = [await numberOf('platform'), await numberOf('mine')];
  mockRows = ['platform', 'added', 'mine'].map(row);
  expect(before).not.toContain(await numberOf('added'));
  expect([await numberOf('platform'), await numberOf('mine')]).toEqual(before);
});
