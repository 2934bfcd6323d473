/*
 * Checks how a colour is picked by key and written with its alpha, first through the plain
 * function and then through the hook, without and with a provider.
 */
import { Text } from 'react-native';
import { render, screen } from 'tests/screenTest';
import { getColorByKey, MainColorProvider, useMainColor } from './MainColorContext';

/**
 * Shares its key with `white`, so the first case shows that the last match wins.
 */
const black = { key: '2/8', hex: '#000' };
const white = { key: '2/8', hex: '#ffffff' };

// An alpha of 0 must not turn into the default 1. A hex without a hash is accepted, an unreadable
// one gives undefined. For example, 77 in hex is 7 × 16 + 7 = 119.
test.each([
  [{ colors: [black, white], key: '2/8' }, 'rgb(255, 255, 255)'],
  [{ colors: [black, white], key: '2/8', alpha: 0.3 }, 'rgba(255, 255, 255, 0.3)'],
  [{ colors: [], defaultColor: '#777', key: '2/8' }, 'rgb(119, 119, 119)'],
  [{ colors: null, defaultColor: '#777', key: '2/8', alpha: 0 }, 'rgba(119, 119, 119, 0)'],
  [{ colors: [black], key: '9/2' }, undefined],
  [{ colors: [{ key: '9/2', hex: 'E7E2CB' }], key: '9/2' }, 'rgb(231, 226, 203)'],
  [{ colors: [{ key: '9/2', hex: 'none' }], key: '9/2' }, undefined],
])('the colour for %j is %s', (asked, color) => {
  expect(getColorByKey(asked)).toBe(color);
});

function Swatch() {
  return <Text>{useMainColor('2/8', 0.5) ?? 'no colour'}</Text>;
}

test('a component uses the colours of the surrounding page', async () => {
  const { rerenderAsync } = await render(<Swatch />);
  expect(screen.getByText('no colour')).toBeTruthy();
  await rerenderAsync(
    <MainColorProvider defaultColor="#999">
      <Swatch />
    </MainColorProvider>,
  );
  expect(screen.getByText('rgba(153, 153, 153, 0.5)')).toBeTruthy();
});
