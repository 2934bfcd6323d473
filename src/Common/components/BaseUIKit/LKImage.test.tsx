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

let downloads: Download[];

beforeEach(() => {
  downloads = [];
  jest.spyOn(NativeBridge, 'loadImage').mockImplementation(
    (address: string) =>
      new Promise<string>((resolve, reject) => {
        downloads.push({
          address,
          answer: (file) => act(async () => resolve(file)),
          fail: () => act(async () => reject(new Error('gone'))),
        });
      }),
  );
});

afterEach(() => jest.restoreAllMocks());

const drawn = () => hostViews('Image')[0]?.props.source;
const picture = (props: Partial<LKImageProps>) => (
  <LKImage imageKey="a" defaultSource={fallback} {...props} />
);

test('a remote picture is fetched by the host in its size class, and drawn from the file it answers', async () => {
  await render(picture({ source: remote('one') }));
  expect(downloads.map((download) => download.address)).toEqual(['https://img.example/t8_one.jpg']);
  expect(drawn()).toBe(fallback);
  await downloads[0].answer('file:///one.jpg');
  expect(drawn()).toEqual({ uri: 'file:///one.jpg' });
});

test('a picture from the phone keeps its path, whatever stands in it', async () => {
  await render(picture({ source: { uri: 'file:///images_1/a.jpg' } }));
  expect(downloads[0].address).toBe('file:///images_1/a.jpg');
});

test('a new address under the same key keeps the first picture; a new key fetches and ignores late answers', async () => {
  const { rerenderAsync } = await render(picture({ source: remote('one') }));
  await downloads[0].answer('file:///one.jpg');
  await rerenderAsync(picture({ source: remote('other') }));
  expect(downloads).toHaveLength(1);
  expect(drawn()).toEqual({ uri: 'file:///one.jpg' });

  await rerenderAsync(picture({ source: remote('two'), imageKey: 'b' }));
  await rerenderAsync(picture({ source: remote('three'), imageKey: 'c' }));
  await downloads[1].answer('file:///two.jpg');
  expect(drawn()).toBe(fallback);
  await downloads[2].answer('file:///three.jpg');
  expect(drawn()).toEqual({ uri: 'file:///three.jpg' });
});

test('until there is a picture, an address that comes or changes under the same key is fetched', async () => {
  const { rerenderAsync } = await render(picture({ source: { uri: '' } }));
  expect(downloads).toHaveLength(0);
  await rerenderAsync(picture({ source: remote('one') }));
  await rerenderAsync(picture({ source: remote('two') }));
  await downloads[0].answer('file:///one.jpg');
  expect(drawn()).toBe(fallback);
  await downloads[1].answer('file:///two.jpg');
  expect(drawn()).toEqual({ uri: 'file:///two.jpg' });
});

test('a failed download is told once and falls back to the default picture', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const onError = jest.fn();
  await render(picture({ source: remote('one'), onError }));
  await downloads[0].fail();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(drawn()).toBe(fallback);
});

test('an empty address never reaches the image view', async () => {
  await render(picture({ source: { uri: '' }, defaultSource: undefined }));
  expect(drawn()).toBeUndefined();
});

test('the last tint given colours the picture', async () => {
  await render(
    picture({ source: 3, defaultSource: undefined, style: [{ tintColor: 'red' }, { tintColor: undefined }] }),
  );
  const [image] = hostViews('Image');
  expect(image?.props.tintColor ?? StyleSheet.flatten(image?.props.style)?.tintColor).toBe('red');
});
