/*
 * Checks that a bundle starts only after a base bundle with the same fingerprint. The bundle's
 * guard is made once from a fixed set of sources; each test then publishes a fingerprint made from
 * other inputs and runs both statements as one script.
 */
import vm from 'node:vm';
import { fingerprint, publishNumbering, requireNumbering } from './numbering.mjs';

const bridge = { bridge: 'export function call() {}' };
const kit = { kit: 'export function draw() {}' };
const bundles = ['platform', 'player'];

const markOf = (sources, bundleNames, root = '/app') =>
  fingerprint({
    base: Object.keys(sources).map((name) => `${root}/${name}`),
    // Cuts off the root and its slash, so `/app/kit` finds the text of `kit`.
    textOf: (file) => sources[file.slice(root.length + 1)],
    root,
    bundleNames,
  });
const player = requireNumbering(markOf({ ...bridge, ...kit }, bundles), 'player');
/**
 * Each run gets a new global object, so no fingerprint remains from an earlier case.
 */
const loadOn = (mark) => () => vm.runInNewContext(publishNumbering(mark) + player);

test('a bundle runs with a base bundle of the same sources, also from another folder', () => {
  expect(loadOn(markOf({ ...kit, ...bridge }, bundles, '/other/place'))).not.toThrow();
});

test.each([
  ['one module more', { ...bridge, hooks: '', ...kit }, bundles],
  ['a function of another name', { ...bridge, kit: 'export function paint() {}' }, bundles],
  ['other ranges', { ...bridge, ...kit }, ['platform', 'store', 'player']],
])('a bundle refuses a base bundle with %s', (_, sources, names) => {
  expect(loadOn(markOf(sources, names))).toThrow(
    'The bundle "player" needs the base bundle of its own build',
  );
});
