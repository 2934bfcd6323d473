// `npm run icons`: draws the packaged pictures of `icons/table.mjs` in three sizes, into `assets/`.
// `npm run icons -- icon_player` draws only those whose name contains this text. Use it for a change, because
// another browser or machine can draw unchanged pictures slightly differently.
// `npm run icons -- --check` draws nothing. It fails if a picture was drawn before its last change.

import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { fontFile, fontFiles, fontSheet } from '../phone/fonts/fonts.mjs';
import { svgOf } from './icons/drawings.mjs';
import { findOutdated, rememberDrawn, writeScripts } from './icons/made.mjs';
import { encodePng } from './icons/png.mjs';
import { pictures as allPictures } from './icons/table.mjs';
import { root } from './root.mjs';
import { browserOptions } from './web/browser.mjs';

const SITE = 'http://icons.test/';

const [wanted = ''] = process.argv.slice(2);
if (wanted === '--check') {
  const outdated = findOutdated();
  if (outdated.length > 0) {
    console.log(
      `Changed since they were made. Run "npm run icons -- <name>" for each:\n${outdated.join('\n')}`,
    );
  }
  process.exit(outdated.length > 0 ? 1 : 0);
}
const pictures = allPictures.filter(({ name }) => name.includes(wanted));

/** Serves the fonts to the page. All other requests are blocked. */
async function serveFonts(page) {
  await page.route('**/*', async (route) => {
    const name = path.basename(new URL(route.request().url()).pathname);
    return fontFiles.includes(name)
      ? route.fulfill({ contentType: 'font/woff2', body: await fontFile(name) })
      : route.fulfill({ contentType: 'text/html', body: '<!doctype html><html lang="zh-CN">' });
  });
}

/** Reads the pixels of a screenshot, with the help of the page. */
async function pixelsOf(page, photograph) {
  const { width, height, text } = await page.evaluate(async (data) => {
    const response = await fetch(`data:image/png;base64,${data}`);
    const bitmap = await createImageBitmap(await response.blob());
    const { width, height } = bitmap;
    const context = new OffscreenCanvas(width, height).getContext('2d');
    context.drawImage(bitmap, 0, 0);
    const { data: pixels } = context.getImageData(0, 0, width, height);
    let text = '';
    for (let start = 0; start < pixels.length; start += 8192) {
      text += String.fromCharCode(...pixels.subarray(start, start + 8192));
    }
    return { width, height, text: btoa(text) };
  }, photograph.toString('base64'));
  return { width, height, pixels: Buffer.from(text, 'base64') };
}

/**
 * Yields the pixels of every picture. All are drawn at the same position, because edges look slightly
 * different at others. So a new picture does not change the files of the existing ones.
 */
async function* draw(browser, scale) {
  const page = await browser.newPage({ viewport: { width: 400, height: 400 }, deviceScaleFactor: scale });
  await serveFonts(page);
  await page.goto(SITE);
  await page.setContent(
    `<!doctype html><html lang="zh-CN"><style>${fontSheet('fonts')}body{margin:0}svg{display:block}</style><body></body>`,
  );
  for (const picture of pictures) {
    const clip = await page.evaluate(
      async (svg) => {
        document.body.innerHTML = svg;
        await document.fonts.ready;
        const { width, height } = document.querySelector('svg').getBoundingClientRect();
        return { x: 0, y: 0, width, height };
      },
      svgOf(picture, picture.color),
    );
    const photograph = await page.screenshot({ clip, omitBackground: true });
    yield { name: picture.name, ...(await pixelsOf(page, photograph)) };
  }
  await page.close();
}

/**
 * Cleans up a picture with a single colour. All pixels get exactly this colour, because faint ones come back
 * from the page slightly changed. The opacity is rounded to 32 steps, which is not visible and halves the
 * file size.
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

writeScripts();
const folder = path.join(root, 'assets');
mkdirSync(folder, { recursive: true });
const browser = await chromium.launch(browserOptions());
let bytes = 0;
await Promise.all(
  [1, 2, 3].map(async (scale) => {
    for await (const { name, width, height, pixels } of draw(browser, scale)) {
      settle(pixels);
      const png = encodePng(pixels, width, height);
      bytes += png.length;
      writeFileSync(path.join(folder, `${name}${scale === 1 ? '' : `@${scale}x`}.png`), png);
    }
  }),
);
await browser.close();
rememberDrawn(pictures);
console.log(`${pictures.length} pictures, ${Math.round(bytes / 1024)} KB`);
