/*
 * Checks how modules are split into bundles, on a small graph written as a plain object. `uses`
 * stands in for Metro's graph, and `core` and `shared` import each other, so the walks must also
 * end on a cycle.
 */
import { numberModules, reachableModules, shortestPath } from './cut.mjs';

const graph = {
  platform: ['kit', 'bridge'],
  bridge: ['kit'],
  kit: [],
  player: ['core', 'bridge'],
  store: ['core'],
  core: ['kit', 'shared'],
  shared: ['core'],
};
const uses = (module) => graph[module];

it('gives each bundle the modules that the base bundle lacks', () => {
  const base = reachableModules('platform', uses);
  expect([...base]).toEqual(['platform', 'kit', 'bridge']);
  // The base set stops the walk at `kit` and `bridge`, so only `core` and `shared` are added to
  // the entry.
  expect([...reachableModules('player', uses, base)]).toEqual(['player', 'core', 'shared']);
  expect([...reachableModules('store', uses, base)]).toEqual(['store', 'core', 'shared']);
});

it('finds the shortest import chain to a module', () => {
  // The way through `bridge` is just as short. `core` wins because `player` lists it first.
  expect(shortestPath('player', (module) => module === 'kit', uses)).toEqual(['player', 'core', 'kit']);
  expect(shortestPath('kit', (module) => module === 'core', uses)).toBeNull();
});

it('numbers every bundle from its own range, and each module only once', () => {
  const numbers = numberModules(0, ['kit', 'bridge']);
  const player = numberModules(1, ['core', 'player']);
  const store = numberModules(2, ['core', 'store']);
  const all = [numbers, player, store].flatMap((bundle) => [...bundle.values()]);
  expect(new Set(all).size).toBe(6);

  const before = numbers.get('kit');
  // Numbers follow sorted names, so `bridge` has 0 and `kit` has 1. The new name sorts before both
  // but gets 2, the next free number.
  numberModules(0, ['a new one', 'kit'], numbers);
  expect(numbers.get('kit')).toBe(before);
  expect(new Set(numbers.values()).size).toBe(3);
});
