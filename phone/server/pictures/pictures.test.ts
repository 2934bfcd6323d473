/*
 * Draws pictures from their addresses and checks the decoded SVG text. Covers must show their full
 * titles, people must have avatars, and foreign or unknown addresses must give nothing.
 */
import { readAlbums } from '../data/albums';
import { readPeople } from '../data/people';
import { drawPicture } from '.';
import { avatarUrl, coverUrl } from './addresses';

const textOf = (url: string) => atob((drawPicture(url) ?? '').split(',')[1]);
/**
 * Counts the drawn characters by the start of their paths. A character without an outline adds
 * none, so a title of three with one missing gives 2.
 */
const letters = (url: string) => textOf(url).match(/<path transform="translate/g)?.length ?? 0;

test('the characters of every cover title have outlines (make them for new titles)', () => {
  const missing = readAlbums().filter(({ id, cover }) => letters(coverUrl(id)) !== [...cover].length);
  expect(missing).toEqual([]);
});

test('every person has an avatar, and some show the last character of the name', () => {
  const counts = readPeople().map(({ vid }) => letters(avatarUrl(vid)));
  // Both values must occur: 1 for avatars with a character, 0 for portraits and details of
  // drawings.
  expect(new Set(counts)).toEqual(new Set([0, 1]));
  expect(readPeople().filter(({ vid }) => !textOf(avatarUrl(vid)))).toEqual([]);
});

test.each([
  ['https://img.orvia.example/cover/s_a1.jpg', 600],
  ['https://img.orvia.example/cover/t5_a1.jpg', 180],
  ['https://img.orvia.example/cover/t9_a1.jpg?imageMogr2/thumbnail/10x10', 900],
])('%s is drawn %d wide', (url, width) => {
  // The size mark alone sets the width; the query in the third address has no effect.
  expect(textOf(url)).toContain(`width="${width}"`);
});

test.each([
  'https://img.orvia.example/cover/s_a999.jpg',
  'https://elsewhere.example/cover/s_a1.jpg',
  'file:///cover/s_a1.jpg',
  '',
])('%s is none of the world’s pictures', (url) => expect(drawPicture(url)).toBeUndefined());
