// `node tools/phones.mjs FOLDER`, after a build with `--tests FOLDER`: opens the phones' screens without a phone. What fails
// there would never show in a browser, for each platform has files, libraries, views and a runtime of its own.

import { Worker } from 'node:worker_threads';

/** Milliseconds for all screens of a platform; they take a few seconds. */
const PATIENCE = 120_000;

const [testsFolder] = process.argv.slice(2);

function tryPlatform(platform) {
  return new Promise((resolve, reject) => {
    let place = 'the start';
    const worker = new Worker(new URL('phones/tryPlatform.mjs', import.meta.url), {
      workerData: { platform, testsFolder },
    });
    worker.on('error', reject).on('message', (message) => {
      if (Array.isArray(message)) {
        resolve(message);
      } else {
        place = message;
      }
    });
    setTimeout(() => resolve([`${platform}, ${place}: does not come to rest`]), PATIENCE);
  });
}

const problems = (await Promise.all(['ios', 'android'].map(tryPlatform))).flat();
console.log(problems.length > 0 ? problems.join('\n') : 'All screens open on iOS and Android.');
process.exit(problems.length > 0 ? 1 : 0);
