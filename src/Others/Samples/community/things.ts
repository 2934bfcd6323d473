import type { AlbumInfo, Picture, TrackInfo } from 'src/Common/NativeModelManager/records';

// Albums, tracks and photos for the samples. The stand-in phone has pictures for these URLs.

export const album = (albumId: string, name: string, bookAuthor = ''): AlbumInfo => ({
  albumId,
  name,
  bookAuthor,
  cover: `https://img.orvia.example/cover/s_${albumId}.jpg`,
});

export const harbour = album('a169', '雾港来信', '沈听澜');
export const nightRadio = album('a76', '晚风电台 · 睡前慢慢听');

export const track: TrackInfo = { trackId: 't169007', albumId: 'a169', title: '第 7 集 没有寄信人的信' };

const scenes = ['sea', 'hills', 'window', 'lamp', 'road', 'moon', 'sprig', 'arches', 'steps'];

/** Returns a photo. `width` and `height` are in pixels. */
export const photo = (index: number, width = 1000, height = 1000): Picture => ({
  url: `https://img.orvia.example/photo/s_${scenes[index % scenes.length]}-${width}x${height}.jpg`,
  width,
  height,
});
