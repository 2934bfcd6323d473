// The journeys: a real browser on the built bundles. `tools/journeys.mjs` builds and runs them.

const { availableParallelism } = require('node:os');

module.exports = {
  rootDir: '..',
  roots: ['<rootDir>/tests'],
  testMatch: ['**/*.journey.ts'],
  testEnvironment: 'node',
  moduleNameMapper: { '^(src|phone|assets|tests)/(.*)$': '<rootDir>/$1/$2' },
  // What a journey runs inside the page travels there as text, so no more is changed than must be.
  transform: { '\\.tsx?$': '<rootDir>/tests/plainScript.cjs' },
  globalSetup: '<rootDir>/tests/openBrowser.mjs',
  globalTeardown: '<rootDir>/tests/closeBrowser.mjs',
  testSequencer: '<rootDir>/tests/longestFirst.cjs',
  // Journeys mostly wait.
  maxWorkers: Math.ceil(1.5 * availableParallelism()),
  cacheDirectory: '<rootDir>/.cache/jest',
};
