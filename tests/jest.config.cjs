// The journeys: tests in a real browser, with the built bundles. `tools/journeys.mjs` builds and runs them.

module.exports = {
  rootDir: '..',
  roots: ['<rootDir>/tests'],
  testMatch: ['**/*.journey.ts'],
  testEnvironment: 'node',
  moduleNameMapper: { '^(src|phone|assets|tests)/(.*)$': '<rootDir>/$1/$2' },
  // Functions that run inside the page are sent there as source code, so only their types are removed.
  transform: { '\\.tsx?$': '<rootDir>/tests/plainScript.cjs' },
  globalSetup: '<rootDir>/tests/openBrowser.mjs',
  globalTeardown: '<rootDir>/tests/closeBrowser.mjs',
  testSequencer: '<rootDir>/tests/longestFirst.cjs',
  maxWorkers: '100%',
  cacheDirectory: '<rootDir>/.cache/jest',
};
