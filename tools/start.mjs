// `npm start`: serves the phone in the browser.

import { parseArgs } from 'node:util';
import { installPackages } from './install.mjs';

const { values } = parseArgs({ options: { port: { type: 'string', default: '8081' } } });
const port = Number(values.port);
// "abc" becomes NaN and "80.5" is no integer, so both end here, before anything is installed.
if (!Number.isInteger(port) || port < 0 || port > 65535) {
  console.error(`--port wants a number up to 65535, not "${values.port}".`);
  process.exit(1);
}

installPackages();
console.log('Starting the phone ...');
/**
 * Imported only now, because a static import would load the server's packages before
 * `installPackages` has run.
 */
const { startDevServer } = await import('./dev/server.mjs');
const server = await startDevServer({ port });
// Port 0 asks for any free port, so a different number is expected then.
if (port !== 0 && server.port !== port) {
  console.log(`Port ${port} is taken; this phone uses ${server.port}.`);
}
console.log(`The phone is at http://localhost:${server.port}/`);
console.log('Screens are built when they are first opened. The very first one can take a minute.');
