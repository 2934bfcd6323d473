/*
 * Runs pairs of local and remote progress through the merge, with `h1` as this device's id. It
 * compares just the resulting `progress`, so the merged record's other fields go unchecked here.
 */
import { mergeSingleLocalAndRemoteProgress as merge } from './mergeProgress';

const elsewhere = { progress: 50, hashDeviceId: 'h9' };
const here = { progress: 50, hashDeviceId: 'h1' };

test.each([
  ['another device is ahead', { progress: 30 }, elsewhere, 50],
  ['the server repeats what this device said', { progress: 30 }, here, 30],
  ['heard elsewhere only', undefined, here, 50],
  ['nothing known here', { progress: -1 }, here, 50],
  ['nothing known elsewhere', { progress: 30 }, { ...elsewhere, progress: -1 }, 30],
  ['never heard', undefined, undefined, undefined],
])('%s', (_, local, remote, progress) => {
  expect(merge(local, remote, 'h1')?.progress).toBe(progress);
});
