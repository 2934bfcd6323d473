import { readAddress } from './address';

test.each([
  [
    '?screen=RNTrackPlayer&props={"albumId":"a1"}&os=android&theme=dark',
    0,
    { os: 'android', theme: 'dark', props: { albumId: 'a1' } },
  ],
  ['', 0, { os: 'ios', theme: 'white', empty: false, screen: undefined, props: {} }],
  ['?empty=1&props=[1]&os=symbian', 2, { os: 'ios', empty: true, props: {} }],
  ['?screen=RNSearch&props={albumId', 1, { screen: 'RNSearch', props: {} }],
])('%s is read, with %i complaints', (search, complaints, expected) => {
  const address = readAddress(search);
  expect(address).toMatchObject(expected);
  expect(address.problems).toHaveLength(complaints);
});
