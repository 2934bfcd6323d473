/*
 * Feeds a table of query strings to readAddress and checks, for each row, the fields it lists and
 * how many problems are reported. Fields that a row leaves out are not compared.
 */
import { readAddress } from './address';

// In the row with three mistakes, "symbian", "big" and the array "[1]" add one problem each and
// fall back to ios, 1 and no props.
test.each([
  [
    '?screen=RNTrackPlayer&props={"albumId":"a1"}&os=android&theme=dark',
    0,
    { device: { os: 'android', theme: 'dark' }, props: { albumId: 'a1' } },
  ],
  ['', 0, { device: { os: 'ios', theme: 'white' }, empty: false, screen: undefined, props: {} }],
  [
    '?network=slow&account=guest&font=1.3',
    0,
    { device: { network: 'slow', account: 'guest', fontScale: 1.3 } },
  ],
  [
    '?empty=1&props=[1]&os=symbian&font=big',
    3,
    { device: { os: 'ios', fontScale: 1 }, empty: true, props: {} },
  ],
  ['?screen=RNTrackPlayer', 0, { props: { albumId: 'a1' } }],
  // An author's tools open a podcast that the account may edit.
  ['?screen=RNEditPodcastInfo', 0, { props: { albumId: 'a58' } }],
  ['?screen=RNEditPodcastInfo&account=podcaster', 0, { props: { albumId: 'a169' } }],
  ['?screen=RNSearch&props={albumId', 1, { screen: 'RNSearch', props: {} }],
])('the address "%s" is read, with %i mistakes reported', (search, complaints, expected) => {
  const address = readAddress(search);
  expect(address).toMatchObject(expected);
  expect(address.problems).toHaveLength(complaints);
});
