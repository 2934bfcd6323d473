// Needs Node alone: it runs before any package is there.

import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './root.mjs';

/** What is installed against what the lock file wants. npm leaves out optional packages made for other machines. */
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

/** Runs `npm ci` when the lock file has changed since the last install. */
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
