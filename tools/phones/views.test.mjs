/*
 * Feeds single nodes to the view recorder's manager and compares the mistakes it reports. No root
 * is added and nothing is committed, so `layOut` and `onLayout` can be left out.
 */
import { recordViews } from './views.mjs';

function draw(name, wanted, arrived, text) {
  const mistakes = [];
  const { manager } = recordViews({
    reportError: (mistake) => mistakes.push(mistake),
    copy: (record) => record,
  });
  // `wanted` stands for the props React was given, `arrived` for those that reach the native view.
  const view = manager.createNode(2, name, 1, arrived, { pendingProps: wanted });
  if (text) {
    manager.appendChild(view, manager.createNode(4, 'RCTRawText', 1, { text }, {}));
  }
  return mistakes.join('; ');
}

// In the first row the nested styles flatten to `top` and `float`; `top` arrived, so only `float`
// is reported.
test.each([
  ['RCTView', { style: [{ top: 1 }, null, [{ float: 'left' }]] }, { top: 1 }, 'no style "float"'],
  ['RCTScrollView', { externalData: {}, renderFooter() {} }, null, '"externalData" does not reach'],
  ['RCTView', { externalData: {} }, { externalData: {} }, 'leave out'],
  ['OVSoundView', { viewData: {}, size: 3, testID: 'sound' }, { viewData: {} }, '"size" does not reach'],
  ['RCTVirtualText', { style: { marginLeft: 2 } }, { marginLeft: 2 }, 'no "marginLeft"'],
])('a %s that phones would render differently is reported', (name, wanted, arrived, mistake) => {
  expect(draw(name, wanted, arrived)).toContain(mistake);
});

test('a raw text outside of a text component is an error', () => {
  expect(draw('RCTView', {}, {}, '第 1 集')).toContain('"第 1 集" stands outside');
  expect(draw('RCTText', {}, {}, '第 1 集')).toBe('');
});
