/** @jest-environment node */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

test('a browser that Playwright has installed is found', () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'browsers-'));
  const env = { ...process.env, CHROMIUM: '', PATH: '', PLAYWRIGHT_BROWSERS_PATH: folder };
  // Each script gets its own Node process, since Playwright reads the browsers' folder from the
  // environment as it loads. The relative import below resolves against the working directory.
  const print = (script) =>
    execFileSync(process.execPath, ['--input-type=module', '-e', script], { env, encoding: 'utf8' }).trim();
  const file = print("import { chromium } from 'playwright-core'; console.log(chromium.executablePath())");
  mkdirSync(path.dirname(file), { recursive: true });
  // An empty file is enough: `findChromium` checks only that it may be executed, and nothing
  // launches it.
  writeFileSync(file, '', { mode: 0o755 });
  expect(print("import { findChromium } from './tools/web/browser.mjs'; console.log(findChromium())")).toBe(
    file,
  );
  rmSync(folder, { recursive: true });
});
