/*
 * Checks cuts by their flattened text; the sample line has nine characters, counted from 0.
 */
import { Children, isValidElement } from 'react';
import { Text } from 'react-native';
import { cutText, textOf } from './cutText';

const line = (
  <Text>
    包含《<Text>红楼梦</Text>》{3}集{null}
  </Text>
);

// Cutting 4 to 8 crosses 楼梦, 》 and 3, yet leaves one mark.
test.each([
  [2, 4, '包含…楼梦》3集'],
  [4, 8, '包含《红…集'],
  [0, 3, '…红楼梦》3集'],
  [3, 6, '包含《…》3集'],
])('without the characters %d to %d: %s', (from, to, expected) => {
  expect(textOf(cutText(line, from, to, '…'))).toBe(expected);
});

// The mark lands where the cut starts, so 后 goes without one.
test('the remaining characters stay in their nested text', () => {
  const children = ['前面', <Text key="run">红楼梦</Text>, '后面'];
  const run = Children.toArray(cutText(children, 3, 6, '…')).find(isValidElement);
  expect(textOf(run)).toBe('红…');
});
