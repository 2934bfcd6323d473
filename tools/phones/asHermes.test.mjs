/*
 * Runs the `asHermes` script in a fresh context and evaluates small expressions there, so that the
 * deletions do not touch the globals of the test's own process.
 */
import vm from 'node:vm';
import { asHermes } from './asHermes.mjs';

test('features that Hermes lacks are missing, and the others work', () => {
  const context = vm.createContext();
  vm.runInContext(asHermes, context);
  const run = (code) => vm.runInContext(code, context);
  const missing = ['Object.groupBy', 'Map.groupBy', 'Array.fromAsync', '[].values().map', 'Symbol.species'];
  // The filter keeps the expressions that fail, so a failure names them.
  expect(missing.filter((code) => run(`typeof ${code}`) !== 'undefined')).toEqual([]);
  expect(() => run("new RegExp('a', 'v')")).toThrow('Invalid flags');
  const works = [
    "RegExp('A', 'i').test('a')",
    '/a/ instanceof RegExp',
    "typeof Symbol('a') === 'symbol'",
    '[...[1]].length',
  ];
  expect(works.filter((code) => !run(code))).toEqual([]);
});
