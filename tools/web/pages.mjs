import { readFileSync } from 'node:fs';
import path from 'node:path';
import { fontSheet } from '../../phone/fonts/fonts.mjs';
import { root } from '../root.mjs';

/** Pages of the phone in the browser: the address, and the file. */
export const PAGES = {
  '/': 'phone/frame.html',
  '/glass/': 'phone/glass.html',
};

const SHEET = /<link rel="stylesheet" href="(shell\/[\w.-]+)">/g;
const FONTS = /<link rel="stylesheet" href="([./]*fonts)\/fonts\.css">/g;

/** Returns a page with its style sheets inlined, so that it is visible before anything else has loaded. */
export function pageText(file) {
  const own = (_, name) => `<style>\n${readFileSync(path.join(root, 'phone', name), 'utf8')}</style>`;
  return readFileSync(path.join(root, file), 'utf8')
    .replace(SHEET, own)
    .replace(FONTS, (_, folder) => `<style>\n${fontSheet(folder)}\n</style>`);
}
