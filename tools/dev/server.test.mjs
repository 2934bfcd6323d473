/** @jest-environment node */
import { startDevServer } from './server.mjs';

/** Builds that have begun, by bundle. The test decides how far they are. */
const mockBuilds = {};

// The server writes its port to a file in the cache folder, which is the system's temporary folder
// here. Jest moves these calls above the imports, so the factory loads `node:os` itself.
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
    // Stays pending until the test calls `finish`, so that the test can look at a build that is
    // half done. The key is the file name without its extension: an entry that ends in `host.ts`
    // is kept as `host`.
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

let server;
afterEach(() => server?.end());

test('the page around the phone is built first, and then told how far the phone is', async () => {
  const starting = startDevServer({ port: 0 });
  // If the server were ready before this build began, the race would give the server and the next
  // check would fail.
  const frame = await Promise.race([begun('frame'), starting]);
  expect(frame).toBe(mockBuilds.frame);
  frame.finish();
  server = await starting;
  const address = `http://localhost:${server.port}`;

  const events = (await fetch(`${address}/changes`)).body.pipeThrough(new TextDecoderStream()).getReader();
  /** Resolves when the page has been told this. Each change may be followed by a repetition. */
  async function told(progress) {
    for (;;) {
      const { value } = await events.read();
      if (value.endsWith(`event: progress\ndata: ${JSON.stringify(progress)}\n\n`)) {
        return;
      }
    }
  }
  await told([]);
  // Not awaited yet, because the answer comes only after `host.finish()`.
  const script = fetch(`${address}/phone/host.js`).then((response) => response.text());
  const host = await begun('host');
  host.onProgress(3, 7);
  await told([{ name: 'host', built: 3, found: 7 }]);
  host.finish();
  expect(await script).toMatch(/^run .*host\.ts$/);
  await told([]);
  // Metro reports later updates of the same graph too.
  host.onProgress(8, 8);
  // A finished build must not come back into the list.
  expect((await events.read()).value).toContain('data: []');
  await events.cancel();
}, 60_000);
