// A simple file server for built files.

import { createServer } from 'node:http';
import { fileAt, pathOf, sendFile, sendText } from './files.mjs';

/** A subfolder, because the built files must work at any address. */
const PLACE = '/some/place';

/** Serves the first matching file from the folders. */
export async function serveFolders(folders) {
  const server = createServer((request, response) => {
    const pathname = pathOf(request);
    const name = pathname.startsWith(`${PLACE}/`) && pathname.slice(PLACE.length);
    const file = name && folders.map((folder) => fileAt(folder, name)).find(Boolean);
    if (file) {
      sendFile(response, file);
    } else {
      sendText(response, '.txt', `Nothing at ${pathname}\n`, 404);
    }
  });
  await new Promise((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    address: `http://localhost:${server.address().port}${PLACE}`,
    async end() {
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
