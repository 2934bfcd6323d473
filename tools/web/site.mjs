// A plain file server for what is built.

import { createServer } from 'node:http';
import { fileAt, sendFile, sendText } from './files.mjs';

/** Serves the first file found in any of the folders. */
export async function serveFolders(folders, port = 0) {
  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url, 'http://phone');
    const file = folders.map((folder) => fileAt(folder, pathname)).find(Boolean);
    if (file) {
      sendFile(response, file);
    } else {
      sendText(response, '.txt', `Nothing at ${pathname}\n`, 404);
    }
  });
  await new Promise((resolve) => server.listen(port, '127.0.0.1', resolve));
  return {
    port: server.address().port,
    async end() {
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
