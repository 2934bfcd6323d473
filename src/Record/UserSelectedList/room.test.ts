/*
 * Checks which forms of the host's room props count as private and how a text of ids is split.
 */
import { isPrivateRoom, readVids } from './room';

test('a room is private if isPrivate is truthy, but a text must be "1"', () => {
  expect(['1', 1, true, '0', 'true', 0, undefined].filter(isPrivateRoom)).toEqual(['1', 1, true]);
});

test('spaces around the commas are ignored', () => {
  expect(readVids(' 12 ,34')).toEqual(['12', '34']);
});
