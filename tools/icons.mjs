// Draws the packaged pictures at 1, 2 and 3 times into `assets/`, from the table in `icons/table.mjs`.

import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { fontFaces } from '../phone/fonts/fonts.mjs';
import { svgOf } from './icons/drawings.mjs';
import { writePictureList } from './icons/list.mjs';
import { encodePng } from './icons/png.mjs';
import { writeShellIcons } from './icons/shell.mjs';
import { pictures } from './icons/table.mjs';
import { root } from './root.mjs';
import { browserOptions } from './web/browser.mjs';

const SITE = 'http://icons.test/';

/** Answers the page's requests from the fonts' folder; nothing leaves the machine. */
async function serveFonts(page) {
  const { css, files } = fontFaces();
  const places = new Map(files.map(({ from, to }) => [to, from]));
  await page.route('**/*', (route) => {
    const name = path.basename(new URL(route.request().url()).pathname);
    if (name === 'fonts.css') {
      return route.fulfill({ contentType: 'text/css', body: css });
    }
    const file = places.get(name);
    return file
      ? route.fulfill({ contentType: 'font/woff2', body: readFileSync(file) })
      : route.fulfill({ contentType: 'text/html', body: '<!doctype html><html lang="zh-CN">' });
  });
}

/** The pixels of every picture, taken from one photograph of them all. */
async function draw(browser, scale) {
  const page = await browser.newPage({ viewport: { width: 1440, height: 900 }, deviceScaleFactor: scale });
  await serveFonts(page);
  await page.goto(SITE);
  const cells = pictures.map((picture) => `<div>${svgOf(picture, picture.color)}</div>`).join('');
  await page.setContent(
    `<!doctype html><html lang="zh-CN"><link rel="stylesheet" href="${SITE}fonts.css">` +
      `<style>body{margin:0;display:flex;flex-wrap:wrap;align-items:start}div{margin:2px}svg{display:block}</style>${cells}`,
  );
  await page.evaluate(() => document.fonts.ready);
  const photograph = await page.screenshot({ fullPage: true, omitBackground: true });
  const drawn = await page.evaluate(
    async ({ data, scale }) => {
      const response = await fetch(`data:image/png;base64,${data}`);
      const bitmap = await createImageBitmap(await response.blob());
      return Array.from(document.querySelectorAll('svg'), (svg) => {
        const box = svg.getBoundingClientRect();
        const [width, height] = [box.width * scale, box.height * scale];
        const context = new OffscreenCanvas(width, height).getContext('2d');
        context.drawImage(bitmap, -box.left * scale, -box.top * scale);
        const { data: pixels } = context.getImageData(0, 0, width, height);
        let text = '';
        for (let start = 0; start < pixels.length; start += 8192) {
          text += String.fromCharCode(...pixels.subarray(start, start + 8192));
        }
        return { width, height, pixels: btoa(text) };
      });
    },
    { data: photograph.toString('base64'), scale },
  );
  await page.close();
  return drawn.map(({ width, height, pixels }) => ({ width, height, pixels: Buffer.from(pixels, 'base64') }));
}

/**
 * A picture of one colour gets exactly this colour everywhere, for faint pixels come back from the page a little off,
 * and 32 steps of opacity: no eye sees more, and the files are half as large.
 */
function settle(pixels) {
  const solid = [];
  for (let i = 0; i < pixels.length; i += 4) {
    if (pixels[i + 3] === 255) {
      solid.push(pixels.readUInt32BE(i));
    }
  }
  const [color] = solid;
  if (color === undefined || solid.some((other) => other !== color)) {
    return;
  }
  for (let i = 0; i < pixels.length; i += 4) {
    const opacity = Math.round((Math.round((pixels[i + 3] * 31) / 255) * 255) / 31);
    pixels.writeUInt32BE(((color & 0xffffff00) | opacity) >>> 0, i);
  }
}

writeShellIcons();
writePictureList();
const folder = path.join(root, 'assets');
mkdirSync(folder, { recursive: true });
const browser = await chromium.launch(browserOptions());
let bytes = 0;
for (const scale of [1, 2, 3]) {
  for (const [index, { width, height, pixels }] of (await draw(browser, scale)).entries()) {
    settle(pixels);
    const png = encodePng(pixels, width, height);
    bytes += png.length;
    writeFileSync(path.join(folder, `${pictures[index].name}${scale === 1 ? '' : `@${scale}x`}.png`), png);
  }
}
await browser.close();
console.log(`${pictures.length} pictures, ${Math.round(bytes / 1024)} KB`);
