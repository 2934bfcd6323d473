import path from 'node:path';
import { fileURLToPath } from 'node:url';

/** Absolute path of the project. */
export const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..');

/** Folder for files that the tools can create again. */
export const cacheFolder = path.join(root, '.cache');
