// Installs what the other tools need. Uses only Node's own modules.

import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './root.mjs';
import { findChromium } from './web/browser.mjs';

/** Compares the installed packages with the lock file. npm skips optional packages for other machines. */
function upToDate() {
  const installed = path.join(root, 'node_modules/.package-lock.json');
  if (!existsSync(installed)) {
    return false;
  }
  const { '': _project, ...wanted } = JSON.parse(
    readFileSync(path.join(root, 'package-lock.json'), 'utf8'),
  ).packages;
  const { packages: present } = JSON.parse(readFileSync(installed, 'utf8'));
  return (
    Object.keys(present).every((name) => present[name].integrity === wanted[name]?.integrity) &&
    Object.keys(wanted).every((name) => name in present || wanted[name].optional)
  );
}

/** Runs `npm ci` if the lock file has changed since the last installation. */
export function installPackages() {
  if (upToDate()) {
    return;
  }
  console.log('Installing packages ...');
  execFileSync('npm', ['ci', '--no-audit', '--no-fund'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
}

function hasChineseFont() {
  const { stdout } = spawnSync('fc-list', [':lang=zh-cn', 'family'], { encoding: 'utf8' });
  return Boolean(stdout?.trim());
}

/** Returns Debian's packages for what the journeys lack. */
function missingPackages() {
  const browser = findChromium() ? [] : ['chromium-headless-shell'];
  // Without a Chinese font, the browser draws boxes and measures wrong text widths. macOS and Windows have one.
  const font = process.platform !== 'linux' || hasChineseFont() ? [] : ['fontconfig', 'fonts-noto-cjk'];
  return [...browser, ...font];
}

/** Installs the journeys' browser if it is missing. Returns whether there is one. */
export function installBrowser() {
  let missing = missingPackages();
  if (missing.length === 0) {
    return true;
  }
  const useApt = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (useApt) {
    console.log(`Installing ${missing.join(' and ')} ...`);
    const options = { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
    spawnSync('apt-get', ['update', '-q'], options);
    spawnSync('apt-get', ['install', '-y', '-q', '--no-install-recommends', ...missing], options);
  }
  if (!findChromium()) {
    const installer = path.join(root, 'node_modules/playwright-core/cli.js');
    // Ubuntu has no package of this browser. This option adds the libraries and fonts that Playwright's needs.
    const options = useApt ? ['--with-deps'] : [];
    spawnSync(process.execPath, [installer, 'install', 'chromium-headless-shell', ...options], {
      stdio: 'inherit',
    });
  }
  missing = missingPackages();
  if (missing.length > 0) {
    console.log(
      process.platform === 'linux'
        ? `The journeys want Chromium or Chrome, and a Chinese font (Debian: sudo apt-get install ${missing.join(' ')})`
        : 'The journeys want a browser: install Google Chrome',
    );
  }
  return findChromium() !== null;
}
