// Resolves imports to files.

import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from '../root.mjs';
import { settingsFile } from './settings.mjs';

const require = createRequire(import.meta.url);
const { swap } = require('../../phone/kit/swaps.cjs');
const FROM_ROOT = /^(src|phone|assets|tests)\//;

function attempt(resolve) {
  try {
    return { found: resolve() };
  } catch (error) {
    return { error };
  }
}

const fromRoot = (name) =>
  FROM_ROOT.test(name) ? path.resolve(root, name === 'src/settings' ? settingsFile : name) : name;

let resolvePhone;

/**
 * Leaves out the parts of the crash reporter that are only for web pages and servers. They are as large as
 * the UI kit.
 */
function phoneResolver() {
  const reporter = require('@sentry/react-native/metro');
  const plain = (context, name, platform) => context.resolveRequest(context, fromRoot(name), platform);
  const leaveOut = [
    'withSentryResolver',
    'withSentryFeedbackResolver',
    'withSentryExcludeServerOnlyResolver',
  ];
  const start = { resolver: { resolveRequest: plain } };
  return leaveOut.reduce((config, step) => reporter[step](config), start).resolver.resolveRequest;
}

/** In the browser, the kit can replace any module by a file of its own. */
function resolveBrowser(context, name) {
  const web = { ...context, preferNativePlatform: false };
  const { found, error } = attempt(() => context.resolveRequest(web, fromRoot(name), 'web'));
  const other = swap(web, name, found?.filePath ?? null, context.originModulePath);
  if (!other && error) {
    throw error;
  }
  return other ? { type: 'sourceFile', filePath: other } : found;
}

/**
 * The QR code library's logo module for phones includes a CSS parser. The screens show no such logo, so the
 * version without it is used.
 */
const QR_LOGO = /(react-native-qrcode-svg.+LogoSVG.index)\.native\.js$/;

const withPlainLogo = (found) =>
  found.type === 'sourceFile' ? { ...found, filePath: found.filePath.replace(QR_LOGO, '$1.js') } : found;

export function resolveRequest(context, name, platform) {
  if (name === 'react-native-chart-kit') {
    return { type: 'sourceFile', filePath: require.resolve('./lineChartOnly.js') };
  }
  if (platform === 'web') {
    return resolveBrowser(context, name);
  }
  resolvePhone ??= phoneResolver();
  return withPlainLogo(resolvePhone(context, name, platform));
}
