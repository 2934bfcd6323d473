/*
 * Renders the grid against a simulated host and checks what the viewer sees and what is sent to
 * `previewImages`. The cases cover failed pictures, URLs that are not text, and the marks for long
 * and moving pictures. Each test sets up its own pictures or screen size, and the spies are
 * restored after each one.
 */
import { Dimensions } from 'react-native';
import { fireEvent, render, screen } from 'tests/screenTest';
import AttachmentPictureGrid from './AttachmentPictureGrid';

const photo = 'https://img.orvia.example/photo/s_sea-900x1200.jpg';
const gone = 'https://img.orvia.example/photo/s_gone.jpg';
/**
 * One picture that loads, one that fails and one local file, so that each kind has its own index
 * in the preview call.
 */
const pictures = [
  { url: photo, width: 900, height: 1200 },
  { url: gone, width: 10, height: 10 },
  { url: '/on/this/phone.gif', width: 20, height: 30 },
];

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
  // The stand-in host has only its own photos, not the files of these tests.
  phone.answer('loadImage', ({ urlString }, own) => (urlString.startsWith('file:') ? urlString : own()));
});
afterEach(() => jest.restoreAllMocks());

test('a tap opens all pictures, with the thumbnails that have loaded', async () => {
  const view = await render(<AttachmentPictureGrid pictures={pictures} width={343} attachmentKey="31" />);
  await screen.findByText('加载失败');
  expect(screen.queryByLabelText('图片 2')).toBeNull();
  await fireEvent.press(screen.getByLabelText('图片 3'));
  const [{ params }] = phone.calls('previewImages') as { params: Record<string, unknown[]> }[];
  expect(params).toMatchObject({
    urls: [photo, gone, 'file:///on/this/phone.gif'],
    thumbUrls: [expect.stringMatching(/^https:.*s_sea.*thumbnail/), '', 'file:///on/this/phone.gif'],
    targetIndex: 2,
    targetWidth: 20,
    targetHeight: 30,
  });

  // A recycled row tries to load the pictures of its new post.
  phone.answer('loadImage', () => photo);
  // The pictures are the same objects as before. Only the changed `attachmentKey` makes the grid
  // forget the failure.
  await view.rerenderAsync(<AttachmentPictureGrid pictures={pictures} width={343} attachmentKey="32" />);
  screen.getByLabelText('图片 2');
});

test('a picture whose URL is not a text counts as a picture without a URL', async () => {
  // The broken entries come first to show that they keep their places: the first good picture is
  // still number 3.
  const broken = [{ url: { sea: 1 } }, { url: 5 }] as object[];
  await render(<AttachmentPictureGrid pictures={[...broken, ...pictures]} width={343} />);
  await fireEvent.press(screen.getByLabelText('图片 3'));
  expect(phone.calls('previewImages')[0].params.urls.slice(0, 3)).toEqual(['', '', photo]);
});

test.each([
  ['upright', 375, 812],
  ['on its side', 812, 375],
])(
  'with the phone %s, pictures taller than the upright screen are marked as long',
  async (_, width, height) => {
    const screenSize = { width, height, scale: 2, fontScale: 1 };
    jest.spyOn(Dimensions, 'get').mockReturnValue(screenSize);
    // The limit is 375 / 812, about 0.46, in both orientations. The first picture has 300 / 1000 =
    // 0.3 and is long, which takes precedence over its being a GIF. The second has 0.75 and gets
    // the mark for moving pictures, and the square one gets none.
    const all = [
      { url: 'file:///long.gif', width: 300, height: 1000 },
      { url: 'file:///moving.gif', width: 900, height: 1200 },
      { url: 'file:///square.jpg', width: 10, height: 10 },
    ];
    await render(<AttachmentPictureGrid pictures={all} width={343} />);
    expect(screen.getAllByText(/图$/).map(({ props }) => props.children)).toEqual(['长图', '动图']);
  },
);
