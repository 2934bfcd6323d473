/*
 * Runs `isRefused` on a table of answers: a missing `succ` is accepted, while an error text
 * outweighs `succ: 1`.
 */
import { isRefused } from './isRefused';

test.each([
  [null, false],
  [{}, false],
  [{ succ: 1, errmsg: '' }, false],
  [{ succ: true }, false],
  [{ succ: 0 }, true],
  [{ succ: false }, true],
  [{ succ: 2 }, true],
  [{ succ: 1, errmsg: '太频繁' }, true],
])('the answer %j refuses the change: %s', (answer, refused) => {
  expect(isRefused(answer)).toBe(refused);
});
