import path from 'node:path';
import { registry } from 'src/Common/ModuleRegistry';
import bundles from '../bundles.json';

// A wrong name shows only after a crash: "重试" then asks the host for a bundle that does not exist.
test('each bundle registers its screens under the names in bundles.json', () => {
  const tested = bundles.filter(({ screens, tests }) => screens.length > 0 && !tests);
  for (const { entry } of tested) {
    require(path.join('..', entry));
  }
  const registered = Object.entries(registry).map(([screen, row]) => `${row?.bundleName}: ${screen}`);
  const expected = tested.flatMap(({ name, screens }) => screens.map((screen) => `${name}: ${screen}`));
  expect(registered.sort()).toEqual(expected.sort());
});
