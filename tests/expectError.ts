// A logged error fails the unit test that has caused it, unless the test has announced it with `expectError`.
// Many faults are visible only in the log: for example, an error in a listener of host events is caught and
// logged.

import { format } from 'node:util';

const errors: string[] = [];
const expected: RegExp[] = [];

console.error = (...details) => errors.push(format(...details));

function check(): void {
  const heard = errors.splice(0);
  const patterns = expected.splice(0);
  expect(heard.filter((error) => !patterns.some((pattern) => pattern.test(error)))).toEqual([]);
  expect(patterns.filter((pattern) => !heard.some((error) => pattern.test(error)))).toEqual([]);
}

afterEach(check);
// Errors in the clean-up of the last test.
afterAll(check);

/** Announces an error of this test. The test fails if the error does not occur. */
export function expectError(pattern: RegExp): void {
  expected.push(pattern);
}
