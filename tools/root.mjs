import path from 'node:path';
import { fileURLToPath } from 'node:url';

/** The project's folder. */
export const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..');

/** Where the tools keep what they can make again. */
export const cacheFolder = path.join(root, '.cache');
