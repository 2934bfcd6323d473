// Serves files over HTTP, for the dev server and for built files.

import { createHash } from 'node:crypto';
import { createReadStream, statSync } from 'node:fs';
import path from 'node:path';

const TYPES = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** Returns the media type of a file name or of an extension such as ".js". */
const typeOf = (name) => TYPES[path.extname(name) || name] ?? 'application/octet-stream';

/** Returns the path of a request. `URL` would throw for some paths that anybody can send, such as "//". */
export const pathOf = (request) => request.url.split('?', 1)[0];

/** Returns the file below `folder` for an address's path. Null if there is none, or if it is outside. */
export function fileAt(folder, addressPath) {
  let name;
  try {
    name = decodeURIComponent(addressPath);
  } catch {
    return null;
  }
  const file = path.join(folder, name.endsWith('/') ? `${name}index.html` : name);
  const inside = file.startsWith(folder + path.sep) && !file.includes('\0');
  return inside && statSync(file, { throwIfNoEntry: false })?.isFile() ? file : null;
}

/**
 * Sends the headers of a response. Returns false if the browser's cached copy is current. The browser checks
 * this at each request, and keeps the compiled code together with a cached script.
 */
function begin(response, name, status, mark) {
  const etag = `"${mark}"`;
  const isCached = status === 200 && response.req.headers['if-none-match'] === etag;
  response.writeHead(isCached ? 304 : status, {
    'content-type': typeOf(name),
    'cache-control': 'no-cache',
    ...(status === 200 && { etag }),
  });
  if (isCached) {
    response.end();
  }
  return !isCached;
}

export function sendFile(response, file) {
  const { size, mtimeMs } = statSync(file);
  if (begin(response, file, 200, `${size}-${mtimeMs}`)) {
    createReadStream(file)
      .on('error', () => response.destroy())
      .pipe(response);
  }
}

export function sendText(response, extension, text, status = 200) {
  if (begin(response, extension, status, createHash('sha1').update(text).digest('hex'))) {
    response.end(text);
  }
}
