/*
 * Tests how the image component gets its picture from the host and what it shows meanwhile. The
 * bridge's `loadImage` is replaced by a version that records each request and leaves its promise
 * open. A test then answers or fails the requests in whatever order it needs, which makes late
 * answers reproducible. After each step the source of the rendered image view is compared.
 */
import { StyleSheet } from 'react-native';
import NativeBridge from 'src/Common/NativeBridge';
import { act, hostViews, render } from 'tests/screenTest';
import LKImage, { type LKImageProps } from './LKImage';

const fallback = 7;
const remote = (name: string) => ({ uri: `https://img.example/s_${name}.jpg` });

interface Download {
  address: string;
  answer: (file: string) => Promise<void>;
  fail: () => Promise<void>;
}

/**
 * Requests in the order they were made, so `downloads[1]` is the second one of the current test.
 */
let downloads: Download[];

beforeEach(() => {
  downloads = [];
  jest.spyOn(NativeBridge, 'loadImage').mockImplementation(
    (address: string) =>
      new Promise<string>((resolve, reject) => {
        // A promise runs its executor at once, so the entry exists as soon as `loadImage` has been
        // called.
        downloads.push({
          address,
          // `act` lets the state updates that follow the answer finish before the test goes on to
          // its expectations.
          answer: (file) => act(async () => resolve(file)),
          fail: () => act(async () => reject(new Error('gone'))),
        });
      }),
  );
});

afterEach(() => jest.restoreAllMocks());

const shownSource = () => hostViews('Image')[0]?.props.source;
const picture = (props: Partial<LKImageProps>) => (
  <LKImage imageKey="a" defaultSource={fallback} {...props} />
);

// `s_one` is requested as `t8_one`, the marker of the middle size. Until the file arrives, the
// default picture stands in.
test('the host downloads a remote picture in the right size, and the file is shown', async () => {
  await render(picture({ source: remote('one') }));
  expect(downloads.map((download) => download.address)).toEqual(['https://img.example/t8_one.jpg']);
  expect(shownSource()).toBe(fallback);
  await downloads[0].answer('file:///one.jpg');
  expect(shownSource()).toEqual({ uri: 'file:///one.jpg' });
});

// `images_1` happens to contain `s_`; replacing it would ask for `imaget8_1`, a different path.
test('the path of a local picture is not changed, even if it contains a size marker', async () => {
  await render(picture({ source: { uri: 'file:///images_1/a.jpg' } }));
  expect(downloads[0].address).toBe('file:///images_1/a.jpg');
});

test('a new URL is loaded only with a new key, and a late answer for the old key is ignored', async () => {
  const { rerenderAsync } = await render(picture({ source: remote('one') }));
  await downloads[0].answer('file:///one.jpg');
  await rerenderAsync(picture({ source: remote('other') }));
  expect(downloads).toHaveLength(1);
  expect(shownSource()).toEqual({ uri: 'file:///one.jpg' });

  // Key "b" is replaced by "c" before its download ends. Its answer then arrives while "c" is
  // still waiting, and the default picture has to stay.
  await rerenderAsync(picture({ source: remote('two'), imageKey: 'b' }));
  await rerenderAsync(picture({ source: remote('three'), imageKey: 'c' }));
  await downloads[1].answer('file:///two.jpg');
  expect(shownSource()).toBe(fallback);
  await downloads[2].answer('file:///three.jpg');
  expect(shownSource()).toEqual({ uri: 'file:///three.jpg' });
});

// The key is "a" throughout. An empty URL starts no download, and as long as no file has arrived
// each new URL starts its own. The answer for the first URL comes after the second was requested
// and is therefore dropped.
test('while a key has no picture, a new URL is loaded', async () => {
  const { rerenderAsync } = await render(picture({ source: { uri: '' } }));
  expect(downloads).toHaveLength(0);
  await rerenderAsync(picture({ source: remote('one') }));
  await rerenderAsync(picture({ source: remote('two') }));
  await downloads[0].answer('file:///one.jpg');
  expect(shownSource()).toBe(fallback);
  await downloads[1].answer('file:///two.jpg');
  expect(shownSource()).toEqual({ uri: 'file:///two.jpg' });
});

test('a failed download calls onError once and shows the default picture', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const onError = jest.fn();
  await render(picture({ source: remote('one'), onError }));
  await downloads[0].fail();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(shownSource()).toBe(fallback);
});

// React Native warns about a source whose `uri` is empty, so without a default picture the source
// has to be undefined.
test('the image view never gets an empty URL', async () => {
  await render(picture({ source: { uri: '' }, defaultSource: undefined }));
  expect(shownSource()).toBeUndefined();
});

test('the last tint colour among the styles is used', async () => {
  // The second style names `tintColor` but leaves it undefined, which must not cancel the red of
  // the first.
  await render(
    picture({ source: 3, defaultSource: undefined, style: [{ tintColor: 'red' }, { tintColor: undefined }] }),
  );
  const [image] = hostViews('Image');
  // The colour may arrive as a prop or within the style; the test accepts either.
  expect(image?.props.tintColor ?? StyleSheet.flatten(image?.props.style)?.tintColor).toBe('red');
});
