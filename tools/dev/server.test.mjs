/** @jest-environment node */
import { startDevServer } from './server.mjs';

/** Builds that have begun, by bundle. The test decides how far they are. */
const mockBuilds = {};

jest.mock('../root.mjs', () => ({ root: process.cwd(), cacheFolder: require('node:os').tmpdir() }));
jest.mock('../../phone/fonts/fonts.mjs', () => ({ fontFiles: [], fontSheet: () => '' }));
jest.mock('../bundler/serialize.mjs', () => ({ serialize: ({ entry }) => ({ code: `run ${entry}` }) }));
jest.mock('../bundler/metro.mjs', () => ({
  usesIn: () => () => [],
  startMetro: () => ({
    end: async () => {},
    watcher: async () => ({ on() {} }),
    refresh: async () => false,
    runtime: async () => [],
    graph: (_, [entry], onProgress) =>
      new Promise((resolve) => {
        const finish = () => resolve({ dependencies: new Map([[entry, {}]]) });
        mockBuilds[entry.match(/(\w+)\.tsx?$/)[1]] = { onProgress, finish };
      }),
  }),
}));

async function begun(name) {
  while (!mockBuilds[name]) {
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  return mockBuilds[name];
}

test('the page around the phone is built first, and then told how far the phone is', async () => {
  const starting = startDevServer({ port: 0 });
  const frame = await Promise.race([begun('frame'), starting]);
  expect(frame).toBe(mockBuilds.frame);
  frame.finish();
  const server = await starting;
  const address = `http://localhost:${server.port}`;

  const events = (await fetch(`${address}/changes`)).body.pipeThrough(new TextDecoderStream()).getReader();
  const progress = async () => JSON.parse((await events.read()).value.split('event: progress\ndata: ')[1]);
  expect(await progress()).toEqual([]);
  const script = fetch(`${address}/phone/host.js`);
  const host = await begun('host');
  host.onProgress(3, 7);
  expect(await progress()).toEqual([{ name: 'host', built: 3, found: 7 }]);
  host.finish();
  expect(await (await script).text()).toMatch(/^run .*host\.ts$/);
  expect(await progress()).toEqual([]);
  host.onProgress(8, 8);
  expect(await progress()).toEqual([]);

  await events.cancel();
  await server.end();
});
