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

/** Without a Chinese font, the browser draws boxes and measures wrong text widths. */
function hasChineseFont() {
  const { stdout } = spawnSync('fc-list', [':lang=zh-cn', 'family'], { encoding: 'utf8' });
  return Boolean(stdout?.trim());
}

const PACKAGES = ['chromium-headless-shell', 'fonts-noto-cjk'];

/** Installs the journeys' browser if it is missing and root runs this. Returns whether there is one. */
export function installBrowser() {
  if (findChromium() && hasChineseFont()) {
    return true;
  }
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log(`Installing ${PACKAGES.join(' and ')} ...`);
    const options = { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
    spawnSync('apt-get', ['update', '-q'], options);
    spawnSync('apt-get', ['install', '-y', '-q', '--no-install-recommends', ...PACKAGES], options);
  } else {
    console.log(`The journeys want Chromium and a Chinese font: sudo apt-get install ${PACKAGES.join(' ')}`);
  }
  return findChromium() !== null;
}
