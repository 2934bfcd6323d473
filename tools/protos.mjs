// `npm run protos`: generates the code of the telemetry reports from their schema. Run it after each change
// of the schema.

import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { promisify } from 'node:util';
import pbjs from 'protobufjs-cli/pbjs.js';
import pbts from 'protobufjs-cli/pbts.js';
import { root } from './root.mjs';

const schema = path.join(root, 'src/Core/protos/reports.proto');
const encoders = path.join(root, 'src/Common/protos/reports.generated');
const descriptor = path.join(root, 'phone/host/reports.generated.json');

// Screens only write reports, so only encoders and enums are generated.
const encodersOnly = ['create', 'decode', 'verify', 'convert', 'delimited', 'typeurl', 'service'].map(
  (part) => `--no-${part}`,
);
const asModule = [
  '-t',
  'static-module',
  '-w',
  'esm',
  '--es6',
  '--keep-case',
  '--force-number',
  ...encodersOnly,
];

const makeCode = promisify(pbjs.main);
const makeTypes = promisify(pbts.main);

await makeCode([...asModule, '--no-comments', '-o', `${encoders}.js`, schema]);
await makeCode(['-t', 'json', '--keep-case', '-o', descriptor, schema]);

// The types are generated from comments, which the final code does not contain.
const scratch = await mkdtemp(path.join(tmpdir(), 'protos-'));
try {
  const commented = path.join(scratch, 'commented.js');
  await makeCode([...asModule, '-o', commented, schema]);
  await makeTypes(['--no-comments', '-o', `${encoders}.d.ts`, commented]);
} finally {
  await rm(scratch, { recursive: true, force: true });
}
