/*
 * Checks that nulls and nested lists keep the synckey, while an object or list in a plain field
 * sets it to undefined.
 */
import { keepSynckeyIfSound } from './keepSynckeyIfSound';

test.each([
  [{ sections: [{ name: null, cover: 'a.jpg', albums: [null, [{ isDel: 0 }], 'b'] }] }, 3],
  [{ sections: [{ id: 1 }, { albums: [[{ name: {} }]] }] }, undefined],
  [{ album: { author: { cover: [] } } }, undefined],
])('after the answer %j the next request is sent with the synckey %s', (answer, synckey) => {
  expect(keepSynckeyIfSound({ ...answer, synckey: 3 })).toEqual({ ...answer, synckey });
});
