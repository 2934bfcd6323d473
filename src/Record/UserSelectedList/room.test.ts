import { isPrivateRoom, readVids } from './room';

test('a room is private by truth, but as a text only when it reads 1', () => {
  expect(['1', 1, true, '0', 'true', 0, undefined].filter(isPrivateRoom)).toEqual(['1', 1, true]);
});

test('blanks around the commas do not matter', () => {
  expect(readVids(' 12 ,34')).toEqual(['12', '34']);
});
