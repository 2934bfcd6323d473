// The dev server. Serves the phone in the browser, builds bundles on request, and reports file changes.

import { readFileSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import path from 'node:path';
import { fontFile, fontFiles, invalidateFonts } from '../../phone/fonts/fonts.mjs';
import { explain } from '../bundler/errors.mjs';
import { startMetro } from '../bundler/metro.mjs';
import { cacheFolder, root } from '../root.mjs';
import { fileAt, pathOf, sendFile, sendText } from '../web/files.mjs';
import { PAGES, pageText } from '../web/pages.mjs';
import { devBundles } from './bundles.mjs';

const SCRIPT = /^\/(phone|bundles)\/([\w.-]+\.js)(\.map)?$/;
const PAGE_PART = /^phone\/.+\.(html|css)$/;
const PICTURE = /^\/(assets|node_modules|phone)\/.+\.(png|jpe?g|gif|webp|svg|mp3)$/;

function servePage(response, file) {
  const script = readFileSync(path.join(root, 'tools/dev/page.js'), 'utf8');
  sendText(
    response,
    '.html',
    pageText(file).replace(/<head>/i, (head) => `${head}<script>${script}</script>`),
  );
}

function buildError(error) {
  const text = JSON.stringify(explain(error));
  return `window.showBuildError?.(${text});\nthrow new Error(${text});\n`;
}

async function serveScript(response, bundles, [, folder, fileName, map]) {
  try {
    const script = await bundles.script(folder, fileName);
    if (script) {
      sendText(response, map ? '.json' : '.js', map ? await script.map() : script.code);
    } else {
      sendText(response, '.js', '');
    }
  } catch (error) {
    sendText(response, '.js', buildError(error));
  }
}

async function serveFont(response, name) {
  try {
    sendText(response, '.woff2', await fontFile(name));
  } catch (error) {
    sendText(response, '.txt', error.message, 500);
  }
}

/** Listens on `port`, or on the next free port. */
function listen(server, port, triesLeft = 20) {
  return new Promise((resolve, reject) => {
    server.once('error', (error) => {
      if (error.code === 'EADDRINUSE' && port !== 0 && triesLeft > 0) {
        resolve(listen(server, port + 1, triesLeft - 1));
      } else {
        reject(error);
      }
    });
    server.listen(port, '127.0.0.1', () => resolve(server.address().port));
  });
}

/** File with the port, through which other tools find this server. */
const note = path.join(cacheFolder, 'phone.json');

/** Returns the port of the dev server that runs for this folder, or null. */
export async function runningServer() {
  try {
    const { port } = JSON.parse(readFileSync(note, 'utf8'));
    const answer = await fetch(`http://localhost:${port}/folder`, { signal: AbortSignal.timeout(1000) });
    return (await answer.text()) === root ? port : null;
  } catch {
    return null;
  }
}

/** Sends each page the names of its outdated scripts. "page" stands for the page itself. */
function notifyPages(watcher, bundles, pages) {
  let telling = Promise.resolve();
  watcher.on('change', ({ changes }) => {
    const files = [...changes.modifiedFiles].map(([file]) => file);
    invalidateFonts();
    telling = telling.then(async () => {
      const names = await bundles.outdated();
      const changed = files.some((file) => PAGE_PART.test(file)) ? [...names, 'page'] : names;
      for (const page of changed.length > 0 ? pages : []) {
        page.write(`data: ${JSON.stringify(changed)}\n\n`);
      }
    });
  });
}

/** Returns a function that sends each page the progress of the builds, a few times a second at most. */
function progressSender(pages, read) {
  let isWaiting = false;
  return () => {
    if (isWaiting) {
      return;
    }
    isWaiting = true;
    setTimeout(() => {
      isWaiting = false;
      for (const page of pages) {
        page.write(progressEvent(read()));
      }
    }, 100);
  };
}

const progressEvent = (progress) => `event: progress\ndata: ${JSON.stringify(progress)}\n\n`;

export async function startDevServer({ port }) {
  const metro = startMetro({ watch: true, dev: true, phones: false, inMemory: true });
  const pages = new Set();
  const bundles = devBundles(
    metro,
    progressSender(pages, () => bundles.progress()),
  );
  notifyPages(await metro.watcher(), bundles, pages);
  // With an empty cache the phone takes a minute. The page around it comes first, so that it is there at once
  // and shows how far the phone is. If its build fails, the page shows the error.
  await bundles.script('phone', 'frame.js').catch(() => {});

  const server = createServer((request, response) => {
    const pathname = pathOf(request);
    const script = SCRIPT.exec(pathname);
    const page = PAGES[pathname];
    const font = fontFiles.find((name) => pathname === `/fonts/${name}`);
    const picture = PICTURE.test(pathname) && fileAt(root, pathname);
    if (script) {
      serveScript(response, bundles, script);
    } else if (page) {
      servePage(response, page);
    } else if (font) {
      serveFont(response, font);
    } else if (picture) {
      sendFile(response, picture);
    } else if (pathname === '/folder') {
      sendText(response, '.txt', root);
    } else if (pathname === '/changes') {
      response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' });
      response.write(progressEvent(bundles.progress()));
      pages.add(response);
      request.on('close', () => pages.delete(response));
    } else if (PAGES[`${pathname}/`]) {
      response.writeHead(302, { location: `${pathname}/` }).end();
    } else {
      sendText(response, '.txt', `Nothing at ${pathname}\n`, 404);
    }
  });
  const listening = await listen(server, port);
  if (!(await runningServer())) {
    writeFileSync(note, JSON.stringify({ port: listening, process: process.pid }));
  }

  return {
    port: listening,
    async end() {
      server.closeAllConnections();
      server.close();
      await metro.end();
    },
  };
}
