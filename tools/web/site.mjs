// A plain file server for what is built.

import { createServer } from 'node:http';
import { fileAt, pathOf, sendFile, sendText } from './files.mjs';

/** Some folder of some server: what is built must work wherever it is put. */
const PLACE = '/some/place';

/** Serves the first file found in any of the folders. */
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
