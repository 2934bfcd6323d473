import vm from 'node:vm';
import { asHermes } from './asHermes.mjs';

test('what Hermes lacks is missing, whatever Node has, and the rest works', () => {
  const context = vm.createContext();
  vm.runInContext(asHermes, context);
  const run = (code) => vm.runInContext(code, context);
  const missing = ['Object.groupBy', 'Map.groupBy', 'Array.fromAsync', '[].values().map', 'Symbol.species'];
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
