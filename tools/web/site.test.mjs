/** @jest-environment node */
import { request } from 'node:http';
import { serveFolders } from './site.mjs';

test.each(['//', '*', '/%'])('a request for %s does not crash the server', async (path) => {
  const site = await serveFolders([]);
  const { port } = new URL(site.address);
  // As an option, the path is sent unparsed, whereas `URL` would throw for "//".
  const status = await new Promise((resolve, reject) =>
    request({ port, path }, (response) => resolve(response.statusCode))
      .on('error', reject)
      .end(),
  );
  // Comes before the check, so a wrong status leaves no server running.
  await site.end();
  expect(status).toBe(404);
});
