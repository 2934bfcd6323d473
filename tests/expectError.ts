// An error on the console fails the unit test that caused it, unless `expectError` has said what it will look like. Much
// of what goes wrong shows nowhere else: a listener that throws on an event of the host is caught and logged.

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
// What the last test's cleaning up has caused.
afterAll(check);

/** An error that belongs to this test; it must appear. */
export function expectError(pattern: RegExp): void {
  expected.push(pattern);
}
