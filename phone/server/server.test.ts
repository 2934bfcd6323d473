import { createServer } from './index';

const now = () => Date.UTC(2025, 5, 20, 4);

test('a like shows in the next answer', () => {
  const server = createServer({ now });
  const read = () =>
    server.answer({ path: '/track/info', params: { trackId: 't1008' }, viewer: 1001 }) as {
      trackInfo: { title: string };
      trackInfoExtra: { likeCount: number; isLike: boolean };
    };
  const before = read();
  expect(before.trackInfo.title).toBe('第 8 集 末班地铁的广播员');
  server.world.like(1001, 't1008', true);
  expect(read().trackInfoExtra).toMatchObject({
    isLike: true,
    likeCount: before.trackInfoExtra.likeCount + 1,
  });
});
